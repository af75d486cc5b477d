#pragma once

#include <coroutine>
#include <cstdint>
#include <memory>
#include <optional>

namespace engine {

// What a routine can wait for:
//
//     co_await NextFrame();
//     co_await Seconds(0.25);
//     int answer = co_await later; // a Later<int>
//
// The routine goes on in the next routines' phase.

// The place of a waiting routine in the queue. It leaves the queue when it is destroyed.
class Wait {
public:
    Wait() = default;
    ~Wait();
    Wait(const Wait&) = delete;
    Wait& operator=(const Wait&) = delete;

protected:
    void UntilTime(std::coroutine_handle<> routine, double realTime);
    void UntilNextFrame(std::coroutine_handle<> routine);
    void UntilTold(std::coroutine_handle<> routine) { _routine = routine; }
    void Tell(); // lets the routine go on in the next routines' phase

private:
    friend class Scheduler;
    std::coroutine_handle<> _routine;
    double _due = 0;
    uint64_t _order = 0; // 0 while not queued
    bool _timed = false;
};

class NextFrame : Wait {
public:
    NextFrame() = default;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<> routine) { UntilNextFrame(routine); }
    void await_resume() const {}
};

// Real seconds.
class Seconds : Wait {
public:
    explicit Seconds(double seconds) : _seconds(seconds) {}
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<> routine);
    void await_resume() const {}

private:
    double _seconds;
};

// A value that arrives later, from a callback on the main thread. Copies share it; one routine waits for it.
template <class T>
class Later {
    struct State;

public:
    class Awaiter : Wait {
    public:
        explicit Awaiter(std::shared_ptr<State> state) : _state(std::move(state)) {}
        ~Awaiter() { _state->waiting = nullptr; }
        bool await_ready() const { return _state->value.has_value(); }
        void await_suspend(std::coroutine_handle<> routine) {
            UntilTold(routine);
            _state->waiting = this;
        }
        T await_resume() { return std::move(*_state->value); }

    private:
        friend class Later;
        std::shared_ptr<State> _state;
    };

    // Only the first value counts.
    void Resolve(T value) const {
        if (_state->value) return;
        _state->value = std::move(value);
        if (_state->waiting) _state->waiting->Tell();
    }

    Awaiter operator co_await() const { return Awaiter(_state); }

private:
    struct State {
        std::optional<T> value;
        Awaiter* waiting = nullptr;
    };
    std::shared_ptr<State> _state = std::make_shared<State>();
};

} // namespace engine
