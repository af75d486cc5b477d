#pragma once

#include "engine/Frame.h"
#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Lets an honour that was won pop. Lights turn behind it for some seconds once it is on the screen.
class HonorAnimation {
public:
    // `halo` bursts behind the badge. `haloGroup` holds two lights that turn in opposite directions.
    HonorAnimation(const engine::View& honor, const engine::View& halo, const engine::View& haloGroup);

    void Play();
    void Init();
    void EnableHalo();
    void DisableHalo();

    double angleSpeed = 1; // degrees a second

private:
    static constexpr double Shine = 6; // seconds
    void Turn();

    engine::View honor, halo, haloGroup;
    std::vector<engine::View> _lights;
    engine::Tween sequence;
    bool canRotate = false;
    double _shone = 0, _drawn = 0; // seconds for which the lights have turned, now and at the last step
    engine::Presence _presence;
    engine::FrameHook _update{engine::Phase::Updates, [this] {
                                  if (canRotate && _drawn < Shine && haloGroup.IsOnScreen()) Turn();
                              }};
};

} // namespace Kickvale
