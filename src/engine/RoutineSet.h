#pragma once

#include "engine/Routine.h"

#include <cstdint>
#include <utility>
#include <vector>

namespace engine {

using RoutineId = uint64_t;

// The running routines of one owner: they end with it.
class RoutineSet {
public:
    RoutineSet() = default;
    ~RoutineSet() { End(); }
    RoutineSet(const RoutineSet&) = delete;
    RoutineSet& operator=(const RoutineSet&) = delete;

    // Runs at once up to the first wait. A routine that ends with an exception is logged.
    RoutineId Start(Routine<> routine);

    // It does not run again. Unknown and ended routines are ignored.
    void Stop(RoutineId id);
    bool IsRunning(RoutineId id) const;

    // Destroys all of them at once. None of them may call this.
    void End();

private:
    struct Root;
    friend class Scheduler;
    static Root Run(RoutineSet& set, RoutineId id, Routine<> routine);
    void Destroy(RoutineId id);

    std::vector<std::pair<RoutineId, std::coroutine_handle<>>> _running;
};

// Starts a routine without an owner.
RoutineId Start(Routine<> routine);
void Stop(RoutineId id);

// Runs frames until the routine has ended: for tests and tools.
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
        StepThrough(set,
                    set.Start([](Routine<T> inner, std::optional<T>& result, std::exception_ptr& error) -> Routine<> {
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
