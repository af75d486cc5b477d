#pragma once

#include "coach/world/CoachClub.h"

#include <span>

namespace Kickvale::sim {

// The tactic with the best balance of what it adds to the own side and what the other side gains, on average over the
// tactics that the other side may play.
int ChooseTactic(int formationId, std::span<const int> theirTactics, int theirFormationId);

// The same against a club of the coach's world, by what its card says.
int ChooseTactic(int formationId, const CoachClub& opponent);

} // namespace Kickvale::sim
