#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Announces a season, its winter break or a world cup, in any mode.
class SeasonBeginUI : public QueuePanel<SeasonBeginProperties> {
private:
    void OnPropertiesSet() override;

    View seasonWinter{*this, "seasonWinter"}, normalSeasonBegin{*this, "normalSeasonBegin"},
        worldCupBegin{*this, "worldCupBegin"};
};

} // namespace Kickvale
