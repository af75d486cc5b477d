/*
 * Pairs each earlier level with the current person's level now, then turns the gains into bars. It
 * takes two passes, since a bar is a share of the largest gain.
 */
#include "ui/widgets/SeasonEndAbilityData.h"

#include "ui/modes/CareerMode.h"

#include <algorithm>

namespace Kickvale {

std::string SeasonEndAbilityData::GetName() const { return CareerMode::Current().AbilityName(Id); }
int SeasonEndAbilityData::GetAddExp() const { return CareerMode::Current().ExpBetween(OldLevel, NewLevel); }

std::vector<AbilityGrowth> GrowthSince(const std::vector<AbilityMin>& before) {
    std::vector<SeasonEndAbilityData> abilities;
    int most = 0;
    for (const AbilityMin& old : before) {
        abilities.push_back({old.Id, old.Level, Person::Current()->GetAbilityLevel(old.Id)});
        most = std::max(most, abilities.back().GetAddExp());
    }
    // Gains of 50 and 200 give bars of 0.25 and 1. If nothing was gained, the bars are 0 instead
    // of a division by zero.
    std::vector<AbilityGrowth> rows;
    for (const SeasonEndAbilityData& ability : abilities)
        rows.push_back(
            {ability.GetName(), ability.OldLevel, ability.NewLevel, most > 0 ? double(ability.GetAddExp()) / most : 0});
    return rows;
}

} // namespace Kickvale
