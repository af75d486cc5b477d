#pragma once

#include <span>

namespace Kickvale::sim {

// The tactic that gives a side most, and takes most from the other, on average over what the other may play.
int ChooseTactic(int formationId, std::span<const int> theirTactics, int theirFormationId);

} // namespace Kickvale::sim
