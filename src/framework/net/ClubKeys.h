#pragma once

#include "engine/core/Routine.h"

#include <string>
#include <vector>

namespace Tavo {

// His clubs at the services of the versus mode. Each service knows another key to his club, made from its address.
class ClubKeys {
public:
    struct State {
        static constexpr int Done = 0, NoClub = 105; // others as the service says them; -1 when it does not answer
    };

    // Opens his club at a service, and nothing at another one. Empty without an account.
    static std::string KeyAt(const std::string& service);

    // A service that has his club under a former key gets the present one: after an update of the game, and when the
    // service has another address than before. NoClub when it has none.
    static engine::Routine<int> Renew(std::string service);

    // Whom the club belongs to. Who knows the account itself can spend its diamonds, so joined services hear of another
    // one.
    static std::string AccountAt(const std::string& service);

    // Deletes his clubs at all services that he has ever joined. Returns those where one may still be.
    static engine::Routine<std::vector<std::string>> DeleteClubs();
};

} // namespace Tavo
