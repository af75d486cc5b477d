#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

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

    // That service as people say it ("ada-pc"); empty when the versus mode is played at the game's own.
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
