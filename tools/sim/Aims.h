#pragma once

#include "Agent.h"

#include <span>

namespace Kickvale::sim {

// An achievement, and the footballer who aims at it.
struct Aim {
    int achievement;
    Character character;
    int position = 0, country = 0; // 0: any
    bool isHeir = false;

    static std::span<const Aim> OfFootballers();
};

} // namespace Kickvale::sim
