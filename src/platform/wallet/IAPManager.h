#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"

#include <set>
#include <string>

namespace Kickvale {

// Sells for diamonds. Every purchase gets an id that is on the disk before it is sent, and stays there until what was
// bought is saved with the career. So whatever is cut off on the way, the line, the service, the game or the power: the
// next purchase of the same kind takes up the id, and the backend charges it once. When a career opens first, what is
// still open is given back.
class IAPManager : public Tavo::Singleton<IAPManager>, public WalletPort {
public:
    // One purchase of a kind at a time; another one meanwhile fails, and so does one for nothing. The player hears of a
    // lack of diamonds or of a line that is closed. When the backend takes long, "NetworkDelayUI" shows it.
    void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) override;

    // While it is delivered. The balance follows, if need be after the next start.
    void GiveBack(IAPOperation operation, int cost) override;

    // A career that is left can be given nothing any more: what was paid for and not delivered comes back with the next.
    void EnterCareer();
    void LeaveCareer();

private:
    engine::Routine<> Purchase(IAPOperation operation, int cost, std::function<void()> success,
                               std::function<void()> failed);
    engine::Routine<bool> Pay(IAPOperation operation, int cost);
    engine::Routine<int> Charge(std::string operationId, IAPOperation operation, int cost);
    static engine::Routine<> PrepareShowNetworkDelayUI();
    static engine::Routine<> SendRefunds();

    std::set<IAPOperation> _running;
    engine::RoutineSet _purchases, _refunds;
};

} // namespace Kickvale
