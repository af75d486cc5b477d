#pragma once

#include "ui/Screens.h"
#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

class CoachNPCPlayer;
struct PlayerDeal;

// Whom a deal is about: `MarketHead head{*this, "head"};`
class MarketHead : public Layout {
public:
    using Layout::Layout;

    void Show(const CoachNPCPlayer& player);

private:
    FormationPlayer card{*this, "card"};
    Text nameText{*this, "nameText"}, positionText{*this, "positionText"}, clubText{*this, "clubText"},
        formText{*this, "formText"};
    Image clubIcon{*this, "clubIcon"};
};

// The day on which he comes when he is bought today.
std::string ArrivalOf(PlayerDeal deal);

} // namespace Kickvale
