#pragma once

#include "competitions/leagues/Season.h"
#include "engine/Routine.h"

#include <memory>

namespace Kickvale {

class LeagueManagerBase;

// A domestic league: its clubs and the season that they play.
class League : public LeagueBase {
public:
    League(LeagueManagerBase& world, int id, int type) : LeagueBase(id, type), World(world) {}

    LeagueManagerBase& World;
    int GoldenBootAwardPlayerId = 0; // the user's id if he won the award last season
    std::unique_ptr<Season> NowSeason;

    // Members.
    void LoadConfig() override;
    void AddClub(ClubBase& club);
    void RemoveClub(ClubBase& club);
    bool UserIn() const;
    std::vector<ClubBase*> GetRandClubList(int count) const;

    // Seasons.
    void NewSeason() override;
    void MakeSeason(int seasonRound); // an empty season, to load a saved one into
    void CheckSeasonEnd() override;
    void UpdateRank();
    SeasonBase* GetNowSeason() const override { return NowSeason.get(); }
    const CourseRound* GetNextCourse() const;

    // The table, and a club's fixtures.
    std::vector<ClubBase*> GetRankList(int count) const;
    std::vector<const BattleMiniData*> GetClubSeasonCourse(int clubId) const;
};

} // namespace Kickvale
