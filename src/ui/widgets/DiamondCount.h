#pragma once

#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

// How many diamonds the player has, as `write` writes numbers; "–" while the service has not said it.
template <class Write>
std::string DiamondCount(Write write) {
    const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    return wallet.IsKnown() ? write(wallet.Diamond()) : "–";
}

} // namespace Kickvale
