#pragma once

#include "competitions/LeagueBase.h"
#include "engine/core/Routine.h"

#include <vector>

namespace Kickvale {

class League;
struct RoundConfig;

// A match day of a domestic league.
class CourseRound : public CourseBase {
public:
    explicit CourseRound(const RoundConfig& config);

    // Fixtures from the pairings, which name slots of the season's draw.
    void MakeBattleCourse(const Tavo::OrderedMap<int, int>& clubMap);

    // Brings saved results back, also into the clubs' records.
    void LoadData(const CourseRoundSaveData& data);

    std::string GetRoundTitle() const override;

private:
    const RoundConfig* _config;
};

// A season of a domestic league: the draw, all fixtures, the table, and the awards at its end.
class Season : public SeasonBase {
public:
    Season(League& league, int seasonRound);

    std::vector<Club*> ClubList;                // the table, as of its last update
    Tavo::OrderedMap<int, CourseRound> Courses; // match days by their id
    Club* Champion = nullptr;

    void SeasonBegin() override;
    void SeasonEnd() override;
    bool CheckSeasonEnd() const; // nothing is left to play

    // Plays what is dated on this day, a few matches a frame.
    engine::Routine<> BattleByDate(int64_t date);
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;

    const CourseRound* GetRound(int id) const;
    void UpdateRank();

    SeasonSaveData PackData() const;
    void LoadData(const SeasonSaveData& data);

private:
    void GroupedClub();
    void AddClub(int slot, Club* club);
    void InitBattleCourse();
    engine::Routine<> DoRound(CourseRound& round);
    void PlayBattle(BattleMiniData& fixture, const CourseRound& round);

    League& _league;
    Tavo::OrderedMap<int, int> _clubGrouped; // the draw: slot to club
};

} // namespace Kickvale
