#pragma once

#include "authored/Faults.h"
#include "authored/Texts.h"

#include <filesystem>
#include <set>

namespace Kickvale {

class Sheet;
struct TableEntry;

// The tables as they lie in the project, a plain text each, and their translations. Versioned tables carry their data
// version in the name. A career needs those that it began with, so every version is checked and packed.
class AuthoredTables {
public:
    explicit AuthoredTables(std::filesystem::path assets);

    // Reads all tables into the registry and checks everything that the game relies on.
    Faults Check() const;

    // Writes the tables as they are shipped, with the texts of all languages; only after a check without faults.
    // Returns the faults of translations. Layouts lie below `layouts`.
    Faults Pack(const std::filesystem::path& layouts, const std::filesystem::path& output) const;

    // All English texts, of tables and layouts.
    Texts CollectTexts(const std::filesystem::path& layouts) const;

private:
    using Versions = std::set<int, std::greater<>>;     // the newest one first
    Versions VersionsOf(const TableEntry& entry) const; // only the newest one for a table without versions
    std::filesystem::path FileOf(std::string_view name, int version) const;
    void FindUnreadFiles(Faults& faults) const;
    void Read(const TableEntry& entry, int version, Faults& faults) const;
    void CheckVersion(int version, Faults& faults) const;
    // The table with a key in place of each text.
    Sheet TakeTexts(const TableEntry& entry, int version, Texts& texts) const;

    std::filesystem::path _assets;
    Versions _versions; // all that the project has
};

// The parts of the check that look at the tables together, as they are registered.
void CheckReferences(Faults& faults); // ids that lead nowhere
void CheckCounts(Faults& faults);     // rows and lists that the rules count on
void CheckLimits(Faults& faults);     // values and rows without which something fails
void CheckEvents(Faults& faults);     // events without an answer that can be given
void CheckCalendar(Faults& faults);   // match days that collide
void CheckPlay(Faults& faults);       // squads and draws that cannot work

} // namespace Kickvale
