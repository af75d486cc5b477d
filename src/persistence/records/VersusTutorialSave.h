/*
 * Keeps a flag for each versus tutorial; Dir has to be set before the save is located, as the
 * record does not contain it.
 */
#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/CareerSaveData.h"

namespace Kickvale {

struct VersusTutorialSaveData : SaveBase {
    std::string Dir; // not stored
    OrderedMap<TutorialEnums::TutorialId, bool> Tutorials;

    std::string GetDir() const { return Dir; }
    std::string GetFileName() const { return SaveFileName::VersusTutorial; }
    void Describe(auto& record) { record(0, Tutorials); }
};

} // namespace Kickvale
