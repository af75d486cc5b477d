#pragma once

#include "data/tables/ThingBase.h"

namespace Kickvale {

// What the effects of the tables do, in both careers.
class Things {
public:
    // From now on tables make their effects here.
    static void Use() { ThingFactory::Create = Create; }

    // Null for a type that there is not.
    static std::unique_ptr<ThingBase> Create(int type, int num);
};

} // namespace Kickvale
