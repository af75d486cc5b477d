#pragma once

#include "persistence/IRecord.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

// The coach's data that never changes.
class CoachCreateModel : public IRecord, public CoachCreateSave {
public:
    int GetAge() const;

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
