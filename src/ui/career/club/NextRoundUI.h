#pragma once

#include "ui/Screens.h"
#include "ui/widgets/OwnMatch.h"

namespace Kickvale {

// The matches of the next round in the league of the player's club.
class NextRoundUI : public Panel<> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    OwnMatch ownMatch{*this, "ownMatch"};
    List<FixtureRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
