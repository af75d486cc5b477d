#pragma once

#include "data/constants/GameConst.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Kickvale {

// A coach's abilities in the order of the radar's axes. Small values are drawn larger, or the shape of a new coach would
// be a dot for years.
template <class LevelOf>
std::array<float, 6> CoachRadar(LevelOf&& levelOf) {
    constexpr int axes[] = {1, 2, 6, 4, 3, 5};
    std::array<float, 6> levels;
    std::ranges::transform(axes, levels.begin(), [&](int id) {
        return std::cbrt(float(levelOf(id)) / float(CoachConst::COACH_ABILITY_MAX_LEVEL));
    });
    return levels;
}

} // namespace Kickvale
