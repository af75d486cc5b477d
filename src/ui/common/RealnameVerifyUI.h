#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Asks for a name and the number of an identity card, until the service confirms that they belong together.
class RealnameVerifyUI : public Panel<> {
public:
    RealnameVerifyUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();

    InputField nameText{*this, "nameText"};
    InputField idText{*this, "idText"};
    Text errorText{*this, "errorText"};
    Button confirmBtn{*this, "confirmBtn"};
    Button cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
