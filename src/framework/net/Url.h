#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

namespace Tavo {

// Addresses with a query.
class Url {
public:
    // Adds a query to an address, with its values escaped.
    static std::string WithQuery(std::string address,
                                 std::initializer_list<std::pair<std::string_view, std::string>> values);

    // As the log may show it: longer values of the query are cut short, because some are ids of accounts, and a
    // player's own name is left out.
    static std::string ForLog(std::string_view url);
};

} // namespace Tavo
