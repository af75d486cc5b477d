#pragma once

#include "persistence/records/TrainSaveData.h"

#include <string>
#include <vector>

namespace Kickvale {

class User;

// An ability, and the experience that it needs until the footballer is clearly stronger.
struct AbilityLosAngelesStruct {
    int Id = 0, TotalExp = 0;
};

// The training at four in the morning, for a footballer who was left out twice. The offer stands for four weeks, and after
// the training he is chosen more easily for three.
struct LosAngeles4am : LosAngelesTrain {
    bool IsEnd() const; // no offer stands, so a new one can be made
    bool IsOpen() const { return !IsEnd() && !IsHandle; }
    bool IsBuffEffect() const;

    static std::vector<AbilityLosAngelesStruct> FindAbilitys(const User& user); // that count in his line
    void SetTrainInfo(std::vector<AbilityLosAngelesStruct> abilitys, int exp);  // offers the three that need the least
    void BeginTrain();
    void CancelTrain();

    int GetRandAbility() const;
    std::string GetAbilitysName() const;
};

} // namespace Kickvale
