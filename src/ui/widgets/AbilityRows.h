#pragma once

#include "ui/widgets/AbilityLearnItem.h"

namespace Kickvale {

// An ability: its name, its level, and the bar to the next level, which fills when the row appears.
class AbilityItem : public engine::Layout {
public:
    static constexpr std::string_view File = "AbilityItem";
    using Layout::Layout;

    void Show(const AbilityLine& ability, int);

private:
    engine::Text abilityNameText{*this, "abilityNameText"}, abilityLevelText{*this, "abilityLevelText"},
        useText{*this, "useText"};
    engine::Bar abilityExpProgress{*this, "abilityExpProgress"};
};

// How an ability has grown in a season.
struct AbilityGrowth {
    std::string name;
    int oldLevel = 0, newLevel = 0;
    double part = 0; // its experience, compared with the ability that got most, from 0 to 1
};

class AbilityGrowthRow : public engine::Layout {
public:
    static constexpr std::string_view File = "AbilityGrowthRow";
    using Layout::Layout;

    void Show(const AbilityGrowth& ability, int);

private:
    engine::Text nameText{*this, "nameText"}, levelText{*this, "levelText"}, nowText{*this, "nowText"},
        addLevelText{*this, "addLevelText"};
    engine::Bar progress{*this, "progress"};
};

// An ability that has only a few levels: `AbilityLine{.id = ..., .name = ..., .level = ...}`.
class CoachCreateAbilityItem : public engine::Layout {
public:
    static constexpr std::string_view File = "CoachCreateAbilityItem";
    using Layout::Layout;

    void Show(const AbilityLine& ability, int);

private:
    engine::Text nameText{*this, "nameText"}, levelText{*this, "levelText"}, useText{*this, "useText"};
};

} // namespace Kickvale
