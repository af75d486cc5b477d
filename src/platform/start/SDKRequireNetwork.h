#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Asks the service for the time; TrustedTimePort::Now counts on from there. Without an answer it uses the device's
// clock.
class SDKRequireNetwork : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKRequireNetwork"; }

protected:
    engine::Routine<> Work() override;
    void OnUpdate() override;

private:
    engine::Routine<> AskForTime();
    double DeviceAhead() const; // seconds that the device's clock has gained since the answer

    double _deviceTime = 0; // at the answer; 0 before the first
    double _nextQuestion = 0;
};

} // namespace Kickvale
