#pragma once

#include "engine/core/Wait.h"

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

namespace engine {

// A function that can wait. It starts when somebody waits for it (co_await) or starts it (Component::Start,
// engine::Start), and whoever started it can stop it: then all that it waits for is dropped too.
template <class T = void>
class [[nodiscard]] Routine;

using RoutineId = uint64_t;

// The running routines of one owner: they end with it.
class RoutineSet {
public:
    RoutineSet() = default;
    ~RoutineSet();
    RoutineSet(const RoutineSet&) = delete;
    RoutineSet& operator=(const RoutineSet&) = delete;

    // Runs at once up to the first wait. A routine that ends with an exception is logged.
    RoutineId Start(Routine<> routine);

    // It does not run again. Unknown and ended routines are ignored.
    void Stop(RoutineId id);
    bool IsRunning(RoutineId id) const;

private:
    struct Root;
    friend class Scheduler;
    static Root Run(RoutineSet& set, RoutineId id, Routine<> routine);
    void Destroy(RoutineId id);

    std::vector<std::pair<RoutineId, std::coroutine_handle<>>> _running;
};

// Starts a routine that nobody owns.
RoutineId Start(Routine<> routine);
void Stop(RoutineId id);

// Runs frames until the routine has ended: for tests and tools.
template <class T>
T RunToEnd(Routine<T> routine);

// --- The coroutine itself. -------------------------------------------------------------------------------------

namespace detail {

struct PromiseBase {
    std::coroutine_handle<> waiting = std::noop_coroutine();
    std::exception_ptr error;

    struct Last {
        bool await_ready() const noexcept { return false; }
        template <class Promise>
        std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> done) const noexcept {
            return done.promise().waiting;
        }
        void await_resume() const noexcept {}
    };

    std::suspend_always initial_suspend() const noexcept { return {}; }
    Last final_suspend() const noexcept { return {}; }
    void unhandled_exception() { error = std::current_exception(); }
};

template <class T>
struct Promise : PromiseBase {
    std::optional<T> value;
    Routine<T> get_return_object();
    template <class Value>
    void return_value(Value&& result) {
        value.emplace(std::forward<Value>(result));
    }
    T Take() {
        if (error) std::rethrow_exception(error);
        return std::move(*value);
    }
};

template <>
struct Promise<void> : PromiseBase {
    Routine<void> get_return_object();
    void return_void() const {}
    void Take() const {
        if (error) std::rethrow_exception(error);
    }
};

} // namespace detail

template <class T>
class [[nodiscard]] Routine {
public:
    using promise_type = detail::Promise<T>;

    explicit Routine(std::coroutine_handle<promise_type> handle) : _handle(handle) {}
    Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Routine() {
        if (_handle) _handle.destroy();
    }

    bool await_ready() const { return false; }
    std::coroutine_handle<> await_suspend(std::coroutine_handle<> waiting) {
        _handle.promise().waiting = waiting;
        return _handle;
    }
    T await_resume() { return _handle.promise().Take(); }

private:
    std::coroutine_handle<promise_type> _handle;
};

template <class T>
Routine<T> detail::Promise<T>::get_return_object() {
    return Routine<T>(std::coroutine_handle<Promise>::from_promise(*this));
}

inline Routine<void> detail::Promise<void>::get_return_object() {
    return Routine<void>(std::coroutine_handle<Promise>::from_promise(*this));
}

void StepThrough(RoutineSet& set, RoutineId id);

template <class T>
T RunToEnd(Routine<T> routine) {
    RoutineSet set;
    std::exception_ptr error;
    if constexpr (std::is_void_v<T>) {
        StepThrough(set, set.Start([](Routine<T> inner, std::exception_ptr& error) -> Routine<> {
            try {
                co_await inner;
            } catch (...) {
                error = std::current_exception();
            }
        }(std::move(routine), error)));
        if (error) std::rethrow_exception(error);
    } else {
        std::optional<T> result;
        StepThrough(set, set.Start([](Routine<T> inner, std::optional<T>& result, std::exception_ptr& error) -> Routine<> {
            try {
                result.emplace(co_await inner);
            } catch (...) {
                error = std::current_exception();
            }
        }(std::move(routine), result, error)));
        if (error) std::rethrow_exception(error);
        return std::move(*result);
    }
}

} // namespace engine
