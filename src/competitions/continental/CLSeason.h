#pragma once

#include "competitions/cups/CupSeason.h"

namespace Kickvale {

class ChampionsLeague;

// A season of the continental cup.
class CLSeason : public CupSeason {
public:
    static const CupRules Rules;

    CLSeason(ChampionsLeague& league, int seasonRound);

    void SeasonEnd() override;

    ClubBase* FindClub(int id) const override;
    void PlayBattle(BattleMiniData& fixture, const ClCourseRound& round, ClubBase& home, ClubBase& away) override;
    void SideDecided(const CLClub& team, int roundType, bool upgrade) override;

private:
    ChampionsLeague& _league;
};

} // namespace Kickvale
