#include "ui/career/contracts/UserTransferUI.h"

#include "ui/common/AudioManager.h"
#include "ui/common/CurrentClubs.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserTransferUI> entry{ScreenIds::UserTransferUI};

} // namespace

// The answers open by themselves.
UserTransferUI::UserTransferUI() : Panel(ScreenIds::UserTransferUI) {
    confirmBtn.OnClick([this] {
        CurrentClubs().TriggerContractJobHopping();
        Hide();
    });
}

void UserTransferUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

} // namespace Kickvale
