#pragma once

#include "ui/coach/market/MarketRow.h"

namespace Kickvale {

// The club's own footballers, to offer them for sale or to take them back.
class CoachMarketSellPlayerUI : public Panel<> {
public:
    CoachMarketSellPlayerUI();

private:
    void OnPropertiesSet() override;
    void UpdateSellPlayerList();
    void RefreshSellPlayerList();

    TableHead head{*this, "head"};
    List<MarketRow> list{*this, "list"};
    std::vector<int> _order; // of footballers, as it was last sorted
};

} // namespace Kickvale
