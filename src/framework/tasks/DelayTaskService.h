#pragma once

#include "framework/Singleton.h"

#include <functional>

namespace Tavo {

// Callbacks that run on the main thread after some real seconds. They end with the service.
class DelayTaskService : public TavoSingleton<DelayTaskService> {
public:
    using TaskCallback = std::function<void()>;

    static engine::RoutineId Run(double delayTime, TaskCallback callback) {
        DelayTaskService* service = Instance();
        return service ? service->Start(CallAfter(delayTime, std::move(callback))) : engine::RoutineId();
    }

    // Keeps the callback from running. Does nothing when it has run already.
    static void StopTask(engine::RoutineId task) {
        if (DelayTaskService* service = Instance()) service->Stop(task);
    }

private:
    static engine::Routine<> CallAfter(double delayTime, TaskCallback callback) {
        co_await engine::Seconds(delayTime);
        callback();
    }
};

} // namespace Tavo
