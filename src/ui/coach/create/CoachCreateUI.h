#pragma once

#include "coach/person/CoachUser.h"
#include "coach/results/CoachScreenProperties.h"
#include "ui/start/CreationForm.h"
#include "ui/widgets/AbilityRows.h"

namespace Kickvale {

// A formation that a new coach knows already.
class KnownFormation : public Layout {
public:
    static constexpr std::string_view File = "KnownFormation";
    using Layout::Layout;

    void Show(const std::pair<int, int>& formation, int index); // id and level

private:
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, levelText{*this, "levelText"};
};

// Creates a coach: a new one, the successor of an earlier coach, or a retired footballer.
class CoachCreateUI : public Panel<CoachCreateProperties> {
public:
    CoachCreateUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // the next coach begins without a predecessor
    void OnDice();
    void ShowGifts();
    engine::Routine<> Regist(std::string name);

    CreationForm _form;
    Several<CoachCreateAbilityItem> abilities{*this, "abilities"};
    Several<KnownFormation> formations{*this, "formations"};
    Button diceBtn{*this, "diceBtn"}, footballerBtn{*this, "footballerBtn"};
    NewCoach _coach;
    bool _hasInherited = false; // his abilities and formations are those of an earlier career
};

} // namespace Kickvale
