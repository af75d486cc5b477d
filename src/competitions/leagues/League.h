#pragma once

#include "competitions/leagues/Season.h"
#include "engine/core/Routine.h"

#include <memory>

namespace Kickvale {

// A domestic league: its clubs and the season that they play.
class League : public LeagueBase {
public:
    League(int id, int type) : LeagueBase(id) { Type = type; }

    int GoldenBootAwardPlayerId = 0; // the user's, when he won it last season
    std::unique_ptr<Season> NowSeason;

    // Members.
    void LoadConfig() override;
    void AddClub(Club& club);
    void RemoveClub(Club& club);
    bool UserIn() const;
    std::vector<Club*> GetRandClubList(int count) const;

    // Seasons.
    void NewSeason() override;
    void CheckSeasonEnd() override;
    void UpdateRank();
    SeasonBase* GetNowSeason() const override { return NowSeason.get(); }
    const CourseBase* GetNowRound() const override;
    const CourseRound* GetNextCourse() const;

    // The table, and a club's fixtures.
    std::vector<Club*> GetRankList(int count) const;
    std::vector<const BattleMiniData*> GetClubSeasonCourse(int clubId) const;

    LeagueSaveData PackData() const;
    void LoadData(const LeagueSaveData& data);
};

} // namespace Kickvale
