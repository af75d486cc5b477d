#pragma once

#include "screen/Tween.h"

#include <array>

namespace Kickvale {

// Turns a light behind a result, fast at first and then slower until it stops, because each step draws half the window
// anew. All its rays look the same, so it can start from any angle.
inline engine::Tween TurnToRest(const engine::View& light, double direction = 1) {
    constexpr double Degrees = 270, Seconds = 7;
    light.SetRotation(0);
    return Turn(light, direction * Degrees, Seconds).With(engine::Ease::OutQuad).Play();
}

// Two lights that turn in opposite directions.
class TurningLights {
public:
    TurningLights(const engine::View& one, const engine::View& other) : _one(one), _other(other) {}

    void Begin() {
        Stop();
        _turning = {TurnToRest(_one), TurnToRest(_other, -1)};
    }
    void Stop() {
        for (const engine::Tween& tween : _turning) tween.Kill();
    }

private:
    engine::View _one, _other;
    std::array<engine::Tween, 2> _turning;
};

} // namespace Kickvale
