#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// What a league's end brings the player: money and coins, honours, another grade, and a squad that is a year older and
// without cards.
class VersusSeasonEnd {
public:
    // Pays once a season, also when called again or on a second device.
    static void SeasonEnd(VersusSeason& season);

    // What the season pays to a club: for its place, and coins for the titles of its footballers.
    struct Awards {
        int money = 0, coins = 0;
    };
    static Awards GetAwards(const VersusSeason& season, const VersusClub& club);
};

} // namespace Kickvale
