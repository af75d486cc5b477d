/*
 * Asks other clubs for offers through `TriggerContractJobHopping` once the player confirms, then
 * hides; opening the page only plays a sound.
 */
#include "ui/career/contracts/UserTransferUI.h"

#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserTransferUI> entry{ScreenIds::UserTransferUI};

} // namespace

UserTransferUI::UserTransferUI() {
    confirmBtn.OnClick([this] {
        CareerMode::Current().Clubs().TriggerContractJobHopping();
        Hide();
    });
}

void UserTransferUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

} // namespace Kickvale
