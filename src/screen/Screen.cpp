/*
 * Carries a screen through its states: hidden, entering, shown, leaving and hidden again.
 * BeginOpening and Hide change the state, run hooks and start a transition; EndTransition, reached
 * by the transition's callback or by CutTransition, moves on to shown or hidden. _run numbers the
 * transitions, so that a callback counts only for the one that is running. Handlers given to
 * Listen and routines given to Start last until the screen is hidden.
 */
#include "screen/Screen.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "screen/Display.h"
#include "screen/PressSeries.h"
#include "screen/items/ScreenItem.h"

namespace engine {

namespace {

// "Coach/CoachMainUI" is drawn by CoachMainUI.qml.
std::string_view LayoutOf(std::string_view id) { return id.substr(id.rfind('/') + 1); }

// In the order of the enum Layer, because the constructor casts the index found here: "results" is
// 3, Layer::Results.
constexpr std::string_view layers[] = {"tabs",    "bars",    "panels",  "results", "tutorial",
                                       "curtain", "dialogs", "notices", "toasts"};

template <class Each>
void ForEachPicture(QQuickItem* item, const Each& each) {
    if (item->inherits("QQuickImage")) each(item);
    for (QQuickItem* child : item->childItems()) ForEachPicture(child, each);
}

// Frees the pictures of a screen that has been hidden for long: all of them together take more memory than everything
// else in a career.
void PutPicturesAway(QQuickItem* screen) {
    ForEachPicture(screen, [](QQuickItem* picture) {
        picture->setProperty("putAway", picture->property("source"));
        picture->setProperty("source", QUrl());
    });
}

void GetPicturesBack(QQuickItem* screen) {
    ForEachPicture(screen, [](QQuickItem* picture) {
        QVariant source = picture->property("putAway"), path = picture->property("picture");
        // A picture that was not put away, as when the screen is opened again early, stays as it
        // is.
        if (!source.isValid()) return;
        picture->setProperty("putAway", QVariant());
        // A picture that got another source while it was hidden, or whose path has been emptied,
        // keeps that.
        bool isChanged =
            !picture->property("source").toUrl().isEmpty() || (path.isValid() && path.toString().isEmpty());
        if (!isChanged) picture->setProperty("source", source);
    });
}

} // namespace

ScreenBase::ScreenBase(std::string_view id, std::string_view file)
    : Layout(!file.empty() ? file : LayoutOf(id.empty() ? _idOfNext : id)), _id(id.empty() ? _idOfNext : id) {
    const ScreenItem* root = Root();
    auto layer = std::find(std::begin(layers), std::end(layers), root ? root->level.toStdString() : "");
    if (layer == std::end(layers)) throw std::logic_error(_id + " has a layout that is no screen, or no such level");
    _layer = static_cast<Layer>(layer - std::begin(layers));
    if (Has("closeBtn")) Button(*this, "closeBtn").OnClick([this] { Hide(); });
}

ScreenItem* ScreenBase::Root() const { return qobject_cast<ScreenItem*>(Item()); }

// Only stored here: BeginOpening registers the handlers when a hidden screen opens, so one that is
// added later waits for the next such opening.
void ScreenBase::Listen(std::string_view event, std::function<void(const Tavo::EventArgs&)> handle) {
    _whileVisible.emplace_back(event, std::move(handle));
}

void ScreenBase::ListenAlways(std::string_view event, std::function<void(const Tavo::EventArgs&)> handle) {
    _alwaysListeners.On(event, std::move(handle));
}

void ScreenBase::Listen(std::string_view event, std::function<void()> handle) {
    Listen(event, [handle = std::move(handle)](const Tavo::EventArgs&) { handle(); });
}

void ScreenBase::ListenAlways(std::string_view event, std::function<void()> handle) {
    _alwaysListeners.On(event, std::move(handle));
}

RoutineId ScreenBase::Start(Routine<> routine) { return _started.emplace_back(_routines.Start(std::move(routine))); }

// An error in a hook is logged, and the screen still opens or closes.
void ScreenBase::RunHook(void (ScreenBase::*hook)()) {
    Guarded(_id, [&] { (this->*hook)(); });
}

// Opened again while it is entering, the screen only gets OnPropertiesSet; the running transition
// brings OnShown later.
void ScreenBase::BeginOpening() {
    bool wasHidden = _state == ScreenState::Hidden;
    if (wasHidden) {
        _state = ScreenState::Entering;
        _transition.Kill(); // it waits to put the pictures away
        GetPicturesBack(Item());
        Root()->leaving = false;
        PressSeries::OpenScreen(*Item());
        DropFocus(); // so that it does not begin on the button that closed it last time
        for (const auto& [event, handle] : _whileVisible) _listeners.On(event, handle);
    }
    RunHook(&ScreenBase::OnPropertiesSet);
    // The state is asked again because the hook may have hidden the screen; then no opening
    // transition may start.
    if (wasHidden && _state == ScreenState::Entering)
        RunTransition([this](auto done) { return AnimateEntry(std::move(done)); });
    else if (_state == ScreenState::Shown) RunHook(&ScreenBase::OnShown);
}

void ScreenBase::DropFocus() { Root()->DropFocus(); }

void ScreenBase::Interrupt() {
    DropFocus();
    Start(IgnoreInputUntilPause());
}

// Waits for half a second without any input, counted from the end of the opening transition; but no longer than three
// seconds, because something may lie on a key.
Routine<> ScreenBase::IgnoreInputUntilPause() {
    constexpr double Pause = 0.5, Longest = 3;
    InputLock lock;
    double start = Clock::Time(), there = start;
    // Started at 10, with a transition until 10.3 and a last refusal at 10.6, it waits until 11.1;
    // if refusals go on, until 13.
    while (Clock::Time() < std::min(std::max(there, InputLock::LastRefusal()) + Pause, start + Longest)) {
        co_await NextFrame{};
        if (_state == ScreenState::Entering) there = Clock::Time();
    }
}

void ScreenBase::Hide() {
    // Ends the opening first, so that OnShown runs before OnHide. OnShown may itself hide the
    // screen, and the next line then stops this call.
    if (_state == ScreenState::Entering) CutTransition();
    if (_state != ScreenState::Shown) return;
    _state = ScreenState::Leaving;
    Root()->leaving = true;
    RunHook(&ScreenBase::OnHide);
    RunTransition([this](auto done) {
        Transition* exit = Root()->exit;
        return exit ? exit->Animate(*this, std::move(done)) : (done(), Tween());
    });
}

Tween ScreenBase::AnimateEntry(std::function<void()> callWhenFinished) {
    Transition* entry = Root()->entry;
    return entry ? entry->Animate(*this, std::move(callWhenFinished)) : (callWhenFinished(), Tween());
}

// Runs a transition. Callbacks that come late or twice are ignored.
void ScreenBase::RunTransition(const std::function<Tween(std::function<void()>)>& animate) {
    uint64_t run = ++_run;
    _transition = {};
    Tween tween = animate([this, run] {
        if (run == _run) EndTransition();
    });
    // Without an animation the callback has already run inside animate and raised _run.
    // _transition may then hold the wait that puts the pictures away, which an empty tween must
    // not replace.
    if (run == _run) _transition = tween;
}

void ScreenBase::CutTransition() {
    uint64_t run = _run;
    _transition.Complete();
    // Complete may have called back and so raised _run; otherwise the transition is ended here, so
    // that it ends once either way.
    if (run == _run) EndTransition();
}

void ScreenBase::EndTransition() {
    ++_run;
    if (_state == ScreenState::Entering) {
        _state = ScreenState::Shown;
        RunHook(&ScreenBase::OnShown);
    } else if (_state == ScreenState::Leaving) {
        _state = ScreenState::Hidden;
        _listeners.Clear();
        for (RoutineId routine : std::exchange(_started, {})) _routines.Stop(routine);
        Item()->setParentItem(nullptr);
        constexpr double Patience = 120; // seconds
        // Set before OnHidden, so that a hook that opens the screen again lets BeginOpening kill
        // this wait.
        _transition = Motion(*this).Pause(Patience).Call([this] { PutPicturesAway(Item()); }).Play();
        RunHook(&ScreenBase::OnHidden);
    }
}

} // namespace engine
