#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// What a place of the final table brings, or a title.
struct VersusAwardLine {
    int rank = 0; // 0 for a title
    std::string name;
    std::string_view icon = {}; // of a title
    int coins = 0, money = 0;
};

class VersusLeagueAwardItem : public Layout {
public:
    static constexpr std::string_view File = "VersusLeagueAwardItem";
    using Layout::Layout;

    void Show(const VersusAwardLine& award, int index);

private:
    Text awardName{*this, "awardName"}, coinText{*this, "coinText"}, moneyText{*this, "moneyText"};
};

// What can be won in the leagues of the player's grade.
class VersusLeagueAwardUI : public Panel<> {
public:
    VersusLeagueAwardUI();

private:
    void OnPropertiesSet() override;
    void ShowAwards();

    ToggleGroup tabs{*this, "tabs"};
    List<VersusLeagueAwardItem> awards{*this, "awards"};
};

} // namespace Kickvale
