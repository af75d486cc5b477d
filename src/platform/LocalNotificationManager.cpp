/*
 * Keeps a list of notices for later and shows each on the desktop once its time has come. The list
 * is written to the settings after each change, so it outlasts the game. At creation it is read
 * back first, and then a routine starts that looks for due notices about once a second.
 */
#include "platform/LocalNotificationManager.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/ForeignJson.h"
#include "platform/Ports.h"

#include <set>

#include <nlohmann/json.hpp>

namespace Kickvale {

using json = nlohmann::ordered_json;

namespace {

constexpr const char *Key = "notifications", *RequestPermission = "RequestPermission";
constexpr int64_t MostLate = 60; // seconds for a notice that something begins

// Whether the notice says that a match or a league begins now.
bool SaysThatItBegins(const std::string& identifier) {
    // A season start must match exactly, a round by its prefix, so that more may follow in the
    // identifier.
    return identifier == NotificationPort::Versus_SeasonStart_Notification_Identifer ||
           identifier.starts_with(NotificationPort::Versus_SeasonRound_Notification_Identifer);
}

} // namespace

void LocalNotificationManager::OnCreate() {
    // Load throws when the text is not valid JSON or an entry lacks one of its four values.
    engine::Guarded("Reading the notifications", [this] { Load(); });
    Start(Watch());
}

engine::Routine<> LocalNotificationManager::Watch() {
    while (true) {
        co_await engine::Seconds(1);
        DesktopPort* desktop = DesktopPort::Find();
        // Lives for one pass only: the same words may be shown again when they come due in a later
        // second.
        std::set<std::string> told; // several careers may have the same notice: it is shown once
        for (const Notification& due : TakeDue())
            if (desktop && told.insert(due.title + due.text).second) desktop->ShowNotice(due.title, due.text);
    }
}

// What came due while the game was closed is told at its next start, unless it is no longer true.
std::vector<LocalNotificationManager::Notification> LocalNotificationManager::TakeDue() {
    int64_t now = TrustedTimePort::Now();
    // Puts what is still to come in front and keeps the order within both parts. A notice whose
    // time is exactly now is due.
    auto first = std::ranges::stable_partition(_scheduled, [=](const auto& entry) { return entry.time > now; }).begin();
    std::vector<Notification> due(std::make_move_iterator(first), std::make_move_iterator(_scheduled.end()));
    _scheduled.erase(first, _scheduled.end());
    // Saved before anything is shown, so a notice that was taken does not return at the next
    // start.
    if (!due.empty()) Save();
    // A beginning set for 1000 is still told at 1060, but no longer at 1061. It has left the list
    // in either case.
    std::erase_if(due,
                  [=](const auto& entry) { return SaysThatItBegins(entry.identifier) && entry.time < now - MostLate; });
    return due;
}

// A desktop shows notices without asking the player.
void LocalNotificationManager::RequestPermissions() {
    if (engine::Settings::Has(RequestPermission)) return;
    engine::Log("Notification Permission Status : {}", DesktopPort::Find() ? "Allowed" : "Denied");
    engine::Settings::SetInt(RequestPermission, 1);
}

bool LocalNotificationManager::SendNotifications(const std::string& identifier, const std::string& title,
                                                 const std::string& text, int64_t time) {
    // Keeps one entry for each identifier: a new notice replaces the earlier one.
    ClearScheduledNotification(identifier);
    _scheduled.push_back(
        {identifier, title.empty() ? std::string(engine::Application::ProductName) : title, text, time});
    Save();
    // Tells whether there is a desktop to show it on. The notice is stored either way.
    return DesktopPort::Find();
}

void LocalNotificationManager::ClearScheduledNotification(const std::string& identifier) {
    if (std::erase_if(_scheduled, [&](const auto& entry) { return entry.identifier == identifier; }) > 0) Save();
}

void LocalNotificationManager::ClearAllNotifications() {
    _scheduled.clear();
    Save();
}

void LocalNotificationManager::Load() {
    // The places in an entry are those that Save writes: identifier, title, text, time. Without a
    // stored text the list stays empty.
    for (const json& entry : json::parse(engine::Settings::GetText(Key, "[]")))
        _scheduled.push_back({entry.at(0), entry.at(1), entry.at(2), entry.at(3)});
}

void LocalNotificationManager::Save() const {
    json list = json::array();
    for (const Notification& entry : _scheduled)
        list.push_back({entry.identifier, entry.title, entry.text, entry.time});
    engine::Settings::SetText(Key, Tavo::WriteJson(list));
}

} // namespace Kickvale
