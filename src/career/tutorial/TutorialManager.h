#pragma once

#include "framework/Singleton.h"
#include "persistence/IRecord.h"
#include "persistence/records/CoachWorldSaveData.h"

namespace Kickvale {

using TutorialId = TutorialEnums::TutorialId;

// Which guided steps the user has finished in the career that is open, so that each is offered once. A footballer's
// steps are part of his record, a coach's have a file of their own.
class TutorialManager : public Tavo::Singleton<TutorialManager>, public IRecord {
public:
    TutorialManager();
    ~TutorialManager();

    bool IsTutored(TutorialId id) const { return _save.Tutorials.contains(id); }
    void Save(TutorialId id);
    bool Check(TutorialId id) const; // whether this training step should be offered now
    void Clear() { _save.Tutorials.clear(); }

    // The footballer's record.
    void LoadData(const TutorialSaveData& data) { _save.Tutorials = data.Tutorial; }
    TutorialSaveData PackData() const { return {_save.Tutorials}; }

    // The coach's file.
    bool LoadData() override;
    void Save() override { ILoadExtension::SaveData(_save, true); }

private:
    CoachTutorialSaveData _save;
};

} // namespace Kickvale
