#pragma once

#include "framework/EventManager.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// For countries whose law limits how long minors play. Asks once for a name and the number of an identity card; from
// then on asks the service every full hour whether a minor may go on. The shipped settings turn it off
// ("enable_anti_addiction"). The start-up does not wait for any of this.
class SDKAntiAddiction : public SDKTask {
public:
    enum class RealnameStatus { UnVerify = 0, UnAdult = 1, Adult = 2 };

    std::string GetTaskName() const override { return "SDKRealnameVerify"; }

protected:
    void OnCreate() override;
    engine::Routine<> Work() override;

private:
    engine::Routine<> Verify(std::string name, std::string id);
    engine::Routine<> CheckAntiAddiction();
    void OnApplicationFocus(bool focus);

    Tavo::EventListeners _listeners;
};

} // namespace Kickvale
