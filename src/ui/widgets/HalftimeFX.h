/*
 * Moves a panel by its offset between its own place and one below it. ShowUpInit has to come
 * before ShowUp, which itself neither makes the panel visible nor moves it down first.
 */
#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// Slides a panel in from the lower edge of the screen, and out again.
class HalftimeFX {
public:
    explicit HalftimeFX(const engine::View& panel) : panel(panel) {}

    void ShowUpInit() {
        // A Quit that is still running would otherwise hide the panel at its end.
        _motion.Kill();
        panel.SetActive(true);
        panel.SetOffset({0, Way});
    }
    void ShowUp() { _motion = Move(panel, {0, 0}, showTime).Play(); }

    void Quit(std::function<void()> callback = {}) {
        _motion.Kill();
        _motion = Move(panel, {0, Way}, showTime)
                      .Call([panel = panel, callback = std::move(callback)] {
                          panel.SetActive(false);
                          panel.SetOffset({});
                          if (callback) callback();
                      })
                      .Play();
    }

    double showTime = 0.3;

private:
    static constexpr double Way = 500;

    engine::View panel;
    engine::Tween _motion;
};

} // namespace Kickvale
