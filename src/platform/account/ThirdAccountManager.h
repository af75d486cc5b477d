#pragma once

#include "engine/Routine.h"
#include "platform/account/ThirdLoginManager.h"

#include <optional>
#include <string>

namespace Kickvale {

// Binds the device's account to one at an outside platform, so that the saves follow the player to another device. The
// service knows which accounts belong together; this device remembers its own bindings.
class ThirdAccountManager {
public:
    // `state` is the service's answer: 0 for done, -1 when there was none.
    struct LoginReply {
        int state = -1;
        std::string deviceId, accountId, session; // of the account that the player has there
    };
    static engine::Routine<LoginReply> RemoteLogin(ThirdLoginType type, std::string userId, std::string accountId);
    static engine::Routine<int> RemoteBind(ThirdLoginType type, std::string userId, std::string userName,
                                           std::string accountId, std::string deviceId);
    static engine::Routine<int> RemoteUnbind(ThirdLoginType type, std::string userId, std::string accountId);
    static engine::Routine<int> RemoteCheckBind(ThirdLoginType type, std::string userId, std::string accountId);
    static engine::Routine<int> RemoteCheckSession(std::string accountId, std::string session);
    static engine::Routine<LoginReply> RemoteResetSession(std::string accountId); // returns only the session

    // Deletes the account with its diamonds, its places in the rankings, its outside accounts and the copies of its
    // saves.
    static engine::Routine<int> RemoteDelete(std::string accountId);

    // What this device remembers.
    struct Binding {
        ThirdUser user;
        std::string accountId;
        int64_t time = 0;
    };
    static void BindThirdAccount(ThirdLoginType type, const ThirdUser& user, const std::string& accountId);
    static void UnbindThirdAccount(ThirdLoginType type);
    static void UnbindAllAThirdAccount();
    static bool IsBinded(ThirdLoginType type) { return GetBinding(type).has_value(); }
    static std::optional<Binding> GetBinding(ThirdLoginType type);
    static ThirdLoginType GetLastBindThirdType(); // None when there is none
};

} // namespace Kickvale
