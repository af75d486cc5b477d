/*
 * Sends a typed code to RedeemService and tells the player the outcome. OnConfirm hands over the
 * code, and the answer ends in OnReply, a free function that reaches the screen only through
 * events. Success closes the screen and shows a tip; any other status opens a dialog above it.
 */
#include "ui/settings/RedeemUI.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "framework/TableRow.h"
#include "platform/wallet/RedeemService.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<RedeemUI> entry{ScreenIds::RedeemUI};

using Status = RedeemService::Status;

void OnReply(int status) {
    if (status == Status::Redeemed) {
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RedeemUI);
        return ErrorTips::Show(LangID::RedeemSuccess);
    }
    // Any status without a text of its own is reported as a network error. The number in brackets
    // after the text still tells such cases apart.
    LangID reason = status == Status::Used      ? LangID::ErrorRedeemIsUsed
                    : status == Status::Invalid ? LangID::ErrorInvalidRedeem
                                                : LangID::ErrorNetWork;
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = fmt::format("{}[{}]", Lang::Get(reason), status),
                                        .type = SecondaryConfirmationProperties::Type::NoCancel,
                                        .speaker = {}});
}

} // namespace

RedeemUI::RedeemUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    cancelBtn.OnClick([this] { Hide(); });
}

void RedeemUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

// When the answer comes, the screen may be closed or even deleted, so the callback does not use it.
void RedeemUI::OnConfirm() {
    std::string code(Tavo::TrimCell(redeemCodeText.GetText()));
    if (code.empty()) return;
    // Off until the answer comes, so a second click can't send the code again. Both the callback
    // and the refusal below have to turn it on again.
    confirmBtn.SetInteractable(false);
    bool isSent = RedeemService::Instance().Redeem(code, [button = confirmBtn](int status) {
        button.SetInteractable(true);
        OnReply(status);
    });
    if (!isSent) confirmBtn.SetInteractable(true); // the last one is still on its way
}

} // namespace Kickvale
