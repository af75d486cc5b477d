#include "ui/widgets/RedPointTrigger.h"

#include "screen/Clips.h"
#include "ui/common/UIController.h"

namespace Kickvale {

void RedPointTrigger::Play(bool t) {
    if (t == flag) return;
    flag = canPlay = t;
}

// Does nothing without a ScreenPort, as when a screen is shown alone.
void RedPointTrigger::Update() {
    if (!canPlay || !ScreenPort::Find() || !UIController::Instance().IsHubSeen()) return;
    canPlay = false;
    PlayClip(_dot, engine::Clip::RedPoint);
}

} // namespace Kickvale
