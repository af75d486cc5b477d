#pragma once

#include <stdexcept>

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

    auto begin() const { return _dictionary.begin(); }
    auto end() const { return _dictionary.end(); }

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
