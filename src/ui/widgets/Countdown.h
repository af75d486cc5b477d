#pragma once

#include "engine/Frame.h"
#include "screen/View.h"

#include <cstdint>

namespace Kickvale {

// Shows the time left as "7:59:59", then "12:05", by the clock of TrustedTimePort.
class Countdown {
public:
    explicit Countdown(engine::Text text) : _text(std::move(text)) {}

    // Counts down to a time in seconds. One that has passed already ends in the next frame. `whenOver` runs once, and
    // only while the text is on the screen.
    void Start(int64_t end, std::function<void()> whenOver = {});
    void Stop() { _isRunning = false; }

    static std::string Format(int64_t seconds);

private:
    void Update();

    engine::Text _text;
    int64_t _end = 0, _shown = -1;
    bool _isRunning = false;
    std::function<void()> _whenOver;
    engine::FrameHook _update{engine::Phase::Updates, [this] { Update(); }};
};

} // namespace Kickvale
