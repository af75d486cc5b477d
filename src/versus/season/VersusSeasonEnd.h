#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// What the end of a league brings to the user: money and coins, honours, another grade, and a squad that is a year older.
class VersusSeasonEnd {
public:
    // Once for each season, however often it is called and on however many devices he plays.
    static void SeasonEnd(VersusSeason& season);

    // What it pays to a club: for its place, and coins for the titles of its footballers.
    struct Awards {
        int money = 0, coins = 0;
    };
    static Awards GetAwards(const VersusSeason& season, const VersusClub& club);
};

} // namespace Kickvale
