#pragma once

#include "ui/Screens.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// Restores stamina for diamonds, or with a free nap.
class PowerRecoveryUI : public Panel<> {
public:
    explicit PowerRecoveryUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void ShowStamina();
    void OnConfirm();
    void OnRecovered();

    View stamina{*this, "stamina"};
    PriceButton confirmBtn{*this, "confirmBtn"};
    Button napBtn{*this, "napBtn"};
};

} // namespace Kickvale
