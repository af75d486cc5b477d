#pragma once

#include "coach/person/LevelSteps.h"
#include "framework/OrderedMap.h"
#include "persistence/IRecord.h"

#include <string>

namespace Kickvale {

// One of the coach's abilities.
struct CoachUserAbility : LevelSteps {
    int Id = 0; // CoachAbilityId

    int GetUpExp() const;     // what the next level takes
    float GetPercent() const; // the share of it that is done; 1 at the highest level
    std::string GetName() const;
    std::string GetKingName() const;
};

// The coach's abilities, each from level 1 to 150.
class CoachUserAbilityManager : public IRecord {
public:
    CoachUserAbilityManager();

    Tavo::OrderedMap<int, CoachUserAbility> AbilityDic;
    const CoachUserAbility* GetAbility(int id) const { return Tavo::Find(AbilityDic, id); }

    // True when the level rose.
    bool AddAbilityExp(int id, int addon, bool dispatch);

    // Levels.
    int GetAbilityLevel(int id) const; // 0 for an unknown ability
    int GetTotalAbilityLevel() const;
    float GetAveLevel() const;
    void SetAbilityLevel(int abilityId, int level);
    void Regist(const Tavo::OrderedMap<int, int>& abilityData); // what a new coach begins with

    // For the developer: id 0 stands for all abilities.
    void DevUpAbilityToLevel(int id, int targetLevel);

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
