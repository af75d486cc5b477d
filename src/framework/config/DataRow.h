#pragma once

#include "framework/BigNumber.h"
#include "framework/OrderedMap.h"
#include "framework/TableRow.h"

#include <algorithm>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

// A column of a text table, by its position or by its name.
class Column {
public:
    Column(int index) : _index(index) {}
    Column(const char* name) : _name(name) {}
    Column(std::string_view name) : _name(name) {}

private:
    friend class DataRow;
    int _index = -1;
    std::string_view _name;
};

// One row of a text table. What does not convert throws TableError; a name that no column has is logged and
// reads as an empty text.
class DataRow {
public:
    using Names = std::shared_ptr<const std::vector<std::string>>;

    explicit DataRow(std::vector<std::string> values) : _values(std::move(values)) {}
    void SetFields(Names fields) { _fields = std::move(fields); }

    int Count() const { return static_cast<int>(_values.size()); }

    // By name, "\n" and "<br>" become line breaks; by position and as a key, the text is as it was written.
    const std::string& getString(int index) const { return Text(index); }
    std::string getString(std::string_view field) const;
    const std::string& getKeyString(std::string_view field) const { return Text(field); }

    // All but "0" is true.
    bool getBool(Column column) const { return Text(column) != "0"; }

    uint8_t getInt8(Column column) const { return Number<uint8_t>(column); }
    int16_t getInt16(Column column) const { return Number<int16_t>(column); }
    int32_t getInt32(Column column) const { return Number<int32_t>(column); }
    int64_t getInt64(Column column) const { return Number<int64_t>(column); }
    int8_t GetSByte(Column column) const { return Number<int8_t>(column); }
    uint16_t GetUnshort(Column column) const { return Number<uint16_t>(column); }
    float getFloat32(Column column) const { return Number<float>(column); }
    double getFloat64(Column column) const { return Number<double>(column); }

    // Lists leave empty pieces out.
    std::vector<std::string> getStringArray(Column column, std::string_view delimiter) const;
    auto getInt8Array(Column column) const { return Numbers<uint8_t>(column, "|"); }
    auto getInt16Array(Column column) const { return Numbers<int16_t>(column, "|"); }
    auto getInt32Array(Column column, std::string_view delimiter = "|") const {
        return Numbers<int32_t>(column, delimiter);
    }
    auto getFloat32Array(Column column, std::string_view delimiter = "|") const {
        return Numbers<float>(column, delimiter);
    }

    // "1:5|2:7"; of equal keys the first counts.
    auto GetIntStringDic(Column column) const { return Pairs<int, std::string>(column); }
    auto GetIntIntDic(Column column) const { return Pairs<int, int>(column); }
    auto GetIntFloatDic(Column column) const { return Pairs<int, float>(column); }
    auto GetStringIntDic(Column column) const { return Pairs<std::string, int>(column); }

    // "3.5:2": the value and how many thousands it has been divided by.
    BigNumber::BigNumber GetBigNumber(Column column) const;

    // A number, or one of the names that are given in the order of their numbers.
    template <class T>
    T GetEnum(Column column, std::initializer_list<std::string_view> names = {}) const {
        auto found = std::find(names.begin(), names.end(), Text(column));
        return static_cast<T>(found != names.end() ? static_cast<int>(found - names.begin()) : getInt32(column));
    }

private:
    const std::string& Text(Column column) const;

    template <class T>
    T Number(Column column) const {
        T number{};
        ParseCell(Text(column), number);
        return number;
    }

    template <class T>
    std::vector<T> Numbers(Column column, std::string_view delimiter) const {
        std::vector<T> numbers;
        for (const std::string& piece : getStringArray(column, delimiter)) ParseCell(piece, numbers.emplace_back());
        return numbers;
    }

    template <class Key, class Value>
    OrderedMap<Key, Value> Pairs(Column column) const {
        OrderedMap<Key, Value> pairs;
        for (const std::string& piece : getStringArray(column, "|")) {
            std::pair<Key, Value> pair;
            auto [key, value] = SplitPair(piece);
            ParseCell(key, pair.first);
            ParseCell(value, pair.second);
            pairs.insert(std::move(pair));
        }
        return pairs;
    }
    static std::pair<std::string_view, std::string_view> SplitPair(std::string_view piece);

    std::vector<std::string> _values;
    Names _fields; // one list for all rows of a table
};

} // namespace Tavo
