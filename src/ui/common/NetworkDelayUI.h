#pragma once

#include "screen/Display.h"
#include "ui/Screens.h"

#include <optional>

namespace Kickvale {

// Keeps the player waiting: shows a turning ball and takes every touch, until the code that opened it closes it.
class NetworkDelayUI : public Panel<NetworkDelayProperties> {
public:
    NetworkDelayUI();

    // Shows the progress in a line below the ball.
    void ShowNetwordDelayText(std::string_view msg);

private:
    void OnPropertiesSet() override;
    void ShowBall();
    void OnShown() override;
    void OnHide() override { _turning.Pause(); }
    void OnHidden() override;

    View circle{*this, "circle"};
    Button btn{*this, "btn"};
    Text processingText{*this, "processingText"};

    std::string _usualText = processingText.GetText(); // shown while no progress is known
    Tween _turning, _patience, _brief;
    std::optional<engine::InputDelay> _delay;
    std::optional<engine::InputLock> _lock;
    bool canClose = false;
};

} // namespace Kickvale
