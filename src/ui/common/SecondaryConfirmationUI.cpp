/*
 * Keeps questions in a queue whose front is the one on screen. OnPropertiesSet files each new
 * question and shows it if it lands in front. The buttons only record the answer in ConfirmState
 * and start hiding. OnHidden then removes the answered question, asks the waiting ones again
 * through the panel event, and runs the chosen action last.
 */
#include "ui/common/SecondaryConfirmationUI.h"

#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

SecondaryConfirmationProperties Question() {
    SecondaryConfirmationProperties question;
    question.title = "New contract";
    question.speaker = "agent";
    question.description =
        "Sign with <b>Harbour Rovers</b> for three years?\nYou cannot leave before the summer of 2029.";
    return question;
}

SecondaryConfirmationProperties Danger() {
    return {.description = "<b>Tom Ashford</b>, Harbour Rovers\nDelete this career for good?",
            .destroys = true,
            .speaker = "Sprites/Bust/4/Sprites/ClubIcon/103101"};
}

SecondaryConfirmationProperties Notice() {
    SecondaryConfirmationProperties notice;
    notice.title = "Connection lost";
    notice.speaker = "Sprites/Object/silence";
    notice.description = "Nobody answers. Please check your connection, and try again in a moment.";
    notice.type = SecondaryConfirmationProperties::Type::NoCancel;
    return notice;
}

const ScreenEntry<SecondaryConfirmationUI> entry{ScreenIds::SecondaryConfirmationUI, Question, Danger, Notice};

} // namespace

SecondaryConfirmationUI::SecondaryConfirmationUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    confirmBtn2.OnClick([this] { OnConfirm(); });
    cancelBtn.OnClick([this] { OnClose(); });
    closeBtn.OnClick([this] { OnClose(); });
}

bool SecondaryConfirmationUI::IsAsking(std::string_view topic) const {
    // After a click the question stays in front until OnHidden, so the state has to be checked as
    // well as the topic.
    return !_questions.empty() && _questions.front().topic == topic && ConfirmState == None;
}

void SecondaryConfirmationUI::TakeBack(std::string_view topic) {
    // Hides with the state still None, so OnHidden runs neither action but still passes on the
    // waiting questions.
    if (IsAsking(topic)) return Hide();
    auto waiting = std::ranges::find(_questions, topic, &SecondaryConfirmationProperties::topic);
    // The front one is left alone here: it has been answered, and OnHidden still needs it.
    if (waiting != _questions.end() && waiting != _questions.begin()) _questions.erase(waiting);
}

void SecondaryConfirmationUI::OnPropertiesSet() {
    const SecondaryConfirmationProperties& question = Properties();
    auto place = std::ranges::find_if(_questions, [&](const SecondaryConfirmationProperties& one) {
        bool isSame = one.title == question.title && one.description == question.description;
        // Topics count only if set. Otherwise all questions without one would be the same.
        return isSame || (!question.topic.empty() && one.topic == question.topic);
    });
    // The new question takes the old one's place: with A, B and C in the queue, a second B goes
    // back between A and C. One that is not found goes to the end.
    if (place != _questions.end()) place = _questions.erase(place);
    if (question.goesFirst) place = _questions.begin();
    place = _questions.insert(place, question);
    if (place == _questions.begin()) ShowQuestion();
}

void SecondaryConfirmationUI::ShowQuestion() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    ConfirmState = None;
    const SecondaryConfirmationProperties& question = _questions.front();
    bool isNormal = question.type == SecondaryConfirmationProperties::Type::Normal;
    titleText.SetText(question.title.empty() ? Lang::GetNoticeTitle() : question.title);
    Set("hasOwnTitle", !question.title.empty());
    desText.SetText(question.description);
    confirmBtn.SetActive(isNormal);
    cancelBtn.SetActive(isNormal);
    closeBtn.SetActive(isNormal);
    confirmBtn2.SetActive(!isNormal);
    Set("destroys", question.destroys);
    Set("asksFact", question.asksFact);
    Set("speaker", question.speaker);
    if (question.interrupts) Interrupt();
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
    SecondaryConfirmationProperties answered = std::move(_questions.front());
    _questions.pop_front();
    std::function<void()> action;
    if (ConfirmState == Confirmed) action = answered.confirmAction;
    if (ConfirmState == Cancelled) action = answered.cancelAction;
    ConfirmState = None;
    // The queue is emptied first, because each event can bring its question back into _questions
    // through OnPropertiesSet, where the first to arrive is shown.
    for (SecondaryConfirmationProperties& waiting : std::exchange(_questions, {}))
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(waiting));
    // Empty if the question was taken back, or has no action for this answer.
    if (action) action();
}

} // namespace Kickvale
