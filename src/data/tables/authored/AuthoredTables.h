#pragma once

#include "data/tables/authored/Faults.h"

#include <filesystem>

namespace Kickvale {

struct TableEntry;

// The tables as they lie in the project, a plain text each. Versioned tables may carry their version in the
// name; one without is the newest.
class AuthoredTables {
public:
    explicit AuthoredTables(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // Reads all tables into the registry and tests everything that the game takes for granted.
    Faults Check() const;

    // Writes the tables as they are shipped; only after a check without faults.
    void Pack(const std::filesystem::path& output) const;

private:
    std::filesystem::path FileOf(std::string_view name) const;
    void Read(const TableEntry& entry, int textCount, Faults& faults) const;
    int CountTexts(Faults& faults) const;

    std::filesystem::path _folder;
};

// The parts of the check that look at the tables together, as they are registered.
void CheckReferences(Faults& faults); // ids that lead nowhere
void CheckCounts(Faults& faults);     // rows and lists that the rules count on
void CheckLimits(Faults& faults);     // values and rows without which something fails
void CheckEvents(Faults& faults);     // what happens to somebody without an answer that he can give
void CheckCalendar(Faults& faults);   // match days that get in each other's way
void CheckPlay(Faults& faults);       // squads and draws that cannot work

} // namespace Kickvale
