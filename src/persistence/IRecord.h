#pragma once

#include "persistence/AutoSave.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveBase.h"

namespace Kickvale {

// A manager that keeps its state in a file of its own: a save part.
class IRecord : public ISaveObject {
public:
    virtual bool LoadData() = 0; // false when a file that it needs is missing
    void SaveData() { AutoSave::Add(*this); }
};

// Loads and saves the parts of a career, which know their files. A part whose file depends on its members is passed
// with these set: a round's matches with league and round.
class ILoadExtension {
public:
    // None when there is no such file. Throws when it is damaged, which ends the login before anything can overwrite
    // it.
    template <class Part>
    static std::optional<Part> LoadData(const Part& part = {}) {
        return RecordLogic::GetData<Part>(part.GetDir(), part.GetFileName());
    }

    // The same for parts that a career can do without: a damaged file is set aside and counts as missing.
    template <class Part>
    static std::optional<Part> LoadOptionalData(const Part& part = {}) {
        try {
            return LoadData(part);
        } catch (const Tavo::RecordError&) {
            RecordLogic::SetAside(part.GetDir(), part.GetFileName());
            return {};
        }
    }

    // Writes nothing when no career is open.
    template <class Part>
    static void SaveData(const Part& part, bool isUpload) {
        std::string dir = part.GetDir();
        if (!dir.starts_with(SaveBase::NoCareer)) RecordLogic::SaveData(dir, part.GetFileName(), part, isUpload);
    }
};

} // namespace Kickvale
