/*
 * Finds the cells of text tables and splits them into lists, pairs and big numbers. Text turns a
 * column's name or position into a cell, and the other readers of a row build on it. The row's
 * shared list of names gives the position, while the row's own length decides whether a cell
 * exists there.
 */
#include "framework/config/DataTable.h"

#include "engine/Log.h"
#include "framework/StringUtils.h"

namespace Tavo {

namespace {

int IndexOf(const std::vector<std::string>& fields, std::string_view field) {
    auto found = std::find(fields.begin(), fields.end(), field);
    return found == fields.end() ? -1 : static_cast<int>(found - fields.begin());
}

} // namespace

int DataTable::filedIndex(std::string_view field) const { return IndexOf(*_fileds, field); }

const std::string& DataRow::Text(Column column) const {
    // Static, because callers get a reference that must outlive this call.
    static const std::string none;
    int index = column._index;
    if (!column._name.empty() && _fields) index = IndexOf(*_fields, column._name);
    if (!column._name.empty() && index < 0) {
        engine::Log("can not find filed: {}", column._name);
        return none;
    }
    // Catches a known column in a short row, such as the third column of a row with two values,
    // and an empty name, which leaves the index at -1.
    if (index < 0 || static_cast<size_t>(index) >= _values.size())
        throw TableError(fmt::format("a row has no column {}", index));
    return _values[static_cast<size_t>(index)];
}

std::string DataRow::getString(std::string_view field) const {
    std::string text = Text(field);
    StringUtils::ReplaceAll(text, "\\n", "\n");
    StringUtils::ReplaceAll(text, "<br>", "\n");
    return text;
}

std::vector<std::string> DataRow::getStringArray(Column column, std::string_view delimiter) const {
    std::vector<std::string> pieces;
    for (std::string_view rest = Text(column); !rest.empty();) {
        // An empty delimiter makes the whole text one piece. "5||7" split at "|" gives "5" and
        // "7".
        size_t end = delimiter.empty() ? rest.size() : std::min(rest.find(delimiter), rest.size());
        if (end > 0) pieces.emplace_back(rest.substr(0, end));
        // No delimiter follows the last piece, so the step is cut to what is left.
        rest.remove_prefix(std::min(end + delimiter.size(), rest.size()));
    }
    return pieces;
}

std::pair<std::string_view, std::string_view> DataRow::SplitPair(std::string_view piece) {
    size_t colon = piece.find(':');
    if (colon == piece.npos) throw TableError(fmt::format("\"{}\" is not a pair", piece));
    std::string_view value = piece.substr(colon + 1);
    // A further colon ends the value: "1:5:9" gives "1" and "5".
    return {piece.substr(0, colon), value.substr(0, value.find(':'))};
}

BigNumber::BigNumber DataRow::GetBigNumber(Column column) const {
    std::vector<std::string> pieces = getStringArray(column, ":");
    if (pieces.empty()) throw TableError("an empty text is not a number");
    float value = 0;
    // Stays 0 when no unit is given, as in "3.5".
    int unitId = 0;
    ParseCell(pieces[0], value);
    if (pieces.size() > 1) ParseCell(pieces[1], unitId);
    return {value, unitId};
}

} // namespace Tavo
