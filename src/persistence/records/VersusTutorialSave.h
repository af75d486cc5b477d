#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/CareerSaveData.h"

namespace Kickvale {

struct VersusTutorialSaveData : SaveBase {
    int ClubId = 0; // not stored: it names the folder
    OrderedMap<TutorialEnums::TutorialId, bool> Tutorials;

    std::string GetDir() const { return "Versus" + std::to_string(ClubId); }
    std::string GetFileName() const { return SaveFileName::VersusTutorial; }
    void Describe(auto& record) { record(0, Tutorials); }
};

} // namespace Kickvale
