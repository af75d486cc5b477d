#pragma once

#include "engine/core/Routine.h"
#include "ui/Screens.h"

namespace Kickvale {

// Announces achievements one after another, as soon as nothing lies over the hub. It lets every touch through.
class AchievementPopUI : public Window<> {
private:
    void OnShown() override;
    void OnHide() override;
    engine::Routine<> Announce();
    void Show(int achievementId);

    View popItem{*this, "popItem"}, pointText{*this, "pointText"};
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, desText{*this, "desText"};
    engine::RoutineId _run = 0;
    int _cutShort = 0; // the last achievement that the player had no time to read
};

} // namespace Kickvale
