#pragma once

#include "engine/core/Routine.h"

#include <string>
#include <vector>

namespace Tavo {

// The player's clubs at the services of the versus mode. Each service gets its own key to the club, made
// from the service's address.
class ClubKeys {
public:
    struct State {
        // Others come from the service; -1 when it does not answer. One that is TooOld cannot take a new key.
        static constexpr int Done = 0, NoClub = 105, TooOld = 404;
    };

    // The key to the player's club at a service. It opens nothing at other services. Empty without an account.
    static std::string KeyAt(const std::string& service);

    // Gives a service the present key in place of a former one: after an update of the game, and when the service has a
    // new address. NoClub when the service has no club of the player.
    static engine::Routine<int> Renew(std::string service);

    // The id of the club's owner for a service. Joined services get a different id than the real account, because
    // whoever knows the account can spend its diamonds.
    static std::string AccountAt(const std::string& service);

    // Deletes the player's clubs at all services that were ever joined. Returns those that may still have one: silent
    // ones, and those on other machines when the player has not agreed that the game talks to them.
    static engine::Routine<std::vector<std::string>> DeleteClubs(bool mayAskOthers = true);
};

} // namespace Tavo
