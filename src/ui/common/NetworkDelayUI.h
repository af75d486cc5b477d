#pragma once

#include "engine/screen/Display.h"
#include "ui/Screens.h"

#include <optional>

namespace Kickvale {

// Keeps the player waiting: a ring that turns and takes every touch until whoever opened it closes it.
class NetworkDelayUI : public Panel<NetworkDelayProperties> {
public:
    NetworkDelayUI();

    // How far it is, in a line below the ring.
    void ShowNetwordDelayText(std::string_view msg);

private:
    void OnPropertiesSet() override;
    void ShowAfterAll();
    void OnShown() override;
    void OnHide() override { _turning.Pause(); }
    void OnHidden() override;

    View circle{*this, "circle"};
    Button btn{*this, "btn"};
    Text processingText{*this, "processingText"};

    std::string _usualText = processingText.GetText(); // while nobody says how far it is
    Tween _turning, _patience, _brief;
    std::optional<engine::InputDelay> _delay;
    std::optional<engine::InputLock> _lock;
    bool canClose = false;
};

} // namespace Kickvale
