#pragma once

#include <algorithm>
#include <ranges>
#include <span>
#include <stdexcept>
#include <utility>

namespace Tavo {

// A read-only view of another dictionary. It shows every later change of it.
template <class Dictionary>
class ReadOnlyDictionary {
public:
    using Key = typename Dictionary::key_type;
    using Value = typename Dictionary::mapped_type;

    explicit ReadOnlyDictionary(const Dictionary& dictionary) : _dictionary(dictionary) {}
    explicit ReadOnlyDictionary(const Dictionary&&) = delete; // the dictionary would be gone at once

    size_t Count() const { return _dictionary.size(); }
    bool ContainsKey(const Key& key) const { return _dictionary.find(key) != _dictionary.end(); }
    const Value& operator[](const Key& key) const { return _dictionary.at(key); }

    // Null when there is no such key.
    const Value* TryGetValue(const Key& key) const {
        auto found = _dictionary.find(key);
        return found == _dictionary.end() ? nullptr : &found->second;
    }

    bool Contains(const std::pair<Key, Value>& entry) const {
        const Value* value = TryGetValue(entry.first);
        return value && *value == entry.second;
    }

    auto Keys() const { return std::views::keys(_dictionary); }
    auto Values() const { return std::views::values(_dictionary); }
    auto begin() const { return _dictionary.begin(); }
    auto end() const { return _dictionary.end(); }

    // Copies all entries into the array, from this place on. Throws when it is too short.
    void CopyTo(std::span<std::pair<Key, Value>> array, size_t index) const {
        if (index > array.size() || array.size() - index < Count()) throw std::out_of_range("The array is too short");
        std::ranges::copy(_dictionary, array.subspan(index).begin());
    }

    // For code that treats it as any dictionary: all changes throw.
    static constexpr bool IsReadOnly = true;
    void Add(const Key&, const Value&) { Refuse(); }
    void Remove(const Key&) { Refuse(); }
    void Clear() { Refuse(); }

private:
    [[noreturn]] static void Refuse() { throw std::logic_error("This dictionary is read-only"); }

    const Dictionary& _dictionary;
};

} // namespace Tavo
