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

    void Show(const std::pair<int, int>& formation, int index); // its id and his level

private:
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, levelText{*this, "levelText"};
};

// Makes a coach: a new one, one who reads the notebooks of an earlier one, or a retired footballer who changes sides.
class CoachCreateUI : public Panel<CoachCreateProperties> {
public:
    CoachCreateUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // whoever comes next begins anew
    void ShowGifts();
    engine::Routine<> Regist(std::string name);

    CreationForm _form;
    Several<CoachCreateAbilityItem> abilities{*this, "abilities"};
    Several<KnownFormation> formations{*this, "formations"};
    Button diceBtn{*this, "diceBtn"}, footballerBtn{*this, "footballerBtn"};
    NewCoach _coach;
};

} // namespace Kickvale
