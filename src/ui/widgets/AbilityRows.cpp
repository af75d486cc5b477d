/*
 * Fills three kinds of ability row from plain data; the texts on use come from UseOfAbility, which
 * depends on the career being played.
 */
#include "ui/widgets/AbilityRows.h"

#include "data/common/RankString.h"

#include <algorithm>

#include <fmt/format.h>

namespace Kickvale {

void AbilityItem::Show(const AbilityLine& ability, int) {
    constexpr double Time = 0.3;
    abilityNameText.SetText(ability.name);
    abilityLevelText.SetText(LevelString(ability.level));
    useText.SetText(UseOfAbility(ability.id));
    // No field holds the tween, so it is found by its bar; otherwise a row shown again within Time
    // would have two fills at work.
    engine::Tween::KillAll(abilityExpProgress);
    abilityExpProgress.SetFill(0);
    engine::Fill(abilityExpProgress, ability.Fill(), Time).Play();
}

void AbilityGrowthRow::Show(const AbilityGrowth& ability, int) {
    Set("hasGrown", ability.newLevel > ability.oldLevel);
    nameText.SetText(ability.name);
    levelText.SetText(LevelString(ability.oldLevel));
    nowText.SetText(LevelString(ability.newLevel));
    // From level 4 to 6 this reads "+2"; without a change it is "+0", and hasGrown is false.
    addLevelText.SetText(fmt::format("+{}", ability.newLevel - ability.oldLevel));
    progress.SetFill(std::clamp(ability.part, 0.0, 1.0));
}

void CoachCreateAbilityItem::Show(const AbilityLine& ability, int) {
    nameText.SetText(ability.name);
    levelText.SetText(LevelString(ability.level));
    useText.SetText(UseOfAbility(ability.id));
    Set("reached", ability.level);
}

} // namespace Kickvale
