#pragma once

#include "ui/coach/market/MarketRow.h"

namespace Kickvale {

// Transfers between the other clubs.
class CoachMarketOtherTradingUI : public Panel<> {
public:
    CoachMarketOtherTradingUI();

private:
    void OnPropertiesSet() override;

    TableHead head{*this, "head"};
    List<MarketRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
