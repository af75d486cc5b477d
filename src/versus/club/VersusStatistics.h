#pragma once

#include "framework/OrderedMap.h"

#include <utility>
#include <vector>

namespace Kickvale {

using Tavo::OrderedMap;

// Counts by StatisticsType and footballer. Only the types that are there are counted.
using VersusStatistics = OrderedMap<int, OrderedMap<int, int>>;

// What the counts of a club in one season and those of all its seasons have in common.
class VersusCounts {
public:
    static bool Add(VersusStatistics& counts, int type, int playerId, int count); // false when it does not count
    static int Get(const VersusStatistics& counts, int type, int playerId);
    static int GetTotal(const VersusStatistics& counts, int type);

    // Footballers with their counts, the best first; of equal ones who played more, then the higher id.
    using Rank = std::vector<std::pair<int, int>>;
    static Rank GetTop(const VersusStatistics& counts, int type, int count);
};

} // namespace Kickvale
