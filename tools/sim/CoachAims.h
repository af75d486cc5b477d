#pragma once

#include "CoachAgent.h"

#include <span>

namespace Kickvale::sim {

// An achievement, and the coach who aims at it.
struct CoachAim {
    int achievement;
    CoachCharacter character;

    static std::span<const CoachAim> All();
};

} // namespace Kickvale::sim
