#pragma once

#include "ui/coach/market/MarketHead.h"
#include "ui/widgets/PriceField.h"

namespace Kickvale {

struct CoachMarketSellProperties {
    int playerId = 0;
};

// For how much one of his men may go.
class CoachMarketSellDetailUI : public Panel<CoachMarketSellProperties> {
public:
    CoachMarketSellDetailUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();
    void Sell();

    MarketHead head{*this, "head"};
    Text priceText{*this, "priceText"}, standInText{*this, "standInText"};
    PriceField price{*this, "price"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
