#include "data/tables/authored/AuthoredTables.h"

#include "data/constants/GameConst.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/authored/Sheet.h"
#include "engine/core/Files.h"
#include "framework/Codecs.h"

#include <set>

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

constexpr std::string_view TextsName = "cfg_globalization";

// Collects the columns that hold text keys.
struct TextKeys {
    TextKeys& operator()(std::string_view name, auto&& member) {
        if constexpr (std::is_same_v<decltype(member), TextKey&>) keys.emplace_back(name, &member.key);
        return *this;
    }
    std::vector<std::pair<std::string_view, const std::string*>> keys;
};

// Texts of a language lie in a file of their own: the languages that there are.
std::vector<fs::path> TextFiles(const fs::path& folder) {
    std::vector<fs::path> files;
    for (const auto& file : fs::directory_iterator(folder))
        if (file.path().stem().string().starts_with(TextsName)) files.push_back(file.path());
    return files;
}

std::string Enciphered(std::string_view text) {
    return Tavo::DesEncryptor::Encrypt(text, Tavo::DesEncryptor::DEFAULT_KEY);
}

template <class Table>
std::string BinaryForm() {
    Tavo::BinaryWriter writer;
    const auto& rows = ConfigList<Table>();
    writer.Write(static_cast<int32_t>(rows.size()));
    for (const auto& row : rows) const_cast<typename Table::Row&>(row).Describe(writer); // it only reads
    return std::move(writer.bytes);
}

template <class Row>
void CheckRow(Row& row, std::string_view table, bool binary, int textCount, Faults& faults) {
    std::string where = fmt::format("id {}", row.id);
    TextKeys texts;
    row.Describe(texts);
    for (const auto& [column, key] : texts.keys) {
        int number = 0;
        if (key->empty()) faults.Add(table, where, column, "there is no text");
        if (!key->starts_with("$$")) continue;
        std::from_chars(key->data() + 2, key->data() + key->size(), number);
        if (number < 1 || number > textCount) faults.Add(table, where, column, *key + " is not among the texts");
    }
    if (!binary) return;
    try {
        Tavo::BinaryWriter writer;
        row.Describe(writer);
    } catch (const Tavo::TableError& error) {
        faults.Add(table, where, "", error.what());
    }
}

} // namespace

fs::path AuthoredTables::FileOf(std::string_view name) const {
    fs::path newest = _folder / (GameTables::VersionedName(name, GameConst::NEW_CONFIG_VER) + ".csv");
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
        count = std::max(count, texts.GetRowCount());
    }
    return count;
}

template <class Entry>
void AuthoredTables::Read(const Entry& entry, int textCount, Faults& faults) const {
    using Table = typename Entry::Table;
    Sheet sheet(FileOf(entry.name), entry.name, faults);
    auto rows = sheet.template ReadRows<typename Table::Row>(faults);
    if (rows.empty() && !sheet.GetText().empty() && Entry::set != TableSet::Start)
        faults.Add(entry.name, "", "", "the table has no rows");
    std::set<int> ids;
    for (auto& row : rows) {
        CheckRow(row, entry.name, entry.form == TableForm::Binary, textCount, faults);
        // The squads of the versus mode have more men than a byte has numbers.
        bool mayRepeat = std::is_same_v<Table, VersusPlayerConfigTable>;
        if (!ids.insert(row.id).second && !mayRepeat)
            faults.Add(entry.name, fmt::format("id {}", row.id), "", "the id stands there twice");
    }
    ConfigManger::Instance().SetTable<Table>(std::move(rows));
}

Faults AuthoredTables::Check() const {
    Faults faults;
    int textCount = CountTexts(faults);
    std::set<std::string_view> read;
    ForEachTable([&](const auto& entry) {
        if (read.insert(entry.name).second) Read(entry, textCount, faults);
    });
    // Each step relies on those before it.
    if (!faults.IsEmpty()) return faults;
    CheckReferences(faults);
    if (!faults.IsEmpty()) return faults;
    CheckCounts(faults);
    CheckLimits(faults);
    CheckCalendar(faults);
    if (faults.IsEmpty()) CheckPlay(faults);
    return faults;
}

void AuthoredTables::Pack(const fs::path& output) const {
    // The versus mode asks for older footballers than there are: empty tables, but for the one that follows.
    for (const std::string& name : GameTables::VersusPlayers) engine::WriteFile(output / name, std::string(4, '\0'));
    ForEachTable([&]<class Entry>(const Entry& entry) {
        int ver = entry.naming == TableNaming::Versioned ? GameConst::NEW_CONFIG_VER : 0;
        engine::WriteFile(output / GameTables::VersionedName(entry.name, ver),
                          entry.form == TableForm::Binary ? BinaryForm<typename Entry::Table>()
                                                          : Enciphered(engine::ReadFile(FileOf(entry.name))));
    });
    for (const fs::path& file : TextFiles(_folder))
        engine::WriteFile(output / file.stem(), Enciphered(engine::ReadFile(file)));
    if (fs::path words = _folder / "nameFilter.txt"; fs::exists(words))
        engine::WriteFile(output / "nameFilter", engine::ReadFile(words));
}

} // namespace Kickvale
