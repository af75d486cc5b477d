#pragma once

#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "screen/Controls.h"

namespace Kickvale {

// An ActionButton with a price in diamonds. It is off if the player has too few, and on while the service has not said
// how many he has.
class PriceButton : public engine::Button {
public:
    using Button::Button;

    void SetPrice(int cost) const {
        const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
        SetText(StringUtil::Grouped(cost));
        Set("lacking", wallet.IsKnown() && !wallet.CanCost(cost));
    }
};

} // namespace Kickvale
