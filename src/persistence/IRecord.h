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

// Save parts know their file. One that is asked for names it by its members, a round's matches by league and
// round.
class ILoadExtension {
public:
    // None when there is no such file. A damaged one throws, and ends the login before anything can take its
    // place.
    template <class Part>
    static std::optional<Part> LoadData(const Part& part = {}) {
        return RecordLogic::GetData<Part>(part.GetDir(), part.GetFileName());
    }

    // The same for what a career can do without: a damaged file is put aside and counts as missing.
    template <class Part>
    static std::optional<Part> LoadOptionalData(const Part& part = {}) {
        try {
            return LoadData(part);
        } catch (const Tavo::RecordError&) {
            RecordLogic::SetAside(part.GetDir(), part.GetFileName());
            return {};
        }
    }

    // Nothing is written to a career that is closed.
    template <class Part>
    static void SaveData(const Part& part, bool isUpload) {
        std::string dir = part.GetDir();
        if (!dir.starts_with(SaveBase::NoCareer)) RecordLogic::SaveData(dir, part.GetFileName(), part, isUpload);
    }
};

} // namespace Kickvale
