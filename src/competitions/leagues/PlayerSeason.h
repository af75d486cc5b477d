#pragma once

#include "competitions/leagues/Season.h"

namespace Kickvale {

// A league season of the player career. The table has its own dates for each season.
class PlayerSeason : public Season {
public:
    using Season::Season;

    bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) override;

private:
    std::vector<CourseRound> MakeRounds() const override;
    void GiveAwards() override;
};

} // namespace Kickvale
