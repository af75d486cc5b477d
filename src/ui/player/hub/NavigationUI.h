#pragma once

#include "ui/guide/NavigationBar.h"
#include "ui/widgets/RedPointTrigger.h"

namespace Kickvale {

// The bar below the pages of the footballer's career.
class NavigationUI : public NavigationBar {
public:
    NavigationUI();

private:
    void OnPropertiesSet() override;
    void RefreshRedPoints();
    void RefreshTrainTip();

    RedPointTrigger userRedPoint{{*this, "userBtn/badge"}}, trainRedPoint{{*this, "trainBtn/badge"}},
        honorRedPoint{{*this, "honorBtn/badge"}};
    Text trainPointTip{*this, "trainPointTip"};
    Tween trainArrowTween;
};

} // namespace Kickvale
