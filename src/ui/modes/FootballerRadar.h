#pragma once

#include "player/person/UserModel.h"

#include <algorithm>
#include <array>

namespace Kickvale {

// A footballer's attributes for the radar. Divides all sums by the largest, so that the radar has the shape of the
// figures on the profile, also for a beginner.
template <class SumOf>
std::array<float, 6> FootballerRadar(SumOf&& sumOf) {
    std::array<float, 6> sums;
    std::ranges::transform(UserModel::ChartAttributes, sums.begin(), [&](int type) { return float(sumOf(type)); });
    float largest = std::max(std::ranges::max(sums), 1.0f);
    for (float& sum : sums) sum /= largest;
    return sums;
}

} // namespace Kickvale
