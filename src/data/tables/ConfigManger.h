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
// A removed table is no longer found, but stays in memory: pointers to its rows remain valid, and loading the same
// resources again only brings it back.
class ConfigManger : public Tavo::Singleton<ConfigManger> {
public:
    ConfigManger();
    ~ConfigManger();

    // Null while the table is not loaded. Which tables are, depends on the mode that is played.
    template <class T>
    const T* GetTable() const {
        return static_cast<const T*>(_tableDic[Place<T>]);
    }

    // These load "config/<name>". A table whose class is loaded already stays as it is.
    template <class T>
    void LoadTable(const std::string& tableName) {
        Load(ClassOf<T>(), tableName, &IConfigTable::LoadData);
    }
    template <class T>
    void LoadTableFromBinary(const std::string& tableName) {
        Load(ClassOf<T>(), tableName, &IConfigTable::LoadBinaryData);
    }
    template <class T>
    void LoadMultiConfigTablesFromBinary(const std::vector<std::string>& tableNameList) {
        Load(ClassOf<T>(), tableNameList, [](IConfigTable& table, const std::vector<std::string>& paths) {
            static_cast<T&>(table).LoadMultiConfigTablesFromBinary(paths);
        });
    }

    template <class T>
    void RemoveTable() {
        RemoveTable(PlaceOf<T>());
    }

    // For tests and tools: a table of rows made by hand, in place of the loaded one.
    template <class T>
    void SetTable(std::vector<typename T::Row> rows) {
        SetTable(ClassOf<T>(), [&](const Tavo::RowType&, void* to) { static_cast<Rows<T>*>(to)->swap(rows); });
    }

    // The same for code that goes through all tables. Every class has a fixed place, so that a table is found without a
    // search.
    struct TableClass {
        size_t place;
        std::unique_ptr<IConfigTable> (*make)();
    };
    template <class T>
    static size_t PlaceOf() {
        return Place<T>;
    }
    template <class T>
    static TableClass ClassOf() {
        return {Place<T>, [] { return std::unique_ptr<IConfigTable>(new T); }};
    }
    const IConfigTable* GetTable(size_t place) const { return _tableDic[place]; }
    void Load(const TableClass& table, const std::string& name, void (IConfigTable::*read)(const std::string& path));
    void RemoveTable(size_t place) { _tableDic[place] = nullptr; }
    void SetTable(const TableClass& table, const IConfigTable::Read& read);

    // Loads the words that names may not hold.
    void LoadIllegalCharacter();

private:
    static size_t& Places();
    template <class T>
    static inline const size_t Place = Places()++;

    template <class T>
    using Rows = std::vector<typename T::Row>;

    using LoadFrom = std::function<void(IConfigTable& table, const std::vector<std::string>& paths)>;
    void Load(const TableClass& table, std::vector<std::string> names, const LoadFrom& load);
    void Keep(size_t place, std::vector<std::string> paths, std::unique_ptr<const IConfigTable> table);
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
