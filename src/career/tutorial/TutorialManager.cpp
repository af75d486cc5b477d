#include "career/tutorial/TutorialManager.h"

#include "career/person/Person.h"
#include "data/common/PlayModel.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

TutorialManager::TutorialManager() = default;
TutorialManager::~TutorialManager() = default;

void TutorialManager::Save(TutorialId id) {
    if (!_save.Tutorials.emplace(id, true).second) return;
    if (PlayModel::Type == PlayModelType::Player) RecordManager::Instance().SaveRecord();
    else SaveData();
}

bool TutorialManager::Check(TutorialId id) const {
    const Person* user = Person::Current();
    return user && IsTutored(TutorialId::TutorialEnd) && user->NeedsTutorial(id);
}

bool TutorialManager::LoadData() {
    std::optional<CoachTutorialSaveData> stored = ILoadExtension::LoadOptionalData<CoachTutorialSaveData>();
    if (stored) _save = std::move(*stored);
    return stored.has_value();
}

} // namespace Kickvale
