#include "ui/widgets/SeasonEndAbilityData.h"

#include "career/person/Person.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale {

namespace {

bool IsCoach() { return Person::Current() && Person::Current()->Career() == PlayModelType::Coach; }

} // namespace

std::string SeasonEndAbilityData::GetName() const {
    if (IsCoach()) {
        const auto* ability = FindConfig<CoachAbilityConfigTable>(Id);
        return ability ? ability->Name() : std::string();
    }
    const auto* ability = FindConfig<AbilityConfigTable>(Id);
    return ability ? ability->name() : std::string();
}

int SeasonEndAbilityData::GetAddExp() const {
    if (IsCoach()) {
        int sum = 0;
        for (int level = OldLevel; level < NewLevel; ++level)
            if (const auto* row = FindConfig<CoachAbilityLevelConfigTable>(level)) sum += row->UpExp;
        return sum;
    }
    const auto *from = FindConfig<AbilityLevelConfigTable>(OldLevel),
               *to = FindConfig<AbilityLevelConfigTable>(NewLevel);
    return from && to ? to->totalExp - from->totalExp : 0;
}

std::vector<AbilityGrowth> GrowthOf(const std::vector<SeasonEndAbilityData>& abilities) {
    int most = 0;
    for (const SeasonEndAbilityData& ability : abilities) most = std::max(most, ability.GetAddExp());
    std::vector<AbilityGrowth> rows;
    for (const SeasonEndAbilityData& ability : abilities)
        rows.push_back(
            {ability.GetName(), ability.OldLevel, ability.NewLevel, most > 0 ? double(ability.GetAddExp()) / most : 0});
    return rows;
}

} // namespace Kickvale
