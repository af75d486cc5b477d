#pragma once

#include "engine/Scene.h"

#include <functional>
#include <string>

namespace Tavo {

class TaskExecutor;

// One step of the program's start. It begins when it is told to, reports to its executor exactly once that it
// has completed, and may say in between that it waits for the user.
class Task : public engine::Component {
public:
    virtual std::string GetTaskName() const { return "Unknow Task"; }
    virtual void Run(TaskExecutor* executor) = 0;
};

// A step that runs other steps.
class TaskExecutor : public Task {
public:
    using TaskExecuteCallback = std::function<void(bool result)>;

    std::string GetTaskName() const override { return "Unknow Task Executor"; }

    virtual void Execute(TaskExecuteCallback callback) = 0;
    virtual void OnChildTaskPaused() = 0;
    virtual void OnChildTaskResumed() = 0;
    virtual void OnChildTaskCompleted() = 0;
};

} // namespace Tavo
