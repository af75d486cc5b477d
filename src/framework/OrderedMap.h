#pragma once

#include <type_traits>

#include <tsl/ordered_map.h>

namespace Tavo {

// A map that is walked in the order in which its entries came: that order is stored, and decides draws.
// Erase with erase(), which keeps the order, not with unordered_erase().
template <class Key, class Value>
using OrderedMap = tsl::ordered_map<Key, Value>;

// The value at a key; null when there is none.
template <class Key, class Value>
Value* Find(OrderedMap<Key, Value>& map, const std::type_identity_t<Key>& key) {
    auto found = map.find(key);
    return found == map.end() ? nullptr : &found.value();
}
template <class Key, class Value>
const Value* Find(const OrderedMap<Key, Value>& map, const std::type_identity_t<Key>& key) {
    auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

} // namespace Tavo
