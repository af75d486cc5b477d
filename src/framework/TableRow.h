#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tavo {

// What the rows of data tables are made of. A row lists its columns once:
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

// The text of a cell, for all types that TableRow.cpp names.
template <class T>
void ParseCell(std::string_view text, T& to);
template <class T>
std::string CellText(const T& value);

std::string_view TrimCell(std::string_view text); // all white space at both ends

} // namespace Tavo
