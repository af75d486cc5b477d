#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Whether the player's club has reached its season target, and the bonus for it. In either career.
class ClubTargetResultUI : public QueuePanel<ClubTargetResultProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;

    Text bonusText{*this, "bonusText"};
};

} // namespace Kickvale
