#pragma once

#include "ui/widgets/AbilityRows.h"

#include <string>
#include <vector>

namespace Kickvale {

// An ability's levels before and after a season, in either career.
struct SeasonEndAbilityData {
    int Id = 0, OldLevel = 0, NewLevel = 0;

    std::string GetName() const;
    int GetAddExp() const; // the experience between the two levels
};

// Makes the rows of a list from them. The ability that gained most has the full bar.
std::vector<AbilityGrowth> GrowthOf(const std::vector<SeasonEndAbilityData>& abilities);

} // namespace Kickvale
