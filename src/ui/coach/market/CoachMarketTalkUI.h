/*
 * Declares the talk panel. Callers pass only the id of a deal; the panel finds the deal and its
 * footballer itself.
 */
#pragma once

#include "ui/coach/market/MarketHead.h"
#include "ui/widgets/PriceField.h"

namespace Kickvale {

struct PlayerDeal;

struct CoachMarketTalkProperties {
    int dealId = 0;
};

// An offer for a footballer whom the scouts have found.
class CoachMarketTalkUI : public Panel<CoachMarketTalkProperties> {
public:
    CoachMarketTalkUI();

private:
    void OnPropertiesSet() override;
    void ShowOffer();
    void OnClickBuy();
    void End(LangID result);

    PlayerDeal* Deal();
    // Set by OnPropertiesSet and used again by OnClickBuy; null if the deal or the footballer was
    // not found.
    const CoachNPCPlayer* _player = nullptr;

    MarketHead head{*this, "head"};
    Text priceText{*this, "priceText"}, assetText{*this, "assetText"}, arrivalText{*this, "arrivalText"},
        chanceText{*this, "chanceText"};
    PriceField price{*this, "price"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
