#pragma once

#include "engine/screen/ScreenFrame.h"
#include "framework/EventManager.h"

#include <any>
#include <string_view>

namespace Kickvale {

// The only way from the game to its screens: rules and managers raise "UIOpenPanel" [id, properties], "UIClosePanel"
// [id] and "UICloseAll" and never hold a screen.
class UIController : public Tavo::SceneSingleton<UIController> {
public:
    // At once, for the queues of result screens; everybody else raises the event.
    void OpenPanel(std::string_view screenId, const std::any& properties = {});

    // Null for a screen that was never opened.
    engine::ScreenBase* GetScreenById(std::string_view screenId) const { return uiFrame.GetScreenById(screenId); }
    bool IsPanelShow(std::string_view screenId) const { return uiFrame.IsPanelShow(screenId); }

    // Whether something lies over the hub and its bar.
    bool IsHubCovered() const;

protected:
    void OnStart() override;
    void OnUpdate() override;

private:
    void CheckBanner();

    engine::ScreenFrame uiFrame;
    Tavo::EventListeners _events;
    bool isBannerShow = false;
};

} // namespace Kickvale
