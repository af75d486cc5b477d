#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/MatchMapComponent.h"

namespace Kickvale {

// The bracket of the world cup, after a day on which the footballer has not played himself.
class WorldCupEliminationUI : public QueuePanel<> {
private:
    void OnPropertiesSet() override;
    void OnShown() override { matchMap.Play(); }

    MatchMapComponent matchMap{*this, "matchMap"};
    Text titleText{*this, "titleText"}, noteText{*this, "noteText"};
    Button nextBtn{*this, "nextBtn"};
};

} // namespace Kickvale
