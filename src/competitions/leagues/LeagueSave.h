#pragma once

#include "competitions/SeasonSave.h"
#include "competitions/leagues/League.h"

#include <algorithm>

namespace Kickvale {

// How a league is stored. Each career has its own records. The footballer's holds the results, from which the clubs'
// figures and the table are counted again; the coach's clubs save their own figures.
class LeagueSave {
public:
    template <class Saved> // LeagueSaveData or CoachLeagueSaveData
    static Saved Pack(const League& league) {
        Saved data;
        data.Lid = league.Lid;
        data.NowSeasonRound = league.GetNowSeasonRound();
        CopyAwards(league, data);
        if (league.NowSeason) PackSeason(*league.NowSeason, data.NowSeason.emplace());
        return data;
    }

    static void Load(League& league, const auto& data) {
        CopyAwards(data, league);
        if (!data.NowSeason) return;
        league.MakeSeason(data.NowSeasonRound);
        Season& season = *league.NowSeason;
        CopySeason(*data.NowSeason, season);
        CheckBeginTime(season);
        season.LoadClubGrouped(data.NowSeason->ClubGrouped);
        if constexpr (requires { data.NowSeason->CourseRound; }) {
            for (const auto& [id, saved] : data.NowSeason->CourseRound)
                if (CourseRound* round = Tavo::Find(season.Courses, id)) LoadRound(*round, saved);
            season.UpdateRank();
        } else std::ranges::stable_sort(season.ClubList, {}, &ClubBase::Rank); // the table stays as it was saved
        if (season.State == SeasonState::END && !season.ClubList.empty()) season.Champion = season.ClubList.front();
    }

private:
    static void CopyAwards(const auto& from, auto& to) {
        to.MvpPlayerId = from.MvpPlayerId;
        if constexpr (requires { from.MvpCoachId, to.MvpCoachId; }) to.MvpCoachId = from.MvpCoachId;
        if constexpr (requires { from.GoldenBootAwardPlayerId, to.GoldenBootAwardPlayerId; })
            to.GoldenBootAwardPlayerId = from.GoldenBootAwardPlayerId;
    }

    static void PackSeason(const Season& season, auto& data) {
        CopySeason(season, data);
        data.ClubGrouped = season.GetIndexClubIdMap();
        if constexpr (requires { data.CourseRound; })
            for (const auto& [id, round] : season.Courses)
                if (round.State != CourseRoundState::INIT) data.CourseRound.emplace(id, round.PackData());
    }

    static void CheckBeginTime(Season& season);
    static void LoadRound(CourseRound& round, const CourseRoundSaveData& saved);
};

} // namespace Kickvale
