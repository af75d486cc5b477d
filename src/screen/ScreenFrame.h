#pragma once

#include "engine/Frame.h"
#include "screen/Screen.h"
#include "screen/items/ScreenItem.h"

#include <map>

namespace engine {

// Makes, keeps and stacks the screens on the display's canvas.
class ScreenFrame {
public:
    ScreenFrame();
    ~ScreenFrame();

    // Opens a screen at once. Without properties it keeps its last ones. Returns false when there is no such screen, or
    // when it lacks properties that it needs; throws when its layout lacks views that its class needs.
    bool ShowScreen(std::string_view id, const std::any* properties = nullptr);
    bool ShowScreen(std::string_view id, const std::any& properties) { return ShowScreen(id, &properties); }

    // Close with a transition; a screen that is not open stays as it is.
    void HideScreen(std::string_view id);
    void HideAll();

    // Deletes the hidden screens for which `stays` returns false; the next opening makes them anew.
    void DeleteHidden(const std::function<bool(const ScreenBase&)>& stays);

    // Null for a screen that was never opened.
    ScreenBase* GetScreenById(std::string_view id) const;
    bool IsPanelShow(std::string_view id) const;

    // The visible ones, the lowest first.
    std::vector<ScreenBase*> Visible() const;

private:
    ScreenBase* Make(std::string_view id);
    void Raise(ScreenBase& screen);
    void UpdateFrontScreen();
    std::vector<QQuickItem*> ItemsThatGetKeys() const;
    void PressKey(int key, bool isHeld);
    void RepeatHeldPress();
    void FinishClosingFront(bool isTyping);

    std::map<std::string, std::unique_ptr<ScreenBase>, std::less<>> _screens;
    int _opened = 0;
    QPointer<ScreenItem> _front; // the screen whose fields and buttons take the keys
    double _seenSince = 0;       // when _front came up, or a held press last clicked there
    FrameHook _updates{Phase::Updates, [this] {
                           for (ScreenBase* screen : Visible()) screen->RunHook(&ScreenBase::OnUpdate);
                           UpdateFrontScreen();
                           RepeatHeldPress();
                       }};
};

} // namespace engine
