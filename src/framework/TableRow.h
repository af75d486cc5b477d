#pragma once

#include "framework/OrderedMap.h"

#include <array>
#include <charconv>
#include <concepts>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace Tavo {

// How the rows of data tables are read and written. A row lists its columns once:
//
//     void Describe(auto& row) { row("id", id)("name", name)("atk", atk)("growth", growth); }
//
// The text form finds columns by name; the binary form has them in the order written here, with the width of the
// member's type. Members are numbers, texts, lists (text "1|2|3") and pairs (text "1:20|2:35").

// A text as it stands, or a key "$$12" of the texts in the player's language. Calling it gives the text.
struct TextKey {
    std::string key;
    std::string operator()() const;
};

// A pair list keeps its order, and a key may come twice.
using PairList = std::vector<std::pair<int, int>>;

// A column that the binary form stores in another width than the member has: row("id", Stored<uint8_t>(id)).
template <class As, class Member>
struct StoredColumn {
    Member& member;
};
template <class As, class Member>
StoredColumn<As, Member> Stored(Member& member) {
    return {member};
}

// A text that does not convert, or binary data that ends too early.
struct TableError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// --- Cells of the text form ------------------------------------------------------------------------------------

template <class T>
void ParseCell(std::string_view text, T& to);

template <class T>
std::string CellText(const T& value);

void ParseBool(std::string_view text, bool& to);
std::string_view TrimCell(std::string_view text); // all white space at both ends

template <class Item>
void ParseList(std::string_view text, std::vector<Item>& to) {
    to.clear();
    while (!text.empty()) {
        size_t end = std::min(text.find('|'), text.size());
        if (end > 0) ParseCell(text.substr(0, end), to.emplace_back());
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

template <class T>
void ParseCell(std::string_view text, T& to) {
    if constexpr (std::same_as<T, std::string>) to = text;
    else if constexpr (std::same_as<T, TextKey>) to.key = text;
    else if constexpr (std::same_as<T, bool>) ParseBool(text, to);
    else if constexpr (std::is_arithmetic_v<T>) {
        std::string_view number = TrimCell(text);
        if (number.starts_with('+')) number.remove_prefix(1);
        auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), to);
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
        std::array<char, 64> digits;
        auto end = std::to_chars(digits.data(), digits.data() + digits.size(), value).ptr;
        return std::string(digits.data(), end);
    } else if constexpr (std::same_as<T, std::pair<int, int>>) {
        return CellText(value.first) + ":" + CellText(value.second);
    } else {
        std::string text;
        for (const auto& item : value) text += (text.empty() ? "" : "|") + CellText(item);
        return text;
    }
}

// The columns of one row object, ready to take texts.
class RowCells {
public:
    struct Cell {
        std::string_view name;
        void* member;
        void (*parse)(std::string_view, void*);
        std::string (*text)(const void*);
    };

    template <class T>
    RowCells& operator()(std::string_view name, T& member) {
        cells.push_back({name, &member, [](std::string_view text, void* to) { ParseCell(text, *static_cast<T*>(to)); },
                         [](const void* from) { return CellText(*static_cast<const T*>(from)); }});
        return *this;
    }
    template <class As, class T>
    RowCells& operator()(std::string_view name, StoredColumn<As, T> column) {
        return (*this)(name, column.member);
    }

    std::vector<Cell> cells;
};

} // namespace Tavo
