#pragma once

#include <string_view>

namespace Kickvale {

// How a side went into a match, and what went wrong in it.
struct SideInMatch {
    int tacticsId = 0, formationId = 0;
    int strength = 0;   // with what its coach adds; 0 when it was not saved
    int coachsPart = 0; // of the strength: what its formation and tactic add
    int shots = 0;      // depend on its own forwards only, not on the opponent
    int goals = 0;
    bool wasSentOff = false;  // one of its men
    bool hadUnrest = false;   // in the dressing room: its tactic had no effect for a half
    bool playedBadly = false; // its men had a poor rating on average
};

// Returns what decided a match for a side, so that its coach can plan the next one. `result` is a BattleResultType.
std::string_view ReasonOf(int result, const SideInMatch& own, const SideInMatch& theirs);

} // namespace Kickvale
