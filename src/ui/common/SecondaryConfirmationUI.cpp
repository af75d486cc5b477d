#include "ui/common/SecondaryConfirmationUI.h"

#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

SecondaryConfirmationProperties Question() {
    SecondaryConfirmationProperties question;
    question.title = "New contract";
    question.description =
        "Sign with <b>Harbour Rovers</b> for three years?\nYou cannot leave before the summer of 2029.";
    return question;
}

SecondaryConfirmationProperties Notice() {
    SecondaryConfirmationProperties notice;
    notice.title = "Connection lost";
    notice.description = "The match day cannot start without an answer from the league's office. [107]";
    notice.type = SecondaryConfirmationProperties::Type::NoCancel;
    return notice;
}

const ScreenEntry<SecondaryConfirmationUI> entry{ScreenIds::SecondaryConfirmationUI, Question, Notice};

} // namespace

SecondaryConfirmationUI::SecondaryConfirmationUI() : Panel(ScreenIds::SecondaryConfirmationUI) {
    confirmBtn.OnClick([this] { OnConfirm(); });
    confirmBtn2.OnClick([this] { OnConfirm(); });
    cancelBtn.OnClick([this] { OnClose(); });
    closeBtn.OnClick([this] { OnClose(); });
}

void SecondaryConfirmationUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    ConfirmState = None;
    titleText.SetText(Properties().title);
    desText.SetText(Properties().description);
    bool isNormal = Properties().type == SecondaryConfirmationProperties::Type::Normal;
    confirmBtn.SetActive(isNormal);
    cancelBtn.SetActive(isNormal);
    closeBtn.SetActive(isNormal);
    confirmBtn2.SetActive(!isNormal);
}

void SecondaryConfirmationUI::OnConfirm() {
    if (ConfirmState != Cancelled) ConfirmState = Confirmed;
    Hide();
}

void SecondaryConfirmationUI::OnClose() {
    ConfirmState = Cancelled;
    Hide();
}

void SecondaryConfirmationUI::OnHidden() {
    std::function<void()> action;
    if (ConfirmState == Confirmed) action = Properties().confirmAction;
    if (ConfirmState == Cancelled) action = Properties().cancelAction;
    ConfirmState = None;
    if (action) action();
}

} // namespace Kickvale
