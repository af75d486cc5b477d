#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// For layouts that look different in tall windows.
class ScreenUtil {
public:
    static bool IsLongScreen(); // taller than 9:5
    static bool IsNormal();     // 16:9 or taller
};

// Converts points between canvas units, pixels of the window, and the units of one view.
class CoordinateUtil {
public:
    static engine::Point World2Screen(engine::Point onCanvas);
    static engine::Point Screen2UI(engine::Point pixels, const engine::View& view);
    static engine::Point World2UI(engine::Point onCanvas, const engine::View& view);
};

class AnimationUtil {
public:
    // Moves an arrow up and down without end, to point at what lies below it.
    static engine::Tween Arrow(const engine::View& arrow, double offsetMax, double offsetMin, double duration);
    static engine::Tween TextFadeIn(const engine::Text& text, double fadeIn, double duration);
};

} // namespace Kickvale
