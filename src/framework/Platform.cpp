#include "framework/Platform.h"

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"

#include <cstdlib>
#include <filesystem>

namespace Tavo {

using engine::Settings;

namespace {

constexpr std::string_view DeviceIdKey = "device_id";

struct Locale {
    std::string language, country;
};

// "pt_BR.UTF-8" has both parts, "ko" has one. Reads the first name of a list.
Locale Parse(std::string_view name) {
    name = name.substr(0, name.find_first_of(":.@"));
    size_t end = std::min(name.find('_'), name.size());
    return {std::string(name.substr(0, end)), std::string(name.substr(std::min(end + 1, name.size())))};
}

Locale DesktopLocale() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (!value || !*value) continue;
        Locale locale = Parse(value);
        if (locale.language == "C" || locale.language == "POSIX") break;
        return locale;
    }
    return {"en", ""};
}

// Desktops name the languages that the player prefers in LANGUAGE, and the country in the locale. As in other programs,
// LANGUAGE does not count in the locale C, and "pt" alone is the Portuguese of Portugal.
Locale PreferredLocale() {
    Locale locale = DesktopLocale();
    const char* value = std::getenv("LANGUAGE");
    Locale preferred = Parse(value ? value : "");
    if (preferred.language.empty() || locale.country.empty()) return locale;
    if (preferred.country.empty()) preferred.country = preferred.language == "pt" ? "PT" : locale.country;
    return preferred;
}

} // namespace

std::string Platform::GetCountryCode() { return DesktopLocale().country; }

std::string Platform::GetSystemLanguage() {
    auto [language, country] = PreferredLocale();
    if (country.empty()) return language;
    // The locale does not name the script, so it follows from the country.
    bool traditional = language == "zh" && (country == "TW" || country == "HK" || country == "MO");
    return language + (traditional ? "-Hant-" : "-") + country;
}

std::string Platform::GetPackageName() { return std::string(engine::Application::Identifier); }

std::string Platform::GetDeviceId() {
    std::string id = Settings::GetText(DeviceIdKey);
    if (id.empty()) {
        id = CodecUtils::Hex(CodecUtils::RandomBytes(16));
        Settings::SetText(DeviceIdKey, id);
    }
    return id;
}

void Platform::ForgetDeviceId() { Settings::Delete(DeviceIdKey); }

std::string Platform::GetSeat() {
    std::string machine;
    engine::Guarded("Reading the machine's id",
                    [&] { machine = engine::ReadFileIfAny("/etc/machine-id").value_or(""); });
    std::error_code ignored;
    std::string folder = std::filesystem::weakly_canonical(engine::Application::DataDirectory(), ignored);
    return CodecUtils::Hex(CodecUtils::HmacSha256(GetDeviceId(), machine + folder));
}

void Platform::ShowAdMobTest() { engine::Log("MediationTestTool LaunchGromoreDebugView : False"); }

} // namespace Tavo
