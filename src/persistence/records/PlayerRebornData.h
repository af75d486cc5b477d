#pragma once

#include "framework/OrderedMap.h"

#include <string>

namespace Kickvale {

// A new footballer, or the heir of a former one.
struct PlayerRebornData {
    int countryId = 0;
    std::string portrait;
    int position = 0;
    std::string name, sourceName; // his own, and that of the first of the line
    double money = 0;
    Tavo::OrderedMap<int, int> abilities; // levels by id
    int reborn = 0;
};

} // namespace Kickvale
