/*
 * Converts rows to bytes and back by letting a row's Describe call the reader or writer once per
 * column. Both directions go through the same Describe, so the data needs no names or types: order
 * and width alone tell what comes next. Read and Write choose the form by type and call themselves
 * for the parts of keys, pair lists and lists.
 */
#pragma once

#include "framework/TableRow.h"

#include <cstdint>
#include <cstring>

namespace Tavo {

// The binary form of rows: little-endian numbers, texts and lists with their length in front.

class BinaryReader {
public:
    explicit BinaryReader(std::string_view bytes) : _bytes(bytes) {}

    template <class T>
    T Read() {
        if constexpr (std::is_arithmetic_v<T>) {
            T value;
            // Copied with memcpy, because a number may start at an odd address within the bytes.
            std::memcpy(&value, Take(sizeof value).data(), sizeof value);
            return value;
        } else if constexpr (std::same_as<T, std::string>) {
            return std::string(Take(ReadLength()));
        } else if constexpr (std::same_as<T, TextKey>) {
            return {Read<std::string>()};
        } else if constexpr (std::same_as<T, PairList>) {
            PairList pairs;
            ParseCell(Read<std::string>(), pairs);
            return pairs;
        } else {
            auto count = Read<int32_t>();
            // Each item takes at least one byte, so a count beyond the bytes at hand is damage and
            // is refused before memory is taken for it.
            if (count < 0 || static_cast<size_t>(count) > _bytes.size()) throw TableError("a list is cut off");
            T list(static_cast<size_t>(count));
            for (auto& item : list) item = Read<typename T::value_type>();
            return list;
        }
    }

    template <class T>
    BinaryReader& operator()(std::string_view, T& member) {
        member = Read<T>();
        return *this;
    }
    template <class As, class T>
    BinaryReader& operator()(std::string_view, StoredColumn<As, T> column) {
        column.member = static_cast<T>(Read<As>());
        return *this;
    }

private:
    std::string_view Take(size_t size);
    size_t ReadLength(); // in groups of seven bits, the low group first

    // Just a view: the caller's bytes must live as long as the reader uses them.
    std::string_view _bytes;
};

class BinaryWriter {
public:
    template <class T>
    void Write(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) {
            bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
        } else if constexpr (std::same_as<T, std::string>) {
            WriteLength(value.size());
            bytes += value;
        } else if constexpr (std::same_as<T, TextKey>) {
            Write(value.key);
        } else if constexpr (std::same_as<T, PairList>) {
            Write(CellText(value));
        } else {
            Write(static_cast<int32_t>(value.size()));
            for (const auto& item : value) Write(item);
        }
    }

    template <class T>
    BinaryWriter& operator()(std::string_view, T& member) {
        Write(member);
        return *this;
    }
    template <class As, class T>
    BinaryWriter& operator()(std::string_view name, StoredColumn<As, T> column) {
        // Without this check the cast would cut the value: 300 as uint8_t would be stored as 44.
        if (!std::in_range<As>(column.member))
            throw TableError("column " + std::string(name) + ": " + CellText(column.member) + " does not fit");
        Write(static_cast<As>(column.member));
        return *this;
    }

    std::string bytes;

private:
    void WriteLength(size_t length);
};

} // namespace Tavo
