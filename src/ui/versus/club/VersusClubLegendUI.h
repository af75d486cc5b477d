#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct VersusLegendLine {
    int rank = 0, playerId = 0;
    std::string name;
    int played = 0, count = 0; // 0 where only matches are counted
};

// The first of the list, in a larger row.
struct VersusLegendLeader : VersusLegendLine {};

class VersusLegendPlayerOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusLegendPlayerOSA";
    using Layout::Layout;

    void Show(const VersusLegendLine& legend, int index);

private:
    Image face{*this, "face"};
    Text rankText{*this, "rankText"}, nameText{*this, "nameText"}, playCountText{*this, "playCountText"},
        countText{*this, "countText"};
};

class VersusLegendLeaderOSA : public VersusLegendPlayerOSA {
public:
    using VersusLegendPlayerOSA::VersusLegendPlayerOSA;

    void Show(const VersusLegendLeader& legend, int index);
};

// The footballers who did most for the club in all its seasons.
class VersusClubLegendUI : public Panel<> {
public:
    VersusClubLegendUI();

private:
    void OnPropertiesSet() override;
    void ShowPlayerRank();

    ToggleGroup tabs{*this, "tabs"};
    List<VersusLegendLeaderOSA, VersusLegendPlayerOSA> legends{*this, "legends"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
