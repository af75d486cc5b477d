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

// "pt_BR.UTF-8" has both parts, "C" has none.
Locale DesktopLocale() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (!value || !*value) continue;
        std::string_view name = value;
        name = name.substr(0, name.find_first_of(".@"));
        if (name == "C" || name == "POSIX") break;
        size_t end = std::min(name.find('_'), name.size());
        return {std::string(name.substr(0, end)), std::string(name.substr(std::min(end + 1, name.size())))};
    }
    return {"en", ""};
}

} // namespace

std::string Platform::GetCountryCode() { return DesktopLocale().country; }

std::string Platform::GetSystemLanguage() {
    auto [language, country] = DesktopLocale();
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
