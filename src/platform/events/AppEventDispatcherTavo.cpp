/*
 * Turns a record of the game's events into the JSON that the backend takes, and sends it. Dispatch
 * looks the event's name up in the table `sent`, whose row gives the backend's name for it and the
 * function that builds its fields; an event without a row is dropped. The builders read the record
 * through Of, which puts a default in the place of a missing field. Nothing is kept between two
 * events, and the backend's answer only leaves a line in the log.
 */
#include "platform/events/AppEventDispatcherTavo.h"

#include "data/common/AppEventManager.h"
#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/Platform.h"
#include "framework/Ports.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "platform/start/SDKRequestPrivacy.h"

#include <sys/utsname.h>

namespace Kickvale {

using Json = Tavo::TavoHttpService::Json;
using Tavo::Environment;
using Tavo::Platform;

namespace {

using Events = AppEventManager;
// These numbers go out as `ad_type`: 1, 2 and 3. A new kind belongs at the end, as one put in
// between would renumber those after it.
enum AdType { RewardVideo = 1, Banner, AppOpen };

// A field of the event, or `missing`.
Json Of(const AppEventRecord& record, const char* field, const Json& missing) {
    const AppEventValue* value = Tavo::Find(record, field);
    // The type held in the record decides the type in the JSON, so a number stays a number. The
    // default's type does not convert it.
    return value ? std::visit([](const auto& held) { return Json(held); }, *value) : missing;
}

// The computer's model, or its processor's type where the system does not know the model.
std::string Model(const utsname& system) {
    std::string model;
    engine::Guarded("Reading the computer's model",
                    [&] { model = engine::ReadFileIfAny("/sys/class/dmi/id/product_name").value_or(""); });
    // Cuts the line break at the end of the file. When there is nothing but blanks, or no text,
    // find_last_not_of returns npos, npos + 1 wraps round to 0, and the whole text goes, so that
    // the processor's type takes over.
    model.erase(model.find_last_not_of(" \n") + 1);
    return model.empty() ? system.machine : model;
}

// Only the account, the login type and the device come from the record; the rest is gathered here.
// The device is the record's own `device_id`, where the other builders ask Platform. Without a
// location port the country is empty.
Json OfLogin(const AppEventRecord& record) {
    Tavo::LocationPort* location = Tavo::LocationPort::Find();
    // Zeroed, so that its fields are empty texts should uname fail.
    utsname system{};
    ::uname(&system);
    return {{"account_id", Of(record, "account_id", "")},
            {"login_type", Of(record, "login_type", 0)},
            {"did", Of(record, "device_id", "")},
            {"idfa", Environment::GetValue<std::string>("idfa", "")}, // a phone's advertising id
            {"channel", Environment::GetValue<std::string>("channel_id", "")},
            {"country", location ? location->CountryCode() : ""},
            {"device_type", Model(system)},
            {"os_version", fmt::format("{} {}", system.sysname, system.release)},
            {"version", engine::Application::Version}};
}

// All other events begin with the device.
Json WithDevice(const Json& fields) {
    Json event = {{"did", Platform::GetDeviceId()}};
    // Equal keys are overwritten, so a builder that gave its own `did` would replace the device
    // set above.
    event.update(fields);
    return event;
}
// A record that holds nothing but a delta of 50 goes out with old 0, delta 50, current 0, and
// "unknown" as both money type and reason.
Json OfMoney(const AppEventRecord& record) {
    return WithDevice({{"money_type", Of(record, "money_type", "unknown")},
                       {"old", Of(record, "old", 0)},
                       {"delta", Of(record, "delta", 0)},
                       {"current", Of(record, "current", 0)},
                       {"reason", Of(record, "reason", "unknown")}});
}
Json OfTime(const AppEventRecord& record) { return WithDevice({{"online_time", Of(record, "online_time", 0)}}); }
// The record spells the field `stageId`, the backend `stage_id`; with the wrong spelling here the
// stage would silently become 0.
Json OfStage(const AppEventRecord& record) { return WithDevice({{"stage_id", Of(record, "stageId", 0)}}); }
Json OfPayment(const AppEventRecord& record) {
    return WithDevice({{"revenue", Of(record, "revenue", 0)},
                       {"country", Platform::GetCountryCode()},
                       {"network", Of(record, "network", "unset")}});
}

// The kind is a template argument because a row of the table holds a plain function pointer, which
// cannot carry a value along. Each kind gets a function of its own this way.
template <AdType type>
Json OfAd(const AppEventRecord&) {
    return WithDevice({{"ad_type", type}});
}
template <AdType type>
Json OfFailedAd(const AppEventRecord& record) {
    // -1 goes out when the record names no error, which keeps that case apart from an error
    // numbered 0.
    return WithDevice({{"error_id", Of(record, "error_id", -1)}, {"ad_type", type}});
}
template <AdType type>
Json OfPlacedAd(const AppEventRecord& record) {
    return WithDevice({{"from", Of(record, "from", "")}, {"ad_type", type}});
}

// The events that are sent: each with its name at the backend and its fields there.
struct Form {
    std::string_view event, name;
    Json (*fields)(const AppEventRecord& record);
};
// The kinds of advertisement share names at the backend: all three send "ad_prepare_succ", and
// only `ad_type` tells them apart. The search takes the first row that fits, so a second row for
// the same event would have no effect.
constexpr Form sent[] = {
    {Events::VersusLogin.name, "versus_login", OfLogin},
    {Events::Login.name, "login", OfLogin},
    {Events::ChangeMoney.name, "money_changed", OfMoney},
    {Events::UpdateOnlineTime.name, "update_online_time", OfTime},
    {Events::StagePass.name, "stage_pass", OfStage},
    {Events::RewardVideoAdPrepareSucc.name, "ad_prepare_succ", OfAd<RewardVideo>},
    {Events::RewardVideoAdPrepareFiled.name, "ad_prepare_failed", OfFailedAd<RewardVideo>},
    {Events::RewardVideoAdOpened.name, "ad_opened", OfPlacedAd<RewardVideo>},
    {Events::RewardVideoAdRewarded.name, "ad_rewarded", OfPlacedAd<RewardVideo>},
    {Events::RewardVideoAdPaied.name, "ad_paied", OfPayment},
    {Events::BannerAdPrepareSucc.name, "ad_prepare_succ", OfAd<Banner>},
    {Events::BannerAdPrepareFiled.name, "ad_prepare_failed", OfFailedAd<Banner>},
    {Events::BannerAdOpened.name, "ad_opened", OfPlacedAd<Banner>},
    {Events::AppOpenAdPrepareSucc.name, "ad_prepare_succ", OfAd<AppOpen>},
    {Events::AppOpenAdPrepareFailed.name, "ad_prepare_failed", OfFailedAd<AppOpen>},
    {Events::AppOpenAdOpened.name, "ad_opened", OfPlacedAd<AppOpen>},
    {Events::AppOpenAdPaid.name, "ad_rewarded", OfPlacedAd<AppOpen>},
};

} // namespace

void AppEventDispatcherTavo::Dispatch(const AppEventRecord& record) {
    // Checked before a builder runs, so that no facts about the player or his computer are
    // gathered without his consent.
    if (!Tavo::ServiceChoice::HasOtherHost() || !SDKRequestPrivacy::HasAgreed()) return;
    // The record must hold its name under "event" as a std::string: std::get throws for any other
    // type.
    const auto* form = std::ranges::find(sent, std::get<std::string>(record.at("event")), &Form::event);
    if (form == std::end(sent)) return;
    Json event = {{"event_name", form->name}};
    // A passed stage 3 ends up as `event_name` "stage_pass", `did` with the device, and `stage_id`
    // 3.
    event.update(form->fields(record));
    Tavo::TavoHttpService::Request(Tavo::ServiceChoice::Backend("/api/appevent"), event,
                                   [](const Json&) { engine::Log("Request Responsed"); });
}

} // namespace Kickvale
