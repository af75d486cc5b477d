#pragma once

#include "framework/Singleton.h"
#include "framework/tasks/TaskQueue.h"

#include <atomic>
#include <thread>

namespace Tavo {

// One worker thread that runs callbacks in order. It ends with the service.
class BackgroundThreadTaskService : public TavoSingleton<BackgroundThreadTaskService> {
public:
    using TaskCallback = Tavo::TaskCallback;

    ~BackgroundThreadTaskService() override;

    // From any thread.
    static void AddTask(TaskCallback callback);

private:
    void Work();
    void Wake();

    TaskQueue _tasks;
    std::atomic_flag _signal;
    std::atomic<bool> _stop = false;
    std::thread _workThread{[this] { Work(); }};
};

} // namespace Tavo
