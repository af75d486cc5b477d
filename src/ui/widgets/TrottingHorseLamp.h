#pragma once

#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Scrolls a text that is too long for its window, again and again.
class TrottingHorseLamp {
public:
    // `content` stands at the left edge of `mask`, which cuts off what does not fit.
    TrottingHorseLamp(const engine::View& mask, engine::Text content);

    void Show();
    void StopShow() { show = false; } // after the pass that runs now

    double waitTime = 2; // before each pass
    double speed = 100;  // units a second

private:
    engine::View mask;
    engine::Text content;
    engine::Tween sequence;
    bool show = true;
    engine::Presence _presence;
};

} // namespace Kickvale
