/*
 * Walks the steps with two counters, one for the step started last and one for the step that may
 * start. A completed step raises the second, and the next update that finds the first one behind
 * starts the following step, or ends the chain after the last.
 */
#include "framework/tasks/SequentialTaskExecutor.h"

#include "engine/Clock.h"
#include "engine/Log.h"

namespace Tavo {

void SequentialTaskExecutor::BeginExecute(TaskExecuteCallback callback, TaskExecutor* executor) {
    _callback = std::move(callback);
    _executor = executor;
    _childTaskPaused = false;
    _executeTime = 0;
    _taskId = -1;
    _targetTaskId = 0;
    _executing = true;
}

void SequentialTaskExecutor::OnUpdate() {
    if (!_executing) return;
    if (timeout > 0 && !_childTaskPaused) {
        _executeTime += engine::Clock::DeltaTime();
        if (_executeTime > timeout) return Finish(false);
    }
    // Equal counters mean that the step still runs. With 2 steps, the starts come at -1 < 0 and 0
    // < 1, and 1 < 2 leads to the end.
    if (_taskId >= _targetTaskId) return;
    ++_taskId;
    if (_taskId >= static_cast<int>(tasks.size())) return Finish(true);
    Report("Begin");
    tasks[static_cast<size_t>(_taskId)]->Run(this);
}

void SequentialTaskExecutor::OnChildTaskCompleted() {
    Report("End");
    ++_targetTaskId;
}

void SequentialTaskExecutor::OnChildTaskPaused() {
    // A repeated pause is dropped, so the parent hears each change once.
    if (std::exchange(_childTaskPaused, true)) return;
    Report("Paused");
    if (_executor) _executor->OnChildTaskPaused();
}

void SequentialTaskExecutor::OnChildTaskResumed() {
    if (!std::exchange(_childTaskPaused, false)) return;
    Report("Resumed");
    if (_executor) _executor->OnChildTaskResumed();
}

float SequentialTaskExecutor::GetProgress() const {
    auto count = static_cast<float>(tasks.size());
    return count > 0 ? std::min(1.0f, static_cast<float>(_targetTaskId) / count) : 1;
}

// Ends the chain before it calls back, because the callback may start it again.
void SequentialTaskExecutor::Finish(bool result) {
    _executing = false;
    auto callback = std::move(_callback);
    // Read before the callback, since a restart overwrites the field.
    TaskExecutor* executor = _executor;
    if (callback) callback(result);
    if (executor) executor->OnChildTaskCompleted();
}

void SequentialTaskExecutor::Report(const char* what) const {
    bool known = _taskId >= 0 && _taskId < static_cast<int>(tasks.size());
    engine::Log("Task: {} {} ========", known ? tasks[static_cast<size_t>(_taskId)]->GetTaskName() : "", what);
}

} // namespace Tavo
