/*
 * Delivers named events in two steps: Queue stores them under a lock, and Deliver later takes the
 * whole list and calls the handlers without the lock. Lists of handlers are shared and never
 * changed; Register and Unregister put an altered copy in their place. EventListeners remembers
 * what it registered, so that it can take it back.
 */
#include "framework/EventManager.h"

#include "engine/Log.h"

#include <algorithm>

namespace Tavo {

EventCallback::EventCallback(std::function<void(const EventArgs&)> call) : _call(std::move(call)) {
    // A std::function cannot be compared, so a number identifies it. Copies carry the same number,
    // which lets EventListeners unregister by the copy it kept.
    static uint64_t last = 0;
    _identity = std::to_string(++last);
}

EventManager::~EventManager() = default;

void EventManager::Register(std::string_view event, EventCallback onEvent) {
    EventManager* bus = Instance();
    if (!bus) return;
    Handlers& handlers = bus->_eventMap[std::string(event)];
    auto longer = handlers ? *handlers : std::vector<EventCallback>();
    longer.push_back(std::move(onEvent));
    handlers = std::make_shared<const std::vector<EventCallback>>(std::move(longer));
}

void EventManager::Unregister(std::string_view event, const EventCallback& onEvent) {
    EventManager* bus = Instance();
    if (!bus) return;
    auto entry = bus->_eventMap.find(std::string(event));
    if (entry == bus->_eventMap.end()) return;
    auto shorter = *entry->second;
    auto latest = std::find(shorter.rbegin(), shorter.rend(), onEvent);
    if (latest == shorter.rend()) return;
    // The base of a reverse iterator lies one place behind its element, hence std::next. In A, B,
    // A the search for A stops at the last one, and index 2 is erased.
    shorter.erase(std::next(latest).base());
    // Deliver dereferences the list without a test, and an empty list would serve nobody, so the
    // entry goes with its last handler.
    if (shorter.empty()) bus->_eventMap.erase(entry);
    else entry->second = std::make_shared<const std::vector<EventCallback>>(std::move(shorter));
}

bool EventManager::IsQueued(std::string_view event) {
    EventManager* bus = Instance();
    if (!bus) return false;
    std::lock_guard guard(bus->_lock);
    // Events that Deliver has already taken out are not counted, even while their handlers run.
    return std::ranges::count(bus->_triggedEventList, event, &Event::name) > 0;
}

void EventManager::Queue(std::string name, EventArgs args) {
    std::lock_guard guard(_lock);
    _triggedEventList.push_back({std::move(name), std::move(args)});
}

void EventManager::Deliver() {
    {
        std::lock_guard guard(_lock);
        // Handlers run after the lock is released; one that raises an event would otherwise lock
        // the same mutex again.
        std::swap(_triggedEventList, _triggedEventListTemp);
        _triggedEventList.clear();
    }
    for (const Event& event : _triggedEventListTemp) {
        auto entry = _eventMap.find(event.name);
        if (entry == _eventMap.end()) continue;
        try {
            // The copied pointer keeps this list alive when a handler registers or unregisters, so
            // a handler removed meanwhile is still called. An exception skips the remaining
            // handlers of this event, not the later events.
            for (Handlers handlers = entry->second; const EventCallback& handler : *handlers) handler(event.args);
        } catch (const std::exception& error) {
            engine::LogError("Event: {} Catch Exception: {}, StackTrace: ", event.name, error.what());
        }
    }
}

void EventListeners::On(std::string_view event, std::function<void(const EventArgs&)> handle) {
    // Deliver may still hold this call after the owner is gone, so the weak pointer is asked
    // first. Clear leaves _isAlive alone: after Clear without destruction, a loop in progress can
    // still reach the handler.
    auto call = [isAlive = std::weak_ptr(_isAlive), handle = std::move(handle)](const EventArgs& args) {
        if (!isAlive.expired()) handle(args);
    };
    _registered.emplace_back(event, EventCallback(std::move(call)));
    EventManager::Register(event, _registered.back().second);
}

void EventListeners::On(std::string_view event, std::function<void()> handle) {
    On(event, std::function<void(const EventArgs&)>([handle = std::move(handle)](const EventArgs&) { handle(); }));
}

void EventListeners::Clear() {
    for (const auto& [event, handler] : _registered) EventManager::Unregister(event, handler);
    _registered.clear();
}

} // namespace Tavo
