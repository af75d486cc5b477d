#pragma once

#include "persistence/IRecord.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

// What the coach has: money, stamina, salary. All of it is saved.
class CoachUserModel : public IRecord, public CoachUserSave {
public:
    bool CanPlay() const; // whether the coach has the stamina to lead his side
    static int GetBattleHPSpend();
    void AddReincarnation(); // another coach continues this line

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
