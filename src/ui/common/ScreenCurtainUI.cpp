/*
 * Runs one wipe of 1.4 seconds, with the callbacks placed along it: half a second to close the
 * circle, 0.4 covered, half a second to open.
 */
#include "ui/common/ScreenCurtainUI.h"

namespace Kickvale {

namespace {

constexpr double Open = 1500, Covered = 0; // radius of the hole
constexpr double Wipe = 0.5, Rest = 0.4;   // seconds

const ScreenEntry<ScreenCurtainUI> entry{ScreenIds::ScreenCurtainUI};

void Run(const std::function<void()>& callback) {
    if (callback) callback();
}

} // namespace

void ScreenCurtainUI::OnPropertiesSet() {
    auto setRadius = [this](double radius) { circle.Set("radius", radius); };
    // An earlier wipe may still be running when new properties arrive. Left alive, it would move
    // the same circle and run its callbacks too.
    _wipe.Kill();
    setRadius(Open);
    Set("letsThrough", false);
    _wipe = Count(circle, Open, Covered, Wipe, setRadius)
                .Call([this] { Run(Properties().mediumCallback); })
                .Call([this] { Set("letsThrough", true); }) // the player can press again before the circle opens
                .Pause(Rest)
                .Append(Count(circle, Covered, Open, Wipe, setRadius))
                .Call([this] { Run(Properties().endCallback); })
                .Call([this] { Hide(); })
                .Play();
    Run(Properties().startCallback);
}

} // namespace Kickvale
