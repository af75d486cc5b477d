/*
 * Keeps one number per tactic, and the config table decides which tactics exist: the constructor
 * makes a zero entry for each row, and counting and loading change existing entries only. An entry
 * must therefore be there before LoadData or AddCount can reach it.
 */
#include "coach/person/CoachUserTacticsManager.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

CoachUserTacticsManager::CoachUserTacticsManager() {
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>()) TacticsCountDic[row.id] = 0;
}

int CoachUserTacticsManager::GetCount(int tacticsId) const {
    const int* count = Tavo::Find(TacticsCountDic, tacticsId);
    return count ? *count : 0;
}

void CoachUserTacticsManager::AddCount(int tacticsId) {
    // An id without an entry adds nothing.
    if (int* count = Tavo::Find(TacticsCountDic, tacticsId)) ++*count;
    SaveData();
}

// Forgets tactics that the table no longer has.
bool CoachUserTacticsManager::LoadData() {
    // Without a save the zeros stay, as they do for a tactic that the save does not mention.
    if (auto save = ILoadExtension::LoadData<CoachTacticsManagerSave>())
        for (const auto& [id, saved] : save->TacticsCountSave)
            if (int* count = Tavo::Find(TacticsCountDic, id)) *count = saved;
    return true;
}

void CoachUserTacticsManager::Save() {
    CoachTacticsManagerSave save;
    save.TacticsCountSave = TacticsCountDic;
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
