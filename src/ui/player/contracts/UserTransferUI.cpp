/*
 * A panel with one action: its button has the footballer's club manager trigger the change of
 * contract and then hides the panel. A sound plays whenever its properties are set.
 */
#include "ui/player/contracts/UserTransferUI.h"

#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserTransferUI> entry{ScreenIds::UserTransferUI};

} // namespace

// The answers open by themselves.
UserTransferUI::UserTransferUI() : Panel(ScreenIds::UserTransferUI) {
    confirmBtn.OnClick([this] {
        User::Instance().ClubManager->TriggerContractJobHopping();
        Hide();
    });
}

void UserTransferUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

} // namespace Kickvale
