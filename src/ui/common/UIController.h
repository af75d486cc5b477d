#pragma once

#include "data/common/ScreenPort.h"
#include "framework/EventManager.h"
#include "screen/ScreenFrame.h"

#include <any>
#include <string_view>

namespace Kickvale {

// Opens and closes screens. Rules and managers never hold a screen, they raise events: "UIOpenPanel" [id, properties,
// whether it interrupts the player, whether it only reports, so that a held button goes on to the next page],
// "UIClosePanel" [id] and "UICloseAll".
class UIController : public Tavo::SceneSingleton<UIController>, public ScreenPort {
public:
    // Opens a screen at once; only the queues of result screens need this, everybody else raises the event. If it
    // fails, it writes to the log and raises "UIOpenFailed" [id], so that code which waits for the screen's end can go
    // on.
    bool OpenPanel(std::string_view screenId, const std::any& properties = {}) { return Open(screenId, &properties); }

    // Closes all screens but notices and toasts. They are made anew when they are next opened.
    engine::Routine<> CloseScreens() override;

    // Null if the screen was never opened.
    engine::ScreenBase* GetScreenById(std::string_view screenId) const { return uiFrame.GetScreenById(screenId); }
    bool IsPanelShow(std::string_view screenId) const { return uiFrame.IsPanelShow(screenId); }

    // Closes the pages that the player has opened over the hub, but no results, questions or guides.
    void HidePanels();

    // Whether a screen covers the hub and its bar.
    bool IsHubCovered() const;

    // Whether the player sees them: nothing covers them, and no turn is running whose results will.
    bool IsHubSeen() const { return !IsHubCovered() && _framesToWait == 0; }
    const engine::ScreenBase* ShownResult() const; // the uppermost screen that shows a result of a turn, or null

protected:
    void OnCreate() override;
    void OnUpdate() override;

private:
    bool Open(std::string_view screenId, const std::any* properties);
    void CheckBanner();

    engine::ScreenFrame uiFrame;
    Tavo::EventListeners _events;
    int _framesToWait = 0; // until the player sees the hub
    bool isBannerShow = false;
};

} // namespace Kickvale
