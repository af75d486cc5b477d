#pragma once

#include "ui/coach/market/MarketHead.h"
#include "ui/widgets/PriceField.h"

namespace Kickvale {

struct CoachMarketSellProperties {
    int playerId = 0;
};

// Offers one of the club's own footballers for sale, at a price that the coach sets.
class CoachMarketSellDetailUI : public Panel<CoachMarketSellProperties> {
public:
    CoachMarketSellDetailUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();
    void Sell();

    MarketHead head{*this, "head"};
    Text priceText{*this, "priceText"}, budgetText{*this, "budgetText"};
    PriceField price{*this, "price"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
