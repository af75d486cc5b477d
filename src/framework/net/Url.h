#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

namespace Tavo {

// Addresses of services.
class Url {
public:
    // Where the game's own service answers: the setting "backend", else what the build says. The program that
    // starts the service itself tells where it listens.
    static std::string Backend(std::string_view path);
    static void SetBackend(std::string host);

    // An address and its query; whatever the values hold, they stay values.
    static std::string WithQuery(std::string address,
                                 std::initializer_list<std::pair<std::string_view, std::string>> values);

    // As the log may show it: longer values of the query are cut short, because some are ids of accounts.
    static std::string ForLog(std::string_view url);
};

} // namespace Tavo
