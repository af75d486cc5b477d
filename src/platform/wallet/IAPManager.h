#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/RoutineSet.h"
#include "framework/Singleton.h"

#include <set>
#include <string>

namespace Kickvale {

// Sells for diamonds. Every purchase gets an id that is on the disk before it is sent, and stays there until what was
// bought is saved with the career. If the connection, the service, the game or the power fails on the way, the next
// purchase of the same kind uses the same id, and the service charges it only once. If a career is opened before that,
// the purchase is paid back.
class IAPManager : public Tavo::Singleton<IAPManager>, public WalletPort {
public:
    // One purchase of a kind at a time: another one meanwhile fails, and so does one that costs nothing. The player is
    // told when he lacks diamonds or a connection. When the disk or the service takes long, "NetworkDelayUI" shows it.
    void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) override;

    // For use in `success`, when there is nothing left to deliver. The balance follows, perhaps only after the
    // next start.
    void GiveBack(IAPOperation operation, int cost) override;

    engine::Routine<std::vector<Purchase>> FindUndelivered(int club) override;
    void SetDelivered(const std::string& id) override;
    std::string IdOf(IAPOperation operation) override;

    // Call these when a career is opened and left. What was paid for but not delivered when the player left is paid
    // back when he opens the next career.
    void EnterCareer();
    void LeaveCareer();

private:
    engine::Routine<> MakePurchase(IAPOperation operation, int cost, std::function<void()> success,
                                   std::function<void()> failed);
    engine::Routine<bool> Pay(IAPOperation operation, int cost);
    static engine::Routine<> PrepareShowNetworkDelayUI();
    static engine::Routine<> SendRefunds();

    std::set<IAPOperation> _running;
    engine::RoutineSet _purchases, _refunds;
};

} // namespace Kickvale
