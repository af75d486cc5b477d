#pragma once

#include "ui/versus/market/VersusScountPlayerItem.h"

namespace Kickvale {

struct ScoutOfferLine {
    VersusMarketPlayer player;
    std::function<void()> sign;
};

// A footballer whom a scout has found, with a button that signs him.
class VersusScoutOffer : public VersusScountPlayerItem {
public:
    static constexpr std::string_view File = "VersusScoutOffer";
    using VersusScountPlayerItem::VersusScountPlayerItem;

    void Show(const ScoutOfferLine& offer, int index);

private:
    Button signBtn{*this, "signBtn"};
    View signedLabel{*this, "signedLabel"};
};

} // namespace Kickvale
