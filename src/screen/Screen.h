#pragma once

#include "engine/RoutineSet.h"
#include "framework/EventManager.h"
#include "screen/Controls.h"
#include "screen/Layout.h"
#include "screen/ListView.h"
#include "screen/Tween.h"

#include <any>
#include <optional>

namespace engine {

// What is drawn over what. Within a layer the screen that was opened last is on top. The layout says where a screen
// belongs (`level: "results"`); the building blocks know it already.
enum class Layer {
    Tabs,
    Bars,
    Panels,  // and dialogs
    Results, // what a turn has brought, one after another
    Tutorial,
    Curtain,
    Dialogs, // questions that must be answered, and waiting
    Notices, // leave the keyboard to the screen below
    Toasts,
};

// The base of every screen. A screen is made when it is first opened and then kept; between two openings it is hidden.
// One opening calls the first four hooks below in that order: a transition that is still running is finished before the
// next one begins. A view `closeBtn` closes the screen unless the class gives it another handler.
class ScreenBase : public Layout {
public:
    const std::string& Id() const { return _id; }
    Layer GetLayer() const { return _layer; }

    // From its opening until its closing transition has ended.
    bool IsVisible() const { return _state != ScreenState::Hidden; }
    bool IsLeaving() const { return _state == ScreenState::Leaving; }

    // Closes it, with its transition.
    void Hide();

    // For a screen that opens by itself while the player does something else: it ignores clicks and keys until the
    // player pauses, because they were not meant for it.
    void Interrupt();

protected:
    // `id` is needed only when it is not that of the screen's entry, `file` only when the screen uses another screen's
    // layout.
    explicit ScreenBase(std::string_view id = {}, std::string_view file = {});

    virtual void OnPropertiesSet() {} // opened
    virtual void OnShown() {}         // fully there; both again when it is opened while it is open
    virtual void OnHide() {}          // begins to go
    virtual void OnHidden() {}        // fully gone
    virtual void OnUpdate() {}        // every frame while it is visible

    // Handle events of the game: while the screen is visible, or always. Call them in the constructor.
    void Listen(std::string_view event, std::function<void(const Tavo::EventArgs&)> handle);
    void Listen(std::string_view event, std::function<void()> handle);
    void ListenAlways(std::string_view event, std::function<void(const Tavo::EventArgs&)> handle);
    void ListenAlways(std::string_view event, std::function<void()> handle);

    // Takes the keyboard focus away, so that a second press of Enter cannot buy again.
    void DropFocus();

    // Ignores clicks and keys until the player pauses: a hasty press was meant for what was there before.
    Routine<> IgnoreInputUntilPause();

    // The routine ends when the screen is hidden.
    RoutineId Start(Routine<> routine);
    void Stop(RoutineId routine) { _routines.Stop(routine); }

    // Override it for an opening transition that the layout cannot describe. It must call back once.
    virtual Tween AnimateEntry(std::function<void()> callWhenFinished);

private:
    friend class ScreenFrame;
    friend class ScreenEntryBase;
    enum class ScreenState { Hidden, Entering, Shown, Leaving };

    class ScreenItem* Root() const; // of its layout
    virtual bool SetProperties(const std::any* properties) = 0;
    void BeginOpening();
    void RunHook(void (ScreenBase::*hook)());
    void RunTransition(const std::function<Tween(std::function<void()>)>& animate);
    void CutTransition(); // brings a running transition to its end
    void EndTransition();

    static inline std::string_view _idOfNext; // the id of the screen that an entry is just making
    std::string _id;
    Layer _layer;
    ScreenState _state = ScreenState::Hidden;
    Tween _transition;
    uint64_t _run = 0;
    std::vector<std::pair<std::string, std::function<void(const Tavo::EventArgs&)>>> _whileVisible;
    Tavo::EventListeners _listeners, _alwaysListeners;
    RoutineSet _routines;
    std::vector<RoutineId> _started;
};

struct NoProperties {};

// A screen that gets properties when it is opened:
//
//     class HelpTipsUI : public Panel<HelpTipProperties> { ... };
//
// Opened without properties it keeps the last ones.
template <class P = NoProperties>
class Panel : public ScreenBase {
protected:
    explicit Panel(std::string_view id = {}, std::string_view file = {}) : ScreenBase(id, file) {}

    P& Properties() { return *_properties; }
    const P& Properties() const { return *_properties; }

private:
    bool SetProperties(const std::any* properties) override {
        const P* told = properties ? std::any_cast<P>(properties) : nullptr;
        if (told) _properties = *told;
        if constexpr (std::is_default_constructible_v<P>)
            if (!_properties) _properties.emplace();
        return _properties && (told || !properties || !properties->has_value());
    }

    std::optional<P> _properties;
};

// A question or notice that lies over the panels. Its layout's `level` puts it there.
template <class P = NoProperties>
class Window : public Panel<P> {
protected:
    explicit Window(std::string_view id = {}) : Panel<P>(id) {}
};

} // namespace engine
