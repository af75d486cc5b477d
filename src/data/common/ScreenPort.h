#pragma once

#include "engine/core/Routine.h"
#include "framework/Ports.h"

namespace Kickvale {

// The screens, for whoever leaves a career or another mode. They show what belongs to it, so they go first:
//
//     if (ScreenPort* screens = ScreenPort::Find()) co_await screens->CloseScreens();
//     CareerSession::Instance().Logout();
//
// The terminal has none. The routine must belong to somebody who stays, not to one of the screens.
class ScreenPort : public Tavo::Port<ScreenPort> {
public:
    // Over when all of them are gone, and what they raised on their way out has arrived.
    virtual engine::Routine<> CloseScreens() = 0;

protected:
    ~ScreenPort() = default;
};

} // namespace Kickvale
