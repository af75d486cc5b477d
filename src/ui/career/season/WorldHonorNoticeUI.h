#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The shortlist for one of the world's yearly honours, in either career.
class WorldHonorNoticeUI : public QueuePanel<WorldHonorNoticeProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;

    Image honorIcon{*this, "honorIcon"}, honorTitleIcon{*this, "honorTitleIcon"};
    Text messageText{*this, "messageText"}, ruweiTipsText{*this, "ruweiTipsText"}, mineRankText{*this, "mineRankText"},
        championsLeagueRank{*this, "championsLeagueRank"};
    Text nameTexts[3]{{*this, "nameText1"}, {*this, "nameText2"}, {*this, "nameText3"}};
};

} // namespace Kickvale
