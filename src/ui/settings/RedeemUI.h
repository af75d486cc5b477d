#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Takes a code that is worth diamonds. A refused one stays in its field: most are only mistyped.
class RedeemUI : public Panel<> {
public:
    RedeemUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();

    InputField redeemCodeText{*this, "redeemCodeText"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
