#pragma once

#include <string>

namespace Kickvale {

// An ability and how far it is on its way to the next level.
struct AbilityLine {
    int id = 0;
    std::string name;
    int level = 0, exp = 0, upExp = 1;

    double Fill() const { return upExp > 0 ? double(exp) / upExp : 0; }
};

} // namespace Kickvale
