#pragma once

#include "framework/Singleton.h"

#include <cstdint>
#include <string>

namespace Kickvale {

// The versus mode's time is the service's, whatever the device's clock says. It is asked for about every 30 seconds and
// counted on between. Each answer makes the mode go on: VersusUser::OnTimeChanged, then "VersusTimeChange" with the time.
class VersusTimeManager : public Tavo::SceneSingleton<VersusTimeManager> {
public:
    int64_t ServerGameTime = 0; // Unix seconds; 0 is unknown

    // From the entry into the mode until it is left.
    void StartRequestSysTimeRoutine();
    void StopRequestSysTimeRoutine();

    // A time that another answer has brought. The mode goes on at once.
    void UpdateSysTime(int64_t sysTime);

protected:
    void OnUpdate() override;

private:
    engine::Routine<> RequestSystemTime();

    engine::RoutineId _asking = 0;
    double _sinceAnswer = 0; // real seconds that were counted
};

} // namespace Kickvale
