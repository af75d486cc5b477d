#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The first thing to be seen, while the program gets ready.
class SplashScreen : public Layout {
public:
    explicit SplashScreen(std::function<void()> whenOver);

private:
    View background{*this, "background"};
};

} // namespace Kickvale
