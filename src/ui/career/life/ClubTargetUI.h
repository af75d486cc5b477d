#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/TargetClubFX.h"

namespace Kickvale {

// The board of the player's club announces the season target, in either career.
class ClubTargetUI : public QueuePanel<ClubTargetProperties> {
public:
    ClubTargetUI();

private:
    void OnPropertiesSet() override;
    void ShowNext();

    Text desText{*this, "desText"}, lectureText{*this, "lectureText"}, targetText{*this, "targetText"};
    Button closeBtn{*this, "closeBtn"}, hidden{*this, "hidden"};
    TargetClubFX _meeting{{desText, lectureText, targetText, closeBtn, hidden}};
    int clickCount = 0;
};

} // namespace Kickvale
