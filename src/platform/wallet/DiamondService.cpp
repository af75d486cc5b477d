/*
 * Holds the balance and raises the change event. The wallet in memory passes each change through
 * SetDiamond, so screens hear of it as with a real service.
 */
#include "platform/wallet/DiamondService.h"

#include "framework/EventManager.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

using engine::Routine;
using Error = DiamondServiceManager::Error;

void DiamondService::SetDiamond(int diamond) {
    // Tells a first balance of 0 from the initial 0: the number is the same, but the event is
    // still raised.
    bool wasKnown = std::exchange(_isKnown, true);
    if (std::exchange(_diamond, diamond) != diamond || !wasKnown)
        Tavo::EventManager::Dispatch(DiamondServiceManager::DiamondChanged, diamond);
}

void DiamondService::ResetLocalDiamond() {
    _diamond = 0;
    _isKnown = false;
}

Routine<int> DiamondServiceDefault::Cost(std::string, int cost, int, int) {
    // With 5 diamonds, a cost of 8 is refused and the 5 remain.
    if (Diamond() < cost) co_return Error::NoEnougnDiamond;
    SetDiamond(Diamond() - cost);
    co_return Error::Succ;
}

Routine<int> DiamondServiceDefault::Add(int, std::string, int count) {
    SetDiamond(Diamond() + count);
    co_return Error::Succ;
}

Routine<int> DiamondServiceDefault::Sync(int count) {
    SetDiamond(count);
    co_return Error::Succ;
}

} // namespace Kickvale
