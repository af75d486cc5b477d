#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// A season begins, or winter, or a world cup. In whichever mode is played.
class SeasonBeginUI : public QueuePanel<SeasonBeginProperties> {
public:
    SeasonBeginUI();

private:
    void OnPropertiesSet() override;

    View seasonWinter{*this, "seasonWinter"}, normalSeasonBegin{*this, "normalSeasonBegin"},
        worldCupBegin{*this, "worldCupBegin"}, lastSeasonBegin{*this, "lastSeasonBegin"};
};

} // namespace Kickvale
