#pragma once

#include "ui/Screens.h"
#include "versus/market/VersusMarketPlayer.h"

namespace Kickvale {

// A row of the auctions. A touch raises "VersusMarketPlayer" with the footballer's id.
class VersusTradeOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusTradeOSA";
    using Layout::Layout;

    void Show(const VersusMarketPlayer& player, int index);

private:
    Image face{*this, "face"}, clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, scoreText{*this, "scoreText"}, priceText{*this, "priceText"},
        nowText{*this, "nowText"}, endTimeText{*this, "endTimeText"};
};

// The club that leads an auction; without a name before the first bid.
struct VersusBidder {
    explicit VersusBidder(const VersusMarketPlayer& player);

    std::string name, icon; // the badge by its path
    bool isUser = false;
};

} // namespace Kickvale
