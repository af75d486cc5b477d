#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

// The draw of a cup's groups: the opponents of the player's side, and when it meets them.
class GroupStageBeginUI : public QueuePanel<GroupStageBeginProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, groupText{*this, "groupText"}, groupClubsName{*this, "groupClubsName"};
    View letterPlate{*this, "letterPlate"};
    Several<FixtureRow> courseItemList{*this, "courseItemList"};
};

} // namespace Kickvale
