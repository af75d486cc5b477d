#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// His club goes up or down. In either career.
class ClubLevelChangeUI : public QueuePanel<ClubLevelChangeProperties> {
public:
    ClubLevelChangeUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override;

    View light{*this, "light"}, bonus{*this, "bonus"};
    Image clubIcon{*this, "clubIcon"};
};

} // namespace Kickvale
