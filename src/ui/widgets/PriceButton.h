#pragma once

#include "data/common/StringUtil.h"
#include "engine/screen/Controls.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

// An ActionButton that costs diamonds. It is off while he has fewer; until the service has told how many, he may try.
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
