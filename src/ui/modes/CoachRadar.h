#pragma once

#include "data/constants/GameConst.h"

#include <algorithm>
#include <array>

namespace Kickvale {

// A coach's abilities as the radar goes round. The rim grows with him, so that a beginner has a shape too.
template <class LevelOf>
std::array<float, 6> CoachRadar(LevelOf&& levelOf) {
    constexpr int axes[] = {1, 2, 6, 4, 3, 5};
    constexpr int rims[] = {10, 25, 50, 100, CoachConst::COACH_ABILITY_MAX_LEVEL};
    std::array<float, 6> levels;
    std::ranges::transform(axes, levels.begin(), [&](int id) { return float(levelOf(id)); });
    float best = std::ranges::max(levels);
    int rim = *std::ranges::find_if(rims, [&](int rim) { return float(rim) >= best || rim == rims[4]; });
    for (float& level : levels) level /= float(rim);
    return levels;
}

} // namespace Kickvale
