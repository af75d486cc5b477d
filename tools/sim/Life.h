#pragma once

#include "Agent.h"
#include "Game.h"
#include "persistence/records/PlayerRebornData.h"

namespace Kickvale::sim {

// A footballer's life as fast as it can be computed, without any output.
class Life {
public:
    // Position and country may be 0: a random one. An heir begins with his father's position and country, and what he
    // inherits.
    Life(uint64_t seed, const Character& character, int position, int country);
    Life(uint64_t seed, const Character& character, const PlayerRebornData& father);

    bool Next(); // plays a turn and decides what follows from it; false when it was the last one
    const Agent& GetAgent() const { return _agent; }

private:
    Life(uint64_t seed, const Character& character);

    Game _game;
    Agent _agent;
};

} // namespace Kickvale::sim
