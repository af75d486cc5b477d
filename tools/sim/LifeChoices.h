#pragma once

#include <cstdint>

namespace Kickvale::sim {

// Prints what each choice of a footballer is worth over a life: the same footballers in the same worlds, with that one
// difference.
void CompareLifeChoices(uint64_t seed, int lives);

} // namespace Kickvale::sim
