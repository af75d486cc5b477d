#pragma once

#include "data/constants/IAPConst.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Tells the player once a year that there is a shop.
class HotShopUI : public QueuePanel<> {
public:
    HotShopUI();

private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
