#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Whether his club has reached its target of the season, and what that is worth to him. In either career.
class ClubTargetResultUI : public QueuePanel<ClubTargetResultProperties> {
public:
    ClubTargetResultUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override;

    Text bonusText{*this, "bonusText"};
};

} // namespace Kickvale
