#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// He asks the market for offers. Whoever opens this has made sure that he may.
class UserTransferUI : public Panel<> {
public:
    UserTransferUI();

private:
    void OnPropertiesSet() override;

    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
