/*
 * Fills a record by walking its type description and drawing the values from one counter, so that
 * a member lost or swapped on its way through a file can be noticed. Containers get their size
 * first, then each entry is filled by the same method.
 */
#pragma once

#include "framework/Record.h"

// Gives every member of a record a different value, also in nested records. Lists and dictionaries get `size` entries.
class FillRecord {
public:
    explicit FillRecord(int size = 2) : _size(static_cast<size_t>(size)) {}

    template <class T>
    void Fill(T& value) {
        Fill(Tavo::RecordTypeOf<T>(), &value);
    }

    void Fill(const Tavo::RecordType& type, void* value) {
        using enum Tavo::RecordType::Kind;
        switch (type.kind) {
        // Flipped, so that it differs from what it held before.
        case Bool: *static_cast<bool*>(value) = !*static_cast<bool*>(value); return;
        case Signed:
        // One-byte members keep the low seven bits, which fit signed and unsigned alike: 130
        // becomes 2.
        case Unsigned: type.SetWhole(value, int64_t{++_last} & (type.size == 1 ? 0x7f : -1)); return;
        case Real: type.SetReal(value, ++_last); return;
        case Text: *static_cast<std::string*>(value) = "text " + std::to_string(++_last); return;
        case Map:
            type.renew(value, _size);
            for (size_t i = 0; i < _size; ++i) {
                Tavo::RecordKey key;
                Fill(*type.key, key.Of(*type.key));
                // When `add` gives no item, the entry is left out and the map stays smaller.
                if (void* item = type.add(value, key.Of(*type.key))) Fill(*type.item, item);
            }
            return;
        case Record:
            for (const auto& member : type.members) Fill(*member.type, static_cast<char*>(value) + member.offset);
            return;
        default: break;
        }
        type.renew(value, _size);
        auto [first, count] = type.items(value);
        for (size_t i = 0; i < count; ++i) Fill(*type.item, static_cast<char*>(first) + i * type.item->size);
    }

private:
    size_t _size;
    int _last = 0;
};
