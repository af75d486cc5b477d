#pragma once

#include <cstddef>
#include <iterator>
#include <type_traits>
#include <vector>

namespace Tavo {

// The part that all ordered maps share: it keeps entries in order and finds them by the hash of the key. It knows
// neither keys nor values, so that it is compiled once.
class OrderedEntries {
public:
    static constexpr size_t None = static_cast<size_t>(-1);
    struct Place {
        void* entry;
        size_t hash, next; // the next place in the same bucket
    };

    // The next place after this one whose key has this hash. None as `after` starts at the first place.
    size_t Find(size_t hash, size_t after = None) const;
    void Add(void* entry, size_t hash);
    void Remove(size_t place);
    void Clear();

    std::vector<Place> places;

private:
    size_t& BucketOf(size_t hash);
    const size_t& BucketOf(size_t hash) const { return const_cast<OrderedEntries*>(this)->BucketOf(hash); }
    void FillBuckets(size_t count);

    std::vector<size_t> _buckets; // the first place of each; none while there are few entries
};

// Walks a map's entries; their keys never change. Entry is constant in a constant map.
template <class Entry>
class OrderedIterator {
public:
    using iterator_category = std::bidirectional_iterator_tag;
    using value_type = std::remove_const_t<Entry>;
    using difference_type = std::ptrdiff_t;
    using pointer = const value_type*;
    using reference = const value_type&;

    OrderedIterator() = default;
    explicit OrderedIterator(const OrderedEntries::Place* place) : _place(place) {}
    operator OrderedIterator<const value_type>() const requires(!std::is_const_v<Entry>) {
        return OrderedIterator<const value_type>(_place);
    }

    reference operator*() const { return *static_cast<pointer>(_place->entry); }
    pointer operator->() const { return static_cast<pointer>(_place->entry); }
    const auto& key() const { return static_cast<pointer>(_place->entry)->first; }
    auto& value() const { return static_cast<Entry*>(_place->entry)->second; }

    OrderedIterator& operator++() { return ++_place, *this; }
    OrderedIterator& operator--() { return --_place, *this; }
    OrderedIterator operator++(int) { return OrderedIterator(_place++); }
    OrderedIterator operator--(int) { return OrderedIterator(_place--); }
    friend bool operator==(OrderedIterator a, OrderedIterator b) { return a._place == b._place; }

private:
    const OrderedEntries::Place* _place = nullptr;
};

// The values of a map in their order, for a loop that changes them.
template <class Entry>
class OrderedValues {
public:
    class Iterator {
    public:
        explicit Iterator(OrderedIterator<Entry> entry) : _entry(entry) {}
        auto& operator*() const { return _entry.value(); }
        Iterator& operator++() { return ++_entry, *this; }
        friend bool operator==(Iterator a, Iterator b) { return a._entry == b._entry; }

    private:
        OrderedIterator<Entry> _entry;
    };

    OrderedValues(OrderedIterator<Entry> begin, OrderedIterator<Entry> end) : _begin(begin), _end(end) {}
    Iterator begin() const { return _begin; }
    Iterator end() const { return _end; }

private:
    Iterator _begin, _end;
};

} // namespace Tavo
