#pragma once

#include "career/person/PersonState.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// What the coach has: money, stamina, salary.
class CoachUserModel : public IRecord, public PersonState {
public:
    int Salary = 0, SalaryBase = 0; // a week, and the base for raises
    int Honor = 0;                  // how many honours, for the save slots
    int ReincarnationCount = 0;     // careers before this one

    bool CanPlay() const; // whether the coach has the stamina to lead his side
    static int GetBattleHPSpend();
    void AddReincarnation(); // another coach continues this line

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
