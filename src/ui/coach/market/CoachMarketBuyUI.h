#pragma once

#include "ui/coach/market/MarketHead.h"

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
    Text priceText{*this, "priceText"}, assetText{*this, "assetText"}, arrivalText{*this, "arrivalText"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
