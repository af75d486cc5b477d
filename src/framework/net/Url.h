#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tavo {

// Addresses of services.
class Url {
public:
    // Where the backend answers: at the host that the setting "backend" or the build names, else the game has a service
    // of its own on this machine. Whoever runs that tells where it listens; empty while it does not.
    static std::string Backend(std::string_view path);
    static void SetBackend(std::string host);

    // The versus mode can be played at another player's service: its requests go there and all else stays at home. An
    // address may lack what is always the same ("ada-pc" is "http://ada-pc:8127"); false when it is none. "" leaves.
    static bool JoinService(std::string_view address);
    static std::string JoinedService();

    static std::string VersusService(); // where the mode is played: that one, or the backend

    // Every service that was joined since the account began: he may have a club there.
    static std::vector<std::string> KnownServices();
    static void ForgetServices();

    // The service that a versus request goes to; empty for the game's own, which has another address in every run.
    static std::string ServiceOf(std::string_view url);

    // Whether two addresses may lead to one service although both answer: this machine by its name and as "127.0.0.1", or
    // one machine with TLS and without.
    static bool MayBeOne(std::string_view service, std::string_view other);

    static bool IsHere(std::string_view service); // on this machine, by its name or as "127.0.0.1"

    // The joined service as friends have to type it ("ada-pc"), with this machine's name in place of "127.0.0.1"; empty
    // when the versus mode is played at the game's own.
    static std::string SharedService();

    // Whether a host is named: then what is sent leaves this machine.
    static bool HasOtherHost();

    // An address and its query; whatever the values hold, they stay values.
    static std::string WithQuery(std::string address,
                                 std::initializer_list<std::pair<std::string_view, std::string>> values);

    // As the log may show it: longer values of the query are cut short, because some are ids of accounts, and a
    // player's own name is left out.
    static std::string ForLog(std::string_view url);
};

} // namespace Tavo
