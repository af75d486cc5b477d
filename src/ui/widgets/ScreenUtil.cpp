/*
 * Judges the window's shape, converts points by way of canvas units, and starts small motions for
 * arrows and texts.
 */
#include "ui/widgets/ScreenUtil.h"

#include "screen/Display.h"

namespace Kickvale {

using engine::Point;

namespace {

constexpr float Long = 1.8f, Normal = 16.0f / 9;

// Height divided by width: 1080 by 1920 gives 1.78, which passes IsNormal but not IsLongScreen.
float Aspect() {
    Point size = engine::Display::Instance().Size();
    return float(size.y) / float(size.x);
}

} // namespace

bool ScreenUtil::IsLongScreen() { return Aspect() > Long; }

bool ScreenUtil::IsNormal() { return Aspect() >= Normal; }

Point CoordinateUtil::World2Screen(Point onCanvas) { return engine::Display::Instance().ToPixels(onCanvas); }

Point CoordinateUtil::Screen2UI(Point pixels, const engine::View& view) {
    return World2UI(engine::Display::Instance().ToCanvas(pixels), view);
}

Point CoordinateUtil::World2UI(Point onCanvas, const engine::View& view) {
    Point center = view.Center(), size = view.Size();
    // Center minus half the size is the view's own origin. With center x 100 and width 40, x 90
    // becomes 10.
    return {onCanvas.x - center.x + size.x / 2, onCanvas.y - center.y + size.y / 2};
}

engine::Tween AnimationUtil::Arrow(const engine::View& arrow, double offsetMax, double offsetMin, double duration) {
    Point rest = arrow.Offset();
    engine::Motion motion;
    // The fourth leg leads back to the resting offset, so the loop starts again without a jump.
    for (double down : {offsetMax, offsetMin, offsetMax, 0.0})
        motion.Append(engine::Move(arrow, Point{rest.x, rest.y + down}, duration));
    return motion.With(engine::Ease::Linear).Loop().Play();
}

engine::Tween AnimationUtil::TextFadeIn(const engine::Text& text, double fadeIn, double duration) {
    return engine::Fade(text, fadeIn, duration).Play();
}

} // namespace Kickvale
