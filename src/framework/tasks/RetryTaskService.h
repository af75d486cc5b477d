#pragma once

#include "framework/Singleton.h"

#include <functional>
#include <unordered_map>

namespace Tavo {

// Repeats a callback that failed after some real seconds, until it succeeds or has failed too often.
// A count of -1 has no limit.
class RetryTaskService : public TavoSingleton<RetryTaskService> {
public:
    using SyncTaskCallback = std::function<bool()>;
    using AsyncTaskCallback = std::function<void()>;

    // For a callback that returns whether it succeeded: it runs once, and up to `maxRetryCount` times more.
    static void Run(int maxRetryCount, double delayTime, SyncTaskCallback callback,
                    std::function<void()> retryFailedCallback);

    // For a callback whose result is reported later, with the id that is returned here: it runs up to
    // `maxRetryCount` times in all.
    static int RunAsync(int maxRetryCount, double delayTime, AsyncTaskCallback callback,
                        std::function<void()> retryFailedCallback);
    static void OnAsyncTaskSucc(int id);
    static void OnAsyncTaskFailed(int id);

private:
    struct AsyncTaskInfo {
        int curRetryCount = 0;
        int maxRetryCount = 0;
        double delayTime = 0;
        AsyncTaskCallback callback;
        std::function<void()> retryFailedCallback;
    };

    static engine::Routine<> Repeat(int maxRetryCount, double delayTime, SyncTaskCallback callback,
                                    std::function<void()> retryFailedCallback);

    static inline int _asyncRetryTaskIdGenerator = 0;
    std::unordered_map<int, AsyncTaskInfo> _asyncRetryTaskInfos;
};

} // namespace Tavo
