#pragma once

#include "ui/Screens.h"
#include "versus/market/VersusMarketPlayer.h"

namespace Kickvale {

// The card of a footballer on the market: `VersusScountPlayerItem player{*this, "player"};`
class VersusScountPlayerItem : public Layout {
public:
    using Layout::Layout;

    void SetPlayer(const VersusMarketPlayer& player) const;

private:
    Image face{*this, "face"};
    Text nameText{*this, "nameText"}, positionText{*this, "positionText"}, scoreText{*this, "scoreText"};
};

} // namespace Kickvale
