/*
 * Reads and writes tables as comma-separated text, converting between lines and row structs. The
 * row type's own description supplies the columns, so both templates work for any type that has
 * one.
 */
#pragma once

#include "engine/Files.h"
#include "framework/CSVService.h"

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>

// Tables as people edit them: a line with the column names, then one line for each row.
namespace Kickvale::world {

template <class Row>
std::vector<Row> ReadSheet(const std::filesystem::path& path) {
    try {
        return Tavo::CSVService::LoadObjects<Row>(engine::ReadFile(path));
    } catch (const Tavo::TableError& error) {
        // The file's name is added here because the parser is given just the text.
        throw Tavo::TableError(fmt::format("{}: {}", path.filename().string(), error.what()));
    }
}

// Writes 1.6e+08 as 160000000.
inline std::string WrittenOut(const std::string& cell) {
    size_t exponent = cell.find("e+");
    // Other text that happens to contain "e+" stays as it is, and so do small numbers such as
    // 1e-07.
    bool number = exponent != cell.npos && cell.find_first_not_of("0123456789.e+") == cell.npos;
    return number ? fmt::format("{:.0f}", std::stod(cell)) : cell;
}

template <class Row>
void WriteSheet(const std::filesystem::path& path, const std::vector<Row>& rows) {
    std::string text;
    const Tavo::RowType& type = Tavo::RowTypeOf<Row>();
    auto addLine = [&](auto textOf) {
        std::string_view comma = "";
        for (const Tavo::RowType::Column& column : type.columns) {
            std::string content = textOf(column);
            // A comma inside a cell would otherwise start a new column.
            if (content.find(',') != content.npos) content = '"' + content + '"';
            text.append(comma).append(content);
            comma = ",";
        }
        text += '\n';
    };
    // The header is written even when there are no rows.
    addLine([](const auto& column) { return std::string(column.name); });
    for (const Row& row : rows)
        addLine([&](const auto& column) { return WrittenOut(column.type->text(column.In(&row))); });
    // Written in one go at the end, so an error while formatting a row comes before the file is
    // touched.
    engine::WriteFile(path, text);
}

} // namespace Kickvale::world
