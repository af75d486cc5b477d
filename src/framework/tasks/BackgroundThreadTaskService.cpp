/*
 * Callers queue a callback and raise a flag; the worker sleeps on that flag, lowers it and runs
 * the whole queue.
 */
#include "framework/tasks/BackgroundThreadTaskService.h"

namespace Tavo {

BackgroundThreadTaskService::~BackgroundThreadTaskService() {
    // Set before the wake, as the worker reads it next; callbacks still queued then are dropped.
    _stop = true;
    Wake();
    _workThread.join();
}

void BackgroundThreadTaskService::AddTask(TaskCallback callback) {
    BackgroundThreadTaskService* service = Instance();
    if (!service) return;
    service->_tasks.Add(std::move(callback));
    service->Wake();
}

void BackgroundThreadTaskService::Wake() {
    _signal.test_and_set();
    _signal.notify_one();
}

void BackgroundThreadTaskService::Work() {
    while (true) {
        _signal.wait(false);
        _signal.clear(); // before the queue is taken, so that no call is missed
        if (_stop) return;
        _tasks.RunAll();
    }
}

} // namespace Tavo
