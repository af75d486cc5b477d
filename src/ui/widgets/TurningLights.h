#pragma once

#include "engine/screen/Tween.h"

namespace Kickvale {

// Two lights behind a great moment, which turn against each other while it lasts.
class TurningLights {
public:
    TurningLights(const engine::View& one, const engine::View& other)
        : _one(Turning(one, 1)), _other(Turning(other, -1)) {}

    void Resume() {
        _one.Resume();
        _other.Resume();
    }
    void Pause() {
        _one.Pause();
        _other.Pause();
    }

private:
    // Their rays repeat: after a quarter turn they look as before.
    static engine::Tween Turning(const engine::View& light, double direction) {
        constexpr double Quarter = 90, Seconds = 1.5;
        engine::Tween tween = Turn(light, direction * Quarter, Seconds).With(engine::Ease::Linear).Loop().Play();
        tween.Pause();
        return tween;
    }

    engine::Tween _one, _other;
};

} // namespace Kickvale
