#pragma once

#include "data/common/ScreenPort.h"
#include "engine/screen/ScreenFrame.h"
#include "framework/EventManager.h"

#include <any>
#include <string_view>

namespace Kickvale {

// The only way from the game to its screens: rules and managers raise "UIOpenPanel" [id, properties, whether it interrupts
// the player, whether it only reports, so that a held button leads on from it], "UIClosePanel" [id] and "UICloseAll" and
// never hold a screen.
class UIController : public Tavo::SceneSingleton<UIController>, public ScreenPort {
public:
    // At once, for the queues of result screens; everybody else raises the event. A screen that cannot be opened is
    // told to the log and with "UIOpenFailed" [id], so that whoever waits for its end goes on.
    bool OpenPanel(std::string_view screenId, const std::any& properties = {}) { return Open(screenId, &properties); }

    // What everybody uses stays: notices and toasts. All other screens are made anew when they are next opened.
    engine::Routine<> CloseScreens() override;

    // Null for a screen that was never opened.
    engine::ScreenBase* GetScreenById(std::string_view screenId) const { return uiFrame.GetScreenById(screenId); }
    bool IsPanelShow(std::string_view screenId) const { return uiFrame.IsPanelShow(screenId); }

    // Closes what the player has opened over the hub, but nothing that he still has to see or to answer.
    void HidePanels();

    // Whether something lies over the hub and its bar.
    bool IsHubCovered() const;
    const engine::ScreenBase* ShownResult() const; // of a turn, the uppermost; null when there is none

protected:
    void OnCreate() override;
    void OnUpdate() override;

private:
    bool Open(std::string_view screenId, const std::any* properties);
    void CheckBanner();

    engine::ScreenFrame uiFrame;
    Tavo::EventListeners _events;
    bool isBannerShow = false;
};

} // namespace Kickvale
