/*
 * Lets the player change the name and badge of his club for one price. Typing, choosing a badge
 * and a change of coins all lead to UpdateConfirm, which alone decides whether the button works.
 * OnConfirm checks the input and starts Change, which waits for the verdict on the name before it
 * asks the session to make the change.
 */
#include "ui/versus/home/VersusChangeNameUI.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "platform/TTContentVerify.h"
#include "ui/common/AudioManager.h"
#include "ui/start/CreationForm.h"
#include "versus/VersusSession.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusChangeNameUI> entry{ScreenIds::VersusChangeNameUI};

VersusUser& Me() { return VersusUser::Instance(); }

} // namespace

VersusChangeNameUI::VersusChangeNameUI() {
    Button(*this, "rdNameBtn").OnClick([this] {
        AudioManager::Instance().PlaySound(SoundId::DICE_ROLL);
        nameInputField.SetText(RandomNameLogic::GetOneClubName());
    });
    nameInputField.OnChange("text", [this] { UpdateConfirm(); });
    _badges.OnSelect([this] { UpdateConfirm(); });
    confirmBtn.OnClick([this] { OnConfirm(); });
    Listen(EventConfig::VersusMoneyCoinChanged, [this] { UpdateConfirm(); });
}

void VersusChangeNameUI::OnPropertiesSet() {
    nameInputField.SetText(Me().ClubName());
    // Read back from the field, so it holds the text as the field gives it.
    _shownName = nameInputField.GetText();
    _badges.Show(Me().ClubIconAsInt());
    UpdateConfirm();
}

// The button works only when something has changed, so that the player cannot pay without a change.
void VersusChangeNameUI::UpdateConfirm() {
    bool isChanged = HasTyped() || _badges.Icon() != Me().ClubIconAsInt();
    bool canPay = Me().ShowCoin() >= VersusSession::ChangeNamePrice;
    confirmBtn.Set("price", VersusSession::ChangeNamePrice);
    confirmBtn.Set("lacking", !canPay);
    confirmBtn.SetInteractable(isChanged && canPay);
}

void VersusChangeNameUI::OnConfirm() {
    // An untouched name skips ReadName, so that a new badge alone can be bought. An empty result
    // ends the attempt.
    std::string name = HasTyped() ? CreationForm::ReadName(nameInputField) : Me().ClubName();
    if (name.empty()) return;
    if (Me().ShowCoin() < VersusSession::ChangeNamePrice) return ErrorTips::Show(LangID::VersusCoinNotEnough2);
    // Disabled before the wait, so that a second click does not start another change.
    confirmBtn.SetInteractable(false);
    Start(Change(std::move(name)));
}

engine::Routine<> VersusChangeNameUI::Change(std::string name) {
    bool isRefused = co_await TTContentVerify::Refuses(name);
    // Gives the button back by the usual rule, as the panel stays open when the name is refused or
    // the change fails.
    UpdateConfirm();
    if (isRefused) ErrorTips::Show(LangID::ErrorNameIllegal);
    else if (VersusSession::Instance().ChangeName(name, _badges.Icon())) Hide();
}

} // namespace Kickvale
