#pragma once

#include "engine/Log.h"
#include "framework/CSVService.h"
#include "framework/Singleton.h"
#include "framework/config/DataTable.h"

#include <concepts>
#include <memory>
#include <string>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace Tavo::Config {

// A row object with an id.
class ConfigBase {
public:
    virtual ~ConfigBase() = default;
    int Id() const { return _id; }

    void LoadRow(const DataRow& row) {
        _id = row.getInt32("id");
        FromRow(row);
    }

protected:
    virtual void FromRow(const DataRow& row) = 0;

private:
    int _id = 0;
};

class IConfigLoader {
public:
    virtual ~IConfigLoader() = default;
    virtual void LoadData(const std::string& tableName) = 0;
};

// The rows of a table, in order. A row that cannot be read is logged and kept as far as it came; a second
// table is added to the first.
template <std::derived_from<ConfigBase> T>
class ConfigLoader : public IConfigLoader {
public:
    void LoadData(const std::string& tableName) override {
        try {
            std::optional<std::string> text = CSVService::LoadText(tableName);
            if (!text) throw TableError("there is no such resource");
            DataTable table = CSVService::LoadTables(*text);
            if (table.getRowCount() == 0) engine::LogError("GameConfigManager table count <= 0, path: {}", tableName);
            for (int i = 0; i < table.getRowCount(); ++i) LoadRow(tableName, table.getDataRow(i));
        } catch (const std::exception& error) {
            engine::LogError("load data table <{}> with exception:{}", tableName, error.what());
        }
    }
    virtual void ClearData() { _list.clear(); }
    const std::vector<T>& GetConfigList() const { return _list; }

private:
    void LoadRow(const std::string& tableName, const DataRow& row) {
        T& config = _list.emplace_back();
        try {
            config.LoadRow(row);
        } catch (const std::exception& error) {
            engine::LogError("Table name:{}, error:{}", tableName, error.what());
        }
    }

    std::vector<T> _list;
};

// The same, and found by id; of equal ids the first counts.
template <std::derived_from<ConfigBase> T>
class IdentityConfigTable : public ConfigLoader<T> {
public:
    void LoadData(const std::string& tableName) override {
        ConfigLoader<T>::LoadData(tableName);
        _dic.clear();
        const std::vector<T>& list = this->GetConfigList();
        for (size_t i = 0; i < list.size(); ++i)
            if (!_dic.emplace(list[i].Id(), i).second)
                engine::LogError("table {} An item with the same key has already been added. Key: {}", tableName,
                                 list[i].Id());
    }
    void ClearData() override {
        ConfigLoader<T>::ClearData();
        _dic.clear();
    }

    // Null when there is none.
    const T* GetConfig(int id) const {
        auto found = _dic.find(id);
        return found == _dic.end() ? nullptr : &this->GetConfigList()[found->second];
    }

private:
    OrderedMap<int, size_t> _dic; // positions in the list, which may move
};

// The loaders of a run. GetTable finds the first one of each type.
class ConfigManager : public Singleton<ConfigManager> {
public:
    template <std::derived_from<IConfigLoader> T>
    T& LoadTable(const std::string& tableName) {
        auto& table = static_cast<T&>(*_tables.emplace_back(std::make_unique<T>()));
        table.LoadData("config/" + tableName);
        _tableDic.emplace(typeid(T), &table);
        return table;
    }

    // Null until it is loaded.
    template <std::derived_from<IConfigLoader> T>
    T* GetTable() const {
        auto found = _tableDic.find(typeid(T));
        return found == _tableDic.end() ? nullptr : static_cast<T*>(found->second);
    }

private:
    std::vector<std::unique_ptr<IConfigLoader>> _tables;
    std::unordered_map<std::type_index, IConfigLoader*> _tableDic;
};

} // namespace Tavo::Config
