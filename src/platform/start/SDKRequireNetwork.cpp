/*
 * Fixes a point in time from which the game's clock counts on: the service's time and the
 * program's clock at that moment. Work waits for the first answer. From then on OnUpdate compares
 * the device's clock with the program's and asks again when they drift apart.
 */
#include "platform/start/SDKRequireNetwork.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/TimeUtils.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"

#include <cmath>

namespace Kickvale {

using engine::Clock;
using Tavo::TimeUtils;

namespace {

constexpr int timeout = 5;
constexpr double Tolerance = 60, SecondsBetweenQuestions = 60;

// Rounds to whole seconds, halves to the even one.
int64_t ReadSeconds(const Tavo::HttpResponse& reply) {
    if (!reply.ok) return 0;
    try {
        // The service tells milliseconds: 2500 becomes 2 and 3500 becomes 4.
        return engine::ToInt<int64_t>(std::nearbyint(Tavo::ReadForeignJson(reply.text).at("now").get<double>() / 1000));
    } catch (const std::exception& error) {
        engine::LogError("The time cannot be read: {}", error.what());
        // 0 stands for no answer, as it does above; AskForTime tests for it.
        return 0;
    }
}

} // namespace

engine::Routine<> SDKRequireNetwork::Work() {
    Tavo::Environment::SetValue("sdk_requre_network", true);
    // Cleared first, since AskForTime would take a value left here for an earlier answer and keep
    // it when the request fails.
    TimeUtils::AppStartTimeInSec = 0;
    co_await AskForTime();
}

engine::Routine<> SDKRequireNetwork::AskForTime() {
    // Set before the request goes out, so that OnUpdate does not start another one while this is
    // under way.
    _nextQuestion = Clock::RealTime() + SecondsBetweenQuestions;
    int64_t now = ReadSeconds(co_await Tavo::HttpService::AsyncGet(Tavo::ServiceChoice::Backend("/time.php"), timeout));
    if (now <= 0 && TimeUtils::AppStartTimeInSec > 0) co_return; // the earlier answer still counts
    TimeUtils::AppStartTimeInSec = now > 0 ? now : TimeUtils::Now();
    TimeUtils::RealTimeSinceStart = Clock::RealTime();
    // Both clocks are read together, so DeviceAhead starts again from about 0.
    _deviceTime = static_cast<double>(Clock::UnixMilliseconds()) / 1000;
    engine::Log("TimeUtils.RealTimeSinceStart {}", TimeUtils::RealTimeSinceStart);
    engine::Log("TimeUtils.AppStartTimeInSec {}", TimeUtils::AppStartTimeInSec);
}

double SDKRequireNetwork::DeviceAhead() const {
    // If the device's clock moved on by 3700 seconds and the program's by 100, the result is 3600,
    // far above Tolerance. A device clock that was set back gives a negative result, hence the
    // std::abs in OnUpdate.
    double device = static_cast<double>(Clock::UnixMilliseconds()) / 1000 - _deviceTime;
    return device - (Clock::RealTime() - TimeUtils::RealTimeSinceStart);
}

// Asks again when the device's clock and the program's differ: the program's stands still while a laptop sleeps.
void SDKRequireNetwork::OnUpdate() {
    if (_deviceTime == 0 || Clock::RealTime() < _nextQuestion) return;
    if (std::abs(DeviceAhead()) > Tolerance) Start(AskForTime());
}

} // namespace Kickvale
