#pragma once

#include "CoachAgent.h"
#include "career/results/ResultReports.h"
#include "persistence/AutoSave.h"

#include <cstdint>
#include <deque>

namespace Kickvale::sim {

// A coach's career without a window, as fast as it can be computed. The same seed plays the same world. Nothing is
// saved.
class CoachGame {
public:
    explicit CoachGame(uint64_t seed);
    ~CoachGame();

    // Plays one turn with the coach's match. Returns the screens that the game would show after it.
    std::deque<BattleResultUIItem> Next(CoachAgent& agent);

private:
    SaveHold _nothingIsSaved;
};

} // namespace Kickvale::sim
