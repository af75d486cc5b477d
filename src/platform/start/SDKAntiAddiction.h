#pragma once

#include "framework/EventManager.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Where the law limits how long young people play: asks once for a name and the number of an identity card, and from
// then on the backend every full hour whether a young player may go on. The setting "enable_anti_addiction" turns it on.
// Nothing here holds the start-up.
class SDKAntiAddiction : public SDKTask {
public:
    enum class RealnameStatus { UnVerify = 0, UnAdult = 1, Adult = 2 };

    std::string GetTaskName() const override { return "SDKRealnameVerify"; }

protected:
    void OnCreate() override;
    engine::Routine<> Work() override;

private:
    engine::Routine<> AskWhoPlays();
    engine::Routine<> Verify(std::string name, std::string id);
    engine::Routine<> CheckAntiAddiction();
    void OnApplicationFocus(bool focus);

    Tavo::EventListeners _listeners;
};

} // namespace Kickvale
