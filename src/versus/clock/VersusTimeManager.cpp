#include "versus/clock/VersusTimeManager.h"

#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "versus/VersusSession.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

void VersusTimeManager::StartRequestSysTimeRoutine() {
    if (!_running.IsRunning(_asking)) _asking = _running.Start(RequestSystemTime());
}

void VersusTimeManager::StopRequestSysTimeRoutine() {
    _running.End();
    ServerGameTime = 0;
    _sinceAnswer = 0;
    UseLocalTime = false;
}

// During a league the first question is asked at once, so that the player first sees what happened while he was away.
// Without a league it waits a second, so that he is greeted first.
engine::Routine<> VersusTimeManager::RequestSystemTime() {
    for (int64_t delay = VersusUser::Instance().IsInGameStatus() ? 0 : 1;;) {
        co_await engine::Seconds(static_cast<double>(delay));
        int64_t time = co_await VersusService::AskTime();
        if (time > 0) co_await GoOn(UseLocalTime ? Tavo::TimeUtils::Now() : time);
        delay = VersusConst::TIME_INTERVAL - (ServerGameTime & 0xffff) % VersusConst::TIME_INTERVAL;
    }
}

engine::Routine<> VersusTimeManager::GoOn(int64_t sysTime) {
    ServerGameTime = sysTime;
    _sinceAnswer = 0;
    try {
        co_await VersusSession::Instance().OnTimeChanged(sysTime);
    } catch (const std::exception& error) { // it is tried again at the next answer
        engine::LogError("The versus mode could not go on: {}", error.what());
    }
    Tavo::EventManager::Dispatch(EventConfig::VersusTimeChange, ServerGameTime);
}

// Counts at most one second in a frame; after a long frame the next answer corrects the time.
void VersusTimeManager::OnUpdate() {
    if (ServerGameTime < 1) return;
    int before = static_cast<int>(_sinceAnswer);
    _sinceAnswer += engine::Clock::DeltaTime();
    if (static_cast<int>(_sinceAnswer) != before) ++ServerGameTime;
}

} // namespace Kickvale
