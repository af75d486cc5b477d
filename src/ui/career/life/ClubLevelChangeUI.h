#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Promotion or relegation of the player's club, in either career.
class ClubLevelChangeUI : public QueuePanel<ClubLevelChangeProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;

    View light{*this, "light"}, bonus{*this, "bonus"};
    Image clubIcon{*this, "clubIcon"};
};

} // namespace Kickvale
