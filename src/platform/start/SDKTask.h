#pragma once

#include "framework/tasks/Task.h"

#include <string>
#include <string_view>

namespace Kickvale {

// A step of the start-up, written as a routine: the next step begins when the routine has ended.
class SDKTask : public Tavo::Task {
public:
    void Run(Tavo::TaskExecutor* executor) final;

protected:
    virtual engine::Routine<> Work() = 0;

    // What the step has to do beside the game from now on. There is one such routine; a later one takes its place.
    void GoOn(engine::Routine<> routine);
    bool IsGoingOn() const { return IsRunning(_goingOn); }

    // The player's answer, however long he thinks.
    template <class T>
    engine::Routine<T> Decision(engine::Later<T> answer) {
        _executor->OnChildTaskPaused();
        T value = co_await answer;
        _executor->OnChildTaskResumed();
        co_return value;
    }

    // The game cannot go on: the player hears why and can only leave. The log goes to the backend, once in the life of
    // this installation for each `logSent`. Without a service of its own the game still goes on: then this returns.
    engine::Routine<> Fail(std::string reason, std::string_view logSent);

private:
    engine::Routine<> WorkAndReport();

    Tavo::TaskExecutor* _executor = nullptr;
    engine::RoutineId _work = 0, _goingOn = 0;
};

} // namespace Kickvale
