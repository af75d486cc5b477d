#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The first picture of the game, shown while the program starts.
class SplashScreen : public Layout {
public:
    explicit SplashScreen(std::function<void()> whenOver);

private:
    View background{*this, "background"};
};

} // namespace Kickvale
