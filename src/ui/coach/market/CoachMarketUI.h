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
    void ShowPage(); // another one begins where he left it: after a signing he looks on there
    void Refresh();
    void TellWindow();

    ToggleGroup tabs{*this, "tabs"};
    TableHead head{*this, "head"};
    List<MarketRow> list{*this, "list"};
    int _shown = -1;            // the open page
    std::array<int, 3> _tops{}; // the first row that was seen on each
    int64_t _day = 0;           // when that was
    View emptyText{*this, "emptyText"};
    Button sellBtn{*this, "sellBtn"}, findBtn{*this, "findBtn"}, otherBtn{*this, "otherBtn"};
};

} // namespace Kickvale
