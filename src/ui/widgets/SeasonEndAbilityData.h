#pragma once

#include "ui/widgets/AbilityRows.h"

#include <string>
#include <vector>

namespace Kickvale {

// What a season has made of an ability, in whichever career is played.
struct SeasonEndAbilityData {
    int Id = 0, OldLevel = 0, NewLevel = 0;

    std::string GetName() const;
    int GetAddExp() const; // the experience between the two levels
};

// The same as the rows of a list. The ability that got most has the full bar.
std::vector<AbilityGrowth> GrowthOf(const std::vector<SeasonEndAbilityData>& abilities);

} // namespace Kickvale
