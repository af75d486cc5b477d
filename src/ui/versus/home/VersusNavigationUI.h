#pragma once

#include "ui/guide/NavigationBar.h"
#include "ui/versus/ServiceNote.h"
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

    ServiceNote serviceNote{*this, "serviceNote"};
    RedPointTrigger honorRedPoint{{*this, "clubBtn/badge"}};
};

} // namespace Kickvale
