#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

#include <nlohmann/json.hpp>

namespace Tavo {

// Reads JSON that came from outside: a server's reply, an old save. Throws for broken text, and for lists that are
// nested too deeply or objects with too many members: these could crash the game or block it for minutes. `mostValues`
// is for those who expect only short objects.
nlohmann::ordered_json ReadForeignJson(std::string_view text, size_t mostValues = SIZE_MAX);

// Writes JSON as text. Replaces bytes that are not valid UTF-8, which a typed name may hold; `dump` would throw.
std::string WriteJson(const nlohmann::ordered_json& json);

// A member of such an answer; `fallback` when it is missing, of another kind, or too large a number.
template <class T>
T MemberOf(const nlohmann::ordered_json& answer, const char* name, T fallback) {
    auto member = answer.is_object() ? answer.find(name) : answer.end();
    if (member == answer.end()) return fallback;
    if constexpr (std::is_same_v<T, std::string>) return member->is_string() ? member->get<T>() : fallback;
    else if constexpr (std::is_same_v<T, bool>) return member->is_boolean() ? member->get<T>() : fallback;
    else {
        bool fits = member->is_number_unsigned()
                        ? std::in_range<T>(member->get<uint64_t>())
                        : member->is_number_integer() && std::in_range<T>(member->get<int64_t>());
        return fits ? member->get<T>() : fallback;
    }
}

} // namespace Tavo
