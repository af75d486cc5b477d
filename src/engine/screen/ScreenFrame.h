#pragma once

#include "engine/core/Frame.h"
#include "engine/screen/Screen.h"
#include "engine/screen/items/ScreenItem.h"

#include <map>

namespace engine {

// Makes, keeps and stacks the screens on the display's canvas.
class ScreenFrame {
public:
    ScreenFrame();
    ~ScreenFrame();

    // At once. Without properties the screen keeps its last ones. False when there is no such screen, or when it was not
    // told what it needs; throws when its layout does not serve its class.
    bool ShowScreen(std::string_view id, const std::any* properties = nullptr);
    bool ShowScreen(std::string_view id, const std::any& properties) { return ShowScreen(id, &properties); }

    // With their transitions; a screen that is not open stays as it is.
    void HideScreen(std::string_view id);
    void HideAll();

    // Ends what is hidden, with all that it keeps, except for some; the next opening makes it anew.
    void Forget(const std::function<bool(const ScreenBase&)>& stays);

    // Null for a screen that was never opened.
    ScreenBase* GetScreenById(std::string_view id) const;
    bool IsPanelShow(std::string_view id) const;

    // The visible ones, the lowest first.
    std::vector<ScreenBase*> Visible() const;

private:
    ScreenBase* Make(std::string_view id);
    void Raise(ScreenBase& screen);
    void Cover();
    std::vector<QQuickItem*> HearingKeys() const;
    void PressKey(int key, bool isHeld);
    void PressOn();
    void EndExit();

    std::map<std::string, std::unique_ptr<ScreenBase>, std::less<>> _screens;
    int _opened = 0;
    QPointer<ScreenItem> _front; // whose fields and buttons take the keys
    double _seenSince = 0;       // the front, or what a held press has last changed there
    FrameHook _updates{Phase::Updates, [this] {
                           for (ScreenBase* screen : Visible()) screen->RunHook(&ScreenBase::OnUpdate);
                           Cover();
                           PressOn();
                       }};
};

} // namespace engine
