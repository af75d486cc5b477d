/*
 * Collects changed objects in a list and has them save themselves later. Add enters an object only
 * while its IsDirty is false, and SaveAll clears the flag after its Save. During a hold the list
 * stays as it is for a later call.
 */
#include "persistence/AutoSave.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"

namespace Kickvale {

ISaveObject::~ISaveObject() {
    // Leaves a gap instead of erasing, as SaveAll may be going through the list by index.
    if (IsDirty) std::ranges::replace(AutoSave::Instance()._saveObjectList, this, nullptr);
}

AutoSave::~AutoSave() {
    // Objects that live longer must not look for this list in their destructors.
    for (ISaveObject* saveObject : _saveObjectList)
        if (saveObject) saveObject->IsDirty = false;
}

void AutoSave::Add(ISaveObject& saveObject) {
    if (std::exchange(saveObject.IsDirty, true)) return;
    Instance()._saveObjectList.push_back(&saveObject);
}

// An object may add others while it saves itself: they are saved in the same call.
void AutoSave::SaveAll() {
    if (_holds > 0) return;
    for (size_t i = 0; i < _saveObjectList.size(); ++i) {
        ISaveObject* saveObject = _saveObjectList[i];
        if (!saveObject || !saveObject->IsDirty) continue;
        try {
            saveObject->Save();
        } catch (const std::exception& error) {
            engine::LogError("Something could not save itself: {}", error.what());
            ErrorTips::Show(LangID::SaveFailed);
        }
        saveObject->IsDirty = false;
    }
    _saveObjectList.clear();
}

} // namespace Kickvale
