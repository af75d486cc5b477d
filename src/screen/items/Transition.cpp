/*
 * Builds the motions with which screens come and go. The Animate methods put the parts of a screen
 * in their starting state, join tweens for its opacity, content, buttons and texts on one time
 * line, and play it with the callback attached. The helpers before them find these parts when
 * Animate is called, so what appears on the screen later does not take part. PopWindowFX and
 * RevealTransition keep their last tween, to stop or finish it when they start again.
 */
#include "screen/items/Transition.h"

#include "screen/items/ButtonItem.h"
#include "screen/items/ScreenItem.h"

namespace engine {

namespace {

constexpr double NextButton = 0.05; // between the starts of two buttons
constexpr double ButtonPause = 0.1;

// What a layout names as its content, else its first child.
View ContentOf(const View& target) {
    auto* screen = qobject_cast<ScreenItem*>(target.Item());
    if (screen && screen->content) return View(screen->content);
    std::vector<View> children = target.Children();
    return children.empty() ? target : children.front();
}

template <class Is>
void CollectActive(QQuickItem* item, Is is, std::vector<View>& found) {
    // A match is not searched further, so a button within a button is not found separately. A
    // hidden item takes everything in it out of the search.
    for (QQuickItem* child : item->childItems()) {
        if (!child->isVisible()) continue;
        if (is(child)) found.emplace_back(child);
        else CollectActive(child, is, found);
    }
}

std::vector<View> ButtonsOf(const View& target) {
    std::vector<View> buttons;
    CollectActive(
        target.Item(), [](QQuickItem* item) { return qobject_cast<ButtonItem*>(item) != nullptr; }, buttons);
    return buttons;
}

std::vector<View> TextsOf(const View& target) {
    std::vector<View> texts;
    CollectActive(
        target.Item(), [](QQuickItem* item) { return item->inherits("QQuickText"); }, texts);
    return texts;
}

// The lines in all columns with the property `spoken`: they appear one after another.
std::vector<View> SpokenIn(const View& target) {
    std::vector<View> columns, lines;
    CollectActive(
        target.Item(), [](QQuickItem* item) { return item->property("spoken").toBool(); }, columns);
    for (const View& column : columns)
        for (const View& line : column.Children())
            if (line.IsActive() && line.Alpha() == 1) lines.push_back(line); // others have a motion of their own
    return lines;
}

} // namespace

Tween FadeInTransition::Animate(View target, std::function<void()> callWhenFinished) {
    target.SetAlpha(0);
    return Fade(target, 1, duration).Call(std::move(callWhenFinished)).Play();
}

Tween FadeOutTransition::Animate(View target, std::function<void()> callWhenFinished) {
    // A fade that still runs would go on changing the opacity, so it is ended first.
    Tween::KillAll(target);
    target.SetAlpha(1);
    return Fade(target, 0, duration)
        .Call([=] {
            target.SetAlpha(1); // before the call: it may bring the screen back at once
            callWhenFinished();
        })
        .Play();
}

Tween ScaleAndFadeTransition::Animate(View target, std::function<void()> callWhenFinished) {
    Tween::KillAll(target);
    View content = ContentOf(target);
    target.SetAlpha(isOutAnimation ? 1 : 0);
    Motion motion = Fade(target, isOutAnimation ? 0 : 1, duration);
    if (isOutAnimation) {
        motion.Join(Scale(content, 0, duration).With(ease));
    } else {
        content.SetScale(0);
        // With a duration of 0.5 the content grows to 1.1 until 0.4 and settles at 1 in the last
        // 0.1, just as the fade ends. The duration has to be above 0.1.
        motion.Join(Scale(content, 1.1, duration - 0.1)).Insert(duration - 0.1, Scale(content, 1, 0.1));
    }
    return motion
        .Call([=] {
            // After a way out, this brings the hidden screen back to full size and opacity, ready
            // for its next showing.
            content.SetScale(1);
            target.SetAlpha(1);
            callWhenFinished();
        })
        .Play();
}

Tween PopWindowFX::Animate(View target, std::function<void()> callWhenFinished) {
    _sequence.Kill();
    View content = ContentOf(target);
    Motion sequence = Scale(content, From(scaleSize), scaleTime).With(Ease::OutQuint);
    for (const View& behind : target.Children())
        if (behind != content) sequence.Insert(0, Fade(behind, From(0), scaleTime));
    for (const View& text : TextsOf(target)) sequence.Insert(0, Scale(text, From(scaleSize), scaleTime));
    if (flag) {
        // With the defaults the buttons start at 0.2, 0.25, 0.3 and so on. Each takes 0.1, so the
        // next one starts when it is half done.
        double at = scaleTime;
        for (const View& button : ButtonsOf(target)) {
            sequence.Insert(at, Fade(button, From(0), showTime).With(Ease::OutQuint));
            if (!TextsOf(button).empty()) sequence.Insert(at, Move(button, From(Point{0, biasY}), showTime));
            at += NextButton;
        }
    } else {
        FadeInFX::Play(target, scaleTime);
    }
    return _sequence = sequence.Call(std::move(callWhenFinished)).Play();
}

Tween RevealTransition::Animate(View target, std::function<void()> callWhenFinished) {
    constexpr double Place = 0.35, Thing = 0.5, NextLine = 0.18;
    _sequence.Complete(); // a showing that was interrupted
    // This has to follow Complete, which takes an interrupted fade to its end and so leaves the
    // target opaque.
    target.SetAlpha(0);
    Motion motion = Fade(target, 1, Place).CallAt(Place, std::move(callWhenFinished));
    double at = Place;
    if (thing) {
        motion.Insert(at - 0.2, Scale(View(thing), From(0.3), Thing).With(Ease::OutBack))
            .Insert(at - 0.2, Fade(View(thing), From(0), Thing / 2));
        // With a thing, which starts at 0.15, the lines start at 0.45, 0.63, 0.81; without one, at
        // 0.35, 0.53, 0.71.
        at += 0.1;
    }
    for (const View& line : SpokenIn(target)) {
        motion.Insert(at, Move(line, From(Point{0, 44}), 0.4).With(Ease::OutQuint))
            .Insert(at, Fade(line, From(0), 0.3));
        at += NextLine;
    }
    return _sequence = motion.Play();
}

Tween WindowFX::Animate(View target, std::function<void()> callWhenFinished) {
    std::vector<View> hidden;
    for (QQuickItem* item : buttons)
        if (View button(item); button.IsActive()) hidden.push_back(button);
    Motion motion = Scale(View(panel), From(startSize), showTime);
    motion.Join(Fade(target, From(0), showTime));
    double at = showTime;
    for (const View& button : hidden) {
        button.Item()->setEnabled(false); // not touchable before it is visible
        // The button is tested when its time comes, as its item may be gone by then.
        motion.CallAt(at, [button] {
            if (button) button.Item()->setEnabled(true);
        });
        motion.Insert(at, Fade(button, From(0), showTime)).Insert(at, Move(button, From(Point{0, 50}), showTime));
        at += ButtonPause;
    }
    // With two buttons, which start at 0.2 and 0.3, the call comes at 0.4.
    if (callWhenFinished) motion.CallAt(at, std::move(callWhenFinished));
    return motion.Play();
}

} // namespace engine
