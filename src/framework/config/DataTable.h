#pragma once

#include "framework/config/DataRow.h"

namespace Tavo {

// A table of texts: the names of its columns, and rows that may have fewer or more values than that.
class DataTable {
public:
    void setFileds(std::vector<std::string> fields) {
        _fileds = std::make_shared<const std::vector<std::string>>(std::move(fields));
    }
    const std::vector<std::string>& getFields() const { return *_fileds; }

    // -1 when no column has that name.
    int filedIndex(std::string_view field) const;

    void insertRow(DataRow row) {
        row.SetFields(_fileds);
        _data_rows.push_back(std::move(row));
    }
    int getRowCount() const { return static_cast<int>(_data_rows.size()); }

    // Throws std::out_of_range.
    const DataRow& getDataRow(int index) const { return _data_rows.at(static_cast<size_t>(index)); }

private:
    DataRow::Names _fileds = std::make_shared<const std::vector<std::string>>();
    std::vector<DataRow> _data_rows;
};

} // namespace Tavo
