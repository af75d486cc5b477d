#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/Shirt.h"
#include "ui/widgets/TurningLights.h"
#include "versus/results/VersusBattleResultUIManager.h"

namespace Kickvale {

// Welcomes a footballer from an auction or from a scout.
class VersusTradeSuccUI : public QueuePanel<VersusTradeSuccessProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;
    void OnHide() override { lights.Stop(); }

    Shirt shirt{*this, "shirt"};
    TurningLights lights{{*this, "light1"}, {*this, "light2"}};
};

} // namespace Kickvale
