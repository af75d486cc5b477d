/*
 * Holds back an account deletion until the player has typed the right word and the dialog is gone.
 * The buttons don't run anything themselves: they record the choice in ConfirmState and hide the
 * dialog, and OnHidden then acts on that record. OnPropertiesSet clears the record and the field,
 * so a word typed last time can't confirm the next deletion.
 */
#include "ui/settings/DeleteAccountConfirmationUI.h"

#include "data/constants/LangID.h"
#include "framework/TableRow.h"
#include "ui/common/AudioManager.h"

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
    deleteConfirmText.SetText(Lang::Get(LangID::DeleteConfirmWarning, {{"Word", Word}}));
    deleteInput.SetText("");
}

// A wrong word deletes nothing, and stays in its field.
void DeleteAccountConfirmationUI::OnConfirm() {
    if (Tavo::TrimCell(deleteInput.GetText()) != Word)
        return EventManager::Dispatch(
            EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
            SecondaryConfirmationProperties{.description = Lang::Get(LangID::DeleteAccountInputTip, {{"Word", Word}}),
                                            .type = SecondaryConfirmationProperties::Type::NoCancel});
    ConfirmState = Confirmed;
    Hide();
}

void DeleteAccountConfirmationUI::OnHidden() {
    // The action is copied first, so the call doesn't depend on the properties staying as they are
    // while it runs. Resetting ConfirmState in the same step means one confirmation runs it once,
    // and an empty action is skipped.
    std::function<void()> action = Properties().confirmAction;
    if (std::exchange(ConfirmState, None) == Confirmed && action) action();
}

} // namespace Kickvale
