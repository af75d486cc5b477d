/*
 * Keeps the user's messages and the world news in two lists and works out what each should show.
 * AddMessage sorts a message into its list; once a turn OnTimeChange drops what has lapsed and
 * picks the news on display. For offers, talks and tiredness, GetState derives the state from the
 * career as it is now, so a row changes without anyone writing to it. The class reads
 * GameTime::NowTime and Person::Current(), so both must be set before messages are added or a turn
 * is run.
 */
#include "career/inbox/Inbox.h"

#include "career/inbox/InboxMessages.h"
#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/MessageConfig.h"
#include "framework/EventManager.h"

#include <map>

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr int64_t NewsAhead = 14 * GameConst::DAY;

bool IsOver(const UserMessage& message) { return GameTime::NowTime >= message.GetRemoveTime(); }
bool IsTired() { return Person::Current()->GetHP() < GameConst::HP_CHECK_FOR_VIDEO; }

// After the last match of his career the user has nothing to answer, and no ban matters.
bool IsTooLate(const UserMessage& message) {
    bool isForNextMatch = message.GetShowType() == MessageShowType::FUNCTION || message.Type == MessageType::BAN ||
                          message.Type == MessageType::COACH_YELLOW_CARD;
    return isForNextMatch && Person::Current()->Days().HasPlayedLastMatch();
}

} // namespace

void Inbox::AddMessage(UserMessage message) {
    if (message.Message.empty() || IsTooLate(message)) return;
    if (message.Type == MessageType::WORLD) {
        WorldMessageList.push_back(std::move(message));
        return;
    }
    message.AnimatorState = MessageAnimatorState::Show;
    // Inserting at the front keeps the newest first, which CheckRemoveMessage relies on. It also
    // moves the other messages, so a reference into the list does not survive a call.
    MessageList.insert(MessageList.begin(), std::move(message));
}

void Inbox::TakeBack(int type) {
    // Matches the exact clock value, so it works only until the clock moves, and removes each
    // message of the type with that time.
    std::erase_if(MessageList, [type](const UserMessage& message) {
        return message.Type == type && message.Ctime == GameTime::NowTime;
    });
}

void Inbox::OnTimeChange() {
    CheckRemoveMessage();
    CheckWordMessage();
}

void Inbox::CheckTired(UserMessage notice) {
    if (!IsTired() || GameTime::NowTime < SendHpMessageTime + GameConst::WEEK) return;
    // The time is set even if AddMessage then drops the notice, so the next one is at least a week
    // away either way.
    SendHpMessageTime = GameTime::NowTime;
    AddMessage(std::move(notice));
}

// A message that leads to an offer stays as long as the offer is open, and one that leads to the doctor until the injury
// is treated or healed. Of those about a talk or unrest only the newest stays: the older ones lead to the same.
void Inbox::CheckRemoveMessage() {
    std::map<int, int64_t> newest; // by type
    // emplace keeps the first entry of a type, and the list begins with the newest, so older
    // messages do not overwrite it.
    for (const UserMessage& message : MessageList) newest.emplace(message.Type, message.Ctime);
    auto stays = [&](const UserMessage& message) {
        switch (message.Type) {
        case MessageType::CONTRACT:
        case MessageType::LOS_ANGELES_4AM:
            // GetState answers INIT for every plain text, so without the test for FUNCTION such a
            // message would never be removed.
            return message.GetShowType() == MessageShowType::FUNCTION && GetState(message) == MessageState::INIT;
        case MessageType::COLLECTIVE_TALK:
        case MessageType::LOCKER_ROOM_RIOT:
            return message.Ctime == newest[message.Type] && GetState(message) == MessageState::INIT;
        case MessageType::INJURED: return message.State == MessageState::INIT && !HasRecovered();
        default: return false;
        }
    };
    auto isOver = [&](const UserMessage& message) {
        // IsTooLate removes a message at once, even within its lifetime; the exceptions in stays
        // count only for one whose time is up.
        return IsTooLate(message) || (IsOver(message) && !stays(message));
    };
    if (std::erase_if(MessageList, isOver) > 0) EventManager::Dispatch(EventConfig::RemoveMessage);
}

// Does not repeat the piece that is shown while there is another one.
void Inbox::CheckWordMessage() {
    std::erase_if(WorldMessageList, IsOver);
    XShakeBucket<UserMessage> news;
    auto add = [&](const UserMessage& message) {
        // Table news is built anew on each turn, so the pieces are compared by text.
        bool isKnown = ShowWorldMessage && ShowWorldMessage->Message == message.Message;
        if (!isKnown) news.AddItem(1, message);
    };
    for (const UserMessage& message : WorldMessageList) add(message);
    // A row runs from 14 days before its time up to that time, both ends included: one for day 100
    // can be drawn from day 86 to day 100.
    for (const WorldMessageConfig& row : ConfigList<WorldMessageConfigTable>())
        if (row.Time - NewsAhead <= GameTime::NowTime && GameTime::NowTime <= row.Time)
            add(ConfigWorldMessage(row.Content()));
    if (news.GetCount() > 0) ShowWorldMessage = news.GetOne();
    if (ShowWorldMessage) EventManager::Dispatch(EventConfig::NewWorldMessage, *ShowWorldMessage);
}

