#pragma once

#include "screen/View.h"

namespace engine {

// How the speed of a value changes on its way. Default is for motions without an ease of their own.
// clang-format off
enum class Ease {
    Linear, InQuad, OutQuad, InOutQuad, OutQuint, InOutQuint, OutElastic, OutBack, InCirc, OutCirc, InExpo,
    Default = OutQuad,
};
// clang-format on

// A handle to a running motion. Copies refer to the same one; after its end all calls do nothing.
class Tween {
public:
    void Kill() const;     // stops where it is
    void Complete() const; // jumps to its end, with everything that is called on the way
    void Pause() const;
    bool IsRunning() const;

    // Ends the motions that move this view and no other one.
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

// A motion that is put together first and then played:
//
//     _rise = Motion()
//                 .Pause(1.2)
//                 .Append(Move(toast, {0, -130}, 0.3))
//                 .Join(Fade(toast, 0.3, 0.3))
//                 .Call([this] { Hide(); })
//                 .Play();
//
// It runs on the frame's clock, after all updates. When two motions change the same value, the later one wins. A motion
// ends when one of its views is deleted, so that it calls nothing for a screen that is gone. An endless one takes 24
// steps a second. It pauses while its view is hidden or the window is in the background, and while the player does
// nothing for long.
class Motion {
public:
    Motion() = default;

    // For a motion that only waits and calls: it ends when this view is deleted.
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
    Motion& InFewSteps();               // five a second: for slow changes of large pictures, which take long to draw

    double Length() const { return _length; }

    // Throws when there is no view in it.
    Tween Play() const;

    static constexpr int Endless = -1;

    // A value of any kind (double or Point), read where it starts and written at every step. From() leads it back to its
    // resting value, which the view remembers by the value's name: a literal.
    template <class Value>
    Motion(View view, std::string_view name, double seconds, Goal<Value> goal,
           std::type_identity_t<std::function<Value()>> read, std::type_identity_t<std::function<void(Value)>> write);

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
    bool _isSlow = false;
};

// Motions for the values of a view. Seconds come last; With() gives an ease.
Motion Fade(const View& view, Goal<double> alpha, double seconds);
Motion Move(const View& view, Goal<Point> offset, double seconds); // from the place that the layout gives
inline Motion Move(const View& view, Point offset, double seconds) { return Move(view, Goal<Point>(offset), seconds); }
Motion Scale(const View& view, Goal<double> scale, double seconds);
Motion ScaleX(const View& view, Goal<double> scale, double seconds);
Motion ScaleY(const View& view, Goal<double> scale, double seconds);
Motion Turn(const View& view, Goal<double> degrees, double seconds);
Motion Fill(const Bar& bar, Goal<double> part, double seconds);

// Adds letters to the end of a text, one by one at an even rate. The line breaks are those of the finished text from
// the start.
Motion TypeText(const Text& text, std::string added, double seconds);

// A number that runs from one value to another, as long as the view is there.
Motion Count(const View& view, double from, double to, double seconds, std::function<void(double)> step);

} // namespace engine
