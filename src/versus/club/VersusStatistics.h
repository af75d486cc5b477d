#pragma once

#include "framework/OrderedMap.h"

#include <utility>
#include <vector>

namespace Kickvale {

using Tavo::OrderedMap;

// Counts by StatisticsType and footballer. Types without an entry are not counted.
using VersusStatistics = OrderedMap<int, OrderedMap<int, int>>;

// Functions for these counts, of one season or of all.
class VersusCounts {
public:
    static bool Add(VersusStatistics& counts, int type, int playerId, int count); // false when it does not count
    static int Get(const VersusStatistics& counts, int type, int playerId);
    static int GetTotal(const VersusStatistics& counts, int type);

    // Footballers with their counts, the best first; of equal ones the one who played more, then the higher id.
    using Rank = std::vector<std::pair<int, int>>;
    static Rank GetTop(const VersusStatistics& counts, int type, int count);
};

} // namespace Kickvale
