/*
 * Resets a view and plays one of the shared motions on it. PlayClip looks up the recipe by the
 * clip's number, builds the motion for that view and starts it after the delay.
 */
#include "screen/Clips.h"

namespace engine {

namespace {

Motion Show(const View& view) {
    return Fade(view, From(0), 0.35).Join(Move(view, From(Point{160, 0}), 0.5).With(Ease::OutQuint));
}

Motion Crown(const View& view) {
    return Fade(view, From(0), 0.1).Join(Scale(view, From(2.6), 0.35).With(Ease::OutBack));
}

Motion RedPoint(const View& view) {
    Motion motion;
    for (int jump = 0; jump < 3; ++jump) motion.Append(Scale(view, 1.6, 0.12)).Append(Scale(view, 1, 0.18));
    return motion;
}

Motion Flash(const View& view) {
    return Scale(view, From(1.5), 0.3).Join(Fade(view, 0.2, 0.08)).Insert(0.08, Fade(view, 1, 0.22));
}

Motion Beat(const View& view) { return Scale(view, 1.08, 0.25).Append(Scale(view, 1, 0.35)).Pause(0.4).Loop(); }

Motion Train(const View& view) {
    return Turn(view, -8, 0.2).Append(Turn(view, 8, 0.4)).Append(Turn(view, 0, 0.2)).Pause(0.6).Loop();
}

// Indexed by Clip, so the order must match the enum. Idle has no recipe because PlayClip returns
// before the lookup.
constexpr Motion (*recipes[])(const View&) = {Show, nullptr, Crown, RedPoint, Flash, Beat, Train};

} // namespace

Tween PlayClip(const View& view, Clip clip, double delay) {
    Tween::KillAll(view);
    view.SetAlpha(1);
    view.SetScale(1);
    view.SetOffset({});
    view.SetRotation(0);
    if (clip == Clip::Idle) return {};
    Motion motion = recipes[static_cast<size_t>(clip)](view);
    // Show lasts 0.5 seconds, so a delay of 0.8 holds it back for 0.4.
    if (delay > 0) motion.After(delay * motion.Length());
    return motion.Play();
}

} // namespace engine
