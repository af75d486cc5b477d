/*
 * Loads the authored csv tables into the registry, checks them and writes the files that are
 * shipped. Check first tests each table by itself while reading it, then runs the checks that span
 * several tables, and collects what they find in one Faults list. Pack depends on the registry as
 * Check left it: binary tables are written from there, while the other tables and the texts are
 * enciphered straight from their files.
 */
#include "data/tables/authored/AuthoredTables.h"

#include "data/constants/GameConst.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/authored/Rules.h"
#include "data/tables/authored/Sheet.h"
#include "engine/core/Files.h"
#include "framework/Codecs.h"

#include <charconv>
#include <functional>
#include <set>

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

constexpr std::string_view TextsName = "cfg_globalization";

// Texts of a language lie in a file of their own: the languages that there are.
std::vector<fs::path> TextFiles(const fs::path& folder) {
    std::vector<fs::path> files;
    // The iterator promises no order, so nothing may depend on which language comes first.
    for (const auto& file : fs::directory_iterator(folder))
        if (file.path().stem().string().starts_with(TextsName)) files.push_back(file.path());
    return files;
}

std::string Enciphered(std::string_view text) {
    return Tavo::DesEncryptor::Encrypt(text, Tavo::DesEncryptor::DEFAULT_KEY);
}

// Only keys that start with "$$" point to a text by number; others pass as they are. With 500
// texts "$$500" is fine and "$$501" is a fault.
void CheckText(const std::string& key, int textCount, const std::function<void(std::string what)>& add) {
    if (key.empty()) add("there is no text");
    if (!key.starts_with("$$")) return;
    // This stays 0 when no digits follow the signs, so such a key is reported as well.
    int number = 0;
    std::from_chars(key.data() + 2, key.data() + key.size(), number);
    if (number < 1 || number > textCount) add(key + " is not among the texts");
}

void CheckRow(const BaseConfig* row, const Tavo::RowType& type, const TableEntry& entry, int textCount,
              Faults& faults) {
    for (const Tavo::RowType::Column& column : type.columns) {
        auto add = [&](std::string what) {
            faults.Add(entry.name, fmt::format("id {}", row->id), column.name, std::move(what));
        };
        const void* cell = column.In(row);
        // Comparing the address of the type descriptor identifies text columns, which is what
        // makes the cast in the next line valid.
        if (column.type == &Tavo::CellTypeOf<TextKey>())
            CheckText(static_cast<const TextKey*>(cell)->key, textCount, add);
        if (entry.form != TableForm::Binary) continue;
        // This is a trial run: the bytes are dropped, and only a value that cannot be written
        // matters. Catching inside the loop lets one row report several bad columns.
        try {
            std::string bytes;
            column.type->write(cell, bytes);
        } catch (const Tavo::TableError& error) {
            add(error.what());
        }
    }
}

} // namespace

// The member must point into this very row, because its column is found by comparing addresses.
void AddFault(Faults& faults, size_t table, const BaseConfig* row, const void* member, std::string what) {
    std::string_view name; // members that are no column have none
    for (const auto& column : ConfigManger::Instance().GetTable(table)->GetRowType().columns)
        if (column.In(row) == member) name = column.name;
    faults.Add(NameOf(table), fmt::format("id {}", row->id), name, std::move(what));
}

fs::path AuthoredTables::FileOf(std::string_view name) const {
    fs::path newest = _folder / (GameTables::VersionedName(name, GameConst::NEW_CONFIG_VER) + ".csv");
    // The versioned file wins when both exist. The plain path is returned without a test, so it
    // may name a file that is not there.
    return fs::exists(newest) ? newest : _folder / (std::string(name) + ".csv");
}

