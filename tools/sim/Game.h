#pragma once

#include "Purse.h"
#include "career/results/ResultReports.h"

#include <csignal>
#include <cstdint>
#include <deque>
#include <string>

namespace Kickvale::sim {

// The player career without a window: the world of its first day, and the calendar as fast as it goes. The same seed
// plays the same world.
class Game {
public:
    explicit Game(uint64_t seed);
    ~Game();

    // A career begins. Nothing of it is saved.
    void Regist(const std::string& name, int position, int country, int generationsBefore = 0);
    static int AnyCountry(); // that has a national team

    // One turn. Returns the screens that would follow it.
    std::deque<BattleResultUIItem> Next();

    // Set by a signal: the next turn ends the program, and what it has opened.
    static inline volatile std::sig_atomic_t isInterrupted = 0;
    static void CheckInterrupted();

    Purse purse;

private:
    void WaitForSeason();
};

} // namespace Kickvale::sim
