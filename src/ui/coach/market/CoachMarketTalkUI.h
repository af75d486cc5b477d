#pragma once

#include "ui/coach/market/MarketHead.h"
#include "ui/coach/market/MarketPlan.h"
#include "ui/widgets/PriceField.h"

namespace Kickvale {

struct PlayerDeal;

struct CoachMarketTalkProperties {
    int dealId = 0;
};

// An offer for a footballer whom the scouts have found. The price decides how likely he comes.
class CoachMarketTalkUI : public Panel<CoachMarketTalkProperties> {
public:
    CoachMarketTalkUI();

private:
    void OnPropertiesSet() override;
    void ShowChance();
    void OnClickBuy();
    void End(LangID result);

    PlayerDeal* Deal();
    const CoachNPCPlayer* _player = nullptr;

    MarketHead head{*this, "head"};
    MarketPlan plan{*this, "plan"};
    Text priceText{*this, "priceText"}, assetText{*this, "assetText"};
    PriceField price{*this, "price"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
