#pragma once

#include "CoachAgent.h"

#include <span>

namespace Kickvale::sim {

// What a coach wants above all, and how he lives for it.
struct CoachAim {
    int achievement;
    CoachCharacter character;

    static std::span<const CoachAim> All();
};

} // namespace Kickvale::sim
