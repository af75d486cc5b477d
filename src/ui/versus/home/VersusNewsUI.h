#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/versus/league/VersusMatchRow.h"
#include "versus/results/VersusBattleResultUIManager.h"

namespace Kickvale {

// What has become of the club while its owner was away: how it played, where it stands now, and who cannot play next.
class VersusNewsUI : public QueuePanel<VersusNewsProperties> {
private:
    void OnPropertiesSet() override;

    Text rankText{*this, "rankText"}, pointsText{*this, "pointsText"}, moneyText{*this, "moneyText"},
        hurtText{*this, "hurtText"};
    List<VersusMatchRow> matches{*this, "matches"};
};

} // namespace Kickvale
