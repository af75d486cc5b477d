/*
 * Plays a bar's fill as a chain of sweeps, one after another, first ending any chain still
 * running.
 */
#include "ui/widgets/AbilityAnimation.h"

namespace Kickvale {

using namespace engine;

void AbilityAnimation::Show(double start, double end, double count) {
    std::vector<Sweep> sweeps{{start, end}};
    for (double full = 0; full < count - 1; ++full) sweeps.push_back({0, end});
    sweeps.push_back({0, target});
    Play(sweeps, count);
}

void AbilityAnimation::Play(const std::vector<Sweep>& sweeps, double parts) {
    sequence.Kill();
    target = std::clamp(target, 0.0, 1.0);
    // Without `parts` the time is split evenly: a time of 0.5 over two sweeps gives 0.25 each.
    double each = time / (parts > 0 ? parts : double(sweeps.size()));
    Motion motion;
    for (const Sweep& sweep : sweeps)
        motion.Append(Count(process, sweep.from, sweep.to, each, [bar = process](double part) { bar.SetFill(part); }));
    sequence = motion.Play();
}

} // namespace Kickvale
