#pragma once

#include "engine/Frame.h"
#include "framework/EventArgs.h"
#include "framework/Singleton.h"

#include <functional>
#include <mutex>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Tavo {

// A handler of events. Two handlers are equal when they call the same function on the same target, or when one is
// a copy of the other.
class EventCallback {
public:
    template <class T, class Base>
    EventCallback(T* target, void (Base::*method)(const EventArgs&))
        : _call([=](const EventArgs& args) { (target->*method)(args); }), _identity(IdentityOf(target, method)) {}

    template <class T, class Base>
    EventCallback(T* target, void (Base::*method)())
        : _call([=](const EventArgs&) { (target->*method)(); }), _identity(IdentityOf(target, method)) {}

    explicit EventCallback(std::function<void(const EventArgs&)> call);

    void operator()(const EventArgs& args) const { _call(args); }
    bool operator==(const EventCallback& other) const { return _identity == other._identity; }

private:
    template <class T, class Method>
    static std::string IdentityOf(T* target, Method method) {
        std::string identity(reinterpret_cast<const char*>(&target), sizeof target);
        return identity.append(reinterpret_cast<const char*>(&method), sizeof method);
    }

    std::function<void(const EventArgs&)> _call;
    std::string _identity;
};

// The bus of named events. Raising an event only queues it, from any thread; the main thread delivers the queue
// once a frame, in order. What a handler raises is delivered in the next frame.
class EventManager : public TavoSingleton<EventManager> {
public:
    ~EventManager() override;

    // Main thread only. The same handler registered twice runs twice; Unregister takes its latest registration back.
    static void Register(std::string_view event, EventCallback onEvent);
    static void Unregister(std::string_view event, const EventCallback& onEvent);

    // Before the start-up has made the bus, events go nowhere.
    template <class... Args>
    static void Dispatch(std::string_view event, Args&&... args) {
        if (EventManager* bus = Instance()) bus->Queue(std::string(event), EventArgs(std::forward<Args>(args)...));
    }

    // Whether such an event was raised and waits for the next frame.
    static bool IsQueued(std::string_view event);

private:
    struct Event {
        std::string name;
        EventArgs args;
    };

    void Queue(std::string name, EventArgs args);
    void Deliver();

    // The list of handlers is exchanged whole, so that a call in progress keeps the one that it started with.
    using Handlers = std::shared_ptr<const std::vector<EventCallback>>;
    std::unordered_map<std::string, Handlers> _eventMap;
    std::vector<Event> _triggedEventList;
    std::vector<Event> _triggedEventListTemp;
    std::mutex _lock;
    engine::FrameHook _delivery{engine::Phase::Events, [this] { Deliver(); }};
};

// Handlers that are unregistered when this is destroyed. A screen or a manager keeps one of these and is never called
// after its end, not even by the event that caused its end.
class EventListeners {
public:
    EventListeners() = default;
    ~EventListeners() { Clear(); }
    EventListeners(const EventListeners&) = delete;
    EventListeners& operator=(const EventListeners&) = delete;

    void On(std::string_view event, std::function<void(const EventArgs&)> handle);
    void On(std::string_view event, std::function<void()> handle);
    void Clear();

private:
    std::vector<std::pair<std::string, EventCallback>> _registered;
    std::shared_ptr<const bool> _isAlive = std::make_shared<const bool>(true);
};

} // namespace Tavo
