#pragma once

#include "engine/core/Routine.h"

namespace Kickvale {

// The other clubs of the user's league. Before a round is computed the records of people's clubs are fetched again: their
// line-ups count as they are then.
class VersusRivals {
public:
    // Into VersusClubManager and the current season. Clubs of the computer are made here, when asked for. False when the
    // service does not answer.
    static engine::Routine<bool> GetCreateSavForOtherClubs(bool isUpdateNpc);
};

} // namespace Kickvale
