#pragma once

#include "career/inbox/Inbox.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The coach's inbox.
class CoachUserMessageManager : public Inbox, public IRecord {
public:
    void AddMessage(UserMessage message) override;
    void OnTimeChange() override;

    using Inbox::LoadData;
    bool LoadData() override;
    void Save() override;
    void SaveData() override { IRecord::SaveData(); }

protected:
    const Contract* FindContract(int id) const override;
    bool IsOpen(const UserMessage& message) const override;
};

} // namespace Kickvale
