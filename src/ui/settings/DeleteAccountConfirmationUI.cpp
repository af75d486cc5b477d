#include "ui/settings/DeleteAccountConfirmationUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"

#include <QString>

namespace Kickvale {

namespace {

const ScreenEntry<DeleteAccountConfirmationUI> entry{ScreenIds::DeleteAccountConfirmationUI};

constexpr const char* Word = "delete"; // in every language: it must be typed on any keyboard

} // namespace

DeleteAccountConfirmationUI::DeleteAccountConfirmationUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    for (const Button& button : {cancelBtn, closeBtn})
        button.OnClick([this] {
            ConfirmState = Cancelled;
            Hide();
        });
}

void DeleteAccountConfirmationUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    ConfirmState = None;
    deleteWarningText.SetText(Lang::Get(LangID::DeleteAccountWarning));
    deleteConfirmText.SetText(Lang::Get(LangID::DeleteConfirmWarning));
    deleteInput.SetText("");
}

void DeleteAccountConfirmationUI::OnConfirm() {
    if (QString::fromStdString(deleteInput.GetText()).trimmed() != Word)
        return EventManager::Dispatch(
            EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
            SecondaryConfirmationProperties{.description = Lang::Get(LangID::DeleteAccountInputTip),
                                            .type = SecondaryConfirmationProperties::Type::NoCancel,
                                            .speaker = {}});
    ConfirmState = Confirmed;
    Hide();
}

void DeleteAccountConfirmationUI::OnHidden() {
    std::function<void()> action = Properties().confirmAction;
    if (std::exchange(ConfirmState, None) == Confirmed && action) action();
}

} // namespace Kickvale
