#pragma once

#include <tsl/ordered_map.h>

namespace Tavo {

// A map that is walked in the order in which its entries came: that order is stored, and decides draws.
// Erase with erase(), which keeps the order, not with unordered_erase().
template <class Key, class Value>
using OrderedMap = tsl::ordered_map<Key, Value>;

} // namespace Tavo
