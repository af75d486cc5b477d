/*
 * Holds the finished steps in memory and stores them in the directory that the storage helper
 * names at the time of each load or save.
 */
#include "versus/club/VersusTutorialManager.h"

#include "versus/storage/VersusStorageHelper.h"

namespace Kickvale {

void VersusTutorialManager::Save(TutorialId id) {
    // A step that is already entered causes no second write.
    if (_save.Tutorials.try_emplace(id, true).second) SaveData();
}

bool VersusTutorialManager::LoadData() {
    _save = {.Dir = VersusStorageHelper::Instance().Folder().Dir()};
    auto stored = ILoadExtension::LoadOptionalData(_save);
    if (stored) _save.Tutorials = stored->Tutorials;
    return stored.has_value();
}

void VersusTutorialManager::Save() {
    _save.Dir = VersusStorageHelper::Instance().Folder().Dir();
    // Nothing is written while Dir is empty.
    if (!_save.Dir.empty()) ILoadExtension::SaveData(_save, false);
}

} // namespace Kickvale
