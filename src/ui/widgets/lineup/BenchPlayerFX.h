#pragma once

#include "screen/Controls.h"
#include "screen/Tween.h"

namespace Kickvale {

// Slides a strip below the bench away when its button is pressed. Afterwards the strip can be shown again.
class BenchPlayerFX {
public:
    BenchPlayerFX(const engine::View& strip, engine::Button btn) : strip(strip), btn(btn) {}

    void Play() {
        constexpr double Way = 100;
        btn.SetInteractable(false);
        Fade(btn, 0, showTime)
            .Append(Move(strip, {0, Way}, showTime))
            .Call([strip = strip, btn = btn] {
                strip.SetActive(false);
                strip.SetOffset({});
                btn.SetAlpha(1);
                btn.SetInteractable(true);
            })
            .Play();
    }

    double showTime = 0.5;

private:
    engine::View strip;
    engine::Button btn;
};

} // namespace Kickvale
