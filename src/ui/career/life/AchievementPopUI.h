#pragma once

#include "engine/Routine.h"
#include "ui/Screens.h"

namespace Kickvale {

// Announces achievements one after another, over any screen. It leaves the keyboard to that screen.
class AchievementPopUI : public Window<> {
private:
    void OnShown() override;
    void OnHide() override;
    engine::Routine<> Announce();
    void Show(int achievementId);

    View popItem{*this, "popItem"}, cover{*this, "cover"}, pointText{*this, "pointText"};
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, desText{*this, "desText"};
    engine::RoutineId _run = 0;
    int _cutShort = 0; // the last achievement that the player had no time to read
};

} // namespace Kickvale
