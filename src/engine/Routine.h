/*
 * Lets coroutines call each other like functions that can pause. Awaiting a Routine stores the
 * caller's handle in the promise and jumps into the routine; at its end control jumps back, and
 * the caller takes the value or gets the stored exception thrown again. A Routine object owns its
 * coroutine's frame, so destroying a waiting frame also destroys the routines held in it.
 */
#pragma once

#include "engine/Wait.h"

#include <coroutine>
#include <exception>
#include <optional>
#include <utility>

namespace engine {

// A function that can wait. It starts when another routine waits for it (co_await), or by Component::Start or
// engine::Start. Stopping it also stops everything that it waits for.
template <class T = void>
class [[nodiscard]] Routine;

namespace detail {

struct PromiseBase {
    // A handle that does nothing when resumed, so that the jump at the end is valid even if nobody
    // waits.
    std::coroutine_handle<> waiting = std::noop_coroutine();
    std::exception_ptr error;

    struct Last {
        bool await_ready() const noexcept { return false; }
        // Returning the handle, instead of calling resume, keeps a chain of ending routines from
        // deepening the stack.
        template <class Promise>
        std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> done) const noexcept {
            return done.promise().waiting;
        }
        void await_resume() const noexcept {}
    };

    std::suspend_always initial_suspend() const noexcept { return {}; }
    // Stays suspended at the end, because the caller still reads the result from the promise. The
    // Routine destroys the frame later.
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
    // Moves the value out, so it can be taken once.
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
    // The frame held before goes to `other` and is destroyed along with it.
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

} // namespace engine
