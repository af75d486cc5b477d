#pragma once

#include "engine/Routine.h"

namespace Kickvale {

// Loads the other clubs of the player's league. Clubs that people own are loaded again before each round, because their
// line-ups count as they are then.
class VersusRivals {
public:
    // Puts the clubs into VersusClubManager and the current season. `isUpdateNpc` also creates those of the computer.
    // False when the service does not answer.
    static engine::Routine<bool> GetCreateSavForOtherClubs(bool isUpdateNpc);
};

} // namespace Kickvale
