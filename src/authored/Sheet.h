#pragma once

#include "authored/Faults.h"
#include "framework/RowType.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale {

// One table as it is written, with a line for each row. It is read cell by cell, so that every wrong cell is found.
class Sheet {
public:
    // A file that is missing is a fault.
    Sheet(const std::filesystem::path& file, std::string_view table, Faults& faults);

    template <class Row>
    std::vector<Row> ReadRows(Faults& faults) const {
        std::vector<Row> rows;
        ReadRows(Tavo::RowTypeOf<Row>(), &rows, faults);
        return rows;
    }
    void ReadRows(const Tavo::RowType& type, void* rows, Faults& faults) const;

    bool IsEmpty() const { return _text.empty(); }

    // For packing, which changes some cells.
    size_t GetRowCount() const { return _lines.size(); }
    std::string* Find(size_t row, std::string_view column); // null when the row has no such cell
    void AddRow(std::vector<std::string> cells) { _lines.push_back({0, std::move(cells)}); }
    std::string Write() const;

private:
    struct Line {
        int number = 0;
        std::vector<std::string> cells;
    };

    void CheckLine(std::string_view line, int number, Faults& faults) const;
    void CheckColumns(const Tavo::RowType& type, Faults& faults) const;
    void ReadRow(const Line& line, const Tavo::RowType& type, void* row, Faults& faults) const;

    std::string _table, _text;
    std::vector<std::string> _columns;
    std::vector<Line> _lines;
};

} // namespace Kickvale
