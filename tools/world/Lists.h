#pragma once

#include <algorithm>
#include <cstddef>

namespace Kickvale::world {

bool Holds(const auto& list, const auto& item) { return std::ranges::find(list, item) != list.end(); }

// The item at a place that comes as an int, from 0.
auto& At(auto& list, int place) { return list[static_cast<size_t>(place)]; }

} // namespace Kickvale::world
