#pragma once

#include <functional>
#include <mutex>
#include <vector>

namespace Tavo {

using TaskCallback = std::function<void()>;

// Calls a callback and logs what it throws.
void RunTask(const TaskCallback& callback);

// Callbacks that any thread adds and one thread runs: every one once, in order.
class TaskQueue {
public:
    void Add(TaskCallback callback);

    // Callbacks that are added meanwhile wait for the next pass.
    void RunAll();

private:
    std::mutex _lock;
    std::vector<TaskCallback> _tasks;
    std::vector<TaskCallback> _executeTasks;
};

} // namespace Tavo
