#pragma once

#include "ui/coach/market/MarketHead.h"
#include "ui/coach/market/MarketPlan.h"

namespace Kickvale {

struct CoachMarketBuyProperties {
    int dealId = 0;
};

// Buys a footballer at the price that his club asks.
class CoachMarketBuyUI : public Panel<CoachMarketBuyProperties> {
public:
    CoachMarketBuyUI();

private:
    void OnPropertiesSet() override;
    void OnClickBuy();

    MarketHead head{*this, "head"};
    MarketPlan plan{*this, "plan"};
    Text priceText{*this, "priceText"}, worthText{*this, "worthText"}, assetText{*this, "assetText"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
