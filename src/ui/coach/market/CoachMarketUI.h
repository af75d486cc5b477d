#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/coach/market/MarketRow.h"

namespace Kickvale {

// The transfer market: footballers for sale, those found by the scouts, and transfers on the way.
class CoachMarketUI : public Panel<CoachMarketProperties> {
public:
    CoachMarketUI();

private:
    void OnPropertiesSet() override;
    void ShowFromTop();
    void ShowPage(); // the selected page, scrolled to where the player left it
    void Refresh();

    ToggleGroup tabs{*this, "tabs"};
    TableHead head{*this, "head"};
    List<MarketRow> list{*this, "list"};
    int _shown = -1;            // the open page
    std::array<int, 3> _tops{}; // for each page, the first row that the player saw when he left it
    int64_t _day = 0;           // the career's day to which `_tops` belongs
    View emptyText{*this, "emptyText"};
    Button sellBtn{*this, "sellBtn"}, findBtn{*this, "findBtn"}, otherBtn{*this, "otherBtn"};
};

} // namespace Kickvale
