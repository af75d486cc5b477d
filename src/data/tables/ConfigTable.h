#pragma once

#include "data/common/XShake.h"
#include "framework/TableBinary.h"

#include <algorithm>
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

class IConfigTable {
public:
    virtual ~IConfigTable() = default;

protected:
    // The content of a resource; throws TableError when there is none.
    static std::string ReadBytes(const std::string& path);
    static std::string ReadText(const std::string& path); // deciphered
};

// The rows of one table in the order of its file.
template <class T>
class CsvConfigTable : public IConfigTable {
public:
    using Row = T;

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

    // One of the rows that pass a test; null when none does. All are equally likely, but nobody is told the
    // same again before half of the others had their turn.
    const T* Draw(const auto& test) const {
        std::vector<const T*> waiting;
        for (const T& row : _list)
            if (test(row)) waiting.push_back(&row);
        if (waiting.empty()) return nullptr;
        auto lastDraw = [this](const T* row) { return _lastDraws[row]; };
        std::ranges::stable_sort(waiting, {}, lastDraw);
        auto size = std::ssize(waiting), fresh = std::ranges::count(waiting, 0, lastDraw);
        int last = static_cast<int>(std::max(fresh, size - size / 2)) - 1;
        const T* drawn = waiting[static_cast<size_t>(XShake::GetPoint(last))];
        _lastDraws[drawn] = ++_draws;
        return drawn;
    }

protected:
    // Hands over row after row, so that those before a damage are kept.
    static void ReadBinary(const std::string& path, const auto& add) {
        std::string bytes = ReadBytes(path);
        Tavo::BinaryReader reader(bytes);
        for (auto count = reader.Read<int32_t>(); count > 0; --count) {
            T row;
            row.Describe(reader);
            add(std::move(row));
        }
    }

    std::vector<T> _list;

private:
    mutable std::unordered_map<const T*, int> _lastDraws;
    mutable int _draws = 0;
};

} // namespace Kickvale
