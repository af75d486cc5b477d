#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"
#include "screen/Tween.h"
#include "ui/modes/AbilityLine.h"

#include <string>

namespace Kickvale {

// Says what an ability is good for, in the career that is played.
std::string UseOfAbility(int id);
void ExplainAbility(int id);

// An ability that the player improves with experience, in either career.
class AbilityLearnItem : public engine::Layout {
public:
    static constexpr std::string_view File = "AbilityLearnItem";
    explicit AbilityLearnItem(std::string_view file);

    void Show(const AbilityLine& ability, int);
    void Refresh(int targetLevel, int targetExp, int upExp); // the bar runs through all levels on the way
    void Focus() const { addBtn.Focus(); }

private:
    void OnAdd() const;
    void ShowLevel(int level) const;

    engine::Text abilityText{*this, "abilityText"}, levelText{*this, "levelText"};
    engine::Bar progress{*this, "progress"};
    engine::Button addBtn{*this, "addBtn"}, tipBtn{*this, "tipBtn"};
    engine::View flash{*this, "flash"};
    int id = 0, lastLevel = 0; // already the new ones while the bar is still running
    double lastFillAmount = 0;
    engine::Tween _run;
};

} // namespace Kickvale
