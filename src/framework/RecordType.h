#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

// Describes a type of record, or of a value inside one, to the code that reads and writes all of them: its kind, and
// how to reach what it holds. It is made from the record's Describe at its first use.
struct RecordType {
    enum class Kind : uint8_t { Bool, Signed, Unsigned, Real, Text, Optional, List, Array, Map, Record };

    struct Member {
        int key;
        size_t offset;
        const RecordType* type;
        std::string_view name; // in the text of the first versions; only a NAMED_RECORD has them
    };
    struct Items {
        void* first;
        size_t count;
    };
    struct Entry {
        const void* key;
        void* value;
    };

    Kind kind = Kind::Record;
    size_t size = 0; // in memory

    // Resets a value to a new one. A list or an optional then has `count` items, and a map has room for as many.
    void (*renew)(void* value, size_t count) = nullptr;

    // What an optional, a list or an array holds, side by side.
    const RecordType* item = nullptr;
    Items (*items)(void* value) = nullptr;

    // What a map holds. `add` returns the new value, or null when the key is there already.
    const RecordType* key = nullptr;
    size_t (*count)(const void* map) = nullptr;
    Entry (*entry)(void* map, size_t index) = nullptr;
    void* (*add)(void* map, const void* key) = nullptr;

    std::vector<Member> members = {}; // of a record, their keys ascend
    int lastDropped = -1;             // older files have members up to this key, which nobody needs any more

    // Whole numbers of any width. SetWhole returns false when the number does not fit.
    int64_t GetWhole(const void* value) const; // the bits of an unsigned one
    bool SetWhole(void* value, int64_t number) const;
    bool SetWhole(void* value, uint64_t number) const;
    double GetReal(const void* value) const;
    void SetReal(void* value, double number) const;

    size_t GetLength() const { return members.empty() ? 0 : static_cast<size_t>(members.back().key) + 1; }
    size_t GetKnownLength() const { return std::max(GetLength(), static_cast<size_t>(lastDropped + 1)); }
    bool HasNames() const { return !members.empty() && !members.front().name.empty(); }
    void SetNames(std::string_view description); // "(0, id)(1, progress)"
};

template <class T>
const RecordType& RecordTypeOf();

// Holds a key until its map takes it: a text or a whole number.
class RecordKey {
public:
    void* Of(const RecordType& type) {
        return type.kind == RecordType::Kind::Text ? static_cast<void*>(&_text) : &_number;
    }

private:
    std::string _text;
    alignas(int64_t) std::array<std::byte, sizeof(int64_t)> _number{};
};

} // namespace Tavo
