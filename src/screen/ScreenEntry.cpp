/*
 * Keeps a list of all living screen entries, which add themselves when constructed and leave it
 * when destroyed, and finds them by id.
 */
#include "screen/ScreenEntry.h"

namespace engine {

namespace {

// Made at the first call, so that static entries in other source files can register in whatever
// order they are initialised.
std::vector<const ScreenEntryBase*>& Entries() {
    static std::vector<const ScreenEntryBase*> entries;
    return entries;
}

} // namespace

const std::vector<const ScreenEntryBase*>& ScreenEntryBase::All() { return Entries(); }

const ScreenEntryBase* ScreenEntryBase::Find(std::string_view id) {
    for (const ScreenEntryBase* entry : Entries())
        if (entry->id == id) return entry;
    return nullptr;
}

ScreenEntryBase::ScreenEntryBase(const ScreenName& name, Maker make, std::vector<Sample> samples)
    : id(name.id), file(name.file), make(std::move(make)),
      samples(samples.empty() ? std::vector<Sample>{[] { return std::any(); }} : std::move(samples)) {
    Entries().push_back(this);
}

bool ScreenEntryBase::LiesIn(std::string_view folder) const {
    // The slashes make it match whole folder names: "ui/coach" is not found in
    // "src/ui/coaching/A.cpp".
    return file.find("/" + std::string(folder) + "/") != std::string::npos;
}

ScreenEntryBase::~ScreenEntryBase() { std::erase(Entries(), this); }

} // namespace engine
