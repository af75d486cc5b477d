#pragma once

#include "engine/Routine.h"

#include <compare>
#include <optional>
#include <string>
#include <vector>

namespace Tavo {

// The player's clubs at the services of the versus mode. Each service gets its own key to the club, made
// from the service's address.
class ClubKeys {
public:
    struct State {
        // Others come from the service; -1 when it does not answer. One that is TooOld cannot take a new key. MustAsk: the
        // player has to answer OpenClaim first.
        static constexpr int Done = 0, NoClub = 105, MustAsk = 300, TooOld = 404;
    };

    // The key to the player's club at a service. It opens nothing at other services. Empty without an account.
    static std::string KeyAt(const std::string& service);

    // All services at which the player may have a club, and the setting in which the game notes that he has one there. The
    // note is the service's first address. Another account has other settings.
    static std::vector<std::string> Services();
    static std::string NoteAt(const std::string& service);

    // Gives a service the present key in place of a former one: after an update of the game, and when the service has a
    // new address. NoClub when the service has no club of the player, or when he has denied it.
    static engine::Routine<int> Renew(std::string service);

    // A service proves that it has a club of the player. A false one can do that too: it passes the game's question on to
    // the service that really has the club. So only the player can know whether it is true.
    struct Claim {
        std::string service;
        std::string former; // its address before; the same one when an older version of the game has founded the club
        auto operator<=>(const Claim&) const = default;
    };
    static const std::optional<Claim>& OpenClaim();
    static void AnswerClaim(bool isTrue); // counts until the game ends, so that a mistake can be corrected

    // The id of the club's owner for a service. Joined services get a different id than the real account, because
    // whoever knows the account can spend its diamonds.
    static std::string AccountAt(const std::string& service);

    // Deletes the player's clubs at all services that were ever joined. Returns those that may still have one: silent
    // ones, those with an open claim, and those on other machines when the player has not agreed that the game talks to
    // them.
    static engine::Routine<std::vector<std::string>> DeleteClubs(bool mayAskOthers = true);
};

} // namespace Tavo
