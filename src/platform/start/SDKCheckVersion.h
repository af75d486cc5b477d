#pragma once

#include "framework/EventManager.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Stops a version of the game that the backend no longer knows, and offers a newer one to those that it still does.
// The pages for both come from the backend's settings.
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
