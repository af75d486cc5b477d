#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// What the end of a league brings to the user: money and coins, honours, another grade, and a squad that is a year older.
class VersusSeasonEnd {
public:
    // Once for each season, however often it is called and on however many devices he plays.
    static void SeasonEnd(VersusSeason& season);
};

} // namespace Kickvale
