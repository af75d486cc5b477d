#pragma once

#include "engine/Clock.h"

namespace Kickvale {

// Counts touches on a place that opens a screen for developers: 21 are needed, with at most ten seconds between two.
class HiddenTouches {
public:
    static constexpr int Needed = 21;

    // Returns how many touches there were in a row, with this one.
    int Count() {
        constexpr double Patience = 10;
        double now = engine::Clock::RealTime();
        _count = _last + Patience < now ? 1 : _count + 1;
        _last = now;
        return _count;
    }
    void Reset() { _count = 0; }

private:
    int _count = 0;
    double _last = 0;
};

} // namespace Kickvale
