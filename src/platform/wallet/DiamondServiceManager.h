#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale {

// The player's diamonds. The service keeps them; this remembers its last answer. Screens get DiamondChanged with the
// new balance. Only WalletPort::Spend spends them.
class DiamondServiceManager : public Tavo::Singleton<DiamondServiceManager> {
public:
    using Callback = std::function<void(int error)>;

    struct Error {
        static constexpr int Unknown = -1; // no answer
        static constexpr int Succ = 0;
        static constexpr int NoEnougnDiamond = 103;
        static constexpr int AlreadyDone = 107; // added, or given back
    };
    static constexpr std::string_view DiamondChanged = "__DiamondChanged";

    int Diamond() const { return _diamond; }
    bool CanCost(int cost) const { return _diamond >= cost; }
    bool IsKnown() const { return _isKnown; } // false until the service has told the balance
    void ResetLocalDiamond();                 // the account is another one
    void SetDiamond(int diamond);             // the balance that the service has told

    void Get(Callback callback = {});

    // An operation counts once, however often it is sent with the same id. Additions are kept here until the service
    // has them.
    engine::Routine<int> Cost(std::string operateId, int cost, int reason, int clubId = 0);
    void Add(int scene, std::string operationId, int count, Callback callback = {});
    // Pays a purchase back. A late request for it then costs nothing.
    engine::Routine<int> GiveBack(std::string operateId, int cost, int reason);
    void SendMissingAdditions();

    // Purchases for a club of the versus mode whose goods have not arrived; none when the service does not answer.
    engine::Routine<std::vector<WalletPort::Purchase>> FindUndelivered(int clubId);
    void SetDelivered(const std::string& operateId);

    void ForgetMissingAdditions(); // their account is deleted

private:
    engine::Routine<int> DoGet();
    engine::Routine<int> SendAddition(int scene, std::string operationId, int count);
    engine::Routine<int> DoAdd(int scene, std::string operationId, int count);
    void Start(engine::Routine<int> request, Callback callback);

    int _diamond = 0;
    bool _isKnown = false;
    engine::RoutineSet _requests;
};

} // namespace Kickvale
