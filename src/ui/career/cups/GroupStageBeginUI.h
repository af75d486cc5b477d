#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

// The draw of a cup's groups: who waits for the user's side there, and when.
class GroupStageBeginUI : public QueuePanel<GroupStageBeginProperties> {
public:
    GroupStageBeginUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, groupText{*this, "groupText"}, groupClubsName{*this, "groupClubsName"};
    View letterPlate{*this, "letterPlate"};
    Several<FixtureRow> courseItemList{*this, "courseItemList"};
};

} // namespace Kickvale
