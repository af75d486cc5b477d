#pragma once

#include "data/constants/IAPConst.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Shows the potions of the shop, once a year in the first years of a career.
class HotShopUI : public QueuePanel<> {
public:
    HotShopUI();

private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
