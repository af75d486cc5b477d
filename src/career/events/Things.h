#pragma once

#include "data/tables/ThingBase.h"

namespace Kickvale {

// What the effects of the tables do, in both careers.
class Things {
public:
    // From now on tables create their effects with Create.
    static void Use() { ThingFactory::Create = Create; }

    // Null for an unknown type.
    static std::unique_ptr<ThingBase> Create(int type, int num);
};

} // namespace Kickvale
