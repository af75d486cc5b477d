#pragma once

#include "engine/Frame.h"
#include "framework/Singleton.h"
#include "framework/tasks/TaskQueue.h"

namespace Tavo {

// Runs callbacks of other threads on the main thread, in the next frame.
class MainThreadTaskService : public TavoSingleton<MainThreadTaskService> {
public:
    using TaskCallback = Tavo::TaskCallback;

    // Never runs the callback at once, not even on the main thread. Without the service it never runs.
    static void Run(TaskCallback callback) {
        if (MainThreadTaskService* service = Instance()) service->_tasks.Add(std::move(callback));
    }
    static void AddTask(TaskCallback callback) { Run(std::move(callback)); }

    static bool IsMainThread() { return engine::IsMainThread(); }

private:
    TaskQueue _tasks;
    engine::FrameHook _pass{engine::Phase::Posted, [this] { _tasks.RunAll(); }};
};

} // namespace Tavo
