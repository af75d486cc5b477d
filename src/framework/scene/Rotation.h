#pragma once

#include "engine/Clock.h"
#include "engine/Scene.h"

#include <array>
#include <cmath>
#include <functional>

namespace Tavo {

// Turns something every frame, about an axis that itself swings.
class Rotation : public engine::Component {
public:
    using Axis = std::array<float, 3>;

    // `rotate` turns something by the degrees that it gets.
    explicit Rotation(std::function<void(float degrees, const Axis& axis)> rotate) : _rotate(std::move(rotate)) {}

    float rotSpeedAll = 3;
    float rotSpeedX = 0.5f, rotLengthX = 5;
    float rotSpeedY = 0.5f, rotLengthY = 7;
    float rotSpeedZ = 0.5f, rotLengthZ = 9;

protected:
    void OnLateUpdate() override {
        auto time = static_cast<float>(engine::Clock::Time());
        _rotate(rotSpeedAll * engine::Clock::DeltaTime(),
                {Swing(time * rotSpeedX, rotLengthX), Swing(time * rotSpeedY, rotLengthY),
                 Swing(time * rotSpeedZ, rotLengthZ)});
    }

private:
    // From 0 to the length and back.
    static float Swing(float value, float length) { return length - std::abs(std::fmod(value, 2 * length) - length); }

    std::function<void(float, const Axis&)> _rotate;
};

} // namespace Tavo
