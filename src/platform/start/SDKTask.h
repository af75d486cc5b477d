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

    // Runs `routine` beside the game from now on. A step has one such routine; a later one replaces it.
    void RunBeside(engine::Routine<> routine);
    bool IsRunningBeside() const { return IsRunning(_beside); }

    // Waits for the player's answer. The time limit of the start-up stands still meanwhile.
    template <class T>
    engine::Routine<T> WaitForPlayer(engine::Later<T> answer) {
        _executor->OnChildTaskPaused();
        T value = co_await answer;
        _executor->OnChildTaskResumed();
        co_return value;
    }

    // The game cannot go on for the reason with this number: raises `tip`, at which the loading screen tells the player
    // so, and never returns. Sends the log to the service, once for each `logSent` in the life of this installation.
    // With the game's own service this returns at once, as the game can go on without it.
    engine::Routine<> Fail(std::string reason, std::string_view logSent, std::string_view tip);

private:
    engine::Routine<> WorkAndReport();

    Tavo::TaskExecutor* _executor = nullptr;
    engine::RoutineId _work = 0, _beside = 0;
};

} // namespace Kickvale
