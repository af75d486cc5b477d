#pragma once

#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Makes an image slowly larger and smaller, for as long as it is shown.
class BreathFX {
public:
    explicit BreathFX(const engine::View& image)
        : image(image), _presence(image, [this](bool isThere) { isThere != reverse ? Show() : Stop(); }) {}

    void Show() {
        Stop();
        sequence = Scale(image, scaleSize, breathTime).Append(Scale(image, 1, breathTime)).Pause(0.5).Loop().Play();
    }

    void Stop() {
        sequence.Kill();
        image.SetScale(1);
    }

    double breathTime = 0.8, scaleSize = 1.2;
    bool reverse = false; // runs while the image is hidden instead

private:
    engine::View image;
    engine::Tween sequence;
    engine::Presence _presence;
};

} // namespace Kickvale
