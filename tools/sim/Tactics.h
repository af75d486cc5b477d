#pragma once

#include <span>

namespace Kickvale::sim {

// The tactic with the best balance of what it adds to the own side and what the other side gains, on average over the
// tactics that the other side may play.
int ChooseTactic(int formationId, std::span<const int> theirTactics, int theirFormationId);

} // namespace Kickvale::sim
