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
    void OnConfirm();
    engine::Routine<> Change(std::string name);

    InputField nameInputField{*this, "nameInputField"};
    ClubBadges _badges{*this};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
