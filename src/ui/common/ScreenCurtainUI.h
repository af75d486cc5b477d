#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Called at the start, while the screen is covered, and at the end. Each may be empty.
struct ScreenCurtainProperties {
    std::function<void()> startCallback, mediumCallback, endCallback;
};

// Closes a circle over the screen and opens it again. Meanwhile `mediumCallback` can change what lies behind.
class ScreenCurtainUI : public Panel<ScreenCurtainProperties> {
private:
    void OnPropertiesSet() override;

    View circle{*this, "circle"};
    Tween _wipe;
};

} // namespace Kickvale
