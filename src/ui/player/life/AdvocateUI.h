#pragma once

#include "data/constants/IAPConst.h"
#include "ui/Screens.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// Endorsements: they bring money, cost diamonds, and are offered in weeks without a match.
class AdvocateUI : public Panel<> {
public:
    AdvocateUI();

private:
    void OnPropertiesSet() override;
    void ShowPrices();

    std::array<std::pair<const PriceButton*, int>, 3> Deals() const { // by AdvocateType
        return {{{&lowLevel, AdvocateType::Low}, {&midLevel, AdvocateType::Mid}, {&highLevel, AdvocateType::High}}};
    }

    Text refusalText{*this, "refusalText"};
    PriceButton lowLevel{*this, "lowLevel"}, midLevel{*this, "midLevel"}, highLevel{*this, "highLevel"};
};

} // namespace Kickvale
