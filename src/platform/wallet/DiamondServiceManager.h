#pragma once

#include "engine/RoutineSet.h"
#include "framework/Singleton.h"
#include "platform/wallet/DiamondService.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale {

// The player's diamonds. A service keeps them, which remembers its last answer. Screens get DiamondChanged with the new
// balance. Only WalletPort::Spend spends them.
class DiamondServiceManager : public Tavo::Singleton<DiamondServiceManager> {
public:
    using Callback = std::function<void(int error)>;

    struct Error {
        static constexpr int Unknown = -1; // no answer
        static constexpr int Succ = 0;
        static constexpr int Timeout = 1;
        static constexpr int NoEnougnDiamond = 103;
        static constexpr int AlreadyAdded = 107; // or given back
    };
    static constexpr std::string_view DiamondChanged = "__DiamondChanged";

    int Diamond() const { return Service().Diamond(); }
    bool CanCost(int cost) const { return Diamond() >= cost; }
    bool IsKnown() const { return Service().IsKnown(); }            // false until the service has told the balance
    void ResetLocalDiamond() { Service().ResetLocalDiamond(); }     // the account is another one
    void SetDiamond(int diamond) { Service().SetDiamond(diamond); } // the balance that the service has told

    void Get(Callback callback = {}) { Start(Service().Get(), std::move(callback)); }

    // An operation counts once, however often it is sent with the same id. This device notes additions that the service
    // may lack.
    engine::Routine<int> Cost(std::string operateId, int cost, int reason, int clubId = 0) {
        return Service().Cost(std::move(operateId), cost, reason, clubId);
    }
    void Add(int scene, std::string operationId, int count, Callback callback = {});
    // Pays a purchase back. A late request for it then costs nothing.
    engine::Routine<int> GiveBack(std::string operateId, int cost, int reason);
    engine::Routine<> CheckDiamondReplace(); // sends the log once it names ten such additions, so that support can help
    void ForgetMissingAdditions();           // their account is deleted

    // Tells the service how many diamonds this device kept before it had a wallet there.
    void Sync(int count, Callback callback = {}) { Start(Service().Sync(count), std::move(callback)); }

    // Purchases for a club of the versus mode whose goods have not arrived; none when the service does not answer.
    engine::Routine<std::vector<WalletPort::Purchase>> FindUndelivered(int clubId) {
        return Service().FindUndelivered(clubId);
    }
    void SetDelivered(const std::string& operateId) { Start(Service().SetDelivered(operateId), {}); }

private:
    static DiamondService& Service() { return DiamondService::FindOr<DiamondServiceDefault>(); }
    engine::Routine<int> DoAdd(int scene, std::string operationId, int count);
    void Start(engine::Routine<int> request, Callback callback);

    engine::RoutineSet _requests;
};

} // namespace Kickvale
