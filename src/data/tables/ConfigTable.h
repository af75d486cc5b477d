#pragma once

#include "data/common/XShake.h"
#include "framework/RowType.h"

#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace Kickvale {

using Tavo::PairList; // a column "1:20|2:35": for (auto [id, level] : list)
using Tavo::TextKey;  // a text in the player's language: row->Name()

// A row of a data table. It never changes after loading and lives as long as the program: pointers to it stay
// good.
struct BaseConfig {
    int id = 0;
};

// A row of a table merged from several files: tableIndex is the place of its file in their list.
struct MutipleTableConfig : BaseConfig {
    int tableIndex = 0;
};

// The widths of columns in the binary form: row("Num", Byte(Num)).
auto Byte(auto& member) { return Tavo::Stored<uint8_t>(member); }
auto Int16(auto& member) { return Tavo::Stored<int16_t>(member); }
auto UInt16(auto& member) { return Tavo::Stored<uint16_t>(member); }

// What several rows do: a name that is Chinese for Chinese players and English for all others, a draw from a
// column "low|high", a text with every occurrence of a mark filled.
const std::string& LocalName(const std::string& chinese, const std::string& english);
int DrawBetween(const std::vector<int>& range);
std::string Fill(std::string text, std::string_view mark, std::string_view with);

// What all tables have in common, whatever their rows are. When a table cannot be read, the log says so and IsWhole
// returns false.
class IConfigTable {
public:
    virtual ~IConfigTable() = default;
    IConfigTable(const IConfigTable&) = delete;
    IConfigTable& operator=(const IConfigTable&) = delete;

    void LoadData(const std::string& path);       // text, enciphered: whole or not at all
    void LoadBinaryData(const std::string& path); // the rows before a damage are kept

    // All ways to load a table end here: `read` puts rows into the std::vector that it gets.
    using Read = std::function<void(const Tavo::RowType& type, void* rows)>;
    void LoadRows(const Read& read, std::string_view table = "table");

    // For code that goes through all tables.
    const Tavo::RowType& GetRowType() const { return _type; }
    size_t GetRowCount() const { return _type.count(_rows); }
    bool IsWhole() const { return !_isDamaged && GetRowCount() > 0; }
    const BaseConfig* GetRow(size_t place) const { return static_cast<BaseConfig*>(_type.row(_rows, place)); }
    std::string GetBinaryForm() const { return Tavo::PackRows(_type, _rows); }

protected:
    IConfigTable(const Tavo::RowType& type, void* rows) : _type(type), _rows(rows) {}

    // Whether every row must have an id of its own. The log then names the ids that stand there twice.
    virtual bool HasUniqueIds() const { return true; }

    // Adds the rows of a binary resource; `task` begins the line in the log if that fails.
    void ReadBinary(const std::string& path, std::string_view task, const Tavo::RowType& type, void* rows);

    int PlaceOf(int id) const {
        if (!_hasConsecutiveIds) return FindPlace(id);
        auto place = int64_t{id} - _firstId;
        return place >= 0 && place < _count ? static_cast<int>(place) : -1;
    }

    // Draws one of these places; -1 when there are none. All are equally likely, but a place does not come again before
    // half of the others have come.
    int DrawPlace(std::vector<int> waiting) const;

private:
    void FindIds(std::string_view table);
    int FindPlace(int id) const; // -1 when there is no such row

    const Tavo::RowType& _type;
    void* _rows;
    std::unordered_map<int, int> _places; // by id
    bool _isDamaged = false;
    bool _hasConsecutiveIds = false; // the ids go up by one from row to row, as in most tables: they tell the place
    int _firstId = 0, _count = 0;
    mutable std::unordered_map<int, int> _lastDraws;
    mutable int _draws = 0;
};

// The rows of one table in the order of its file.
template <class T>
class CsvConfigTable : public IConfigTable {
public:
    using Row = T;
    CsvConfigTable() : IConfigTable(Tavo::RowTypeOf<T>(), &_list) {}

    const std::vector<T>& GetConfigList() const { return _list; }

    // Rows whose member has this value: Where(&HonorConfig::Type, HonorType::Club).
    std::vector<const T*> Where(auto member, const auto& value) const {
        std::vector<const T*> found;
        for (const T& row : _list)
            if (std::invoke(member, row) == value) found.push_back(&row);
        return found;
    }

    // The first row that passes a test; null when none does.
    const T* First(const auto& test) const {
        for (const T& row : _list)
            if (test(row)) return &row;
        return nullptr;
    }

    // One of the rows that pass a test, as DrawPlace draws it; null when none does.
    const T* Draw(const auto& test) const {
        std::vector<int> waiting;
        for (const T& row : _list)
            if (test(row)) waiting.push_back(static_cast<int>(&row - _list.data()));
        return RowAt(DrawPlace(std::move(waiting)));
    }

protected:
    const T* RowAt(int place) const { return place < 0 ? nullptr : &_list[static_cast<size_t>(place)]; }

    std::vector<T> _list;
};

} // namespace Kickvale
