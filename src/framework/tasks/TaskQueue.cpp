/*
 * Swaps the waiting callbacks out under the lock and runs them after releasing it, so a callback
 * may add more without blocking on that lock.
 */
#include "framework/tasks/TaskQueue.h"

#include "engine/Log.h"

namespace Tavo {

void RunTask(const TaskCallback& callback) { engine::Guarded("A task", callback); }

void TaskQueue::Add(TaskCallback callback) {
    std::lock_guard guard(_lock);
    _tasks.push_back(std::move(callback));
}

void TaskQueue::RunAll() {
    {
        std::lock_guard guard(_lock);
        std::swap(_tasks, _executeTasks);
    }
    for (const TaskCallback& callback : _executeTasks) RunTask(callback);
    _executeTasks.clear();
}

} // namespace Tavo
