#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/widgets/NationalToggleGroup.h"

namespace Kickvale {

// Makes a footballer: a new one, or the next of an old line, who keeps his position, some of what the last one could and
// his money.
class CreateUI : public Panel<CreateProperties> {
public:
    CreateUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // whoever comes next is nobody's heir
    void ShowHeir(const PlayerRebornData& heir);
    void OnRoleSelect(int position);
    void OnRdUserName();
    void OnReturn();
    void OnCreate();
    engine::Routine<> Regist(std::string name);
    void SetBusy(bool busy);

    InputField nameInputField{*this, "nameInputField"};
    ToggleGroup portraits{*this, "portraits"}, positions{*this, "positions"};
    NationalToggleGroup nationalGroup{*this, "nationalGroup"};
    Text roleText{*this, "roleText"}, roleDescription{*this, "roleDescription"};
    Button rdNameBtn{*this, "rdNameBtn"}, createBtn{*this, "createBtn"}, returnBtn{*this, "returnBtn"};
};

} // namespace Kickvale
