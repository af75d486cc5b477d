#pragma once

#include "framework/OrderedMap.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// How often the coach has played each tactic.
class CoachUserTacticsManager : public IRecord {
public:
    CoachUserTacticsManager();

    Tavo::OrderedMap<int, int> TacticsCountDic;
    int GetCount(int tacticsId) const;
    void AddCount(int tacticsId);

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
