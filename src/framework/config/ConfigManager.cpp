/*
 * Loads text tables by name on first use and keeps them, beside a second cache that maps the
 * number in a table's first column to its row position. A lookup by key goes through that map to a
 * position, then to the row in the table. Both caches must come from the same load.
 */
#include "framework/config/ConfigManager.h"

#include "framework/CSVService.h"

namespace Tavo {

const DataTable& ConfigManager::getConfigTable(const std::string& config_name, bool reload) {
    if (reload) {
        // Ends the references and row pointers handed out for this table before.
        _data_table_map.erase(config_name);
        _key_row_maps.erase(config_name);
    }
    auto found = _data_table_map.find(config_name);
    if (found != _data_table_map.end()) return found->second;
    return _data_table_map[config_name] = CSVService::LoadTableFromFile(config_name);
}

const ConfigManager::KeyRows& ConfigManager::getKeyRowMap(const std::string& config_name) {
    auto found = _key_row_maps.find(config_name);
    if (found != _key_row_maps.end()) return found->second;
    const DataTable& table = getConfigTable(config_name);
    KeyRows rows;
    for (int i = 0; i < table.getRowCount(); ++i) rows.emplace(table.getDataRow(i).getInt32(0), i);
    // Stored only once every key has been read, so a key that throws leaves no partial map.
    return _key_row_maps[config_name] = std::move(rows);
}

int ConfigManager::findLineByKey(const std::string& config_name, int key) {
    const KeyRows& rows = getKeyRowMap(config_name);
    auto found = rows.find(key);
    return found == rows.end() ? -1 : found->second;
}

const DataRow* ConfigManager::getDataRow(const std::string& config_name, int key) {
    int line = findLineByKey(config_name, key);
    return line < 0 ? nullptr : &getConfigTable(config_name).getDataRow(line);
}

std::string ConfigManager::getValue(const std::string& config_name, std::string_view field, int key) {
    // A missing key gives -1, which becomes a huge index that the table's range check rejects.
    return getConfigTable(config_name).getDataRow(findLineByKey(config_name, key)).getString(field);
}

} // namespace Tavo
