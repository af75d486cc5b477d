#include "ui/career/hub/PersonalMessageOSA.h"

#include "career/inbox/Inbox.h"
#include "career/person/Person.h"
#include "career/results/ScreenProperties.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

namespace {

// The screen that each kind of message opens. `isHandled`: opening it settles the message.
struct Answer {
    int type;
    std::string_view screen;
    bool isHandled = false;
};
constexpr Answer answers[] = {
    {MessageType::INJURED, ScreenIds::TreatmentUI},
    {MessageType::HP_NOT_ENOUGH, ScreenIds::PowerRecoveryUI, true},
    {MessageType::LOS_ANGELES_4AM, ScreenIds::LosAngeles4amUI},
    {MessageType::COACH_HP_NOT_ENOUGH, ScreenIds::CoachPowerRecoveryUI, true},
    {MessageType::COLLECTIVE_TALK, ScreenIds::CoachCollectiveTalkUI},
    {MessageType::LOCKER_ROOM_RIOT, ScreenIds::LockerRoomRiotUI},
    {MessageType::MEDICINE_MESSAGE, ScreenIds::ShopUI, true},
};

// Looks the message up again, because the inbox may have changed since the row was filled.
void Handle(Inbox& inbox, const UserMessage& shown) {
    for (UserMessage& message : inbox.MessageList)
        if (message.Type == shown.Type && message.Ctime == shown.Ctime && message.Message == shown.Message)
            return inbox.Handle(message);
}

void Open(Inbox& inbox, const UserMessage& message) {
    if (message.Type == MessageType::CONTRACT) {
        if (const Contract* offer = inbox.GetContract(message)) CareerMode::Current().OpenContract(*offer, {});
        return;
    }
    auto answer = std::find_if(std::begin(answers), std::end(answers),
                               [&](const Answer& answer) { return answer.type == message.Type; });
    if (answer == std::end(answers)) return;
    if (answer->isHandled) Handle(inbox, message);
    EventManager::Dispatch(EventConfig::UIOpenPanel, answer->screen);
    EventManager::Dispatch(EventConfig::RefreshMessage);
}

// Offers are urgent while there is no club, and the own club's offer always is, because it comes in the last weeks of
// the contract. Tiredness is urgent for a coach: without a nap he cannot lead the next match.
bool IsUrgent(const UserMessage& message, const Contract* offer) {
    if (offer) return offer->Type == ContractType::RENEWAL || !CareerMode::Current().Clubs().GetClub();
    return message.Type == MessageType::COACH_HP_NOT_ENOUGH;
}

MessageLine LineOf(Inbox& inbox, const UserMessage& message) {
    MessageLine line;
    line.text = message.Message;
    line.icon = inbox.GetIcon(message);
    if (message.GetShowType() != MessageShowType::FUNCTION) return line;
    line.answer = inbox.GetStateText(message);
    line.isOpen = inbox.GetState(message) == MessageState::INIT;
    const Contract* offer = inbox.GetContract(message);
    line.isGone = offer && offer->State != ContractState::INIT && offer->State != ContractState::AGREE;
    line.isUrgent = line.isOpen && IsUrgent(message, offer);
    line.open = [&inbox, message] { Open(inbox, message); };
    return line;
}

} // namespace

void PersonalMessageRow::Show(const MessageLine& message, int) {
    text.SetText(message.text);
    icon.SetPicture(message.icon);
    Set("open", message.isOpen);
    Set("isGone", message.isGone);
    Set("isUrgent", message.isUrgent);
    btn.Set("enterKey", message.takesEnter);
    btn.SetText(message.answer);
    btn.OnClick(message.open);
    stateText.SetText(message.answer);
}

void PersonalMessageOSA::SetData(Inbox& inbox, bool isSeen) {
    std::vector<MessageLine> lines;
    for (const UserMessage& message : inbox.MessageList) lines.push_back(LineOf(inbox, message));
    auto urgent = std::ranges::find(lines, true, &MessageLine::isUrgent);
    _isUrgent = urgent != lines.end();
    auto row = static_cast<int>(urgent - lines.begin());
    if (_isUrgent) urgent->takesEnter = true;
    _list.UpdateData(std::move(lines));
    if (_isUrgent) _list.Reveal(row);
    PlayAnimator(inbox, isSeen);
}

// While the player does not see the inbox, the rows of new messages stay empty.
void PersonalMessageOSA::PlayAnimator(Inbox& inbox, bool isSeen) {
    constexpr double Apart = 0.4; // seconds between two rows
    std::string news;
    for (const View& row : _list.VisibleRows()) {
        int index = _list.IndexOf(row);
        UserMessage& message = inbox.MessageList[size_t(index)];
        bool isNew = message.AnimatorState == MessageAnimatorState::Show, slides = isNew && isSeen;
        PlayClip(row, slides ? engine::Clip::Show : engine::Clip::Idle, slides ? Apart * index : 0);
        if (!isNew) continue;
        news += message.Message + "\n";
        if (isSeen) message.AnimatorState = MessageAnimatorState::Idle;
        else row.SetAlpha(0);
    }
    const bool wasWaiting = std::exchange(_hasUnseen, !isSeen && !news.empty());
    if (news.empty()) return;
    if (isSeen) AudioManager::Instance().PlaySound(SoundId::BIG_NEWS);
    // A screen reader says the same letter again when it comes a second time, but not when it has only waited.
    if (!wasWaiting) _hub.Set("news", "");
    _hub.Set("news", news);
}

} // namespace Kickvale
