#pragma once

#include "career/inbox/Inbox.h"

namespace Kickvale {

// The footballer's inbox. It is part of his record.
class UserMessageManager : public Inbox {
protected:
    const Contract* FindContract(int id) const override;
    bool IsOpen(const UserMessage& message) const override;
    bool HasRecovered() const override;
    void SaveData() override;
};

} // namespace Kickvale
