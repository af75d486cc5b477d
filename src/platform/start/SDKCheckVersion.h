#pragma once

#include "framework/EventManager.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Stops a version of the game that the service no longer supports, and offers an update to older versions that it still
// supports. The service's settings name the pages for both.
class SDKCheckVersion : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKCheckVersion"; }

protected:
    void OnCreate() override;
    engine::Routine<> Work() override;

private:
    static void OpenUpdate(std::string_view setting);

    engine::Later<bool> _answer; // to an offer
    Tavo::EventListeners _listeners;
};

} // namespace Kickvale
