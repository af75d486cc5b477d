#pragma once

#include <vector>

namespace Kickvale {

// Who takes which place, so that all together are worth most: `worth[place][man]` is what he would do there. Answers the
// man of each place, -1 for nobody.
std::vector<int> Assign(const std::vector<std::vector<int>>& worth);

} // namespace Kickvale
