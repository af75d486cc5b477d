#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class CoachNPCPlayer;

// The footballer whom a deal is about: `MarketHead head{*this, "head"};`
class MarketHead : public Layout {
public:
    using Layout::Layout;

    void Show(const CoachNPCPlayer& player);

    static std::string ArrivalDate(); // of a footballer who signs today

private:
    Text nameText{*this, "nameText"}, positionText{*this, "positionText"}, clubText{*this, "clubText"},
        formText{*this, "formText"}, scoreText{*this, "scoreText"};
    Image portrait{*this, "portrait"}, clubIcon{*this, "clubIcon"};
};

} // namespace Kickvale
