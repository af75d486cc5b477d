#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

// At which service one plays: the game's own on this machine, the backend that a setting names, or, in the versus mode,
// one that the player has joined.
class ServiceChoice {
public:
    static constexpr int UsualPort = 8127; // of a service that others can join

    // The address of a path at the backend: at the host that the setting "backend" or the build names, else
    // at the game's own service on this machine. SetOwnService tells where that service listens; the host is
    // empty while it does not run.
    static std::string Backend(std::string_view path);
    static void SetOwnService(std::string host);

    // Joins another player's service for the versus mode: versus requests go there, all others do not. An address may
    // lack its usual parts ("ada-pc" is "http://ada-pc:8127"). Returns false when it is no address. An empty one
    // leaves the joined service.
    static bool JoinService(std::string_view address);
    static std::string JoinedService();

    static std::string VersusService(); // the joined service, else the backend

    // The player may have a club at each joined service that he has entered since the account was made, and at each host
    // that the setting "backend" has named meanwhile. The key to a club is made from the service's address, so
    // RememberService has the present one on the disk when it returns.
    static std::vector<std::string> KnownServices();
    static std::vector<std::string> KnownBackends();
    static void RememberService();
    static void ForgetServices();

    // Leaves the joined service, or joins the one again that the player has entered last.
    static bool CanChangeService();
    static void ChangeService();

    // The service that a versus request goes to; empty for the game's own, which has another address in every run.
    static std::string ServiceOf(std::string_view url);

    // Whether two addresses surely lead to one service, also when both answer: this machine by its name and as
    // "127.0.0.1", or a machine before it had TLS and "https://" with its name alone. Its other ports and paths may
    // belong to somebody else, so there HasTlsNow only says that both may be the same service.
    static bool IsSameService(std::string_view former, std::string_view service);
    static bool HasTlsNow(std::string_view former, std::string_view service);

    static bool IsHere(std::string_view service); // on this machine, by its name or as "127.0.0.1"

    // An address as friends have to type it: "ada-pc" for "http://ada-pc:8127", with this machine's name in place of
    // "127.0.0.1".
    static std::string AsTyped(std::string service);

    // The joined service as friends have to type it; empty when the versus mode is played at the game's own. NextService
    // is the one that ChangeService leads to.
    static std::string SharedService();
    static std::string NextService();

    // Whether the setting "backend" or the build names a host. Then requests leave this machine.
    static bool HasOtherHost();
};

} // namespace Tavo
