/*
 * Turns the tables and translations that people edit into the files that the game loads, and
 * checks them first. Check reads the tables of each data version into the shared ConfigManger and
 * runs the rules on what is loaded there. Pack goes through the same list of tables, replaces the
 * words in text columns by keys, and writes each table in its binary or enciphered form. The
 * languages come last, because they need the texts of all tables. Problems are collected in Faults
 * and returned, and Pack writes its files even when there are some, so callers must look at the
 * result.
 */
#include "authored/AuthoredTables.h"

#include "authored/PoFile.h"
#include "authored/Rules.h"
#include "authored/Sheet.h"
#include "data/constants/GameConst.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "engine/Files.h"
#include "framework/Codecs.h"
#include "framework/Globalizer.h"

#include <optional>
#include <set>

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

constexpr std::string_view TextsName = "cfg_globalization", LanguagesName = "cfg_support_lang", LangName = "cfg_lang";

// A column for translators, which tells equal words with different meanings apart.
constexpr std::string_view ContextColumn = "#context";

// The names of these clubs are not translated.
constexpr std::string_view ClubsName = "cfg_versus_npc_club";

// A language with a smaller share of translated texts cannot be chosen.
constexpr double LeastTranslated = 0.99;

// Used for tables in text form; binary tables and the name filter are written without it.
std::string Enciphered(std::string_view text) {
    return Tavo::DesEncryptor::Encrypt(text, Tavo::DesEncryptor::DEFAULT_KEY);
}

// Compares addresses: a text column is one whose type is the very object that
// CellTypeOf<TextKey>() returns.
bool IsText(const Tavo::RowType::Column& column) { return column.type == &Tavo::CellTypeOf<TextKey>(); }

void CheckRow(const BaseConfig* row, const Tavo::RowType& type, const TableEntry& entry, Faults& faults) {
    for (const Tavo::RowType::Column& column : type.columns) {
        auto add = [&](std::string what) {
            faults.Add(entry.name, fmt::format("id {}", row->id), column.name, std::move(what));
        };
        const void* cell = column.In(row);
        if (IsText(column) && static_cast<const TextKey*>(cell)->key.empty()) add("there is no text");
        if (entry.form != TableForm::Binary) continue;
        // A trial run of what Pack does later. The bytes are dropped, and a value that does not
        // fit becomes a fault of its column, so the remaining columns are still checked.
        try {
            std::string bytes;
            column.type->write(cell, bytes);
        } catch (const Tavo::TableError& error) {
            add(error.what());
        }
    }
}

// Layouts find their texts by the English words. The packed tables cannot hold a double quote inside a text.
void AddLayoutTexts(const Texts& texts, Sheet& lang, Faults& faults) {
    // The ids count up from FirstLayoutText in the order of LayoutKeys, so a new layout text can
    // shift those after it.
    int id = LangConfigTable::FirstLayoutText;
    for (const std::string& key : texts.LayoutKeys()) {
        const GameText& text = texts.Of(key);
        if (text.english.find('"') != text.english.npos)
            faults.Add(text.places.front(), "", "", fmt::format("{}: write “ and ” in place of \"", text.english));
        lang.AddRow({std::to_string(id++), Tavo::Globalizer::NameOfLayoutText(text.english, text.context), key});
    }
}

// Writes a table of texts for each language that has a file, and notes whether the language can be chosen. Texts
// without a translation stay English.
void WriteLanguages(const Texts& texts, const fs::path& folder, const fs::path& output, Sheet& languages,
                    Faults& faults) {
    for (size_t row = 0; row < languages.GetRowCount(); ++row) {
        // The suffix is a copy, but ready refers to the cell in the sheet. Assigning it below
        // changes what Pack writes for the languages afterwards.
        std::string suffix = *languages.Find(row, "suffix"), &ready = *languages.Find(row, "ready");
        // The first character of the suffix is dropped, so "_de" would lead to "de.po".
        fs::path file = folder / (suffix.substr(1) + ".po");
        std::optional<PoFile> translation;
        // Without a file, a language already marked "1" gets a table in English and stays ready.
        // Others are skipped and get no table.
        if (fs::exists(file)) translation.emplace(file, faults);
        else if (ready != "1") continue;
        std::string table = "row,text\n";
        size_t number = 0, translated = 0;
        for (const GameText& text : texts.All()) {
            std::string found = translation ? translation->Find(text) : text.english;
            translated += !found.empty();
            // Rows are numbered from 1 in the order of texts.All(), and an untranslated text keeps
            // its number, so the numbers agree between languages.
            table += fmt::format("{},\"{}\"\n", ++number, found.empty() ? text.english : found);
        }
        // Of 1000 texts, 990 translated ones are enough and 989 are not. The table is written in
        // both cases.
        ready = double(translated) >= LeastTranslated * double(number) ? "1" : "0";
        engine::WriteFile(output / (std::string(TextsName) + suffix), Enciphered(table));
    }
}

} // namespace

