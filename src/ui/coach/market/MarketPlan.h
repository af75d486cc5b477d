#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class CoachNPCPlayer;
struct PlayerDeal;

// What a footballer would bring who is signed today: whose place he takes, and when he joins.
class MarketPlan : public Layout {
public:
    using Layout::Layout;

    void Show(const CoachNPCPlayer& newcomer, PlayerDeal deal);

private:
    Text rivalText{*this, "rivalText"}, arrivalText{*this, "arrivalText"};
};

} // namespace Kickvale
