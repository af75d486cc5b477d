#pragma once

#include <cstdint>

namespace Kickvale::sim {

// What each choice of a footballer is worth over a life: the same men in the same worlds, who differ in that one thing.
void PrintLifeChoices(uint64_t seed, int lives);

} // namespace Kickvale::sim
