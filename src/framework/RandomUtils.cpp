/*
 * Draws whole numbers and yes-or-no results from the engine's generator; the limits 0 and -1 are
 * special cases.
 */
#include "framework/RandomUtils.h"

#include <limits>

namespace Tavo {

int RandomUtils::Random() { return engine::Random::Range(0, std::numeric_limits<int>::max()); }

int RandomUtils::Random(int limit) {
    if (limit == 0) return Random();
    return limit == -1 ? 0 : Random() % limit;
}

bool RandomUtils::PercentageResult(int percent) {
    if (percent < 1) return false;
    // At 30, the draws 0 to 29 succeed.
    return percent > 99 || Range(0, 99) < percent;
}

} // namespace Tavo
