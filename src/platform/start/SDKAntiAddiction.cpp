/*
 * Finds out whether the player is a minor and, if he is, keeps asking the backend whether he may
 * go on. Work starts from the stored status: it raises the event that asks for a name and a card,
 * or begins CheckAntiAddiction at once. The player's input comes back through the listeners of
 * OnCreate to Verify, which stores the new status and begins the same check for a minor. Results
 * leave as events, so nothing here touches a screen.
 */
#include "platform/start/SDKAntiAddiction.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"
#include "platform/start/SDKEvent.h"

namespace Kickvale {

using engine::Routine;
using Tavo::Environment;
using Tavo::EventManager;
using Tavo::HttpService;
using Tavo::ServiceChoice;
using Tavo::Url;

namespace {

constexpr const char* StatusKey = "realname_status";
constexpr int timeout = 10;

nlohmann::ordered_json Read(const Tavo::HttpResponse& reply) {
    // Turns a failed request into an exception, so that both callers treat it in the same catch as
    // an answer that lacks a field.
    if (!reply.ok) throw std::runtime_error("Timeout");
    return Tavo::ReadForeignJson(reply.text);
}

// Until the next full hour, exact to a minute.
double SecondsToNextHour(int64_t now) { return static_cast<double>(3600 - 60 * (now / 60 % 60)); }

} // namespace

void SDKAntiAddiction::OnCreate() {
    _listeners.On(SDKEvent::RealnameVerify, [this](const Tavo::EventArgs& args) {
        Start(Verify(args.Get<std::string>(0), args.Get<std::string>(1)));
    });
    _listeners.On(SDKEvent::ApplicationFocus,
                  [this](const Tavo::EventArgs& args) { OnApplicationFocus(args.Get<bool>(0)); });
}

Routine<> SDKAntiAddiction::Work() {
    if (!Environment::GetValue<bool>("enable_anti_addiction", true) ||
        Environment::GetValue<bool>("use_sdk_anti_addiction", false))
        co_return;
    auto status = static_cast<RealnameStatus>(engine::Settings::GetInt(StatusKey));
    // An adult matches neither line, so nothing more happens for him.
    if (status == RealnameStatus::UnVerify) EventManager::Dispatch(SDKEvent::ShowRealnameVerifyPanel);
    if (status == RealnameStatus::UnAdult) RunBeside(CheckAntiAddiction());
}

// The texts are taken by value because the routine goes on after the event, and its arguments, are
// gone.
Routine<> SDKAntiAddiction::Verify(std::string name, std::string id) {
    std::string url = Url::WithQuery(ServiceChoice::Backend("/realname_verify.php"), {{"name", name}, {"id", id}});
    Tavo::HttpResponse reply = co_await HttpService::AsyncGet(url, timeout);
    // Stands until a whole answer has been read, so a failed request and an incomplete answer both
    // reach the player as a network error.
    int result = RealnameVerifyErrorCode::NetworkError;
    try {
        nlohmann::ordered_json answer = Read(reply);
        // Both fields are read before either is used: an answer without `is_adult` changes no
        // stored status, even if `valid` is there.
        bool valid = answer.at("valid").get<bool>(), isAdult = answer.at("is_adult").get<bool>();
        result = valid ? RealnameVerifyErrorCode::Succ : RealnameVerifyErrorCode::InputInvalid;
        // Invalid input leaves the stored status as it was, so a player who is still unverified is
        // asked again at the next start.
        if (valid) {
            auto status = isAdult ? RealnameStatus::Adult : RealnameStatus::UnAdult;
            engine::Settings::SetInt(StatusKey, static_cast<int>(status));
            if (!isAdult) RunBeside(CheckAntiAddiction());
        }
    } catch (const std::exception& error) {
        engine::LogError("Request Realname Verify Failed: {}", error.what());
    }
    // Comes after the catch, so that the waiting panel hears a result after a failure too.
    EventManager::Dispatch(SDKEvent::RealnameVerifyResult, result);
}

Routine<> SDKAntiAddiction::CheckAntiAddiction() {
    try {
        while (true) {
            Tavo::HttpResponse reply =
                co_await HttpService::AsyncGet(ServiceChoice::Backend("/anti_addiction.php"), timeout);
            nlohmann::ordered_json answer = Read(reply);
            // A refusal ends the loop, and with it the hourly questions; the event follows once.
            if (!answer.at("pass").get<bool>()) break;
            // Counts from the service's clock, not the computer's. At 7384 the minute is 123 % 60
            // = 3, so the wait is 3600 - 180 = 3420 seconds. Dropping the seconds makes the wait
            // slightly too long, never too short, so the next question falls within the new hour.
            co_await engine::Seconds(SecondsToNextHour(answer.at("now").get<int64_t>()));
        }
        EventManager::Dispatch(SDKEvent::AntiAddiction);
    } catch (const std::exception& error) {
        // A single failure ends the check as well; it is not tried again.
        engine::LogError("Anti Addiction Failed: {}", error.what());
        EventManager::Dispatch(SDKEvent::AntiAddictionFailed);
    }
}

// Asks again when the player comes back to the game, as hours may have passed.
void SDKAntiAddiction::OnApplicationFocus(bool focus) {
    // Without a running check there is nothing to renew, so for an adult the focus changes
    // nothing.
    if (focus && IsRunningBeside()) RunBeside(CheckAntiAddiction());
}

} // namespace Kickvale
