/*
 * Drops inactive views and sorts the others by the y of their centers, smallest first; rows at
 * equal height keep their order.
 */
#pragma once

#include "screen/View.h"

#include <algorithm>

namespace Kickvale {

inline std::vector<engine::View> FromTheTop(std::vector<engine::View> rows) {
    std::erase_if(rows, [](const engine::View& row) { return !row.IsActive(); });
    auto isAbove = [](const engine::View& a, const engine::View& b) { return a.Center().y < b.Center().y; };
    std::stable_sort(rows.begin(), rows.end(), isAbove);
    return rows;
}

} // namespace Kickvale
