#pragma once

#include "framework/Record.h"

namespace Kickvale {

// One message of an inbox, with its text as it was composed.
struct MessageSaveData {
    std::string Message;
    int Type = 0; // MessageType
    int64_t Ctime = 0;
    int Param = 0; // the offer, or the club, that a message is about
    int State = 0; // MessageState

    NAMED_RECORD((0, Message)(1, Type)(2, Ctime)(3, Param)(4, State).Dropped(5))
};

struct MessageManagerSaveData {
    std::vector<MessageSaveData> MessageList;      // newest first
    std::vector<MessageSaveData> WorldMessageList; // oldest first
    std::optional<MessageSaveData> ShowWorldMessage;
    int64_t SendHpMessageTime = 0;

    NAMED_RECORD((0, MessageList)(1, WorldMessageList)(2, ShowWorldMessage)(3, SendHpMessageTime))
};

} // namespace Kickvale
