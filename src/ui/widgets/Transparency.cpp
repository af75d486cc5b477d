/*
 * Fades views by counting their alpha over time. Each function starts the motion and returns its
 * tween, so a caller can stop it.
 */
#include "ui/widgets/Transparency.h"

namespace Kickvale::UIVFX {

using namespace engine;

namespace {

constexpr double Pause = 0.3, Blink = 0.05;

Motion Alpha(const View& target, double from, double to, double duration) {
    return Count(target, from, to, duration, [=](double alpha) { target.SetAlpha(alpha); });
}

} // namespace

// Starts from 0 whatever the alpha is now, so a visible view vanishes first.
Tween TwinkleFX::DOFadeIn(const View& target, double duration) { return Alpha(target, 0, 1, duration).Play(); }

Tween TwinkleFX::DOFadeOut(const View& target, double duration) { return Alpha(target, 1, 0, duration).Play(); }

Tween TwinkleFX::DoTwinkle(const View& target, std::function<void()> callback) {
    // Each round waits 0.3, then fades out and in for 0.05 each, so three take 1.2 and end opaque.
    Motion blinks;
    for (int i = 0; i < 3; ++i)
        blinks.Pause(Pause).Append(Alpha(target, 1, 0, Blink)).Append(Alpha(target, 0, 1, Blink));
    if (callback) blinks.Call(std::move(callback));
    return blinks.Play();
}

} // namespace Kickvale::UIVFX
