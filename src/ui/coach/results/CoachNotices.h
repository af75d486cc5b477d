#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The pay rise after a good season.
class CoachSalaryAdjustmentUI : public QueuePanel<CoachSalaryAdjustmentProperties> {
public:
    CoachSalaryAdjustmentUI();

private:
    void OnPropertiesSet() override;
};

// Tells a coach that his career is over, because no club has made him an offer for twelve weeks.
class LostJobUI : public QueuePanel<> {};

} // namespace Kickvale
