#pragma once

#include <cmath>
#include <cstdint>
#include <limits>

namespace engine {

// Every cast from a floating-point number to a whole one: the fraction is dropped, a value that does not fit
// becomes the nearest that does, and what is not a number becomes 0.
template <class Whole = int>
Whole ToInt(double value) {
    if (std::isnan(value)) return 0;
    constexpr auto lowest = std::numeric_limits<Whole>::min();
    constexpr auto highest = std::numeric_limits<Whole>::max();
    if (value <= static_cast<double>(lowest)) return lowest;
    if (value >= static_cast<double>(highest)) return highest;
    return static_cast<Whole>(value);
}

} // namespace engine
