#pragma once

#include "CoachAgent.h"
#include "CoachGame.h"

namespace Kickvale::sim {

// A coach's life as fast as it can be computed, without any output.
class CoachLife {
public:
    CoachLife(uint64_t seed, const CoachCharacter& character);

    bool Next(); // plays a turn and decides what follows from it; false when it was the last one
    int GetDismissals() const { return _dismissals; }

private:
    CoachGame _game;
    CoachAgent _agent;
    int _dismissals = 0;
};

} // namespace Kickvale::sim
