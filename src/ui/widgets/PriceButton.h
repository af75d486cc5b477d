#pragma once

#include "engine/screen/Controls.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

// An ActionButton that costs diamonds; the price is red while he has fewer.
class PriceButton : public engine::Button {
public:
    using Button::Button;

    void SetPrice(int cost) const {
        SetText(std::to_string(cost));
        Set("lacking", !DiamondServiceManager::Instance().CanCost(cost));
    }
};

} // namespace Kickvale
