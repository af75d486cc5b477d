#pragma once

#include "Purse.h"
#include "career/results/ResultReports.h"

#include <csignal>
#include <cstdint>
#include <deque>
#include <string>

namespace Kickvale::sim {

// A footballer's career without a window: the world on its first day, and turns as fast as they can be computed. The
// same seed plays the same world.
class Game {
public:
    explicit Game(uint64_t seed);
    ~Game();

    // Begins a career. Nothing of it is saved.
    void Regist(const std::string& name, int position, int country, int generationsBefore = 0);
    static int AnyCountry(); // one that has a national team

    // Plays one turn. Returns the screens that the game would show after it.
    std::deque<BattleResultUIItem> Next();

    // Set by a signal. The next turn then ends the program, which cleans up after itself.
    static inline volatile std::sig_atomic_t isInterrupted = 0;
    static void CheckInterrupted();

    Purse purse;
};

} // namespace Kickvale::sim
