#pragma once

#include "persistence/records/SeasonProgress.h"

namespace Kickvale {

// Copies what every record of a season has, for saving and for loading. A coach's save has no statistics: they are
// counted again from the matches.
void CopySeason(const auto& from, auto& to) {
    static_cast<SeasonProgress&>(to) = from;
    if constexpr (requires { from.StatisticsHelper, to.StatisticsHelper; }) to.StatisticsHelper = from.StatisticsHelper;
}

} // namespace Kickvale
