#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Asks other clubs for offers. The caller has checked that this is allowed.
class UserTransferUI : public Panel<> {
public:
    UserTransferUI();

private:
    void OnPropertiesSet() override;

    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
