/*
 * Compares the game's version with two limits from the environment and lets the start-up go on,
 * wait or stop. FindUpdate picks the case, and Work raises the event for it. The player's choice
 * returns through the listeners of OnCreate: AskUpdate resolves `_answer`, which Work waits for,
 * while ForceUpdate only opens the page.
 */
#include "platform/start/SDKCheckVersion.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/StringUtils.h"
#include "platform/Ports.h"
#include "platform/start/SDKEvent.h"

namespace Kickvale {

using Tavo::Environment;
using Tavo::EventManager;
using Tavo::Utils;

namespace {

int VersionOf(std::string_view setting) {
    // A limit that is not set reads as 0.0.0, so that it holds back no ordinary version.
    return Utils::VersionToInt(Environment::GetValue<std::string>(setting, "0.0.0"));
}

enum class Update { None, Asked, Forced, Unknown };

Update FindUpdate() {
    try {
        int current = Utils::VersionToInt(engine::Application::Version);
        int forced = VersionOf("force_update_version"), asked = VersionOf("ask_update_version");
        engine::Log("Cur Version: {}, Force Update Version: {}, Ask Update Version: {}", current, forced, asked);
        // The forced limit is tested first and wins when both apply. With forced 5 and asked 8,
        // version 4 is Forced, 6 is Asked, and 8 is None, as a version equal to the limit is new
        // enough.
        return current < forced ? Update::Forced : current < asked ? Update::Asked : Update::None;
    } catch (const std::exception& error) {
        engine::LogError("Get Version Failed: {}", error.what());
        // Kept apart from None, so that a version that could not be compared does not pass as a
        // current one.
        return Update::Unknown;
    }
}

} // namespace

// The versus mode asks for a newer version too, long after the start.
void SDKCheckVersion::OnCreate() {
    _listeners.On(SDKEvent::ForceUpdate, [] { OpenUpdate("force_update_url"); });
    _listeners.On(SDKEvent::AskUpdate, [this](const Tavo::EventArgs& args) {
        if (args.Get<bool>(0)) OpenUpdate("ask_update_url");
        // Resolved for a yes as well as a no: once the page is open, the start-up goes on with the
        // old version.
        _answer.Resolve(true);
    });
}

engine::Routine<> SDKCheckVersion::Work() {
    Environment::SetValue("sdk_check_version", true);
    // Renewed before the tip is shown. An answer left from before would end the wait at once, and
    // renewing it after the event could lose an answer given meanwhile.
    _answer = {};
    switch (FindUpdate()) {
    case Update::None: break;
    case Update::Asked:
        EventManager::Dispatch(SDKEvent::ShowAskUpdateTip);
        co_await WaitForPlayer(_answer);
        break;
    case Update::Forced:
        EventManager::Dispatch(SDKEvent::ShowForceUpdateTip);
        co_await WaitForPlayer(engine::Later<bool>()); // this version goes no further
        break;
    case Update::Unknown: co_await Fail("100", "_GetVersionInfo_", SDKEvent::ShowGetVersionInfoFailedTip);
    }
}

void SDKCheckVersion::OpenUpdate(std::string_view setting) {
    std::string url = Environment::GetValue<std::string>(setting, "");
    if (!DesktopPort::Open(url)) engine::LogError("Invalid Update Url: {}", setting);
}

} // namespace Kickvale
