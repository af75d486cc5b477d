/*
 * Draws whole numbers and percentage chances from engine::Random.
 */
#include "data/common/XShake.h"

#include <utility>

namespace Kickvale {

int XShake::GetPointBetween(int low, int hight) {
    if (low == hight) return low;
    if (low > hight) std::swap(low, hight);
    // Range leaves out its upper end, hence the + 1.
    return engine::Random::Range(low, hight + 1);
}

bool XShake::PercentageResult(int percentage) {
    if (percentage < 1) return false;
    if (percentage > 99) return true;
    // With 30, the draws 1 to 30 succeed.
    return percentage >= GetPointBetween(1, 100);
}

} // namespace Kickvale
