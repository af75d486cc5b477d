#pragma once

#include "framework/Singleton.h"
#include "framework/config/DataTable.h"

#include <string>
#include <unordered_map>

namespace Tavo {

// Text tables by their path, each read once, with their rows found by the number in the first column.
class ConfigManager : public Singleton<ConfigManager> {
public:
    const DataTable& getConfigTable(const std::string& config_name, bool reload = false);

    // -1 and null when there is no such key; of equal keys the first row counts.
    int findLineByKey(const std::string& config_name, int key);
    const DataRow* getDataRow(const std::string& config_name, int key);

    // Throws std::out_of_range when there is no such key.
    std::string getValue(const std::string& config_name, std::string_view field, int key);

private:
    using KeyRows = std::unordered_map<int, int>;
    const KeyRows& getKeyRowMap(const std::string& config_name);

    std::unordered_map<std::string, DataTable> _data_table_map;
    std::unordered_map<std::string, KeyRows> _key_row_maps;
};

} // namespace Tavo
