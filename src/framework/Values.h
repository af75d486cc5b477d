#pragma once

#include "framework/OrderedMap.h"

#include <ranges>

namespace Tavo {

// The values of a map, for loops that change them: `for (Club& club : Tavo::Values(clubs))`. The map itself must keep
// its size meanwhile.
template <class Key, class Value>
auto Values(OrderedMap<Key, Value>& map) {
    return std::views::iota(size_t{0}, map.size()) |
           std::views::transform([&map](size_t place) -> Value& { return map.nth(place).value(); });
}

} // namespace Tavo
