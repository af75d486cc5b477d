#pragma once

#include "ui/hub/NavigationBar.h"
#include "ui/widgets/RedPointTrigger.h"

namespace Kickvale {

// The bar below the pages of the versus mode.
class VersusNavigationUI : public NavigationBar {
public:
    VersusNavigationUI();

private:
    void OnPropertiesSet() override;
    void OnVersusMarketPanelOpen();
    void RefreshRedPoint();

    RedPointTrigger honorRedPoint{{*this, "clubBtn/badge"}};
};

} // namespace Kickvale
