#pragma once

#include "competitions/continental/CLSeason.h"

namespace Kickvale {

// A season of the continental cup in the player career.
class PlayerCLSeason : public CLSeason {
public:
    using CLSeason::CLSeason;

    void SeasonBegin() override;
    bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) override;
    void SideDecided(const CLClub& team, int roundType, bool upgrade) override;
};

} // namespace Kickvale
