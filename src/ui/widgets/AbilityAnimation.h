#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// Fills a bar. When more than one level was gained it is filled several times.
class AbilityAnimation {
public:
    AbilityAnimation(engine::Bar process, double target) : target(target), process(process) {}

    void Show() { Play({{0, target}}); }
    void Show(double start) { Play({{start, target}}); }
    void Show(double start, double end) { Play({{start, end}, {0, target}}); }

    // The same for `count` levels: the first run begins at `start`, the last ends at the target.
    void Show(double start, double end, double count);

    double time = 0.5;
    double target; // where the bar ends

private:
    struct Sweep {
        double from, to;
    };
    void Play(const std::vector<Sweep>& sweeps, double parts = 0);

    engine::Bar process;
    engine::Tween sequence;
};

} // namespace Kickvale
