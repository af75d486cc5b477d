#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityRows.h"

namespace Kickvale {

// The footballer's own season in a competition, and how his abilities have grown in that year.
class SeasonEndUI : public QueuePanel<SeasonEndProperties> {
private:
    void OnPropertiesSet() override;
    void ShowCounts();

    Text nameText{*this, "nameText"};
    Image portrait{*this, "portrait"};
    View abilityGo{*this, "abilityGo"};
    List<AbilityGrowthRow> abilities{*this, "abilities"};
};

} // namespace Kickvale
