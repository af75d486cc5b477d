#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The pay rise after a good season.
class SalaryAdjustmentUI : public QueuePanel<SalaryAdjustmentProperties> {
private:
    void OnPropertiesSet() override;

    Text playingCount{*this, "playingCount"}, mvpCount{*this, "mvpCount"}, clubRank{*this, "clubRank"},
        oldSalary{*this, "oldSalary"}, newSalary{*this, "newSalary"};
};

} // namespace Kickvale
