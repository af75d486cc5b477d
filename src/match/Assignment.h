#pragma once

#include <vector>

namespace Kickvale {

// Fills places with men so that their total worth is as great as possible. `worth[place][man]` is what a man is worth
// in a place. Returns the man for each place, -1 for nobody.
std::vector<int> Assign(const std::vector<std::vector<int>>& worth);

} // namespace Kickvale
