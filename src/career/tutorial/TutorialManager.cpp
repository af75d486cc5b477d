/*
 * Notes finished steps, stores each at once in the place that belongs to the kind of career, and
 * decides whether a training step is due.
 */
#include "career/tutorial/TutorialManager.h"

#include "career/person/Person.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

TutorialManager::TutorialManager() = default;
TutorialManager::~TutorialManager() = default;

void TutorialManager::Save(TutorialId id) {
    // A step that is already noted is not inserted again, which saves writing the file a second
    // time.
    if (!_save.Tutorials.emplace(id, true).second) return;
    const UserPort* user = UserPort::Find();
    if (user && !user->IsFootballer()) SaveData(); // a coach has a file for it
    else RecordManager::Instance().SaveRecord();
}

bool TutorialManager::Check(TutorialId id) const {
    const Person* user = Person::Current();
    // No training step is offered before TutorialEnd is finished; after that the person decides.
    return user && IsTutored(TutorialId::TutorialEnd) && user->NeedsTutorial(id);
}

bool TutorialManager::LoadData() {
    std::optional<CoachTutorialSaveData> stored = ILoadExtension::LoadOptionalData<CoachTutorialSaveData>();
    // With nothing stored, the steps in memory stay as they are.
    if (stored) _save = std::move(*stored);
    return stored.has_value();
}

} // namespace Kickvale
