#pragma once

#include "Agent.h"
#include "Game.h"
#include "persistence/records/PlayerRebornData.h"

namespace Kickvale::sim {

// A footballer's life as fast as it goes, with nobody to listen.
class Life {
public:
    // Where he plays, and for whom; 0: anywhere. An heir does what his father did, with what he has left.
    Life(uint64_t seed, const Character& character, int position, int country);
    Life(uint64_t seed, const Character& character, const PlayerRebornData& father);

    bool Next(); // a turn, and what he makes of it; false when it was his last one
    const Agent& GetAgent() const { return _agent; }

private:
    Life(uint64_t seed, const Character& character);

    Game _game;
    Agent _agent;
};

} // namespace Kickvale::sim
