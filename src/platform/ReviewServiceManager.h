#pragma once

#include "framework/Environment.h"
#include "platform/Ports.h"

namespace Kickvale {

// Where players say what they think of the game: the page that the setting "review_url" names.
struct ReviewServiceManager {
    static void Review() { DesktopPort::Open(Tavo::Environment::GetValue<std::string>("review_url", "")); }
};

} // namespace Kickvale