// Every language has the same texts in the same order.
int AuthoredTables::CountTexts(Faults& faults) const {
    int count = 0;
    for (const fs::path& file : TextFiles(_folder)) {
        Sheet texts(file, file.stem().string(), faults);
        if (count && texts.GetRowCount() != count)
            faults.Add(file.stem().string(), "", "",
                       fmt::format("{} texts, another language has {}", texts.GetRowCount(), count));
        // Keeping the largest count spares keys that only the longer language has a second fault:
        // after files with 500 and 498 texts it is still 500.
        count = std::max(count, texts.GetRowCount());
    }
    return count;
}

void AuthoredTables::Read(const TableEntry& entry, int textCount, Faults& faults) const {
    Sheet sheet(FileOf(entry.name), entry.name, faults);
    // The rows go into the registry first, as the tests below and later Pack read them from there.
    ConfigManger::Instance().SetTable(
        entry.table, [&](const Tavo::RowType& type, void* rows) { sheet.ReadRows(type, rows, faults); });
    const IConfigTable& table = *ConfigManger::Instance().GetTable(entry.table.place);
    if (table.GetRowCount() == 0 && !sheet.GetText().empty() && entry.set != TableSet::Start)
        faults.Add(entry.name, "", "", "the table has no rows");
    // The squads of the versus mode have more men than a byte has numbers.
    bool mayRepeat = entry.set == TableSet::Versus;
    std::set<int> ids;
    for (size_t i = 0; i < table.GetRowCount(); ++i) {
        const BaseConfig* row = table.GetRow(i);
        CheckRow(row, table.GetRowType(), entry, textCount, faults);
        // The insertion comes first in the condition so that each id is recorded even where
        // repeats are allowed. An id that occurs three times gives two faults.
        if (!ids.insert(row->id).second && !mayRepeat)
            faults.Add(entry.name, fmt::format("id {}", row->id), "", "the id stands there twice");
    }
}

Faults AuthoredTables::Check() const {
    Faults faults;
    // The texts are counted before any table is read, because Read needs the number to test text
    // keys.
    int textCount = CountTexts(faults);
    // Entries that share a name are read once, through the first of them.
    std::set<std::string_view> read;
    for (const TableEntry& entry : AllTables())
        if (read.insert(entry.name).second) Read(entry, textCount, faults);
    // Each step relies on those before it.
    if (!faults.IsEmpty()) return faults;
    CheckReferences(faults);
    if (!faults.IsEmpty()) return faults;
    // These four run regardless of each other's faults, so one pass reports them together;
    // CheckPlay runs only if none of them found any.
    CheckCounts(faults);
    CheckLimits(faults);
    CheckEvents(faults);
    CheckCalendar(faults);
    if (faults.IsEmpty()) CheckPlay(faults);
    return faults;
}

void AuthoredTables::Pack(const fs::path& output) const {
    // The versus mode asks for older footballers than there are: empty tables, but for the one that follows.
    for (const std::string& name : GameTables::VersusPlayers) engine::WriteFile(output / name, std::string(4, '\0'));
    // This has to follow the placeholders above, so that a real table with one of their names
    // replaces the empty one.
    for (const TableEntry& entry : AllTables()) {
        int ver = entry.naming == TableNaming::Versioned ? GameConst::NEW_CONFIG_VER : 0;
        engine::WriteFile(output / GameTables::VersionedName(entry.name, ver),
                          entry.form == TableForm::Binary
                              ? ConfigManger::Instance().GetTable(entry.table.place)->GetBinaryForm()
                              : Enciphered(engine::ReadFile(FileOf(entry.name))));
    }
    // The stem drops the extension, so texts are shipped under their bare names.
    for (const fs::path& file : TextFiles(_folder))
        engine::WriteFile(output / file.stem(), Enciphered(engine::ReadFile(file)));
    // The word list is optional and is copied unchanged, unlike the texts.
    if (fs::path words = _folder / "nameFilter.txt"; fs::exists(words))
        engine::WriteFile(output / "nameFilter", engine::ReadFile(words));
}

} // namespace Kickvale