int Inbox::GetState(const UserMessage& message) const {
    auto open = [](bool isOpen) { return isOpen ? MessageState::INIT : MessageState::HANDLED; };
    switch (message.GetShowType()) {
    case MessageShowType::TEXT: return MessageState::INIT;
    case MessageShowType::WORLD: return MessageState::HANDLED;
    }
    // A retired user can no longer answer, so what is still open shows as handled; other stored
    // states go on to the switch.
    if (message.State == MessageState::INIT && Person::Current()->HasRetired()) return MessageState::HANDLED;
    switch (message.Type) {
    case MessageType::CONTRACT: {
        // The contract decides, not the message: an offer that is answered or no longer found
        // reads as handled.
        const Contract* contract = GetContract(message);
        return open(contract && contract->State == ContractState::INIT);
    }
    case MessageType::LOS_ANGELES_4AM:
    case MessageType::COLLECTIVE_TALK:
    case MessageType::LOCKER_ROOM_RIOT: return open(IsOpen(message));
    case MessageType::HP_NOT_ENOUGH:
    // Closes by itself when the user has rested, and opens again if he tires before the message is
    // handled or removed.
    case MessageType::COACH_HP_NOT_ENOUGH: return open(message.State == MessageState::INIT && IsTired());
    default: return message.State;
    }
}

std::string Inbox::GetStateText(const UserMessage& message) const {
    if (message.GetShowType() != MessageShowType::FUNCTION) return Lang::Get(LangID::None);
    switch (GetState(message)) {
    case MessageState::INIT: return Lang::Get(LangID::NeedProcesse);
    case MessageState::RECOVERY: return Lang::Get(LangID::Revoeried);
    default: return Lang::Get(LangID::Processed);
    }
}

std::string Inbox::GetIcon(const UserMessage& message) const {
    auto ofClub = [](int clubId) {
        const ClubConfig* club = FindConfig<ClubConfigTable>(clubId);
        return club ? fmt::format("{}{}", ResPath::CLUB_ICON, club->icon) : std::string();
    };
    switch (message.Type) {
    case MessageType::WORLD: return {};
    case MessageType::REFUSE_RENEW: return ofClub(message.Param);
    case MessageType::CONTRACT:
        if (const Contract* offer = GetContract(message)) return ofClub(offer->ClubId);
        break;
    case MessageType::COACH_HP_NOT_ENOUGH:
        return fmt::format("{}{}", ResPath::MESSAGE_ICON, MessageType::HP_NOT_ENOUGH);
    }
    return fmt::format("{}{}", ResPath::MESSAGE_ICON, message.Type);
}

const Contract* Inbox::GetContract(const UserMessage& message) const {
    return message.Type == MessageType::CONTRACT ? FindContract(message.Param) : nullptr;
}

bool Inbox::CheckRecovery(const UserMessage& message) const {
    // Once set, the stored state is final, so a later injury does not change an older message.
    // Only an open one asks about the last injury.
    if (message.State != MessageState::INIT) return message.State == MessageState::RECOVERY;
    return HasRecovered();
}

void Inbox::SetState(UserMessage& message, int state) {
    message.State = state;
    SaveData();
}

void Inbox::SetInjuredState(int state) {
    // Changes only open messages: after HandleInjuredMessage a message stays handled when the
    // recovery is reported. Each change calls SaveData, and the event goes out even if nothing
    // changed.
    for (UserMessage& message : MessageList)
        if (message.Type == MessageType::INJURED && message.State == MessageState::INIT) SetState(message, state);
    EventManager::Dispatch(EventConfig::RefreshMessage);
}

MessageManagerSaveData Inbox::PackData() const {
    MessageManagerSaveData data;
    data.MessageList.assign(MessageList.begin(), MessageList.end());
    data.WorldMessageList.assign(WorldMessageList.begin(), WorldMessageList.end());
    if (ShowWorldMessage) data.ShowWorldMessage = *ShowWorldMessage;
    data.SendHpMessageTime = SendHpMessageTime;
    return data;
}

void Inbox::LoadData(const MessageManagerSaveData& data) {
    auto load = [](const std::vector<MessageSaveData>& from, std::vector<UserMessage>& to) {
        // Appends without clearing, so both lists must be empty before a load. The order is kept,
        // and records with an unknown type are left out.
        for (const MessageSaveData& saved : from)
            if (auto message = CreateMessageFromSaveData(saved)) to.push_back(std::move(*message));
    };
    load(data.MessageList, MessageList);
    load(data.WorldMessageList, WorldMessageList);
    if (data.ShowWorldMessage) ShowWorldMessage = CreateMessageFromSaveData(*data.ShowWorldMessage);
    SendHpMessageTime = data.SendHpMessageTime;
}

std::optional<UserMessage> Inbox::CreateMessageFromSaveData(const MessageSaveData& data) {
    constexpr int nothing = 21; // no message has this type
    if (data.Type < MessageType::CONTRACT || data.Type > MessageType::LAST || data.Type == nothing) return {};
    UserMessage message{data};
    if (message.Type == MessageType::WORLD) message.Lifetime = NewsLifetime;
    return message;
}

void Inbox::Dispose() {
    MessageList.clear();
    WorldMessageList.clear();
}

} // namespace Kickvale
