#pragma once

#include "engine/core/Files.h"
#include "framework/CSVService.h"

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>

// Tables as people edit them: the names of the columns, then a line a row.
namespace Kickvale::world {

template <class Row>
std::vector<Row> ReadSheet(const std::filesystem::path& path) {
    try {
        return Tavo::CSVService::LoadObjects<Row>(engine::ReadFile(path));
    } catch (const Tavo::TableError& error) {
        throw Tavo::TableError(fmt::format("{}: {}", path.filename().string(), error.what()));
    }
}

// 1.6e+08 is 160000000 to people.
inline std::string WrittenOut(const std::string& cell) {
    size_t exponent = cell.find("e+");
    bool number = exponent != cell.npos && cell.find_first_not_of("0123456789.e+") == cell.npos;
    return number ? fmt::format("{:.0f}", std::stod(cell)) : cell;
}

template <class Row>
void WriteSheet(const std::filesystem::path& path, std::vector<Row> rows) {
    std::string text;
    auto addLine = [&](Row& row, auto textOf) {
        Tavo::RowCells cells;
        row.Describe(cells);
        std::string_view comma = "";
        for (const Tavo::RowCells::Cell& cell : cells.cells) {
            std::string content = textOf(cell);
            if (content.find(',') != content.npos) content = '"' + content + '"';
            text.append(comma).append(content);
            comma = ",";
        }
        text += '\n';
    };
    Row header;
    addLine(header, [](const auto& cell) { return std::string(cell.name); });
    for (Row& row : rows) addLine(row, [](const auto& cell) { return WrittenOut(cell.text(cell.member)); });
    engine::WriteFile(path, text);
}

} // namespace Kickvale::world
