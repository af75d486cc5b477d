#pragma once

#include "engine/core/RoutineSet.h"
#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"
#include "engine/screen/ListView.h"
#include "engine/screen/Tween.h"
#include "framework/EventManager.h"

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
    Notices, // are seen and let every touch through
    Dialogs, // questions that must be answered, and waiting
    Toasts,
};

// What every screen shares. Screens are made when they are first opened and then kept; between two openings they
// are hidden. One opening runs through the four hooks below, each once and in that order, however it is
// interrupted: what is still on its way when the next thing happens is brought to its end first. A view `closeBtn`
// closes the screen unless the class gives it another handler.
class ScreenBase : public Layout {
public:
    const std::string& Id() const { return _id; }
    Layer GetLayer() const { return _layer; }

    // From its opening until it is fully gone.
    bool IsVisible() const { return _state != ScreenState::Hidden; }
    bool IsLeaving() const { return _state == ScreenState::Leaving; }

    // Closes it, with its transition.
    void Hide();

    // It has come by itself while the player was at something else. What he was typing was not meant for it: it hears
    // nothing until he pauses.
    void Interrupt();

protected:
    // Its id is that of the entry that makes it, unless it has another one; `file` is its layout, when another screen has
    // that too.
    explicit ScreenBase(std::string_view id = {}, std::string_view file = {});

    virtual void OnPropertiesSet() {} // opened; again when it is opened while it is open
    virtual void OnShown() {}         // fully there
    virtual void OnHide() {}          // begins to go
    virtual void OnHidden() {}        // fully gone
    virtual void OnUpdate() {}        // every frame while it is visible

    // Events of the game, said once in the constructor: heard while the screen is visible, or always.
    void Listen(std::string_view eve, std::function<void(const Tavo::EventArgs&)> handle);
    void Listen(std::string_view eve, std::function<void()> handle);
    void ListenAlways(std::string_view eve, std::function<void(const Tavo::EventArgs&)> handle);
    void ListenAlways(std::string_view eve, std::function<void()> handle);

    // Whoever has paid stands on no button that would cost him more.
    void LetKeysGo();

    // The window hears nothing until he pauses: a hasty touch was meant for what lay there before.
    Routine<> LetHimLookUp();

    // Ends when the screen is hidden.
    RoutineId Start(Routine<> routine);
    void Stop(RoutineId routine) { _routines.Stop(routine); }

    // For a screen whose entry is more than its layout can say. Must call back once.
    virtual Tween AnimateEntry(std::function<void()> callWhenFinished);

private:
    friend class ScreenFrame;
    friend class ScreenEntryBase;
    enum class ScreenState { Hidden, Entering, Shown, Leaving };

    virtual bool SetProperties(const std::any* properties) = 0;
    void BeginOpening();
    void RunHook(void (ScreenBase::*hook)());
    void RunTransition(const std::function<Tween(std::function<void()>)>& animate);
    void CutTransition(); // brings a running transition to its end
    void EndTransition();

    static inline std::string_view _idOfNext; // while an entry makes it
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

// A screen that is told something when it is opened:
//
//     class HelpTipsUI : public Panel<HelpTipProperties> { ... };
//
// Opened without a record it keeps what it was told last.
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

// A screen that floats over all panels and does not count as one: its level is "toasts".
template <class P = NoProperties>
class Window : public Panel<P> {
protected:
    explicit Window(std::string_view id = {}) : Panel<P>(id) {}
};

} // namespace engine
