/*
 * Sends account requests as JSON to the backend and keeps this device's own bindings in the
 * settings, as one JSON text per outside platform. The Remote methods put their members together
 * and pass them to one of two helpers, which share a single way of sending and differ in what they
 * read from the reply. These methods leave the stored bindings alone, and the methods for the
 * stored bindings send nothing, so a caller that wants both sides changed has to call both.
 */
#include "platform/account/ThirdAccountManager.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/TimeUtils.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/AccountCopies.h"
#include "platform/account/AccountServiceManager.h"

namespace Kickvale {

using engine::Routine;
using engine::Settings;
using Json = Tavo::TavoHttpService::Json;

namespace {

// Indexed by the value of ThirdLoginType, so the order must be that of the enum. The names are
// part of the service's paths and of the settings keys: with another name, a binding stored
// earlier is no longer found.
constexpr const char* TypeNames[] = {"None", "FaceBook", "Apple", "Google", "Wechat", "QQ", "Quillo"};

std::string NameOf(ThirdLoginType type) { return TypeNames[static_cast<size_t>(type)]; }

// Google gives "__ThirdLogin_Google__".
std::string KeyOf(ThirdLoginType type) { return fmt::format("__ThirdLogin_{}__", NameOf(type)); }

// Adds four members that name this game, as the service may serve several.
Routine<Json> Ask(std::string operation, Json request) {
    request["PublishId"] = "tavo";
    request["ProductId"] = "football";
    request["PlatformId"] = "android";
    request["ChannelId"] = Tavo::Environment::GetValue<std::string>("channel_id", "google_play_dev");
    // The operation may contain a slash itself: "Google/Login" becomes "/Account/Google/Login".
    std::string url = Tavo::ServiceChoice::Backend("/Account/" + operation);
    co_return co_await Tavo::TavoHttpService::SyncRequest(url, Tavo::WriteJson(request));
}

Routine<int> AskForState(std::string operation, Json request) {
    co_return Tavo::TavoHttpService::State(co_await Ask(std::move(operation), std::move(request)));
}

Routine<ThirdAccountManager::LoginReply> AskForAccount(std::string operation, Json request) {
    Json reply = co_await Ask(std::move(operation), std::move(request));
    auto text = [&](const char* name) { return Tavo::MemberOf(reply, name, std::string()); };
    int state = Tavo::TavoHttpService::State(reply);
    // With any state but 0 the three texts stay empty, whatever else the reply holds.
    if (state != 0) co_return ThirdAccountManager::LoginReply{state, {}, {}, {}};
    co_return ThirdAccountManager::LoginReply{state, text("DeviceId"), text("AccountId"), text("Session")};
}

} // namespace

Routine<ThirdAccountManager::LoginReply> ThirdAccountManager::RemoteLogin(ThirdLoginType type, std::string userId,
                                                                          std::string accountId) {
    return AskForAccount(NameOf(type) + "/Login", {{"UserId", userId}, {"AccountId", accountId}});
}

Routine<int> ThirdAccountManager::RemoteBind(ThirdLoginType type, std::string userId, std::string userName,
                                             std::string accountId, std::string deviceId) {
    // The session is read while the request is put together, so a session that changes later does
    // not alter this request.
    return AskForState(NameOf(type) + "/Bind", {{"UserId", userId},
                                                {"Name", userName},
                                                {"AccountId", accountId},
                                                {"DeviceId", deviceId},
                                                {"Session", AccountServiceManager::Instance().Local().Session()}});
}

Routine<int> ThirdAccountManager::RemoteUnbind(ThirdLoginType type, std::string userId, std::string accountId) {
    return AskForState(NameOf(type) + "/Unbind", {{"UserId", userId},
                                                  {"AccountId", accountId},
                                                  {"Session", AccountServiceManager::Instance().Local().Session()}});
}

Routine<int> ThirdAccountManager::RemoteCheckBind(ThirdLoginType type, std::string userId, std::string accountId) {
    return AskForState(NameOf(type) + "/CheckBind", {{"UserId", userId}, {"AccountId", accountId}});
}

Routine<int> ThirdAccountManager::RemoteCheckSession(std::string accountId, std::string session) {
    return AskForState("Session/Check", {{"AccountId", accountId}, {"Session", session}});
}

Routine<ThirdAccountManager::LoginReply> ThirdAccountManager::RemoteResetSession(std::string accountId) {
    return AskForAccount("Session/Reset", {{"AccountId", accountId}});
}

Routine<int> ThirdAccountManager::RemoteDelete(std::string accountId) {
    // This must be a coroutine of its own: the hold lives in its frame until the service has
    // answered. Returning the routine of AskForState directly would end the hold before that.
    AccountCopies::Hold noNewCopies;
    // Waits only after the hold is taken. The other way round, a copy could begin between the end
    // of the waiting and the hold.
    co_await AccountCopies::WaitForAll();
    Json request = {
        {"AccountId", accountId}, {"Copies", AccountCopies::GetOwner()}, {"DeviceId", Tavo::Platform::GetDeviceId()}};
    co_return co_await AskForState("Delete", request);
}

// Replaces an earlier binding of the same type. GetBinding reads these member names back and
// treats a missing one as an error, so both methods have to change together.
void ThirdAccountManager::BindThirdAccount(ThirdLoginType type, const ThirdUser& user, const std::string& accountId) {
    Json info = Json::object();
    for (const auto& [name, value] : user.info) info[name] = value;
    Json binding = {{"time", Tavo::TimeUtils::Now()},
                    {"userId", user.userId},
                    {"name", user.name},
                    {"accountId", accountId},
                    {"info", info}};
    Settings::SetText(KeyOf(type), Tavo::WriteJson(binding));
}

void ThirdAccountManager::UnbindThirdAccount(ThirdLoginType type) { Settings::Delete(KeyOf(type)); }

// Starts at 1 to pass over None, and relies on Quillo being the last value of the enum.
// GetLastBindThirdType counts in the same way.
void ThirdAccountManager::UnbindAllAThirdAccount() {
    for (int type = 1; type <= static_cast<int>(ThirdLoginType::Quillo); ++type)
        UnbindThirdAccount(static_cast<ThirdLoginType>(type));
}

std::optional<ThirdAccountManager::Binding> ThirdAccountManager::GetBinding(ThirdLoginType type) {
    std::string text = Settings::GetText(KeyOf(type));
    if (text.empty()) return {};
    // A missing member, or one of the wrong type, throws here. The whole binding then counts as
    // absent, though its text stays in the settings until it is replaced or deleted.
    try {
        Json stored = Json::parse(text);
        Binding binding{{stored.at("userId"), stored.at("name"), {}}, stored.at("accountId"), stored.at("time")};
        for (const auto& [name, value] : stored.at("info").items()) binding.user.info[name] = value.get<std::string>();
        return binding;
    } catch (const std::exception& error) {
        engine::LogError("A bound account cannot be read: {}", error.what());
        return {};
    }
}

ThirdLoginType ThirdAccountManager::GetLastBindThirdType() {
    ThirdLoginType last = ThirdLoginType::None;
    int64_t time = 0;
    for (int type = 1; type <= static_cast<int>(ThirdLoginType::Quillo); ++type) {
        auto binding = GetBinding(static_cast<ThirdLoginType>(type));
        // Only a strictly later time wins, so of two equal times the type that comes first in the
        // enum stays. With FaceBook at 100, Google at 300 and QQ at 200, the result is Google.
        if (!binding || binding->time <= time) continue;
        last = static_cast<ThirdLoginType>(type);
        time = binding->time;
    }
    return last;
}

} // namespace Kickvale
