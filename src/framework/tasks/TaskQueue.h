#pragma once

#include <functional>
#include <mutex>
#include <vector>

namespace Tavo {

using TaskCallback = std::function<void()>;

// Calls a callback; what it throws goes to the log and disturbs nobody else.
void RunTask(const TaskCallback& callback);

// Callbacks that any thread adds and one thread runs: every one once, in order.
class TaskQueue {
public:
    void Add(TaskCallback callback);

    // Whatever is added meanwhile is left for the next pass.
    void RunAll();

private:
    std::mutex _lock;
    std::vector<TaskCallback> _tasks;
    std::vector<TaskCallback> _executeTasks;
};

} // namespace Tavo
