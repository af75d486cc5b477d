#pragma once

#include "framework/Singleton.h"
#include "persistence/IRecord.h"
#include "persistence/records/VersusTutorialSave.h"

namespace Kickvale {

// Which guided steps of the mode the player has finished, saved for each club.
class VersusTutorialManager : public Tavo::Singleton<VersusTutorialManager>, public IRecord {
public:
    using TutorialId = TutorialEnums::TutorialId;

    bool IsTutored(TutorialId id) const { return _save.Tutorials.contains(id); }
    void Save(TutorialId id);
    void Clear() { _save.Tutorials.clear(); }

    bool LoadData() override;
    void Save() override;

private:
    VersusTutorialSaveData _save;
};

} // namespace Kickvale
