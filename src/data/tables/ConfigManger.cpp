/*
 * Keeps what was loaded apart from what is current: _tables owns the tables made so far, and
 * _tableDic points, by place, at the one in use. Loading turns names into paths, looks for a kept
 * table with the same place and paths, and only then makes and reads a new one.
 */
#include "data/tables/ConfigManger.h"

#include "data/common/Names.h"
#include "engine/Application.h"

namespace Kickvale {

ConfigManger::ConfigManger() = default;
ConfigManger::~ConfigManger() = default;

// Being local to the function, the counter is ready before the first Place<T> increments it,
// whatever the order of static initialization.
size_t& ConfigManger::Places() {
    static size_t places = 0;
    return places;
}

void ConfigManger::Load(const TableClass& table, const std::string& name,
                        void (IConfigTable::*read)(const std::string& path)) {
    Load(table, std::vector{name}, [=](IConfigTable& made, const auto& paths) { (made.*read)(paths.front()); });
}

void ConfigManger::Load(const TableClass& table, std::vector<std::string> names, const LoadFrom& load) {
    if (_tableDic[table.place]) return;
    for (std::string& name : names) name.insert(0, "config/");
    if ((_tableDic[table.place] = FindLoaded(table.place, names))) return;
    std::unique_ptr<IConfigTable> made = table.make();
    load(*made, names);
    Keep(table.place, std::move(names), std::move(made));
}

void ConfigManger::SetTable(const TableClass& table, const IConfigTable::Read& read) {
    std::unique_ptr<IConfigTable> made = table.make();
    made->LoadRows(read);
    // Kept without paths, so a later Load with names does not find this table again.
    Keep(table.place, {}, std::move(made));
}

void ConfigManger::Keep(size_t place, std::vector<std::string> paths, std::unique_ptr<const IConfigTable> table) {
    _tableDic[place] = table.get();
    _tables.push_back({place, std::move(paths), std::move(table)});
}

const IConfigTable* ConfigManger::FindLoaded(size_t place, const std::vector<std::string>& paths) const {
    for (const Loaded& loaded : _tables)
        if (loaded.place == place && loaded.paths == paths) return loaded.table.get();
    return nullptr;
}

void ConfigManger::LoadIllegalCharacter() {
    if (auto words = engine::Resources::Load("config/nameFilter")) IllegalCharacter::Init(*words);
}

} // namespace Kickvale
