#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

// The draw of a cup's last sixteen.
class EliminationStageBeginUI : public QueuePanel<EliminationStageBeginProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, matchTimeText{*this, "matchTimeText"};
    Several<FixtureRow> itemList{*this, "itemList"};
};

} // namespace Kickvale
