#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/NameChangeFX.h"

namespace Kickvale {

// The winner of one of the world's yearly honours, in either career. Names run past before the winner's stands still.
class WorldHonorRewardUI : public QueuePanel<WorldHonorRewardProperties> {
public:
    WorldHonorRewardUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override;
    void OnHide() override { _verdict.Kill(); }

    Image honorIcon{*this, "honorIcon"};
    Text congratulationsText{*this, "congratulationsText"}, nameText{*this, "nameText"};
    View winnerImage{*this, "winnerImage"};
    View sorryText{*this, "sorryText"}, ownText{*this, "ownText"};
    NameChangeFX _roulette{nameText};
    Tween _verdict;
};

} // namespace Kickvale
