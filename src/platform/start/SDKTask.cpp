/*
 * Wraps the Work of a step so that the executor hears of its end, whether it returned or threw a
 * standard exception. A broken step is thus logged and passed over. Only Fail holds the start-up
 * for good, by a wait that has no end.
 */
#include "platform/start/SDKTask.h"

#include "data/common/Tips.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/Logger.h"
#include "framework/net/ServiceChoice.h"

namespace Kickvale {

using engine::Routine;
using engine::Settings;

void SDKTask::Run(Tavo::TaskExecutor* executor) {
    // Ends a run that is still going, so that it cannot report completion as well.
    Stop(_work);
    _executor = executor;
    _work = Start(WorkAndReport());
}

void SDKTask::RunBeside(Routine<> routine) {
    Stop(_beside);
    _beside = Start(std::move(routine));
}

Routine<> SDKTask::WorkAndReport() {
    try {
        co_await Work();
    } catch (const std::exception& error) {
        engine::LogError("{} failed: {}", GetTaskName(), error.what());
    }
    _executor->OnChildTaskCompleted();
}

Routine<> SDKTask::Fail(std::string reason, std::string_view logSent, std::string_view tip) {
    if (!Tavo::ServiceChoice::HasOtherHost()) {
        engine::LogWarning("{} goes on without the service: {}", GetTaskName(), reason);
        co_return;
    }
    if (Settings::GetInt(logSent) == 0) {
        // Not awaited, so the player sees the tip without waiting for the upload.
        engine::Start(Tavo::Logger::UploadLog(true, false));
        Settings::SetInt(logSent, 1);
    }
    ErrorTips::NetwordErrorReason = std::move(reason);
    Tavo::EventManager::Dispatch(tip);
    // Nobody else holds this answer, so it never comes, and the paused time limit cannot run out
    // meanwhile.
    co_await WaitForPlayer(engine::Later<bool>()); // the start-up ends here
}

} // namespace Kickvale