// Finds the column by address, so the member must lie inside this very row, and the row must
// belong to the table at that place.
void AddFault(Faults& faults, size_t table, const BaseConfig* row, const void* member, std::string what) {
    std::string_view name; // members that are no column have none
    for (const auto& column : ConfigManger::Instance().GetTable(table)->GetRowType().columns)
        if (column.In(row) == member) name = column.name;
    faults.Add(NameOf(table), fmt::format("id {}", row->id), name, std::move(what));
}

AuthoredTables::AuthoredTables(fs::path assets) : _assets(std::move(assets)), _versions{GameConst::NEW_CONFIG_VER} {
    std::error_code missing; // without the folder, Read reports every table
    // A missing folder gives an empty loop instead of an exception.
    for (const auto& file : fs::directory_iterator(_assets / "tables", missing)) {
        std::string name = file.path().stem().string();
        // Takes what follows the last underscore: "cfg_age_12" gives 12.
        int version = std::atoi(name.substr(name.rfind('_') + 1).c_str()); // 0 for "cfg_age"
        if (version > 0) _versions.insert(version);
    }
}

// A table without versions gets a single one, so loops over the versions handle it once.
AuthoredTables::Versions AuthoredTables::VersionsOf(const TableEntry& entry) const {
    return entry.naming == TableNaming::Versioned ? _versions : Versions{GameConst::NEW_CONFIG_VER};
}

// A plain file wins over versioned ones and then serves all versions. The path returned need not
// exist.
fs::path AuthoredTables::FileOf(std::string_view name, int version) const {
    fs::path folder = _assets / "tables", plain = folder / (std::string(name) + ".csv");
    return fs::exists(plain) ? plain : folder / (GameTables::VersionedName(name, version) + ".csv");
}

// Although const, this replaces the table in the shared ConfigManger, where the later checks find
// it.
void AuthoredTables::Read(const TableEntry& entry, int version, Faults& faults) const {
    Sheet sheet(FileOf(entry.name, version), entry.name, faults);
    ConfigManger::Instance().SetTable(
        entry.table, [&](const Tavo::RowType& type, void* rows) { sheet.ReadRows(type, rows, faults); });
    const IConfigTable& table = *ConfigManger::Instance().GetTable(entry.table.place);
    // Catches a sheet that has content but yielded no rows. Tables of the Start set may be empty.
    if (table.GetRowCount() == 0 && !sheet.IsEmpty() && entry.set != TableSet::Start)
        faults.Add(entry.name, "", "", "the table has no rows");
    // Footballers of the versus mode have ids of one byte, and there are more of them than that.
    bool mayRepeat = entry.set == TableSet::Versus;
    std::set<int> ids;
    for (size_t i = 0; i < table.GetRowCount(); ++i) {
        const BaseConfig* row = table.GetRow(i);
        CheckRow(row, table.GetRowType(), entry, faults);
        if (!ids.insert(row->id).second && !mayRepeat)
            faults.Add(entry.name, fmt::format("id {}", row->id), "", "the id stands there twice");
    }
}

// Such a file is misnamed, or its table is missing in AllTables.cpp.
void AuthoredTables::FindUnreadFiles(Faults& faults) const {
    // Collects the paths that FileOf would choose and reports each other .csv file. A versioned
    // file beside a plain one of the same table is reported too, since FileOf prefers the plain
    // one.
    std::set<fs::path> read;
    for (const TableEntry& entry : AllTables())
        for (int version : VersionsOf(entry)) read.insert(FileOf(entry.name, version));
    std::error_code missing;
    for (const auto& file : fs::recursive_directory_iterator(_assets / "tables", missing))
        if (file.path().extension() == ".csv" && !read.contains(file.path()))
            faults.Add(file.path().lexically_relative(_assets / "tables").string(), "", "",
                       "the game reads no such file; AllTables.cpp lists its tables");
}

