#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Takes a code for diamonds. A refused code stays in its field, because most are only mistyped.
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
