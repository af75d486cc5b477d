#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"
#include "framework/Waiting.h"
#include "platform/account/ThirdLoginManager.h"

#include <optional>
#include <string>

namespace Kickvale {

// Binds this device's account to the player's accounts at outside platforms, unbinds it and deletes it. Each way ends
// the waiting screen and tells the player what went wrong, even if the screen that began it has closed.
// "BindStateChanged" is raised when something was bound or unbound.
class AccountBinding : public Tavo::Singleton<AccountBinding> {
public:
    // Binds the platform, or asks whether to unbind it. A device on which nobody has played yet takes over the account
    // that the player has there.
    void OnThirdBtnImpl(ThirdLoginType type);

    void OnBtnLogOut();
    void DeleteAccount(); // the player has confirmed it

    static int GetBindAppCount();
    static std::string NameOf(ThirdLoginType type);

private:
    // Returns what to tell the player at the end; empty when all went well.
    using Road = engine::Routine<std::string>;

    bool Begin(ThirdLoginType type);
    engine::Routine<> Walk(Road road);
    void Wait(bool canClose);
    void End(const std::string& problem);

    Road OnThirdLoginSuccess(ThirdLoginType type, ThirdUser user);
    Road BindNewAccount(ThirdLoginType type, ThirdUser user);
    Road CreateNewAccount(ThirdLoginType type, ThirdUser user);
    void ShowUnbindConfirm(ThirdLoginType type);
    Road UnbindImpl(ThirdLoginType type);
    Road DeleteEverywhere();
    Road DeleteAtBackend();

    ThirdLoginType CurLoginType = ThirdLoginType::None; // the platform whose login is under way
    int64_t LoginTimeInSec = 0;                         // when that login began, in seconds
    std::optional<Tavo::Waiting> _waiting;
    engine::RoutineId _deletion = 0;
    engine::RoutineSet _roads;
};

} // namespace Kickvale
