#pragma once

#include "career/person/PersonState.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// What the coach has.
class CoachUserModel : public IRecord, public PersonState {
public:
    int Salary = 0, SalaryBase = 0; // a week, and what raises are reckoned on
    int Honor = 0;                  // how many honours, for the save slots
    int ReincarnationCount = 0;     // careers before this one

    bool CanPlay() const; // lead his side in a match
    static int GetBattleHPSpend();
    void AddReincarnation(); // another coach will go on from here

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
