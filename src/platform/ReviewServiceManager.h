#pragma once

#include "framework/Environment.h"
#include "platform/Ports.h"

namespace Kickvale {

// Opens the page on which players review the game. The setting "review_url" names it.
struct ReviewServiceManager {
    static void Review() { DesktopPort::Open(Tavo::Environment::GetValue<std::string>("review_url", "")); }
};

} // namespace Kickvale
