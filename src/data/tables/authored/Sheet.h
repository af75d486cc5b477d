#pragma once

#include "data/tables/authored/Faults.h"
#include "framework/RowType.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale {

// One table as it is written: a line a row. It is read cell by cell, so that every wrong cell is found.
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

    const std::string& GetText() const { return _text; }
    int GetRowCount() const { return static_cast<int>(_lines.size()); }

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
