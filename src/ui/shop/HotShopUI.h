#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Once a year, a hint that there is a shop.
class HotShopUI : public QueuePanel<> {
public:
    HotShopUI();
};

} // namespace Kickvale
