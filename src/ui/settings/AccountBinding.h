#pragma once

#include "engine/RoutineSet.h"
#include "framework/Singleton.h"
#include "framework/Waiting.h"
#include "platform/account/ThirdLoginManager.h"

#include <optional>
#include <string>

namespace Kickvale {

// Binds this device's account to the player's accounts at outside platforms, unbinds it and deletes it. If that fails,
// the player is told why, even if the settings have been closed meanwhile. "BindStateChanged" is raised when something
// was bound or unbound.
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
    // Returns what went wrong, for the player to read; empty if nothing did.
    using Attempt = engine::Routine<std::string>;

    bool Begin(ThirdLoginType type);
    engine::Routine<> Run(Attempt attempt); // then calls End
    void BlockScreen(bool canClose);        // until End
    void End(const std::string& problem);

    Attempt OnThirdLoginSuccess(ThirdLoginType type, ThirdUser user);
    Attempt BindNewAccount(ThirdLoginType type, ThirdUser user);
    Attempt CreateNewAccount(ThirdLoginType type, ThirdUser user);
    void ShowUnbindConfirm(ThirdLoginType type);
    Attempt UnbindImpl(ThirdLoginType type);
    Attempt DeleteEverywhere();
    Attempt DeleteAtBackend();

    ThirdLoginType CurLoginType = ThirdLoginType::None; // the platform whose login is under way
    int64_t LoginTimeInSec = 0;                         // when that login began, in seconds
    std::optional<Tavo::Waiting> _waiting;
    engine::RoutineId _deletion = 0;
    engine::RoutineSet _routines;
};

} // namespace Kickvale