void AuthoredTables::CheckVersion(int version, Faults& faults) const {
    std::set<std::string_view> read;
    // AllTables may list a name more than once; the file is read for the first entry only.
    for (const TableEntry& entry : AllTables())
        if (read.insert(entry.name).second) Read(entry, version, faults);
    // Each step relies on those before it.
    if (!faults.IsEmpty()) return;
    // Faults from before this call count as well, so even an unread file found by Check keeps the
    // rules from running. The four checks after the references run together and report side by
    // side, and CheckPlay needs all of them to pass.
    CheckReferences(faults);
    if (!faults.IsEmpty()) return;
    CheckCounts(faults);
    CheckLimits(faults);
    CheckEvents(faults);
    CheckCalendar(faults);
    if (faults.IsEmpty()) CheckPlay(faults);
}

Faults AuthoredTables::Check() const {
    Faults faults;
    FindUnreadFiles(faults);
    for (int version : _versions) {
        CheckVersion(version, faults);
        // Stops at the first version with faults. The extra line tells which version it was, and
        // is left out when there is just one.
        if (faults.IsEmpty()) continue;
        if (_versions.size() > 1)
            faults.Add(fmt::format("data version {}", version), "", "", "its careers have the faults above");
        break;
    }
    return faults;
}

// Puts the key from Texts::Add in place of the words in each text cell and returns the changed
// sheet. The row type comes from the ConfigManger, and the sheet must have an id and all text
// columns, because their cells are used without a test. Faults of reading are dropped here.
Sheet AuthoredTables::TakeTexts(const TableEntry& entry, int version, Texts& texts) const {
    Faults none;
    Sheet sheet(FileOf(entry.name, version), entry.name, none);
    if (entry.name == ClubsName) return sheet;
    for (const auto& column : ConfigManger::Instance().GetTable(entry.table.place)->GetRowType().columns) {
        if (!IsText(column)) continue;
        for (size_t row = 0; row < sheet.GetRowCount(); ++row) {
            // The context column is optional; without it the context is empty.
            const std::string* context = sheet.Find(row, ContextColumn);
            std::string& cell = *sheet.Find(row, column.name);
            cell = texts.Add(cell, context ? *context : "", fmt::format("{}:{}", entry.name, *sheet.Find(row, "id")));
        }
    }
    return sheet;
}

Texts AuthoredTables::CollectTexts(const fs::path& layouts) const {
    Texts texts;
    texts.AddLayouts(layouts);
    // Only the side effect on texts matters here, so the sheets are dropped.
    for (const TableEntry& entry : AllTables())
        for (int version : VersionsOf(entry)) TakeTexts(entry, version, texts);
    return texts;
}

Faults AuthoredTables::Pack(const fs::path& layouts, const fs::path& output) const {
    Texts texts;
    // Must come before the loop, because the rows for layout texts are added when the loop reaches
    // the cfg_lang table.
    texts.AddLayouts(layouts);
    Faults faults;
    // The versus mode loads these tables of several data versions. The loop below writes those that are in the project;
    // the others stay empty.
    for (const std::string& name : GameTables::VersusPlayers) engine::WriteFile(output / name, std::string(4, '\0'));
    for (const TableEntry& entry : AllTables()) {
        for (int version : VersionsOf(entry)) {
            Sheet sheet = TakeTexts(entry, version, texts);
            if (entry.name == LanguagesName) continue; // written below, once it is known which languages are ready
            if (entry.name == LangName) AddLayoutTexts(texts, sheet, faults);
            // Loads the sheet, whose text cells now hold keys, into the ConfigManger and takes the
            // bytes from there. It runs for binary tables only; the others are written straight
            // from the sheet.
            auto binary = [&] {
                ConfigManger::Instance().SetTable(
                    entry.table, [&](const Tavo::RowType& type, void* rows) { sheet.ReadRows(type, rows, faults); });
                return ConfigManger::Instance().GetTable(entry.table.place)->GetBinaryForm();
            };
            // VersionsOf gives an unversioned table NEW_CONFIG_VER, which must not get into its
            // file name.
            int ver = entry.naming == TableNaming::Versioned ? version : 0;
            engine::WriteFile(output / GameTables::VersionedName(entry.name, ver),
                              entry.form == TableForm::Binary ? binary() : Enciphered(sheet.Write()));
        }
    }
    // Read again from its file, since the sheet from the loop is gone. WriteLanguages updates its
    // ready cells, so it is written after that call.
    Sheet languages(FileOf(LanguagesName, 0), LanguagesName, faults);
    WriteLanguages(texts, _assets / "texts", output, languages, faults);
    engine::WriteFile(output / LanguagesName, Enciphered(languages.Write()));
    // The list of words is optional and is copied unchanged.
    if (fs::path words = _assets / "tables/nameFilter.txt"; fs::exists(words))
        engine::WriteFile(output / "nameFilter", engine::ReadFile(words));
    return faults;
}

} // namespace Kickvale
