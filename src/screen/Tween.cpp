/*
 * Turns a description of tracks into motions that run with the frames. Motion gathers tracks with
 * times relative to its start; Play copies them into a Tween::Playing, prepares their steps, sorts
 * them by time and hands it to the one Tweens list, which owns it. The list's frame hook then
 * passes the time down through Step, Advance and RunTo to Show, where values are written and calls
 * run. A Tween holds only a weak pointer, and ending a motion just sets its `over` flag; the list
 * drops it at the end of its next step.
 */
#include "screen/Tween.h"

#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Log.h"
#include "screen/Display.h"
#include "screen/Markup.h"
#include "screen/Node.h"

#include <QEasingCurve>

#include <limits>
#include <stdexcept>

namespace engine {

namespace {

double Eased(Ease ease, double progress) {
    // In the order of the enumerators of Ease, whose number is the index here. Default has the
    // number of OutQuad, 2.
    static const QEasingCurve curves[] = {
        QEasingCurve::Linear,   QEasingCurve::InQuad,     QEasingCurve::OutQuad,    QEasingCurve::InOutQuad,
        QEasingCurve::OutQuint, QEasingCurve::InOutQuint, QEasingCurve::OutElastic, QEasingCurve::OutBack,
        QEasingCurve::InCirc,   QEasingCurve::OutCirc,    QEasingCurve::InExpo,
    };
    return curves[static_cast<size_t>(ease)].valueForProgress(progress);
}

// The part may lie outside 0 to 1, since OutBack and OutElastic overshoot: from 0 to 100, a part
// of 1.1 gives 110.
double Between(double from, double to, double part) { return from + (to - from) * part; }
Point Between(Point from, Point to, double part) { return {Between(from.x, to.x, part), Between(from.y, to.y, part)}; }

} // namespace

struct Tween::Playing {
    struct Part {
        Motion::Track track;
        Motion::Step step;
        // `hasView` tells a track that never had a view from one whose view is gone; both views
        // are false when tested.
        bool hasView = false, over = false;
    };

    std::vector<Part> parts; // in order of time
    double length = 0, time = 0, made = Clock::Time();
    int round = 0, rounds = 1;
    bool isSlow = false, paused = false, over = false;
    double unplayed = 0; // seconds that the next step will cover

    void End() { over = true; }

    // An endless motion rests while it is hidden or the window is in the background, and between two rounds while the
    // player does nothing: he may be reading.
    bool IsResting() const {
        // Only the view of the earliest part counts. A resting motion is given no time, so it goes
        // on later from where it was.
        if (rounds != Motion::Endless || parts.empty()) return false;
        const View& view = parts.front().track.view;
        return (view && !view.IsOnScreen()) || Display::IsInBackground() || (time == 0 && IsPlayerAway());
    }
    static bool IsPlayerAway() {
        constexpr double Patience = 20; // seconds
        return Display::IdleTime() > Patience;
    }

    bool HasLostAView() const {
        return std::any_of(parts.begin(), parts.end(),
                           [](const Part& part) { return part.hasView && !part.track.view; });
    }

    // Spends the seconds on as many rounds as they reach. With three rounds of 0.5 seconds, a
    // first step of 0.7 ends one round and runs the second up to 0.2.
    void Advance(double seconds) {
        while (!over && !paused) {
            double until = std::min(time + seconds, length);
            seconds -= until - time;
            RunTo(until);
            if (over || paused || time < length) return;
            // A round without length uses up no time, so an endless motion could turn in this loop
            // forever; it ends instead.
            if ((rounds != Motion::Endless && ++round >= rounds) || length <= 0) return End();
            if (rounds == Motion::Endless) ++round;
            time = 0;
            for (Part& part : parts) part.over = false;
            // For an absent player the rest of the seconds is dropped, so that `time` stays 0,
            // where IsResting holds the motion.
            if (seconds <= 0 || (rounds == Motion::Endless && IsPlayerAway())) return;
        }
    }

    // In steps, so that everything happens in its order, however long the frame was.
    void RunTo(double until) {
        // Runs at least once, so that a motion without length still shows its tracks. Each turn
        // stops at the nearest start or end of a track: with a fade until 0.3 and a call at 0.3, a
        // frame from 0 to 0.5 stops at 0.3 and then at 0.5.
        do {
            double next = until;
            for (const Part& part : parts) {
                if (part.over) continue;
                double end = part.track.at + part.track.length;
                if (part.track.at > time) next = std::min(next, part.track.at);
                else if (end > time) next = std::min(next, end);
            }
            time = next;
            Show();
        } while (time < until && !over && !paused);
    }

