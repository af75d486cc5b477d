#pragma once

#include "framework/Singleton.h"

#include <cstdint>

namespace Kickvale {

// The versus mode's clock. It asks the service for the time about every 30 seconds and counts on in between. Each answer
// calls VersusSession::OnTimeChanged, then raises "VersusTimeChange".
class VersusTimeManager : public Tavo::SceneSingleton<VersusTimeManager> {
public:
    int64_t ServerGameTime = 0; // Unix seconds; 0 while it is unknown
    bool UseLocalTime = false;  // for developers: the device's clock counts

    // Called when the mode is entered, and when it is left.
    void StartRequestSysTimeRoutine();
    void StopRequestSysTimeRoutine();

    // Takes a time that came with another answer of the service, or that a developer has set.
    void UpdateSysTime(int64_t sysTime) { _running.Start(GoOn(sysTime)); }

protected:
    void OnUpdate() override;

private:
    engine::Routine<> RequestSystemTime();
    engine::Routine<> GoOn(int64_t sysTime);

    engine::RoutineSet _running; // they end with the mode
    engine::RoutineId _asking = 0;
    float _sinceAnswer = 0; // seconds since the last answer
};

} // namespace Kickvale
