#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"
#include "framework/Waiting.h"
#include "platform/account/ThirdLoginManager.h"

#include <optional>
#include <string>

namespace Kickvale {

// The player's ways between this device's account and those that he has at outside platforms. Each of them ends the
// waiting screen and tells him what went wrong, whatever happens to the screen that it began on. "BindStateChanged" says
// that something is bound or unbound now.
class AccountBinding : public Tavo::Singleton<AccountBinding> {
public:
    // Binds the platform, or asks whether to let go of it. A device on which nobody has played yet goes on with the
    // account that the player has there.
    void OnThirdBtnImpl(ThirdLoginType type);

    void OnBtnLogOut();
    void DeleteAccount(); // he has been asked

    static int GetBindAppCount();
    static std::string NameOf(ThirdLoginType type);

private:
    // What the player is told at the end; empty when all went well.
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

    ThirdLoginType CurLoginType = ThirdLoginType::None; // on its way
    int64_t LoginTimeInSec = 0;                         // since when
    std::optional<Tavo::Waiting> _waiting;
    engine::RoutineId _deletion = 0;
    engine::RoutineSet _roads;
};

} // namespace Kickvale
