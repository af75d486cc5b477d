#pragma once

#include "CoachAgent.h"
#include "career/results/ResultReports.h"

#include <cstdint>
#include <deque>

namespace Kickvale::sim {

// The coach's career without a window, as fast as it goes. The same seed plays the same world. Nothing of it is saved.
class CoachGame {
public:
    explicit CoachGame(uint64_t seed);
    ~CoachGame();

    // One turn, with his match. Returns the screens that would follow it.
    std::deque<BattleResultUIItem> Next(CoachAgent& agent);
};

} // namespace Kickvale::sim
