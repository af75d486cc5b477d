#include "ui/settings/DeleteAccountConfirmationUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<DeleteAccountConfirmationUI> entry{ScreenIds::DeleteAccountConfirmationUI};

constexpr const char* Word = "delete"; // in every language: it must be typed on any keyboard

} // namespace

DeleteAccountConfirmationUI::DeleteAccountConfirmationUI() {
    Set("word", Word);
    confirmBtn.OnClick([this] {
        ConfirmState = Confirmed;
        Hide();
    });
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
    deleteConfirmText.SetText(Lang::Get(LangID::DeleteConfirmWarning, {{"Word", Word}}));
    deleteInput.SetText("");
}

void DeleteAccountConfirmationUI::OnHidden() {
    std::function<void()> action = Properties().confirmAction;
    if (std::exchange(ConfirmState, None) == Confirmed && action) action();
}

} // namespace Kickvale
