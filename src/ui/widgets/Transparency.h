#pragma once

#include "screen/Tween.h"

namespace Kickvale {

class Transparency {
public:
    // Clamps alpha to 0…1. A view fades with everything in it.
    static void SetAlpha(const engine::View& object, double alpha) { object.SetAlpha(alpha); }
};

namespace UIVFX {

class TwinkleFX {
public:
    static engine::Tween DOFadeIn(const engine::View& target, double duration);
    static engine::Tween DOFadeOut(const engine::View& target, double duration);

    // Blinks three times.
    static engine::Tween DoTwinkle(const engine::View& target, std::function<void()> callback = {});
};

} // namespace UIVFX

} // namespace Kickvale
