#pragma once

#include "engine/core/Frame.h"
#include "engine/screen/Screen.h"

#include <map>

namespace engine {

// Makes, keeps and stacks the screens on the display's canvas.
class ScreenFrame {
public:
    ScreenFrame();
    ~ScreenFrame();

    // At once. Without properties the screen keeps its last ones.
    void ShowScreen(std::string_view id, const std::any* properties = nullptr);
    void ShowScreen(std::string_view id, const std::any& properties) { ShowScreen(id, &properties); }

    // With their transitions; a screen that is not open stays as it is.
    void HideScreen(std::string_view id);
    void HideAll();

    // Null for a screen that was never opened.
    ScreenBase* GetScreenById(std::string_view id) const;
    bool IsPanelShow(std::string_view id) const;

    // The visible ones, the lowest first.
    std::vector<ScreenBase*> Visible() const;

private:
    ScreenBase* Make(std::string_view id);
    void Raise(ScreenBase& screen);
    void PressKey(int key) const;

    std::map<std::string, std::unique_ptr<ScreenBase>, std::less<>> _screens;
    int _opened = 0;
    FrameHook _updates{Phase::Updates, [this] {
                           for (ScreenBase* screen : Visible()) screen->RunHook(&ScreenBase::OnUpdate);
                       }};
};

} // namespace engine
