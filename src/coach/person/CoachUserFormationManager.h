#pragma once

#include "coach/person/LevelSteps.h"
#include "framework/OrderedMap.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// How well the coach knows each formation, from 1 to 30. He learns one by playing it.
class CoachUserFormationManager : public IRecord {
public:
    CoachUserFormationManager();

    Tavo::OrderedMap<int, LevelSteps> FormationDic;
    int GetLevel(int formationId) const;
    int GetMaxLevelFormation() const; // the id; 0 when there is none

    void AddTimes(int formationId, int times); // halves that were played with it
    void SetFormationExpByLevel(int formationId, int level);
    void Regist(const Tavo::OrderedMap<int, int>& formationData); // what a new coach begins with

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
