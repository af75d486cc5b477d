#pragma once

#include "World.h"

#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace Kickvale::world {

// Draws names that fit a country, from the lists in names/. The lists leave out the family names of well-known
// footballers and coaches, so that no name can be a real one.
class Names {
public:
    explicit Names(const std::filesystem::path& folder);

    // A new full name. Avoids family names that are already in `squad`, as long as there are others.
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
