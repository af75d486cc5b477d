#include "ui/widgets/RedPointTrigger.h"

#include "engine/screen/Clips.h"
#include "ui/common/UIController.h"

namespace Kickvale {

void RedPointTrigger::Play(bool t) {
    if (t == flag) return;
    flag = canPlay = t;
}

// A screen that is looked at alone has nothing over it and nobody who would know.
void RedPointTrigger::Update() {
    if (!canPlay || !ScreenPort::Find() || UIController::Instance().IsHubCovered()) return;
    canPlay = false;
    PlayClip(_dot, engine::Clip::RedPoint);
}

} // namespace Kickvale
