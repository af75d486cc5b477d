#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The rise that a good season brings him.
class CoachSalaryAdjustmentUI : public QueuePanel<CoachSalaryAdjustmentProperties> {
public:
    CoachSalaryAdjustmentUI();

private:
    void OnPropertiesSet() override;
};

// Nobody has wanted him for a long time.
class LostJobUI : public QueuePanel<> {};

} // namespace Kickvale
