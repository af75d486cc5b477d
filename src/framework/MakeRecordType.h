/*
 * Describes a C++ type at run time: its kind, its size and the functions that reach a value
 * through a void pointer. Overloads of Make are chosen by the tag Of<T> and ask RecordTypeOf for
 * the types of their parts, so descriptions point to one another. RecordTypeOf builds each
 * description once and keeps it. A class that no other overload matches has to offer Describe,
 * through which MemberList notes the key and offset of its members.
 */
#pragma once

#include "framework/OrderedMap.h"
#include "framework/RecordType.h"

#include <array>
#include <concepts>
#include <optional>
#include <string>
#include <type_traits>

// Makes a RecordType from a C++ type. The compiler repeats this code for each record, so keep it short.
namespace Tavo {

namespace detail {

// Carries a type without a value of it. Overloads on this tag can match std::vector<T> for any T,
// while function templates allow no partial specialization.
template <class T>
struct Of {};

// Ignores the count, which only matters to types that can hold a varying number of items.
template <class T>
void Renew(void* value, size_t) {
    *static_cast<T*>(value) = T();
}

// bool is integral too, but a plain function wins over the template below.
inline RecordType Make(Of<bool>) { return {RecordType::Kind::Bool, sizeof(bool)}; }

template <std::floating_point T>
RecordType Make(Of<T>) {
    return {RecordType::Kind::Real, sizeof(T)};
}

template <std::integral T>
RecordType Make(Of<T>) {
    return {std::is_signed_v<T> ? RecordType::Kind::Signed : RecordType::Kind::Unsigned, sizeof(T)};
}

template <class T>
requires std::is_enum_v<T> RecordType Make(Of<T>) { return Make(Of<std::underlying_type_t<T>>()); }

inline RecordType Make(Of<std::string>) { return {RecordType::Kind::Text, sizeof(std::string), Renew<std::string>}; }

template <class T>
RecordType Make(Of<std::optional<T>>) {
    // A count of 0 empties the optional, a higher one puts a default value in it.
    auto renew = [](void* value, size_t count) {
        auto& optional = *static_cast<std::optional<T>*>(value);
        if (count > 0) optional.emplace();
        else optional.reset();
    };
    auto items = [](void* value) {
        auto& optional = *static_cast<std::optional<T>*>(value);
        return RecordType::Items{optional ? &*optional : nullptr, optional.has_value()};
    };
    return {RecordType::Kind::Optional, sizeof(std::optional<T>), renew, &RecordTypeOf<T>(), items};
}

template <class List>
RecordType::Items ItemsOf(void* value) {
    auto& list = *static_cast<List*>(value);
    return {list.data(), list.size()};
}

template <class T>
RecordType Make(Of<std::vector<T>>) {
    auto renew = [](void* value, size_t count) {
        auto& list = *static_cast<std::vector<T>*>(value);
        // Without this, resize would keep old elements with their old contents.
        list.clear();
        list.resize(count);
    };
    return {RecordType::Kind::List, sizeof(std::vector<T>), renew, &RecordTypeOf<T>(), ItemsOf<std::vector<T>>};
}

template <class T, size_t Size>
RecordType Make(Of<std::array<T, Size>>) {
    using Array = std::array<T, Size>;
    return {RecordType::Kind::Array, sizeof(Array), Renew<Array>, &RecordTypeOf<T>(), ItemsOf<Array>};
}

template <class Key, class Value>
RecordType Make(Of<OrderedMap<Key, Value>>) {
    using Map = OrderedMap<Key, Value>;
    RecordType type{RecordType::Kind::Map, sizeof(Map)};
    // Only makes room: entries need keys, so they come one by one through add.
    type.renew = [](void* value, size_t count) {
        auto& map = *static_cast<Map*>(value);
        map.clear();
        map.reserve(count);
    };
    type.item = &RecordTypeOf<Value>();
    type.key = &RecordTypeOf<Key>();
    type.count = [](const void* map) { return static_cast<const Map*>(map)->size(); };
    type.entry = [](void* map, size_t index) {
        auto place = static_cast<Map*>(map)->nth(index);
        return RecordType::Entry{&place.key(), &place.value()};
    };
    // Returns null for a key that is already there and leaves its value alone, so the caller can
    // notice a duplicate.
    type.add = [](void* map, const void* key) -> void* {
        auto [place, isNew] = static_cast<Map*>(map)->try_emplace(*static_cast<const Key*>(key));
        return isNew ? &place.value() : nullptr;
    };
    return type;
}

// Collects the members of a record while it describes them.
struct MemberList {
    const void* record;
    RecordType& type;

    template <class T>
    MemberList& operator()(int key, T& member) {
        // Measured on one sample record, the offset holds for each object of the type. The member
        // must lie inside the record itself, not behind a pointer.
        auto offset = reinterpret_cast<const char*>(&member) - static_cast<const char*>(record);
        type.members.push_back({key, static_cast<size_t>(offset), &RecordTypeOf<T>(), {}});
        return *this;
    }

    MemberList& Dropped(int lastKey) {
        type.lastDropped = lastKey;
        return *this;
    }
};

// The least specialized overload, so it gets what nothing above matches. The type needs a default
// constructor, as Describe runs on a sample.
template <class T>
RecordType Make(Of<T>) {
    RecordType type{RecordType::Kind::Record, sizeof(T), Renew<T>};
    T record;
    MemberList members{&record, type};
    record.Describe(members);
    if constexpr (requires { T::MemberNames; }) type.SetNames(T::MemberNames);
    return type;
}

} // namespace detail

template <class T>
const RecordType& RecordTypeOf() {
    // The address stays the same for the whole run, so other descriptions may keep it. A record
    // must not contain itself, not even through a list: that would enter this initialization again
    // while it runs.
    static const RecordType type = detail::Make(detail::Of<T>());
    return type;
}

} // namespace Tavo
