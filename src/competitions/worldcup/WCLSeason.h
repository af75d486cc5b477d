/*
 * Adapts the general cup season to the world cup by overriding how clubs are found, fixtures
 * played and results handled.
 */
#pragma once

#include "competitions/cups/CupSeason.h"

namespace Kickvale {

class WorldCupLeague;

// One world cup.
class WCLSeason : public CupSeason {
public:
    static const CupRules Rules;

    WCLSeason(WorldCupLeague& league, int seasonRound);

    void SeasonEnd() override;
    void BattleByDate(int64_t nowTime) override;

    ClubBase* FindClub(int id) const override;
    bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) override;
    void SideDecided(const CupTeam& team, int roundType, bool upgrade) override;

private:
    // The league creates and holds this season and must outlive it.
    WorldCupLeague& _league;
};

} // namespace Kickvale
