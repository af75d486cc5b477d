#pragma once

#include "data/tables/PlayerConfig.h"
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

// The rows of a list: how the user's abilities have grown since these levels. The one that gained most has the full bar.
std::vector<AbilityGrowth> GrowthSince(const std::vector<AbilityMin>& before);

} // namespace Kickvale
