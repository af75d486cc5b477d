#pragma once

#include "framework/Singleton.h"

#include <cstdint>

namespace Kickvale {

// The versus mode's time is the service's, whatever the device's clock says. It is asked for about every 30 seconds and
// counted on between. With each answer the mode goes on (VersusSession::OnTimeChanged), and "VersusTimeChange" tells
// the time.
class VersusTimeManager : public Tavo::SceneSingleton<VersusTimeManager> {
public:
    int64_t ServerGameTime = 0; // Unix seconds; 0 while it is unknown
    bool UseLocalTime = false;  // the developer's: the device's clock counts

    // While the mode is played.
    void StartRequestSysTimeRoutine();
    void StopRequestSysTimeRoutine();

    // For whoever has heard a time from the service, and for developers.
    void UpdateSysTime(int64_t sysTime) { _running.Start(GoOn(sysTime)); }

protected:
    void OnUpdate() override;

private:
    engine::Routine<> RequestSystemTime();
    engine::Routine<> GoOn(int64_t sysTime);

    engine::RoutineSet _running; // they end with the mode
    engine::RoutineId _asking = 0;
    float _sinceAnswer = 0; // seconds that were counted
};

} // namespace Kickvale
