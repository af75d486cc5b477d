/*
 * Adds up the time played frame by frame and hands it over at intervals. OnUpdate fills
 * _onlineTime; Tick empties it and passes whole seconds to AppEventManager. In the same round Tick
 * sends the backend a sign of life, which carries no time.
 */
#include "platform/start/SDKOnlineTick.h"

#include "data/common/AppEventManager.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Number.h"
#include "framework/Environment.h"
#include "framework/Platform.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Tavo::ServiceChoice;
using Tavo::Url;

namespace {

constexpr float LongestFrame = 10; // a longer one means that the device has slept

} // namespace

engine::Routine<> SDKOnlineTick::Work() {
    Tavo::Environment::SetValue("sdk_online_tick", true);
    _onlineTime = 0;
    // Tick loops for good, so awaiting it here would keep the next step from starting.
    RunBeside(Tick());
    co_return;
}

void SDKOnlineTick::OnUpdate() {
    // A frame of 0.02 seconds counts, while one of 3600 after a sleep adds nothing.
    if (engine::Clock::DeltaTime() < LongestFrame) _onlineTime += engine::Clock::DeltaTime();
}

engine::Routine<> SDKOnlineTick::Tick() {
    while (true) {
        TellBackend();
        // The exchange reads and clears the count in one go, so no second is reported twice. A
        // count of 0 is not reported.
        if (int seconds = engine::ToInt(std::exchange(_onlineTime, 0))) AppEventManager::UpdateOnlineTime(seconds);
        co_await engine::Seconds(tickTime);
    }
}

void SDKOnlineTick::TellBackend() {
    std::string accountId = RecordManager::Instance().GetAccountId();
    // Without an account the backend hears nothing, yet Tick goes on.
    if (accountId.empty()) return;
    std::string url = Url::WithQuery(ServiceChoice::Backend("/account/tick"),
                                     {{"accountId", accountId},
                                      {"appVersion", std::string(engine::Application::Version)},
                                      {"packageName", Tavo::Platform::GetPackageName()},
                                      {"channel", Tavo::Environment::GetValue<std::string>("channel_id", "unknown")}});
    Tavo::HttpService::AsyncGet(
        url, [](bool, const std::string&) {}, 5);
}

} // namespace Kickvale
