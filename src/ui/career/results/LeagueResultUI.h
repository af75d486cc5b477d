#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/OwnMatch.h"
#include "ui/widgets/ShiftFX.h"

namespace Kickvale {

// The other results of the round in which the player's side has played, in either career.
class LeagueResultUI : public QueuePanel<LeagueResultProperties> {
public:
    LeagueResultUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, timeText{*this, "noteText"};
    OwnMatch ownMatch{*this, "ownMatch"};
    List<FixtureRow> fixtures{*this, "fixtures"};
    View emptyText{*this, "emptyText"};
    ShiftFX _slide{fixtures};
};

} // namespace Kickvale
