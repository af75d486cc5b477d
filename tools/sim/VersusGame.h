#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale::sim {

// A new versus club and its leagues against clubs of the computer, without a service. The clock jumps from round to
// round, and runs on for the next club.
class VersusGame {
public:
    explicit VersusGame(uint64_t seed);
    ~VersusGame();

    // Begins the next league in the club's grade.
    VersusSeason& BeginSeason();

    // Goes on to the next round and plays it. False when the season is over and its awards are paid.
    bool PlayRound();

    static void Wait(int seconds);
};

} // namespace Kickvale::sim
