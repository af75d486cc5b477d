#pragma once

#include "ui/Screens.h"
#include "ui/widgets/OwnMatch.h"

namespace Kickvale {

// Who plays whom in the next round of his own league.
class NextRoundUI : public Panel<> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    OwnMatch ownMatch{*this, "ownMatch"};
    List<FixtureRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
