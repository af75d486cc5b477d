#include "data/tables/ConfigManger.h"

#include "data/common/Names.h"
#include "engine/core/Application.h"

namespace Kickvale {

size_t& ConfigManger::Places() {
    static size_t places = 0;
    return places;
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
