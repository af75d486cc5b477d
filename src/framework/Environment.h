#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

#include <nlohmann/json_fwd.hpp>

namespace Tavo {

// The named settings of this run: where the game came from, and what the backend switches on or off. Values
// are yes or no, whole or real numbers, or texts, and must be read as the type that they were set as.
class Environment {
public:
    using Value = std::variant<bool, int, double, std::string>;

    static void SetValue(std::string_view key, Value value);

    // A value of another kind is logged and counts as absent.
    template <class T>
    static T GetValue(std::string_view key, std::type_identity_t<T> defaultValue) {
        const Value* value = Find(key);
        if (!value) return defaultValue;
        if (const T* same = std::get_if<T>(value)) return *same;
        ReportKind(key);
        return defaultValue;
    }

    static std::vector<std::string> GetContainKeys(std::string_view startWith);

    // A line for each setting, as the developer panel shows them.
    static std::string GetEnvironmentData();

    // Takes over the members of an object, except lists, objects and nulls. Anything but an object throws.
    static void AddMembers(const nlohmann::ordered_json& object);

    // The settings that are shipped with the game. Must come before the languages, which ask for the channel.
    static void LoadEnvironment();

    // How the shipped settings are packed: a JSON object as text, enciphered twice.
    static std::string Pack(std::string_view json);
    static std::string Unpack(std::string_view packed);

private:
    static const Value* Find(std::string_view key);
    static void ReportKind(std::string_view key);
};

} // namespace Tavo
