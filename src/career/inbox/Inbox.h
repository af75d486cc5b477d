#pragma once

#include "persistence/records/Contract.h"
#include "world/UserMessage.h"

#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

// The inbox of a career: what the user is told, and the news of the world.
class Inbox {
public:
    virtual ~Inbox() = default;

    std::vector<UserMessage> MessageList;        // for the user, the newest first
    std::vector<UserMessage> WorldMessageList;   // news, the oldest first
    std::optional<UserMessage> ShowWorldMessage; // the piece of news that is shown
    int64_t SendHpMessageTime = 0;               // when the user was last told that he is tired

    // Drops a message without a text, and after the last match of the career also questions and bans. The caller must
    // save the career.
    virtual void AddMessage(UserMessage message);
    void TakeBack(int type); // today's message, before the user has seen it

    // Called once a turn: removes old messages and changes the news.
    virtual void OnTimeChange();
    void CheckTired(UserMessage notice); // tells the user once a week at most

    // How a row of the feed shows a message. A message about an offer has the state of that offer.
    int GetState(const UserMessage& message) const; // MessageState
    std::string GetStateText(const UserMessage& message) const;
    std::string GetIcon(const UserMessage& message) const;
    const Contract* GetContract(const UserMessage& message) const; // the offer that it is about, or null
    bool CheckRecovery(const UserMessage& message) const;          // the injury that it tells of has healed

    // The user has dealt with it.
    void Handle(UserMessage& message) { SetState(message, MessageState::HANDLED); }
    void HandleInjuredMessage() { SetInjuredState(MessageState::HANDLED); }
    void HandleInjuredMessageRecovery() { SetInjuredState(MessageState::RECOVERY); }

    MessageManagerSaveData PackData() const;
    void LoadData(const MessageManagerSaveData& data);
    void Dispose();

    // Empty for an unknown type.
    static std::optional<UserMessage> CreateMessageFromSaveData(const MessageSaveData& data);

protected:
    // What the inbox asks of its career.
    virtual const Contract* FindContract(int) const { return nullptr; }
    virtual bool IsOpen(const UserMessage&) const { return false; } // the user can still act on it
    virtual bool HasRecovered() const { return true; }              // from the user's last injury
    virtual void SaveData() = 0;

private:
    void CheckRemoveMessage();
    void CheckWordMessage();
    void SetState(UserMessage& message, int state);
    void SetInjuredState(int state);
};

} // namespace Kickvale
