#pragma once

#include "engine/screen/Tween.h"

namespace Kickvale {

// A panel over the lower edge: it comes up when there is something to say, and goes down when it has been heard.
class HalftimeFX {
public:
    explicit HalftimeFX(const engine::View& panel) : panel(panel) {}

    void ShowUpInit() {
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
