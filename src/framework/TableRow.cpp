/*
 * Turns cells into text and bytes and back. ParseCell, CellText, Read and Write choose the form by
 * the member's type, and CellTypeOf wraps them in plain function pointers. With these and the
 * offsets that ColumnList collects, PackRows and UnpackRows go through the columns of row classes
 * they know nothing of. Pair lists are the one type that the binary form keeps as text, so they
 * pass through both halves.
 */
#include "framework/TableRow.h"

#include "framework/Globalizer.h"
#include "framework/RowType.h"

#include <algorithm>
#include <charconv>
#include <concepts>
#include <cstring>

namespace Tavo {

std::string TextKey::operator()() const { return Globalizer::GetGlobalizationText(key); }

std::string_view TrimCell(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n\v\f";
    size_t first = text.find_first_not_of(blanks);
    // Without this, substr would get npos as its start and throw for a blank cell.
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

namespace {

bool ParseBool(std::string_view text) {
    std::string word(TrimCell(text));
    std::transform(word.begin(), word.end(), word.begin(), [](unsigned char c) { return std::tolower(c); });
    if (word != "true" && word != "false") throw TableError("\"" + std::string(text) + "\" is neither true nor false");
    return word == "true";
}

template <class Item>
void ParseList(std::string_view text, std::vector<Item>& to) {
    to.clear();
    while (!text.empty()) {
        size_t end = std::min(text.find('|'), text.size());
        // Empty pieces are skipped, so "1||2|" gives 1 and 2.
        if (end > 0) ParseCell(text.substr(0, end), to.emplace_back());
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

} // namespace

template <class T>
void ParseCell(std::string_view text, T& to) {
    if constexpr (std::same_as<T, std::string>) to = text;
    else if constexpr (std::same_as<T, TextKey>) to.key = text;
    else if constexpr (std::same_as<T, bool>) to = ParseBool(text);
    else if constexpr (std::is_arithmetic_v<T>) {
        std::string_view number = TrimCell(text);
        // from_chars takes neither blanks nor a plus in front, so both go first.
        if (number.starts_with('+')) number.remove_prefix(1);
        auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), to);
        // The whole cell must be used up: "12a" stops behind the 2 and is refused, as are an empty
        // cell and 300 for a uint8_t.
        if (error != std::errc() || end != number.data() + number.size())
            throw TableError("\"" + std::string(text) + "\" is not a number that fits");
    } else if constexpr (std::same_as<T, std::pair<int, int>>) {
        size_t colon = text.find(':');
        if (colon == text.npos) throw TableError("\"" + std::string(text) + "\" is not a pair");
        ParseCell(text.substr(0, colon), to.first);
        ParseCell(text.substr(colon + 1), to.second);
    } else if constexpr (std::same_as<T, PairList>) {
        // "0" stands for no pairs at all.
        ParseList(TrimCell(text) == "0" ? std::string_view() : text, to);
    } else ParseList(text, to);
}

template <class T>
std::string CellText(const T& value) {
    if constexpr (std::same_as<T, std::string>) return value;
    else if constexpr (std::same_as<T, TextKey>) return value.key;
    else if constexpr (std::same_as<T, bool>) return value ? "true" : "false";
    else if constexpr (std::is_arithmetic_v<T>) {
        // to_chars writes the shortest form that reads back as the same value. For a double that
        // is far below 64 characters, so the call cannot run out of space.
        std::array<char, 64> digits;
        auto end = std::to_chars(digits.data(), digits.data() + digits.size(), value).ptr;
        return std::string(digits.data(), end);
    } else if constexpr (std::same_as<T, std::pair<int, int>>) {
        return CellText(value.first) + ":" + CellText(value.second);
    } else {
        std::string text;
        for (const auto& item : value) {
            if (!text.empty()) text += '|';
            text += CellText(item);
        }
        return text;
    }
}

namespace {

std::string_view Take(std::string_view& from, size_t size) {
    // Checked first, because substr would quietly return fewer bytes. The result still points into
    // the caller's data.
    if (size > from.size()) throw TableError("the data ends too early");
    std::string_view taken = from.substr(0, size);
    from.remove_prefix(size);
    return taken;
}

// Declared ahead because ReadLength reads its groups with Read, and Read needs ReadLength for
// texts.
template <class T>
void Read(std::string_view& from, T& to);

// In groups of seven bits, the low group first.
size_t ReadLength(std::string_view& from) {
    uint32_t length = 0;
    for (int shift = 0; shift < 35; shift += 7) {
        uint8_t group = 0;
        Read(from, group);
        // The bytes 0xAC 0x02 give 44, then 2 << 7 = 256, together 300. A group below 0x80 is the
        // last, and five groups are the limit.
        length |= static_cast<uint32_t>(group & 0x7f) << shift;
        if (group < 0x80) return length;
    }
    throw TableError("a text's length is damaged");
}

template <class T>
void Read(std::string_view& from, T& to) {
    if constexpr (std::is_arithmetic_v<T>) std::memcpy(&to, Take(from, sizeof to).data(), sizeof to);
    else if constexpr (std::same_as<T, std::string>) to = Take(from, ReadLength(from));
    else if constexpr (std::same_as<T, TextKey>) Read(from, to.key);
    else if constexpr (std::same_as<T, PairList>) ParseCell(Take(from, ReadLength(from)), to);
    else {
        int32_t count = 0;
        Read(from, count);
        // Refused before resize, so that a damaged count claims no memory: each item takes at
        // least one byte of what is left.
        if (count < 0 || static_cast<size_t>(count) > from.size()) throw TableError("a list is cut off");
        to.resize(static_cast<size_t>(count));
        for (auto& item : to) Read(from, item);
    }
}

template <class T>
void Write(const T& value, std::string& to) {
    if constexpr (std::is_arithmetic_v<T>) to.append(reinterpret_cast<const char*>(&value), sizeof value);
    else if constexpr (std::same_as<T, std::string>) {
        size_t length = value.size();
        // The cast keeps the low eight bits, so 300 goes out as 0xAC, its top bit telling that
        // more follows, and then 0x02. ReadLength undoes this.
        for (; length >= 0x80; length >>= 7) to += static_cast<char>(length | 0x80);
        to += static_cast<char>(length);
        to += value;
    } else if constexpr (std::same_as<T, TextKey>) Write(value.key, to);
    else if constexpr (std::same_as<T, PairList>) Write(CellText(value), to);
    else {
        Write(static_cast<int32_t>(value.size()), to);
        for (const auto& item : value) Write(item, to);
    }
}

} // namespace

ColumnList& ColumnList::Add(std::string_view name, const void* member, const CellType& type) {
    // The distance measured in the sample row holds for other rows of its class, so the member
    // must lie inside the row itself. The name is kept as a view and must outlive the column, as a
    // literal does.
    auto offset = static_cast<const char*>(member) - static_cast<const char*>(row);
    columns.push_back({name, static_cast<size_t>(offset), &type});
    return *this;
}

std::string PackRows(const RowType& type, const void* rows) {
    std::string bytes;
    size_t count = type.count(rows);
    Write(static_cast<int32_t>(count), bytes);
    for (size_t i = 0; i < count; ++i) {
        const void* row = type.row(const_cast<void*>(rows), i); // it is only read
        for (const RowType::Column& column : type.columns) {
            // A cell's writer does not know its column, so the name is added to the message here.
            try {
                column.type->write(column.In(row), bytes);
            } catch (const TableError& error) {
                throw TableError("column " + std::string(column.name) + ": " + error.what());
            }
        }
    }
    return bytes;
}

void UnpackRows(std::string_view bytes, const RowType& type, void* rows) {
    int32_t count = 0;
    Read(bytes, count);
    for (size_t next = type.count(rows); count > 0; --count, ++next) {
        // Growing by one row at a time lets a count that is too high run into the end of the data
        // before it claims memory for rows that are not there. Growing may move the rows, so each
        // is looked up again by index.
        type.resize(rows, next + 1);
        try {
            for (const RowType::Column& column : type.columns)
                column.type->read(bytes, column.In(type.row(rows, next)));
        } catch (const TableError&) {
            // Takes the half-read row away before the error goes on to the caller.
            type.resize(rows, next);
            throw;
        }
    }
}

template <class T, class As>
const CellType& CellTypeOf() {
    static constexpr CellType type{[](std::string_view text, void* cell) { ParseCell(text, *static_cast<T*>(cell)); },
                                   [](const void* cell) { return CellText(*static_cast<const T*>(cell)); },
                                   [](std::string_view& from, void* cell) {
                                       As stored{};
                                       Read(from, stored);
                                       *static_cast<T*>(cell) = static_cast<T>(std::move(stored));
                                   },
                                   [](const void* cell, std::string& to) {
                                       const T& value = *static_cast<const T*>(cell);
                                       // in_range compiles for integers alone, so the range check
                                       // must drop out where the stored type is the member's own,
                                       // such as a text or a float.
                                       if constexpr (std::same_as<T, As>) return Write(value, to);
                                       else if (!std::in_range<As>(value))
                                           throw TableError(CellText(value) + " does not fit");
                                       else Write(static_cast<As>(value), to);
                                   }};
    return type;
}

// The bodies of these templates stand in this source file, so other files can link them just for
// the types named below. A new cell type, or a new pair of types for Stored, needs its own line.
#define CELLS(T)                                                                                                       \
    template void ParseCell(std::string_view, T&);                                                                     \
    template std::string CellText(const T&);                                                                           \
    template const CellType& CellTypeOf<T>();

CELLS(std::string)
CELLS(TextKey)
CELLS(PairList)
CELLS(bool)
CELLS(int8_t)
CELLS(uint8_t)
CELLS(int16_t)
CELLS(uint16_t)
CELLS(int)
CELLS(int64_t)
CELLS(float)
CELLS(double)
CELLS(std::vector<int>)
CELLS(std::vector<std::string>)
CELLS(std::vector<uint8_t>)
#undef CELLS

template const CellType& CellTypeOf<int, uint8_t>();
template const CellType& CellTypeOf<int, int16_t>();
template const CellType& CellTypeOf<int, uint16_t>();

} // namespace Tavo
