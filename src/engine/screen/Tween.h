#pragma once

#include "engine/screen/View.h"

namespace engine {

// How a value gets from one end to the other. Default is what everything without an ease of its own uses.
// clang-format off
enum class Ease {
    Linear, InQuad, OutQuad, InOutQuad, OutQuint, InOutQuint, OutElastic, OutBack, InCirc, OutCirc, InExpo,
    Default = OutQuad,
};
// clang-format on

// A handle to something that moves. Copies mean the same; asked when it is over, it does nothing.
class Tween {
public:
    void Kill() const;     // stops where it is
    void Complete() const; // jumps to its end, with everything that is called on the way
    void Pause() const;
    void Resume() const;
    void Restart() const;
    bool IsRunning() const;

    // Ends all that moves this view and no other one.
    static void KillAll(const View& view);

private:
    friend class Motion;
    friend class Tweens;
    struct Playing;
    std::weak_ptr<Playing> _playing;
};

// Where a value goes: to a number, or from a number back to where it is now.
template <class Value>
struct Goal {
    Goal(Value value, bool from = false) : value(value), from(from) {}
    template <class Other>
    Goal(const Goal<Other>& other) : value(Value(other.value)), from(other.from) {}
    Value value;
    bool from;
};

template <class Value>
Goal<Value> From(Value value) {
    return {value, true};
}

// What is going to move, put together and then played:
//
//     _rise = Motion()
//                 .Pause(1.2)
//                 .Append(Move(toast, {0, -130}, 0.3))
//                 .Join(Fade(toast, 0.3, 0.3))
//                 .Call([this] { Hide(); })
//                 .Play();
//
// It runs on the frame's clock, after all updates. Two motions of one value: the later one wins the frame. When a
// view in it is gone, it ends, so that nothing is called for a screen that is no more. One without end rests while its
// view is hidden.
class Motion {
public:
    Motion() = default;

    // For one that only waits and calls: it ends with this view.
    explicit Motion(const View& life);

    Motion& Append(Motion next);             // after everything so far
    Motion& Join(Motion other);              // together with what was appended last
    Motion& Insert(double at, Motion other); // at a time of its own
    Motion& Pause(double seconds);
    Motion& Call(std::function<void()> run); // after everything so far
    Motion& CallAt(double at, std::function<void()> run);

    Motion& With(Ease ease);
    Motion& After(double seconds);
    Motion& Loop(int rounds = Endless); // from the start again
    Motion& BackAndForth(int rounds = Endless);
    Motion& Keep(std::shared_ptr<void> thing); // held until this ends, in whatever way

    double Length() const { return _length; }

    // Throws when there is no view in it.
    Tween Play() const;

    static constexpr int Endless = -1;

    // A value of any kind (double or Point), read where it starts and written at every step.
    template <class Value>
    Motion(View view, double seconds, Goal<Value> goal, std::type_identity_t<std::function<Value()>> read,
           std::type_identity_t<std::function<void(Value)>> write);

private:
    friend class Tween;
    friend class Tweens;
    using Step = std::function<void(double progress)>;
    struct Track {
        View view;
        double at = 0, length = 0;
        Ease ease = Ease::Default;
        std::function<Step()> start; // when the motion starts to play
        std::function<void()> call;  // when the track's own time has come
    };
    Motion& Add(double at, const Motion& other);

    std::vector<Track> _tracks;
    double _length = 0, _last = 0;
    int _rounds = 1;
    bool _backAndForth = false;
    std::vector<std::shared_ptr<void>> _kept;
};

// The things that move. Seconds come last; an ease is given by With.
Motion Fade(const View& view, Goal<double> alpha, double seconds);
Motion Move(const View& view, Goal<Point> offset, double seconds); // from the place that the layout gives
inline Motion Move(const View& view, Point offset, double seconds) { return Move(view, Goal<Point>(offset), seconds); }
Motion Scale(const View& view, Goal<double> scale, double seconds);
Motion ScaleX(const View& view, Goal<double> scale, double seconds);
Motion ScaleY(const View& view, Goal<double> scale, double seconds);
Motion Turn(const View& view, Goal<double> degrees, double seconds);
Motion Fill(const Bar& bar, Goal<double> part, double seconds);

// Letter by letter at an even rate, after what the text holds then. The lines are those of the whole text from the start.
Motion TypeText(const Text& text, std::string added, double seconds);

// A number that runs from one value to another, as long as the view is there.
Motion Count(const View& view, double from, double to, double seconds, std::function<void(double)> step);

} // namespace engine