    void Show() {
        // A call can kill the motion, and then the parts after it are no longer shown.
        for (size_t i = 0; i < parts.size() && !over; ++i) {
            Part& part = parts[i];
            const Motion::Track& track = part.track;
            if (part.over || track.at > time) continue;
            // A track without length is over as soon as its time has come, so the division below
            // never meets a length of zero.
            part.over = time >= track.at + track.length;
            double progress = part.over ? 1 : (time - track.at) / track.length;
            if (part.step) part.step(Eased(track.ease, progress));
            if (track.call) Guarded("A call of a motion", track.call);
        }
    }
};

// All running motions, in the order in which they were started.
class Tweens {
public:
    static Tweens& Instance() {
        static Tweens tweens;
        return tweens;
    }

    void Add(std::shared_ptr<Tween::Playing> playing) { _playing.push_back(std::move(playing)); }

    void KillAll(const View& view) {
        for (const auto& playing : _playing)
            if (IsOnlyOf(*playing, view)) playing->End();
    }

private:
    // Lets motions move together in some of the frames, so that nothing is drawn in the others.
    struct Beat {
        double length, passed = 0;
        bool isDue = false;

        void Pass(double seconds) {
            passed += seconds;
            // With a length of 1/24 and frames of 0.01 seconds, the third frame gives 0.035 and
            // waits; the fourth gives 0.045 and is due.
            isDue = passed + seconds / 2 >= length; // this frame is nearer to the right moment than the next one
            if (isDue) passed = 0;
        }
    };

    // Parts that only call do not count. A motion that fades this view and also moves another one
    // is not ended.
    static bool IsOnlyOf(const Tween::Playing& playing, const View& view) {
        int of = 0;
        for (const auto& part : playing.parts) {
            if (part.hasView && part.track.view != view) return false;
            of += part.hasView;
        }
        return of > 0;
    }

    void Step() {
        for (Beat* beat : {&_slow, &_endless}) beat->Pass(Clock::DeltaTime());
        // A call may start a motion and so grow the list. That is why the count is taken first and
        // the pointer copied.
        for (size_t i = 0, count = _playing.size(); i < count; ++i) {
            std::shared_ptr<Tween::Playing> playing = _playing[i];
            // A motion made in this very frame waits for the next one, so that it is not given
            // time from before its start.
            if (playing->over || playing->paused || playing->made == Clock::Time()) continue;
            if (playing->HasLostAView()) playing->End();
            else if (!playing->IsResting()) Advance(*playing);
        }
        std::erase_if(_playing, [](const auto& playing) { return playing->over; });
    }

    void Advance(Tween::Playing& playing) const {
        try {
            // Gathered also in frames that are not due, so that fewer steps lose no time. `isSlow`
            // is asked first: an endless motion in few steps follows the slow beat.
            playing.unplayed += Clock::DeltaTime();
            bool isDue = playing.isSlow ? _slow.isDue : playing.rounds != Motion::Endless || _endless.isDue;
            if (isDue) playing.Advance(std::exchange(playing.unplayed, 0));
        } catch (const std::exception& error) {
            LogError("A motion ended with an error: {}", error.what());
            playing.End();
        }
    }

