/*
 * Shows one routine training with its levels and buttons, and flashes a level just reached.
 */
#include "ui/career/training/TrainItem.h"

#include "screen/Clips.h"

namespace Kickvale {

void TrainItem::Show(const RoutineLine& routine, int) {
    icon.SetPicture(routine.picture);
    nameText.SetText(routine.name);
    Set("abilities", routine.abilities);
    progressList.Set("reached", routine.clubLevel);
    progressList.Set("added", routine.userLevel);
    addBtn.SetInteractable(routine.canAdd);
    addBtn.OnClick(routine.add);
    delBtn.SetInteractable(routine.clubLevel + routine.userLevel > 0);
    delBtn.OnClick(routine.del);
}

void TrainItem::Flash(int level) {
    std::vector<View> pips = progressList.Children(); // the last child is the Repeater
    // Levels count from 1: with 6 children, levels 1 to 5 pass, and level 5 flashes index 4.
    if (level < 1 || size_t(level) >= pips.size()) return;
    PlayClip(pips[size_t(level) - 1], engine::Clip::Flash);
    // Stops an earlier fade, which would otherwise go on changing the alpha.
    Tween::KillAll(backAnim);
    backAnim.SetAlpha(0);
    Fade(backAnim, From(1), 0.5).Play();
}

} // namespace Kickvale
