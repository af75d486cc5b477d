/*
 * Keeps the settings of the run in one table, shared through a Singleton, and fills it from a
 * packed resource or from a JSON object. LoadEnvironment unpacks and parses the resource,
 * AddMembers turns its members into the kinds of Value, and SetValue stores them. GetValue reads
 * through Find and falls back on the caller's default. No lock guards the table.
 */
#include "framework/Environment.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/Singleton.h"
#include "framework/storage/SerializeManager.h"

#include <cmath>
#include <limits>

namespace Tavo {

using nlohmann::ordered_json;

namespace {

struct Table {
    OrderedMap<std::string, Environment::Value> environmentValues;
};

OrderedMap<std::string, Environment::Value>& Values() { return Singleton<Table>::Instance().environmentValues; }

struct ToText {
    // For bool alone, as fmt would write "true"; the other kinds match the template below exactly
    // and go there.
    std::string operator()(bool value) const { return value ? "True" : "False"; }
    std::string operator()(const auto& value) const { return fmt::format("{}", value); }
};

bool FitsInt(double number) {
    using Int = std::numeric_limits<int>;
    // The range is tested before the caller casts, as casting a double beyond int is undefined.
    // 3.0 passes; 2.5, 3000000000 and NaN do not.
    return number == std::trunc(number) && number >= Int::min() && number <= Int::max();
}

} // namespace

void Environment::SetValue(std::string_view key, Value value) { Values()[std::string(key)] = std::move(value); }

const Environment::Value* Environment::Find(std::string_view key) {
    auto found = Values().find(std::string(key));
    return found == Values().end() ? nullptr : &found->second;
}

void Environment::ReportKind(std::string_view key) {
    engine::LogError("Environment GetValue Failed: {} is of another kind", key);
}

std::vector<std::string> Environment::GetContainKeys(std::string_view startWith) {
    std::vector<std::string> keys;
    for (const auto& [key, value] : Values())
        if (key.starts_with(startWith)) keys.push_back(key);
    return keys;
}

std::string Environment::GetEnvironmentData() {
    std::string lines;
    for (const auto& [key, value] : Values()) lines += key + ":" + std::visit(ToText(), value) + "\n";
    return lines;
}

void Environment::AddMembers(const ordered_json& object) {
    if (!object.is_object()) throw std::invalid_argument("the settings are not an object");
    // A member replaces an earlier setting of the same name. 5 and 5.0 are both stored as int, so
    // GetValue<double> would find another kind there and return its default.
    for (const auto& [key, value] : object.items()) {
        if (value.is_boolean()) SetValue(key, value.get<bool>());
        else if (value.is_string()) SetValue(key, value.get<std::string>());
        else if (!value.is_number()) continue;
        else if (auto number = value.get<double>(); FitsInt(number)) SetValue(key, static_cast<int>(number));
        else SetValue(key, number);
    }
}

void Environment::LoadEnvironment() {
    std::optional<std::string> packed = engine::Resources::Load("Environment");
    if (!packed) return;
    try {
        // The whole text is unpacked and parsed before the first value is set, so a damaged
        // resource leaves the table as it was.
        AddMembers(ordered_json::parse(Unpack(*packed)));
    } catch (const std::exception& error) {
        engine::LogError("LoadEnvironment Catch Exception: {}", error.what());
    }
}

std::string Environment::Pack(std::string_view json) {
    std::string once = JsonEncyptSerializer::Serialize(json);
    // The Base64 layer comes last and makes the bytes text. Unpack must undo the layers in reverse
    // order with the same key.
    return CodecUtils::Base64(DesEncryptor::Encrypt(once, DesEncryptor::DEFAULT_KEY));
}

std::string Environment::Unpack(std::string_view packed) {
    std::string once = DesEncryptor::Decrypt(CodecUtils::UnBase64(packed), DesEncryptor::DEFAULT_KEY);
    return JsonEncyptSerializer::Deserialize<std::string>(once);
}

} // namespace Tavo
