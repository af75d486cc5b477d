#pragma once

#include "World.h"

#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace Kickvale::world {

// Names that sound right for their country, from the lists in names/. The lists leave out the family names
// that well-known footballers and coaches bear, so no draw can make one of them.
class Names {
public:
    explicit Names(const std::filesystem::path& folder);

    // A full name nobody bears yet. A family name already in `squad` is avoided while there are others.
    std::string Person(const Nation& nation, const std::vector<Footballer>& squad);

private:
    struct Culture {
        std::vector<std::string> given, family;
        bool familyFirst = false;
    };

    std::map<std::string, Culture> _cultures;
    std::set<std::string> _taken;
};

} // namespace Kickvale::world
