#pragma once

#include "data/tables/IdentityConfigTable.h"
#include "framework/Singleton.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

// The tables that are loaded, one of each class:
//
//     if (const ClubConfig* club = FindConfig<ClubConfigTable>(clubId)) ...
//     for (const LeagueConfig& league : ConfigList<LeagueConfigTable>()) ...
//
// A removed table is no longer found, but stays in memory: its rows remain valid for whoever holds them, and
// loading the same resources again only brings it back.
class ConfigManger : public Tavo::Singleton<ConfigManger> {
public:
    // Null while the table is not loaded. Which tables are, depends on the mode that is played.
    template <class T>
    const T* GetTable() const {
        return static_cast<const T*>(_tableDic[Place<T>]);
    }

    // These load "config/<name>". A table whose class is loaded already stays as it is.
    template <class T>
    void LoadTable(const std::string& tableName) {
        Load<T>({tableName}, [](T& table, const auto& paths) { table.LoadData(paths.front()); });
    }
    template <class T>
    void LoadTableFromBinary(const std::string& tableName) {
        Load<T>({tableName}, [](T& table, const auto& paths) { table.LoadBinaryData(paths.front()); });
    }
    template <class T>
    void LoadMultiConfigTablesFromBinary(const std::vector<std::string>& tableNameList) {
        Load<T>(tableNameList, [](T& table, const auto& paths) { table.LoadMultiConfigTablesFromBinary(paths); });
    }

    template <class T>
    void RemoveTable() {
        _tableDic[Place<T>] = nullptr;
    }

    // For tests and tools: a table of rows made by hand, in place of the loaded one.
    template <class T>
    void SetTable(std::vector<typename T::Row> rows) {
        auto table = std::make_unique<T>();
        table->LoadRows(std::move(rows));
        _tableDic[Place<T>] = table.get();
        _tables.push_back({Place<T>, {}, std::move(table)});
    }

    // The words that no user's name may hold.
    void LoadIllegalCharacter();

private:
    // Every table class has a place of its own: finding a table costs no search.
    static size_t& Places();
    template <class T>
    static inline const size_t Place = Places()++;

    template <class T>
    void Load(std::vector<std::string> names, void (*read)(T&, const std::vector<std::string>& paths)) {
        if (_tableDic[Place<T>]) return;
        for (std::string& name : names) name.insert(0, "config/");
        const IConfigTable*& registered = _tableDic[Place<T>];
        if ((registered = FindLoaded(Place<T>, names))) return;
        auto table = std::make_unique<T>();
        read(*table, names);
        registered = table.get();
        _tables.push_back({Place<T>, std::move(names), std::move(table)});
    }
    const IConfigTable* FindLoaded(size_t place, const std::vector<std::string>& paths) const;

    struct Loaded {
        size_t place;
        std::vector<std::string> paths;
        std::unique_ptr<const IConfigTable> table;
    };
    std::vector<Loaded> _tables;
    std::vector<const IConfigTable*> _tableDic = std::vector<const IConfigTable*>(Places());
};

// A row by its id; null when there is none or its table is not loaded.
template <class T>
const typename T::Row* FindConfig(int id) {
    const T* table = ConfigManger::Instance().GetTable<T>();
    return table ? table->GetConfigByID(id) : nullptr;
}

// All rows of a table in its order; none while it is not loaded.
template <class T>
const std::vector<typename T::Row>& ConfigList() {
    static const std::vector<typename T::Row> none;
    const T* table = ConfigManger::Instance().GetTable<T>();
    return table ? table->GetConfigList() : none;
}

} // namespace Kickvale
