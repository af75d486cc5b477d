#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/versus/league/VersusMatchRow.h"
#include "versus/results/VersusBattleResultUIManager.h"

namespace Kickvale {

// What has happened to the club while the player was away: its matches, its rank, and who cannot play next.
class VersusNewsUI : public QueuePanel<VersusNewsProperties> {
private:
    void OnPropertiesSet() override;

    Text rankText{*this, "rankText"}, pointsText{*this, "pointsText"}, moneyText{*this, "moneyText"},
        hurtText{*this, "hurtText"};
    List<VersusMatchRow> matches{*this, "matches"};
};

} // namespace Kickvale
