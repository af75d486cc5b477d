#include "versus/club/VersusTutorialManager.h"

#include "versus/club/VersusUserPort.h"

namespace Kickvale {

void VersusTutorialManager::Save(TutorialId id) {
    if (_save.Tutorials.try_emplace(id, true).second) SaveData();
}

bool VersusTutorialManager::LoadData() {
    _save = {.ClubId = VersusUserPort::Current().ClubId()};
    auto stored = ILoadExtension::LoadOptionalData(_save);
    if (stored) _save.Tutorials = stored->Tutorials;
    return stored.has_value();
}

void VersusTutorialManager::Save() {
    _save.ClubId = VersusUserPort::Current().ClubId();
    if (_save.ClubId != 0) ILoadExtension::SaveData(_save, false);
}

} // namespace Kickvale
