#pragma once

#include "framework/tasks/Task.h"

#include <vector>

namespace Tavo {

// Runs its steps strictly one after another and starts at most one a frame. The result is true when all have
// completed, false when the time limit ran out. As a step of another chain it only reports its end.
class SequentialTaskExecutor : public TaskExecutor {
public:
    std::vector<Task*> tasks; // they live on the scene

    // Seconds that the steps may take together, without their pauses; no limit unless above 0.
    float timeout = -1;

    void Execute(TaskExecuteCallback callback) override { BeginExecute(std::move(callback), nullptr); }
    void Run(TaskExecutor* executor) override { BeginExecute(nullptr, executor); }

    void OnChildTaskPaused() override;
    void OnChildTaskResumed() override;
    void OnChildTaskCompleted() override;

    // The part of the steps that is done: 0 to 1.
    float GetProgress() const;

protected:
    void OnUpdate() override;

private:
    void BeginExecute(TaskExecuteCallback callback, TaskExecutor* executor);
    void Finish(bool result);
    void Report(const char* what) const;

    TaskExecutor* _executor = nullptr;
    TaskExecuteCallback _callback;
    bool _executing = false;
    bool _childTaskPaused = false;
    float _executeTime = 0;
    int _taskId = -1;      // the step that was started last
    int _targetTaskId = 0; // the step that may be started
};

} // namespace Tavo
