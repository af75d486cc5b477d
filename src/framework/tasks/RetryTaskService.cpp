/*
 * Repeats failing callbacks in two ways. A synchronous one runs inside a routine that waits
 * between calls and judges each by its return value. An asynchronous one is kept in a map under an
 * id, and the caller's report for that id either removes it or schedules the next call.
 */
#include "framework/tasks/RetryTaskService.h"

#include "engine/Log.h"
#include "framework/tasks/DelayTaskService.h"

namespace Tavo {

void RetryTaskService::Run(int maxRetryCount, double delayTime, SyncTaskCallback callback,
                           std::function<void()> retryFailedCallback) {
    if (RetryTaskService* service = Instance())
        service->Start(Repeat(maxRetryCount, delayTime, std::move(callback), std::move(retryFailedCallback)));
}

engine::Routine<> RetryTaskService::Repeat(int maxRetryCount, double delayTime, SyncTaskCallback callback,
                                           std::function<void()> retryFailedCallback) {
    for (int curRetryCount = 0; !callback(); ++curRetryCount) {
        // With a limit of 3, failures at counts 0, 1 and 2 wait and repeat; the one at 3, the
        // fourth call, gives up.
        if (maxRetryCount != -1 && curRetryCount >= maxRetryCount) {
            retryFailedCallback();
            co_return;
        }
        co_await engine::Seconds(delayTime);
    }
}

int RetryTaskService::RunAsync(int maxRetryCount, double delayTime, AsyncTaskCallback callback,
                               std::function<void()> retryFailedCallback) {
    RetryTaskService* service = Instance();
    if (!service) return 0;
    int id = ++_asyncRetryTaskIdGenerator;
    service->_asyncRetryTaskInfos[id] = {0, maxRetryCount, delayTime, callback, std::move(retryFailedCallback)};
    callback();
    return id;
}

void RetryTaskService::OnAsyncTaskSucc(int id) {
    if (RetryTaskService* service = Instance()) service->_asyncRetryTaskInfos.erase(id);
}

void RetryTaskService::OnAsyncTaskFailed(int id) {
    RetryTaskService* service = Instance();
    if (!service) return;
    auto found = service->_asyncRetryTaskInfos.find(id);
    if (found == service->_asyncRetryTaskInfos.end()) return engine::LogError("Can Not Find Task Id: {}", id);
    AsyncTaskInfo& info = found->second;
    ++info.curRetryCount;
    // The first call counts here: with a limit of 3, two failures are retried and the third gives
    // up.
    if (info.maxRetryCount == -1 || info.curRetryCount < info.maxRetryCount) {
        DelayTaskService::Run(info.delayTime, info.callback);
        return;
    }
    // Taken out first, because erasing the entry destroys the callback stored in it.
    auto retryFailedCallback = std::move(info.retryFailedCallback);
    service->_asyncRetryTaskInfos.erase(found);
    retryFailedCallback();
}

} // namespace Tavo
