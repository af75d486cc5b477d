/*
 * Writes the game's events to the log and sends some of them to the backend as JSON. Send is the
 * way to the network: it logs the name, checks the conditions, and then joins the event's name and
 * the device to the fields. CustomEvent stops at the log, so the cups, the shown video button and
 * the entry into the game are not sent. SendLogin gathers the facts about the account and the
 * system that both logins share.
 */
#include "platform/events/AppEventManager.h"

#include "engine/core/Application.h"
#include "engine/core/Log.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/Ports.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/RecordManager.h"
#include "platform/start/SDKRequestPrivacy.h"

#include <sys/utsname.h>

namespace Kickvale {

using Json = AppEventManager::Json;

namespace {

constexpr int RewardVideo = 1; // as a kind of advertisement

void Send(std::string_view name, const Json& fields) {
    // Logged before the checks, so the line is there even when nothing is sent. It has the name
    // without the fields.
    engine::Log("App Event: {}", name);
    // A missing setting counts as true; only an explicit false turns the sending off here.
    bool isWanted = Tavo::Environment::GetValue<bool>("AppEventDispatcherTavo", true);
    if (!isWanted || !Tavo::ServiceChoice::HasOtherHost() || !SDKRequestPrivacy::HasAgreed()) return;
    Json event = {{"event_name", name}, {"did", Tavo::Platform::GetDeviceId()}};
    // Merged last, so a field called `did` or `event_name` would replace the value set above.
    event.update(fields);
    Tavo::TavoHttpService::Request(Tavo::ServiceChoice::Backend("/api/appevent"), event, [](const Json&) {});
}

void SendLogin(std::string_view name) {
    Tavo::LocationPort* location = Tavo::LocationPort::Find();
    utsname system{};
    ::uname(&system);
    // The account's id is empty until the saves have been read, so a login reported before that
    // would name no account.
    Send(name, {{"account_id", RecordManager::Instance().GetAccountId()},
                {"login_type", 0},
                {"idfa", Tavo::Environment::GetValue<std::string>("idfa", "")}, // a phone's advertising id
                {"channel", Tavo::Environment::GetValue<std::string>("channel_id", "")},
                {"country", location ? location->CountryCode() : ""},
                {"device_type", system.machine},
                {"os_version", fmt::format("{} {}", system.sysname, system.release)},
                {"version", engine::Application::Version}});
}

} // namespace

void AppEventManager::Login() { SendLogin("login"); }

void AppEventManager::VersusLogin() { SendLogin("versus_login"); }

void AppEventManager::UpdateOnlineTime(int seconds) { Send("update_online_time", {{"online_time", seconds}}); }

// A caller that leaves out the rank sends 0, the default in the header.
void AppEventManager::StagePass(int stageId, int rank) { Send("stage_pass", {{"stage_id", stageId}, {"rank", rank}}); }

// The name alone tells the two cups apart. A world cup in round 2 that ends in third place is
// logged as "EARTHCUPFINISH" with `season_round` 2 and `rank` 3.
void AppEventManager::CupFinish(bool isWorldCup, int seasonRound, int rank) {
    CustomEvent(isWorldCup ? "EARTHCUPFINISH" : "EUROLEAGUECUPFINISH", {{"season_round", seasonRound}, {"rank", rank}});
}

// The three amounts go out as the caller gives them; none is worked out from the others.
void AppEventManager::ChangeMoney(std::string_view moneyType, int old, int delta, int current,
                                  std::string_view reason) {
    Send("money_changed",
         {{"money_type", moneyType}, {"old", old}, {"delta", delta}, {"current", current}, {"reason", reason}});
}

void AppEventManager::RewardVideoAdRewarded(std::string_view from) {
    Send("ad_rewarded", {{"from", from}, {"ad_type", RewardVideo}});
}

void AppEventManager::RewardVideoAdButtonShowed(std::string_view from) {
    CustomEvent("REWARD_VIDEO_AD_BUTTON_SHOWED", {{"from", from}});
}

// Does not pass through Send, so neither the host nor the player's consent decides whether the
// line is written.
void AppEventManager::CustomEvent(std::string_view event, const Json& fields) {
    engine::Log("App Event: {} {}", event, Tavo::WriteJson(fields));
}

// The parameters without a name are not logged. The position appears under the key `profession`.
void AppEventManager::EnterGame(const std::string& userId, const std::string&, int position, int,
                                const Tavo::OrderedMap<std::string, int>&) {
    CustomEvent("ENTER_GAME", {{"user_id", userId}, {"profession", position}});
}

void AppEventManager::EarthCupJoin(int seasonRound) { CustomEvent("EARTHCUPJOIN", {{"season_round", seasonRound}}); }

} // namespace Kickvale