    std::vector<std::shared_ptr<Tween::Playing>> _playing;
    Beat _slow{1.0 / 5}, _endless{1.0 / 24};
    // Declared last, so that the members that Step uses are made before the hook and outlive it.
    FrameHook _steps{Phase::Tweens, [this] { Step(); }};
};

void Tween::Kill() const {
    if (auto playing = _playing.lock()) playing->End();
}

void Tween::Complete() const {
    auto playing = _playing.lock();
    if (!playing || playing->over) return;
    // Advance does nothing while the motion is paused. An endless motion gets its present round as
    // the last one; any other runs all the rounds it has left. A call that pauses it on the way
    // stops it there.
    playing->paused = false;
    if (playing->rounds == Motion::Endless) playing->rounds = playing->round + 1;
    playing->Advance(std::numeric_limits<double>::max());
}

void Tween::Pause() const {
    if (auto playing = _playing.lock()) playing->paused = true;
}

bool Tween::IsRunning() const {
    auto playing = _playing.lock();
    return playing && !playing->over;
}

void Tween::KillAll(const View& view) { Tweens::Instance().KillAll(view); }

namespace {

// Resting values are all kept as points; a number goes into x, with 0 in y.
Point AsPoint(Point value) { return value; }
Point AsPoint(double value) { return {value, 0}; }
void Take(Point point, Point& value) { value = point; }
void Take(Point point, double& value) { value = point.x; }

// The resting value of a view, also while another motion has moved it away from there.
template <class Value>
Value RestOf(const View& view, std::string_view name, Value now) {
    auto node = NodeKeeper::NodeOf(view.Item());
    if (!node) return now;
    auto found = node->restingValues.find(name);
    // The record counts only while the value is still the one noted with it; after a change from
    // elsewhere, the present value is the rest. An alpha that is at 0.4 on its way back to 1 gives
    // 1.
    if (found != node->restingValues.end() && found->second.now == AsPoint(now)) Take(found->second.rest, now);
    return now;
}

template <class Value>
void RememberRest(const View& view, std::string_view name, Value now, Value rest) {
    auto node = NodeKeeper::NodeOf(view.Item());
    if (!node) return;
    std::string key(name);
    if (now == rest) node->restingValues.erase(key);
    else node->restingValues[key] = {AsPoint(now), AsPoint(rest)};
}

} // namespace

template <class Value>
Motion::Motion(View view, std::string_view name, double seconds, Goal<Value> goal,
               std::type_identity_t<std::function<Value()>> read,
               std::type_identity_t<std::function<void(Value)>> write)
    : _length(seconds) {
    // Play runs this for each track before the first step. It makes a new step each time, so the
    // same motion can be played again.
    auto start = [view, name, goal, read = std::move(read), write = std::move(write)]() -> Step {
        if (!goal.from)
            return [from = std::optional<Value>(), to = goal.value, read, write](double part) mutable {
                // Read only when the track's own time comes, after earlier tracks have moved the
                // value. Later rounds keep this first reading and repeat the same way.
                if (!from) from = read();
                write(Between(*from, to, part));
            };
        auto show = [view, name, from = goal.value, to = RestOf(view, name, read()), read, write](double part) {
            write(Between(from, to, part));
            // Read back, because the view may hold another value than the one written: SetAlpha
            // limits it. RestOf compares for equality.
            RememberRest(view, name, read(), to);
        };
        // Shows the first value at once, even if the track begins later; otherwise the view would
        // be seen at rest until then.
        show(0);
        return show;
    };
    _tracks.push_back({std::move(view), 0, seconds, Ease::Default, std::move(start), {}});
}

// The constructor's body is only in here, so other files can use just the value types that are
// listed.
template Motion::Motion(View, std::string_view, double, Goal<double>, std::function<double()>,
                        std::function<void(double)>);
template Motion::Motion(View, std::string_view, double, Goal<Point>, std::function<Point()>,
                        std::function<void(Point)>);

Motion::Motion(const View& life) { _tracks.push_back({life, 0, 0, Ease::Linear, {}, {}}); }

// Takes only the tracks, not the rounds or the slow steps of the other motion. After Pause(1.2),
// an appended motion of 0.3 seconds starts at 1.2 and makes the length 1.5; a Join then starts at
// 1.2 too, and a Call comes at 1.5.
Motion& Motion::Add(double at, const Motion& other) {
    for (Track track : other._tracks) {
        track.at += at;
        _tracks.push_back(std::move(track));
    }
    _last = at;
    _length = std::max(_length, at + other._length);
    return *this;
}

// Takes a copy, so that a motion added to itself does not grow the list that Add walks through.
Motion& Motion::Append(Motion next) { return Add(_length, next); }
Motion& Motion::Join(Motion other) { return Add(_last, other); }
// Moves `_last` as well, so a Join after it starts at the same time.
Motion& Motion::Insert(double at, Motion other) { return Add(at, other); }

Motion& Motion::Pause(double seconds) {
    _length += seconds;
    return *this;
}

Motion& Motion::Call(std::function<void()> run) { return CallAt(_length, std::move(run)); }

Motion& Motion::CallAt(double at, std::function<void()> run) {
    _tracks.push_back({{}, at, 0, Ease::Linear, {}, std::move(run)});
    _length = std::max(_length, at);
    return *this;
}

// Changes the tracks that are in it by now, joined ones too; what is added later keeps its own
// ease.
Motion& Motion::With(Ease ease) {
    for (Track& track : _tracks) track.ease = ease;
    return *this;
}

Motion& Motion::After(double seconds) {
    for (Track& track : _tracks) track.at += seconds;
    _length += seconds;
    return *this;
}

// The time that After or Pause adds is waited for in each round.
Motion& Motion::Loop(int rounds) {
    _rounds = rounds;
    return *this;
}

Motion& Motion::InFewSteps() {
    _isSlow = true;
    return *this;
}

Tween Motion::Play() const {
    auto playing = std::make_shared<Tween::Playing>();
    auto hasView = [](const Track& track) { return track.view != View(); }; // it may be gone already
    // Checked before the starts run, because a start can already change its view.
    if (std::none_of(_tracks.begin(), _tracks.end(), hasView))
        throw std::logic_error("A motion needs a view that it ends with");
    for (const Track& track : _tracks)
        playing->parts.push_back({track, track.start ? track.start() : Step(), hasView(track), false});
    // Stable, so that tracks with the same time keep the order in which they were added: the later
    // one writes last.
    std::stable_sort(playing->parts.begin(), playing->parts.end(),
                     [](const auto& a, const auto& b) { return a.track.at < b.track.at; });
    playing->length = _length;
    playing->rounds = _rounds;
    playing->isSlow = _isSlow;
    Tweens::Instance().Add(playing);
    Tween tween;
    tween._playing = playing;
    return tween;
}

namespace {

// A motion of a value that the view itself reads and writes.
template <class Value, class Target>
Motion Change(const Target& view, std::string_view name, const Goal<Value>& goal, double seconds,
              Value (Target::*read)() const, void (Target::*write)(Value) const) {
    return {view, name, seconds, goal, [=] { return (view.*read)(); }, [=](Value value) { (view.*write)(value); }};
}

// The same for the width or the height alone. `isBoth` gives both the same scale.
Motion ChangeScale(const View& view, std::string_view name, const Goal<double>& scale, double seconds,
                   double Point::*side, bool isBoth = false) {
    // Reads the other side anew at each step, so that ScaleX and ScaleY can run together on one
    // view.
    auto write = [=](double value) {
        Point size = isBoth ? Point{value, value} : view.ScaleFactor();
        size.*side = value;
        view.SetScale(size);
    };
    return {view, name, seconds, scale, [=] { return view.ScaleFactor().*side; }, write};
}

} // namespace

Motion Fade(const View& view, Goal<double> alpha, double seconds) {
    return Change(view, "alpha", alpha, seconds, &View::Alpha, &View::SetAlpha);
}

Motion Move(const View& view, Goal<Point> offset, double seconds) {
    return Change(view, "offset", offset, seconds, &View::Offset, &View::SetOffset);
}

Motion Scale(const View& view, Goal<double> scale, double seconds) {
    // Starts from the scale of the height: from {1, 0.5}, both sides go on from 0.5 and the width
    // jumps there.
    return ChangeScale(view, "scale", scale, seconds, &Point::y, true);
}

Motion ScaleX(const View& view, Goal<double> scale, double seconds) {
    return ChangeScale(view, "scaleX", scale, seconds, &Point::x);
}

Motion ScaleY(const View& view, Goal<double> scale, double seconds) {
    return ChangeScale(view, "scaleY", scale, seconds, &Point::y);
}

Motion Turn(const View& view, Goal<double> degrees, double seconds) {
    return Change(view, "rotation", degrees, seconds, &View::Rotation, &View::SetRotation);
}

Motion Fill(const Bar& bar, Goal<double> part, double seconds) {
    return Change(bar, "fill", part, seconds, &Bar::Fill, &Bar::SetFill);
}

// The view's own values are neither read nor written; it only ties the motion to its life.
Motion Count(const View& view, double from, double to, double seconds, std::function<void(double)> step) {
    return {view, "count", seconds, Goal<double>(to), [=] { return from; }, std::move(step)};
}

Motion TypeText(const Text& text, std::string added, double seconds) {
    // Shared by both functions: the first notes the text when the typing starts, the second puts
    // the letters after it.
    auto before = std::make_shared<std::string>();
    // The small addition in the last function keeps a count such as 2.9999999 from being cut down
    // to 2.
    Motion typing(
        text, "letters", seconds, Goal<double>(CountLetters(added)),
        [=] {
            *before = text.GetText();
            return 0.0;
        },
        [=](double letters) { text.SetText(*before + Revealed(added, int(letters + 1e-6))); });
    return typing.With(Ease::Linear);
}

} // namespace engine
