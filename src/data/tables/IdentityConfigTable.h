#pragma once

#include "data/tables/ConfigTable.h"
#include "engine/core/Log.h"
#include "framework/CSVService.h"
#include "framework/OrderedMap.h"

#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

namespace Kickvale {

// A table whose rows are found by id. One that cannot be read says so in the log and is empty; the game goes
// on.
template <class T>
class IdentityConfigTable : public CsvConfigTable<T> {
public:
    // Null when there is no such row. Of several rows with one id the first is found.
    const T* GetConfigByID(int id) const {
        if (_counted) {
            size_t place = static_cast<size_t>(id) - static_cast<size_t>(this->_list.front().id);
            return place < this->_list.size() ? &this->_list[place] : nullptr;
        }
        auto found = _dic.find(id);
        return found == _dic.end() ? nullptr : found->second;
    }
    const Tavo::OrderedMap<int, const T*>& GetDataDictionary() const { return _dic; }

    void LoadData(const std::string& path) {
        Load(path, "table ",
             [&](std::vector<T>& rows) { rows = Tavo::CSVService::LoadObjects<T>(this->ReadText(path)); });
    }
    void LoadBinaryData(const std::string& path) {
        Load(path, "table 2 ",
             [&](std::vector<T>& rows) { this->ReadBinary(path, [&](T&& row) { rows.push_back(std::move(row)); }); });
    }

    // One table of several files: an earlier file wins.
    void LoadMultiConfigTablesFromBinary(const std::vector<std::string>& paths) {
        std::vector<T> rows;
        std::unordered_set<int> ids;
        for (size_t i = 0; i < paths.size(); ++i) {
            try {
                this->ReadBinary(paths[i], [&](T&& row) {
                    row.tableIndex = static_cast<int>(i);
                    if (ids.insert(row.id).second) rows.push_back(std::move(row));
                });
            } catch (const std::exception& error) {
                engine::LogError("LoadMultiConfigTablesFromBinary <{}> with exception:{}", paths[i], error.what());
            }
        }
        LoadRows(std::move(rows));
    }

    // What every load ends in; tests and tools begin here.
    void LoadRows(std::vector<T> rows, std::string_view table = "table") {
        ClearData();
        this->_list = std::move(rows);
        _dic.reserve(this->_list.size());
        _counted = !this->_list.empty();
        for (const T& row : this->_list) {
            if (!_dic.emplace(row.id, &row).second)
                engine::LogError("{} An item with the same key has already been added. Key: {}", table, row.id);
            _counted = _counted && int64_t{row.id} - this->_list.front().id == &row - this->_list.data();
        }
    }

    void ClearData() {
        _counted = false;
        _dic.clear();
        this->_list.clear();
    }

private:
    void Load(const std::string& path, std::string_view kind, const auto& read) {
        std::vector<T> rows;
        try {
            read(rows);
        } catch (const std::exception& error) {
            engine::LogError("load data table <{}> with exception:{}", path, error.what());
        }
        LoadRows(std::move(rows), std::string(kind) + path);
    }

    Tavo::OrderedMap<int, const T*> _dic;
    bool _counted = false; // the ids go up by one from row to row, as in most tables: they tell the place
};

} // namespace Kickvale
