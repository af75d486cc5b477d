#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/PlayerConfig.h"
#include "persistence/records/UserSaveData.h"
#include "player/person/UserAbility.h"

#include <vector>

namespace Kickvale {

// The footballer's abilities: those of his position, by id.
class UserAbilityManager {
public:
    Tavo::OrderedMap<int, UserAbility> AbilityDic;

    void Init(int position);
    void AddAbility(int id) { AbilityDic.try_emplace(id, id); }
    UserAbility* GetAbility(int id) { return Tavo::Find(AbilityDic, id); }
    const UserAbility* GetAbility(int id) const { return Tavo::Find(AbilityDic, id); }

    // True when the level rose. An ability that the footballer lacks gets no experience.
    bool AddAbilityExp(int id, int addon, bool dispatch);

    // Levels.
    int GetAbilityLevel(int id) const; // 0 when the footballer lacks it
    int GetTotalAbilityLevel() const;
    double GetAveLevel() const;
    int GetEnduranceLevel() const { return GetAbilityLevel(AbilityId::ENDURANCE); }
    int GetWillpowerLevel() const { return GetAbilityLevel(AbilityId::WILL_POWER); }
    std::vector<AbilityMin> GetAbilityList() const;

    // Takes over what a retired footballer hands on: levels by ability.
    void RebornInit(const Tavo::OrderedMap<int, int>& levels);

    // For the developer: id 0 stands for all abilities.
    void DevUpAbilityToLevel(int id, int targetLevel);

    void LoadData(const AbilitySaveData& data);
    AbilitySaveData PackData() const;
};

} // namespace Kickvale
