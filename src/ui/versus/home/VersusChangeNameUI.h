#pragma once

#include "ui/Screens.h"
#include "ui/versus/club/VersusClubToggle.h"

namespace Kickvale {

// Changes the name or badge of the player's club, for coins.
class VersusChangeNameUI : public Panel<> {
public:
    VersusChangeNameUI();

private:
    void OnPropertiesSet() override;
    void UpdateConfirm();
    bool HasTyped() const { return nameInputField.GetText() != _shownName; }
    void OnConfirm();
    engine::Routine<> Change(std::string name);

    InputField nameInputField{*this, "nameInputField"};
    ClubBadges _badges{*this};
    Button confirmBtn{*this, "confirmBtn"};
    std::string _shownName; // the club's, as far as the field has room for it
};

} // namespace Kickvale
