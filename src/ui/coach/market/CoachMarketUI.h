#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/coach/market/MarketRow.h"

namespace Kickvale {

// The transfer market: who is for sale, whom his scouts found, and who is on his way.
class CoachMarketUI : public Panel<CoachMarketProperties> {
public:
    CoachMarketUI();

private:
    void OnPropertiesSet() override;
    void Begin();
    void Refresh();
    void TellWindow();

    ToggleGroup tabs{*this, "tabs"};
    TableHead head{*this, "head"};
    List<MarketRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
    Button sellBtn{*this, "sellBtn"}, findBtn{*this, "findBtn"}, otherBtn{*this, "otherBtn"};
};

} // namespace Kickvale
