/*
 * Adds who is playing to each reported event and passes it to the services that are switched on.
 * Report keeps the current account, user and profession, and AddExt writes them into the events
 * that follow. A login is remembered before its event is dispatched, while Logout and LeaveGame
 * clear their part afterwards, so the closing event still says who played.
 */
#include "data/common/AppEventManager.h"

#include "engine/Log.h"
#include "framework/Environment.h"

namespace Kickvale {

namespace {

constexpr int Nobody = -1;

// A missing field and one of another type both give an empty text.
std::string TextOf(const AppEventRecord& record, const char* field) {
    const AppEventValue* value = Tavo::Find(record, field);
    const std::string* text = value ? std::get_if<std::string>(value) : nullptr;
    return text ? *text : "";
}

} // namespace

void AppEventManager::AddDispatcher(std::unique_ptr<AppEventDispatcher> dispatcher) {
    engine::Log("Add Dispatcher: {}", dispatcher->getDispatcherName());
    _appEventDispatchers.push_back(std::move(dispatcher));
}

void AppEventManager::Report(AppEventRecord record, const AppEventRecord& ext) {
    std::string event = TextOf(record, "event");
    if (event == Login.name || event == VersusLogin.name) _curAccountId = TextOf(record, "account_id");
    if (!AddExt(record, ext)) return;
    DispachEvent(record);
    if (event == Logout.name) _curAccountId.clear();
    if (event == EnterGame.name) {
        _curUserId = TextOf(record, "user_id");
        // Event has turned the int into an int64_t; std::get throws for any other type.
        _curProfessionId = std::get<int64_t>(record.at("profession"));
    } else if (event == LeaveGame.name) {
        _curUserId.clear();
        _curProfessionId = Nobody;
    }
}

// False when two fields have the same name: then it is not clear which of them counts.
bool AppEventManager::AddExt(AppEventRecord& record, const AppEventRecord& ext) const {
    // try_emplace keeps what the event itself brings, so its own account_id wins over the
    // remembered one.
    if (!_curAccountId.empty()) record.try_emplace("account_id", _curAccountId);
    if (!_curUserId.empty()) record.try_emplace("user_id", _curUserId);
    if (_curProfessionId != Nobody) record.try_emplace("profession_id", _curProfessionId);
    for (const auto& [field, value] : ext) {
        if (record.try_emplace(field, value).second) continue;
        engine::LogError("App Event {} has the field {} twice", TextOf(record, "event"), field);
        return false;
    }
    return true;
}

void AppEventManager::DispachEvent(const AppEventRecord& record) const {
    engine::Log("App Event: {}", TextOf(record, "event"));
    for (const auto& dispatcher : _appEventDispatchers) {
        std::string name(dispatcher->getDispatcherName());
        // A service without a setting is on.
        if (Tavo::Environment::GetValue<bool>(name, true))
            engine::Guarded("Dispatcher " + name, [&] { dispatcher->Dispatch(record); });
    }
}

} // namespace Kickvale
