#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale {

// The player's diamonds. The backend keeps them; here is what it said last. Screens hear DiamondChanged with the new
// balance. They are spent through WalletPort::Spend and nothing else.
class DiamondServiceManager : public Tavo::Singleton<DiamondServiceManager> {
public:
    using Callback = std::function<void(int error)>;

    struct Error {
        static constexpr int Unknown = -1; // nobody answered
        static constexpr int Succ = 0;
        static constexpr int NoEnougnDiamond = 103;
        static constexpr int AlreadyDone = 107; // added, or given back
    };
    static constexpr std::string_view DiamondChanged = "__DiamondChanged";

    int Diamond() const { return _diamond; }
    bool CanCost(int cost) const { return _diamond >= cost; }
    bool IsKnown() const { return _isKnown; } // false until the backend has told
    void ResetLocalDiamond();                 // the account is another one
    void SetDiamond(int diamond);             // as somebody says who knows

    void Get(Callback callback = {});

    // An operation counts once, however often it is sent with the same id. What is added is kept here until the backend
    // has it.
    engine::Routine<int> Cost(std::string operateId, int cost, int reason);
    void Add(int scene, std::string operationId, int count, Callback callback = {});
    engine::Routine<int> GiveBack(std::string operateId, int cost, int reason); // and the purchase costs nothing later
    void SendMissingAdditions();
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
