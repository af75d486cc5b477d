/*
 * Stores pairs in the order of their insertion and finds them by hash. The map allocates each pair
 * on its own and owns it, while OrderedEntries holds the pointers, the hashes and the order.
 * PlaceOf turns a key into a place, and lookups, insertions and erasures by key build on it.
 * Iterators point into the array of places, so adding or erasing can invalidate them even though
 * the pairs themselves do not move.
 */
#pragma once

#include "framework/OrderedEntries.h"

#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <type_traits>
#include <utility>

namespace Tavo {

// A map that keeps its entries in the order in which they were added. Saves store that order, and random draws depend
// on it. An entry stays where it is in memory until it is erased.
template <class Key, class Value>
class OrderedMap {
public:
    using key_type = Key;
    using mapped_type = Value;
    using value_type = std::pair<Key, Value>;
    using iterator = OrderedIterator<value_type>;
    using const_iterator = OrderedIterator<const value_type>;

    OrderedMap() = default;
    // Of two entries with equal keys the first one counts, because insert keeps what is there.
    OrderedMap(std::initializer_list<value_type> entries) {
        for (const value_type& entry : entries) insert(entry);
    }
    OrderedMap(const OrderedMap& other) {
        reserve(other.size());
        // The keys of a map are unique already, so this can do without the search in insert.
        for (const value_type& entry : other) Add(new value_type(entry));
    }
    // This map starts empty, so the swap leaves the other one empty and usable.
    OrderedMap(OrderedMap&& other) noexcept { swap(other); }
    // The parameter is already a copy or a moved map, so one operator serves both, and assigning a
    // map to itself works. The old entries go with the parameter.
    OrderedMap& operator=(OrderedMap other) noexcept {
        swap(other);
        return *this;
    }
    ~OrderedMap() { clear(); }

    iterator begin() { return iterator(First()); }
    iterator end() { return iterator(First() + size()); }
    const_iterator begin() const { return const_iterator(First()); }
    const_iterator end() const { return const_iterator(First() + size()); }
    // A loop over the map itself sees constant values, one over these may change them:
    //
    //     for (Club& club : clubs.Values()) club.Rest();
    OrderedValues<value_type> Values() { return {begin(), end()}; }

    iterator nth(size_t place) { return iterator(First() + place); }
    // front and back need a map that is not empty.
    const value_type& front() const { return *begin(); }
    const value_type& back() const { return *--end(); }
    size_t size() const { return _entries.places.size(); }
    bool empty() const { return _entries.places.empty(); }

    // For a missing key PlaceOf gives the size, which is just where end() stands.
    iterator find(const Key& key) { return iterator(First() + PlaceOf(key)); }
    const_iterator find(const Key& key) const { return const_iterator(First() + PlaceOf(key)); }
    bool contains(const Key& key) const { return PlaceOf(key) < size(); }
    size_t count(const Key& key) const { return contains(key); }
    Value& at(const Key& key) { return Existing(key)->second; }
    const Value& at(const Key& key) const { return Existing(key)->second; }
    // Adds a default value when the key is missing; at and Find leave the map as it is.
    Value& operator[](const Key& key) { return try_emplace(key).first.value(); }

    // Where the key stands now, and whether it is new; a value that was there stays.
    template <class... Args>
    std::pair<iterator, bool> try_emplace(const Key& key, Args&&... args) {
        if (iterator found = find(key); found != end()) return {found, false};
        // The arguments are used only here, so a value offered for an existing key is not moved
        // from.
        Add(new value_type(key, Value(std::forward<Args>(args)...)));
        // end() is read after Add, which may have moved the array of places.
        return {--end(), true};
    }
    template <class Item>
    std::pair<iterator, bool> emplace(const Key& key, Item&& value) {
        return try_emplace(key, std::forward<Item>(value));
    }
    std::pair<iterator, bool> insert(const value_type& entry) { return try_emplace(entry.first, entry.second); }
    std::pair<iterator, bool> insert(value_type&& entry) { return try_emplace(entry.first, std::move(entry.second)); }

    size_t erase(const Key& key) {
        size_t place = PlaceOf(key);
        if (place == size()) return 0;
        // The key may be a reference into this very pair, as in the erase below, so nothing reads
        // it after this line.
        delete static_cast<value_type*>(First()[place].entry);
        _entries.Remove(place);
        return 1;
    }
    // Needs a real entry, not end(). Later entries move up by one, so the same number then names
    // the next: erasing place 2 returns what stood at 3, and erasing the last returns end().
    iterator erase(const_iterator entry) { // the next one
        size_t place = PlaceOf(entry.key());
        erase(entry.key());
        return nth(place);
    }
    void clear() {
        // Deleting inside the loop works because the iterator steps through the places, not the
        // pairs.
        for (const value_type& entry : *this) delete &entry;
        _entries.Clear();
    }
    void reserve(size_t count) { _entries.places.reserve(count); }
    void swap(OrderedMap& other) noexcept { std::swap(_entries, other._entries); }

    // The order counts: the same entries added in a different order make unequal maps.
    friend bool operator==(const OrderedMap& a, const OrderedMap& b) {
        if (a.size() != b.size()) return false;
        for (auto left = a.begin(), right = b.begin(); left != a.end(); ++left, ++right)
            if (!(*left == *right)) return false;
        return true;
    }

private:
    const OrderedEntries::Place* First() const { return _entries.places.data(); }
    // Takes over a pair made with new. Nothing here looks for duplicates, so the caller must know
    // that the key is new.
    void Add(value_type* entry) { _entries.Add(entry, std::hash<Key>()(entry->first)); }

    // The size when there is no such key.
    size_t PlaceOf(const Key& key) const {
        // Different keys may share a hash, so each place found is checked against the key itself,
        // and the search goes on behind it when they differ.
        size_t hash = std::hash<Key>()(key), place = _entries.Find(hash);
        while (place != OrderedEntries::None && !(static_cast<value_type*>(First()[place].entry)->first == key))
            place = _entries.Find(hash, place);
        return place == OrderedEntries::None ? size() : place;
    }
    // Constant, yet gives a pair that can be changed, so that both forms of at can share it.
    value_type* Existing(const Key& key) const {
        size_t place = PlaceOf(key);
        if (place == size()) throw std::out_of_range("a map has no such key");
        return static_cast<value_type*>(First()[place].entry);
    }

    OrderedEntries _entries;
};

// The value at a key; null when there is none.
template <class Key, class Value>
Value* Find(OrderedMap<Key, Value>& map, const std::type_identity_t<Key>& key) {
    auto found = map.find(key);
    return found == map.end() ? nullptr : &found.value();
}
// type_identity_t lets the map alone decide Key, so a literal converts to a std::string key.
template <class Key, class Value>
const Value* Find(const OrderedMap<Key, Value>& map, const std::type_identity_t<Key>& key) {
    auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

} // namespace Tavo
