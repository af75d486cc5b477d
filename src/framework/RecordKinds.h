/*
 * Lets templates tell records, arrays and instances of a given template apart at compile time.
 */
#pragma once

#include "framework/OrderedMap.h"

#include <array>
#include <type_traits>

// Which kind of member a record has.
namespace Tavo::detail {

// Keeps the key of the last call, the highest one because keys ascend. It stays -1 without
// members, so highest + 1 is the array's length.
struct ProbeKeys {
    int highest = -1;
    ProbeKeys& operator()(int key, auto&) {
        highest = key;
        return *this;
    }
};

template <class T>
concept Record = requires(T& value, ProbeKeys& probe) {
    value.Describe(probe);
};

template <class T>
struct IsArray : std::false_type {};
template <class T, size_t Size>
struct IsArray<std::array<T, Size>> : std::true_type {};

template <class T, template <class...> class Of>
struct IsOf : std::false_type {};
template <template <class...> class Of, class... Args>
struct IsOf<Of<Args...>, Of> : std::true_type {};

} // namespace Tavo::detail
