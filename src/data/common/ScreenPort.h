#pragma once

#include "engine/Routine.h"
#include "framework/Ports.h"

namespace Kickvale {

// The screens, to be closed before a career or another mode is left, as they show its data:
//
//     if (ScreenPort* screens = ScreenPort::Find()) co_await screens->CloseScreens();
//     CareerSession::Instance().Logout();
//
// A program without a window has none. The calling routine must not belong to a screen, or it would end with it.
class ScreenPort : public Tavo::Port<ScreenPort> {
public:
    // Ends when all screens are closed and the events that they have raised meanwhile have arrived.
    virtual engine::Routine<> CloseScreens() = 0;

protected:
    ~ScreenPort() = default;
};

} // namespace Kickvale
