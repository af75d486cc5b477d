#include "platform/start/SDKGlobalInfo.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Logger.h"
#include "framework/Platform.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"
#include "platform/start/SDKEvent.h"

namespace Kickvale {

using Tavo::Environment;
using Tavo::ServiceChoice;
using Tavo::Url;

namespace {

// The services that the analytics may report to. Each is on unless its switch is off.
constexpr std::pair<std::string_view, bool> AppEventDic[] = {{"AppEventDispatcherAppsFlyer", false},
                                                             {"AppEventDispatcherFacebook", false},
                                                             {"AppEventDispatcherTapDB", false},
                                                             {"AppEventDispatcherThinkingData", false},
                                                             {"AppEventDispatcherFirebase", true}};

constexpr int timeouts[] = {5, 10, 15};
constexpr double Pause = 5;

std::string Address() {
    return Url::WithQuery(ServiceChoice::Backend("/online/football/environment.php"),
                          {{"appVersion", std::string(engine::Application::Version)},
                           {"packageName", Tavo::Platform::GetPackageName()},
                           {"channel", Environment::GetValue<std::string>("channel_id", "unknown")}});
}

// Takes over the settings. Returns 0, or which step has failed: 1 reading them, 2 storing them.
int FailedPhase(const std::string& response) {
    int phase = 1;
    try {
        auto settings = Tavo::ReadForeignJson(response);
        ++phase;
        Environment::AddMembers(settings);
        return 0;
    } catch (const std::exception& error) {
        engine::LogError("Get Environment Failed: {}", error.what());
        return phase;
    }
}

} // namespace

engine::Routine<> SDKGlobalInfo::Work() {
    Environment::SetValue("sdk_global_info", true);
    Environment::SetValue("platform", "Linux");
    Environment::SetValue("tavo_release", true);
    Environment::SetValue("enable_redeem", "0.0.0"); // the last version that offers to redeem codes
    for (auto [service, isOn] : AppEventDic) Environment::SetValue(service, isOn);

    Tavo::HttpResponse reply = co_await Download();
    constexpr std::string_view Tip = SDKEvent::ShowGetEnviromentFailedTip;
    if (!reply.ok) co_await Fail("101", "_GetEnvironError101_", Tip);
    else if (int phase = FailedPhase(reply.text)) co_await Fail(fmt::format("102-{}", phase), "_GetEnvironError_", Tip);

    // The log of an ordinary player holds only warnings and errors.
    if (Environment::GetValue<bool>("enable_debug_model", false)) co_return;
    engine::SetLogFilter(engine::LogType::Warning);
    Tavo::Logger::DisableLogType(engine::LogType::Log);
}

engine::Routine<Tavo::HttpResponse> SDKGlobalInfo::Download() {
    Tavo::HttpResponse reply;
    for (int timeout : timeouts) {
        if (timeout != timeouts[0]) co_await engine::Seconds(Pause);
        reply = co_await Tavo::HttpService::AsyncGet(Address(), timeout);
        if (reply.ok || !ServiceChoice::HasOtherHost()) break; // the game's own service answers at once or not at all
    }
    co_return reply;
}

} // namespace Kickvale
