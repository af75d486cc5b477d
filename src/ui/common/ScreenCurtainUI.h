#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Called at the start, while everything is covered, and before the curtain goes; each may be empty.
struct ScreenCurtainProperties {
    std::function<void()> startCallback, mediumCallback, endCallback;
};

// A circle closes over the screen, whoever opened it changes what lies behind, and the circle opens again.
class ScreenCurtainUI : public Panel<ScreenCurtainProperties> {
private:
    void OnPropertiesSet() override;

    View circle{*this, "circle"};
    Tween _wipe;
};

} // namespace Kickvale
