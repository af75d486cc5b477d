/*
 * Gathers the build, the platform, the log and the environment into one text of "name: value"
 * lines and shows it on a panel. The text is put together anew whenever the panel gets its
 * properties, so it is as fresh as the last opening. One button hides the panel, the other starts
 * an upload of the log without waiting for it.
 */
#include "ui/makers/DebugUI.h"

#include "engine/Application.h"
#include "engine/RoutineSet.h"
#include "framework/Environment.h"
#include "framework/Logger.h"
#include "framework/Platform.h"
#include "framework/Ports.h"

#include <fmt/ranges.h>

namespace Kickvale {

using Tavo::Environment;

namespace {

const ScreenEntry<DebugUI> entry{ScreenIds::DebugUI};

std::string ValueOf(std::string_view key, const char* otherwise) {
    return Environment::GetValue<std::string>(key, otherwise);
}

std::string_view FlagOf(std::string_view key, bool otherwise) {
    return Environment::GetValue<bool>(key, otherwise) ? "True" : "False";
}

std::string Describe() {
    Tavo::LocationPort* location = Tavo::LocationPort::Find();
    std::string text;
    // Takes whatever fmt can format, numbers as well as text, and ends each line itself, so the
    // environment data at the end begins on a new line.
    auto add = [&](std::string_view name, const auto& value) { text += fmt::format("{}: {}\n", name, value); };
    add("Major Version", engine::Application::Version);
    add("Minor Version", ValueOf("minor_version", ""));
    add("Channel Id", ValueOf("channel_id", "unknown"));
    add("Platform", ValueOf("platform", "unknown"));
    add("Debug Model", FlagOf("enable_debug_model", false));
    add("Tavo Release", FlagOf("tavo_release", true));
    add("Log Path", Tavo::Logger::GetLogPath().string());
    add("Log Size", Tavo::Logger::GetLogSize());
    add("SDKs", fmt::to_string(fmt::join(Environment::GetContainKeys("sdk_"), ",")));
    // Without a location port the line still appears, with an empty value.
    add("Country Code", location ? location->CountryCode() : std::string());
    add("System Language", Tavo::Platform::GetSystemLanguage());
    return text + Environment::GetEnvironmentData();
}

} // namespace

DebugUI::DebugUI() {
    ConfirmButton.OnClick([this] { Hide(); });
    UploadButton.OnClick([] { engine::Start(Tavo::Logger::UploadLog(false, false)); });
}

void DebugUI::OnPropertiesSet() { DescText.SetText(Describe()); }

} // namespace Kickvale
