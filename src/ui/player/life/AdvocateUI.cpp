#include "ui/player/life/AdvocateUI.h"

#include "player/training/AdvocateLogic.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<AdvocateUI> entry{ScreenIds::AdvocateUI};

} // namespace

AdvocateUI::AdvocateUI() : Panel(ScreenIds::AdvocateUI) {
    lowLevel.OnClick([] { AdvocateLogic::Cost(AdvocateType::Low); });
    midLevel.OnClick([] { AdvocateLogic::Cost(AdvocateType::Mid); });
    highLevel.OnClick([] { AdvocateLogic::Cost(AdvocateType::High); });
}

void AdvocateUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

} // namespace Kickvale
