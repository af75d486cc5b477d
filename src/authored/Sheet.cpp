/*
 * Reads a table from a CSV file, keeps its cells as text and turns them into typed rows on
 * request. The constructor splits the file into lines, checks their form and takes the first line
 * with text as the column names; ReadRows then matches columns to the row type by name and parses
 * the cells. Mistakes are noted as faults and reading goes on, so one run shows many of them. Find
 * gives access to a cell for changes, and Write puts the text together again.
 */
#include "authored/Sheet.h"

#include "engine/Files.h"
#include "framework/CSVService.h"

#include <strings.h>

namespace Kickvale {

namespace {

bool SameName(const std::string& a, std::string_view b) {
    // Upper and lower case count as equal. Sizes are compared first, since a string_view need not
    // end in a zero.
    return a.size() == b.size() && strncasecmp(a.data(), b.data(), b.size()) == 0;
}

std::string LineName(int number) { return fmt::format("line {}", number); }

} // namespace

Sheet::Sheet(const std::filesystem::path& file, std::string_view table, Faults& faults) : _table(table) {
    if (!std::filesystem::exists(file)) {
        faults.Add(_table, "", "", "there is no such table");
        return;
    }
    _text = engine::ReadFile(file);
    int number = 0;
    for (std::string_view rest = _text; !rest.empty();) {
        std::string_view line = rest.substr(0, rest.find('\n'));
        // The minimum is for a last line without a line break: for "b" at the end, 2 would be
        // removed where only 1 is left.
        rest.remove_prefix(std::min(line.size() + 1, rest.size()));
        // Blank lines are counted too, so the number matches what an editor shows.
        ++number;
        CheckLine(line, number, faults);
        if (line.empty()) continue;
        std::vector<std::string> cells;
        Tavo::CSVService::parseLine(line, cells);
        if (_columns.empty()) {
            _columns = std::move(cells);
            continue;
        }
        // The line is kept all the same; ReadRow and Find stop at the shorter of the two lengths.
        if (cells.size() != _columns.size())
            faults.Add(_table, LineName(number), "",
                       fmt::format("{} cells for {} columns", cells.size(), _columns.size()));
        _lines.push_back({number, std::move(cells)});
    }
    if (_columns.empty()) faults.Add(_table, "", "", "the file is empty");
}

// The game's reader does not know quotes inside a cell, and drops tabs, so a spreadsheet's text could come out changed.
void Sheet::CheckLine(std::string_view line, int number, Faults& faults) const {
    if (line.find_first_of("\t\r") != line.npos)
        faults.Add(_table, LineName(number), "", "tabs and carriage returns are not allowed");
    if (line.find("\\|") != line.npos)
        faults.Add(_table, LineName(number), "", "a backslash before a bar: only Markdown needs it");
    bool quoted = false;
    for (size_t i = 0; i < line.size(); ++i) {
        if (line[i] != '"') continue;
        // An opening quote must follow a comma or the start, a closing one must stand before a
        // comma or the end. In "a,b",c both fit; in "a""b" the second quote is followed by a third
        // and is refused.
        bool atEdge = quoted ? i + 1 == line.size() || line[i + 1] == ',' : i == 0 || line[i - 1] == ',';
        quoted = !quoted;
        // Later quotes can no longer be paired with certainty, so the first bad one ends the
        // check.
        if (!atEdge) return faults.Add(_table, LineName(number), "", "a double quote inside a cell");
    }
    if (quoted) faults.Add(_table, LineName(number), "", "a double quote that nobody closes");
}

void Sheet::ReadRows(const Tavo::RowType& type, void* rows, Faults& faults) const {
    CheckColumns(type, faults);
    // Row i belongs to line i, and Find counts rows the same way.
    type.resize(rows, _lines.size());
    for (size_t i = 0; i < _lines.size(); ++i) ReadRow(_lines[i], type, type.row(rows, i), faults);
}

void Sheet::CheckColumns(const Tavo::RowType& type, Faults& faults) const {
    // The constructor has already reported this, and each column would be called missing.
    if (_columns.empty()) return;
    for (const auto& cell : type.columns) {
        auto named = std::count_if(_columns.begin(), _columns.end(),
                                   [&](const auto& name) { return SameName(name, cell.name); });
        if (named != 1)
            faults.Add(_table, "", cell.name, named ? "the column stands there twice" : "the column is missing");
    }
    for (const std::string& name : _columns) {
        // A name starting with # may stand there without being known to the row type.
        bool known = name.starts_with('#') || std::any_of(type.columns.begin(), type.columns.end(),
                                                          [&](const auto& cell) { return SameName(name, cell.name); });
        if (!known) faults.Add(_table, "", name, "nobody knows this column");
    }
}

void Sheet::ReadRow(const Line& line, const Tavo::RowType& type, void* row, Faults& faults) const {
    for (size_t i = 0; i < std::min(line.cells.size(), _columns.size()); ++i) {
        const std::string& text = line.cells[i];
        for (const auto& cell : type.columns) {
            if (!SameName(_columns[i], cell.name)) continue;
            try {
                // Reading and writing back must give the same text: if "1|2|" comes back as "1|2",
                // it is reported. Cells without a bar are not compared.
                cell.type->parse(text, cell.In(row));
                // A list with a blank or a bar too many can be read, but something else was meant.
                if (text.find('|') != text.npos && cell.type->text(cell.In(row)) != text)
                    faults.Add(_table, LineName(line.number), cell.name, "\"" + text + "\" is not a clean list");
            } catch (const Tavo::TableError& error) {
                faults.Add(_table, LineName(line.number), cell.name, error.what());
            }
        }
    }
}

// The pointer leads into the sheet itself, so a change through it appears in Write. It is null
// when the column is unknown or the line too short; the row must exist.
std::string* Sheet::Find(size_t row, std::string_view column) {
    for (size_t i = 0; i < std::min(_lines[row].cells.size(), _columns.size()); ++i)
        if (SameName(_columns[i], column)) return &_lines[row].cells[i];
    return nullptr;
}

std::string Sheet::Write() const {
    std::string text;
    auto add = [&](const std::vector<std::string>& cells) {
        for (size_t i = 0; i < cells.size(); ++i) {
            if (i > 0) text += ',';
            // A cell with a comma needs quotes to stay one cell when read again.
            text += cells[i].find(',') == std::string::npos ? cells[i] : '"' + cells[i] + '"';
        }
        text += '\n';
    };
    add(_columns);
    // Blank lines of the file were never stored, so they are not written back.
    for (const Line& line : _lines) add(line.cells);
    return text;
}

} // namespace Kickvale
