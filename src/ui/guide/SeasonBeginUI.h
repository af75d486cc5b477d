#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Announces a season, its winter break or a world cup, in any mode.
class SeasonBeginUI : public QueuePanel<SeasonBeginProperties> {
public:
    SeasonBeginUI();

private:
    void OnPropertiesSet() override;
    void ShowResults();

    View seasonWinter{*this, "seasonWinter"}, normalSeasonBegin{*this, "normalSeasonBegin"},
        worldCupBegin{*this, "worldCupBegin"};
};

} // namespace Kickvale
