#pragma once

#include "data/tables/ConfigTable.h"
#include "framework/OrderedMap.h"

#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

namespace Kickvale {

// A table whose rows are found by id.
template <class T>
class IdentityConfigTable : public CsvConfigTable<T> {
public:
    // Null when there is no such row.
    const T* GetConfigByID(int id) const { return this->RowAt(this->PlaceOf(id)); }

    Tavo::OrderedMap<int, const T*> GetDataDictionary() const {
        Tavo::OrderedMap<int, const T*> rows;
        for (const T& row : this->_list) rows.emplace(row.id, &row);
        return rows;
    }
    void ClearData() {
        this->LoadRows([](const Tavo::RowType&, void*) {});
    }

    // One table of several files: an earlier file wins.
    void LoadMultiConfigTablesFromBinary(const std::vector<std::string>& paths) {
        std::unordered_set<int> ids;
        this->LoadRows([&](const Tavo::RowType& type, void*) {
            for (size_t i = 0; i < paths.size(); ++i) {
                std::vector<T> rows;
                this->ReadBinary(paths[i], "LoadMultiConfigTablesFromBinary", type, &rows);
                for (T& row : rows) {
                    row.tableIndex = static_cast<int>(i);
                    if (ids.insert(row.id).second) this->_list.push_back(std::move(row));
                }
            }
        });
    }
};

} // namespace Kickvale
