#pragma once

#include <algorithm>
#include <array>

namespace Kickvale {

// A footballer's abilities for the radar, without the 0.3 that every footballer has.
inline std::array<float, 6> FootballerRadar(std::array<float, 6> parts) {
    constexpr float HeadStart = 0.3f;
    for (float& part : parts) part = std::max(part - HeadStart, 0.0f) / (1 - HeadStart);
    return parts;
}

} // namespace Kickvale
