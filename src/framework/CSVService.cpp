/*
 * Turns comma separated text into typed objects or into a DataTable of texts. Both ways split the
 * text into lines and pass each through parseLine. For objects, ParseHeader first ties the columns
 * to the members of the row type, and SetCells then converts the cells into them. The lines are
 * views, so the text must outlive the work on it.
 */
#include "framework/CSVService.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/config/DataTable.h"

#include <algorithm>

namespace Tavo {

namespace {

// The characters are unsigned because std::tolower is undefined for negative values.
bool SameName(std::string_view a, std::string_view b) {
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [](unsigned char x, unsigned char y) { return std::tolower(x) == std::tolower(y); });
}

// A column of the text.
struct Field {
    std::string name;
    size_t index;
    const RowType::Column* member; // null when the rows have none
};

std::vector<Field> ParseHeader(std::string_view header, const RowType& type) {
    std::vector<std::string> names;
    CSVService::parseLine(CSVService::Trim(header), names);
    std::vector<Field> columns;
    for (size_t i = 0; i < names.size(); ++i) {
        std::string_view name = TrimCell(names[i]);
        if (name.starts_with('#')) continue;
        if (auto known = std::ranges::find(columns, name, &Field::name); known != columns.end()) {
            // When a name occurs twice the later column wins: in "id,name,id" the id is read from
            // index 2.
            known->index = i;
            continue;
        }
        auto member =
            std::ranges::find_if(type.columns, [=](const auto& column) { return SameName(column.name, name); });
        columns.push_back({std::string(name), i, member == type.columns.end() ? nullptr : &*member});
    }
    return columns;
}

// False when the line has nothing for this row.
bool SetCells(const std::vector<std::string>& fields, const std::vector<Field>& columns, void* row,
              std::string_view line, size_t number) {
    // Becomes true once a cell has been converted. A row for which it stays false has not been
    // written to, so LoadObjects can use it for the next line.
    bool any = false;
    for (const Field& column : columns) {
        if (column.index >= fields.size()) {
            engine::LogWarning("CsvUtil: error parsing line '{}': not enough fields", line);
            continue;
        }
        if (!column.member) continue;
        try {
            column.member->type->parse(fields[column.index], column.member->In(row));
        } catch (const TableError& error) {
            throw TableError(fmt::format("line {}, column {}: {}", number + 1, column.name, error.what()));
        }
        any = true;
    }
    return any;
}

} // namespace

std::optional<std::string> CSVService::LoadText(std::string_view file_name) {
    std::optional<std::string> enciphered = engine::Resources::Load(file_name);
    if (!enciphered) return {};
    return DesEncryptor::Decrypt(*enciphered, DesEncryptor::DEFAULT_KEY);
}

DataTable CSVService::LoadTableFromFile(std::string_view file_name) {
    if (std::optional<std::string> text = LoadText(file_name)) return LoadTables(*text);
    engine::Log("{} is null ,can not load", file_name);
    return {};
}

DataTable CSVService::LoadTables(std::string_view csv_data) {
    DataTable table;
    std::vector<std::string_view> lines = SplitLines(csv_data);
    for (size_t i = 0; i < lines.size(); ++i) {
        // Moved into the table below, so each line needs a new list here.
        std::vector<std::string> fields;
        parseLine(Trim(lines[i]), fields);
        if (i == 0) table.setFileds(std::move(fields));
        else table.insertRow(DataRow(std::move(fields)));
    }
    return table;
}

std::string_view CSVService::Trim(std::string_view text) {
    size_t first = text.find_first_not_of("\r \t");
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of("\r \t") - first + 1);
}

std::vector<std::string_view> CSVService::SplitLines(std::string_view text) {
    std::vector<std::string_view> lines;
    while (!text.empty()) {
        size_t end = std::min(text.find('\n'), text.size());
        if (end > 0) lines.push_back(text.substr(0, end));
        // The last line may lack a newline; then end + 1 would pass the end of the text, which
        // remove_prefix does not allow.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return lines;
}

void CSVService::parseLine(std::string_view line, std::vector<std::string>& fields) {
    size_t count = 0;
    // Hands out the next field, reusing strings left from the line before. Adding one may move the
    // others, so the pointer to the current field is taken anew each time.
    auto next = [&]() -> std::string& {
        if (count == fields.size()) fields.emplace_back();
        fields[count].clear();
        return fields[count++];
    };
    auto trim = [](std::string& field) {
        std::string_view kept = Trim(field);
        if (kept.size() != field.size()) field = std::string(kept);
    };
    if (line.empty()) {
        fields.clear();
        return;
    }
    bool quoted = false;
    std::string* field = &next();
    for (size_t i = 0; i < line.size();) {
        // Ordinary characters are taken a run at a time.
        size_t run = std::min(line.find_first_of(quoted ? "\"" : "\",\t", i), line.size());
        field->append(line, i, run - i);
        if (run == line.size()) break;
        // A quote only switches the mode and is not copied: a,"b,c",d gives the fields a, b,c and
        // d. Inside quotes the search stops at nothing but the next quote.
        if (line[run] == '"') quoted = !quoted;
        if (line[run] == ',') {
            trim(*field);
            field = &next();
        }
        i = run + 1;
    }
    // An open quote has swallowed the commas after it. The line is still used, with the rest in
    // one field.
    if (quoted) engine::Log("csv line format error");
    trim(*field);
    // Cuts off fields that a longer line before has left behind.
    fields.resize(count);
}

void CSVService::LoadObjects(std::string_view csv_data, const RowType& type, void* rows) {
    std::vector<std::string_view> lines = SplitLines(csv_data);
    if (lines.empty()) throw TableError("the table has no header");
    std::vector<Field> header = ParseHeader(lines.front(), type);
    size_t count = 0;
    // Makes room for the most rows there can be. Lines without a usable cell do not advance count,
    // and the final resize removes the places left over.
    type.resize(rows, lines.size() - 1);
    std::vector<std::string> fields;
    for (size_t i = 1; i < lines.size(); ++i) {
        parseLine(lines[i], fields);
        if (SetCells(fields, header, type.row(rows, count), lines[i], i)) ++count;
    }
    type.resize(rows, count);
}

} // namespace Tavo
