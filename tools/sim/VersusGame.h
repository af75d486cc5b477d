#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale::sim {

// A new club of the versus mode and its leagues against clubs of the computer. There is no service: its clock goes as
// fast as the rounds are played, and stands where it stood for the next club.
class VersusGame {
public:
    explicit VersusGame(uint64_t seed);
    ~VersusGame();

    // The next league of its grade. The clubs of the highest one play in all above it, too.
    VersusSeason& BeginSeason();

    // On to the next round and its matches. False when the season is over and its awards are paid.
    bool PlayRound();

    static void Wait(int seconds);
};

} // namespace Kickvale::sim
