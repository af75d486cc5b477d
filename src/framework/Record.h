#pragma once

#include "framework/OrderedMap.h"

#include <bit>
#include <concepts>
#include <cstdint>
#include <limits>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include <msgpack.hpp>

namespace Tavo {

// How saved records become bytes. A record lists its members once, by key:
//
//     void Describe(auto& record) { record(0, id)(1, progress)(2, reported)(3, isNew); }
//
// It is stored as one MessagePack array in which every member stands at its key. Keys ascend; a key that is left
// out is stored as nil and skipped when read. A shorter array leaves the remaining members as the type's own
// defaults have them, a longer one is cut. Members are numbers, texts, enumerations, records, std::vector,
// OrderedMap, and std::optional of these where absent and empty differ; absent is nil.

// Data that does not fit the record that is read.
struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

template <class T>
std::string PackRecord(const T& value);

// Throws RecordError; never returns half a record.
template <class T>
T UnpackRecord(std::string_view bytes);

// --- Writing ---------------------------------------------------------------------------------------------------

namespace detail {

struct ProbeKeys {
    int highest = -1;
    ProbeKeys& operator()(int key, auto&) {
        highest = key;
        return *this;
    }
};

template <class T>
concept Record = requires(T& value, ProbeKeys& probe) { value.Describe(probe); };

template <class T, template <class...> class Of>
struct IsOf : std::false_type {};
template <template <class...> class Of, class... Args>
struct IsOf<Of<Args...>, Of> : std::true_type {};

} // namespace detail

class RecordWriter {
public:
    template <class T>
    void Write(const T& value) {
        if constexpr (std::same_as<T, bool>) value ? _packer.pack_true() : _packer.pack_false();
        else if constexpr (std::same_as<T, float>) WriteReal<uint32_t>('\xca', value);
        else if constexpr (std::same_as<T, double>) WriteReal<uint64_t>('\xcb', value);
        else if constexpr (std::is_enum_v<T>) Write(static_cast<std::underlying_type_t<T>>(value));
        else if constexpr (std::signed_integral<T>) _packer.pack_int64(value);
        else if constexpr (std::unsigned_integral<T>) _packer.pack_uint64(value);
        else if constexpr (std::same_as<T, std::string>) WriteText(value);
        else if constexpr (detail::IsOf<T, std::optional>::value) value ? Write(*value) : WriteNil();
        else if constexpr (detail::IsOf<T, std::vector>::value) {
            _packer.pack_array(static_cast<uint32_t>(value.size()));
            for (const auto& item : value) Write(item);
        } else if constexpr (detail::IsOf<T, tsl::ordered_map>::value) {
            _packer.pack_map(static_cast<uint32_t>(value.size()));
            for (const auto& [key, item] : value) {
                Write(key);
                Write(item);
            }
        } else WriteMembers(const_cast<T&>(value)); // a description serves reading too, so it is not const
    }

    RecordWriter& operator()(int key, auto& member) {
        for (; _next < key; ++_next) WriteNil();
        int next = _next + 1;
        Write(member);
        _next = next;
        return *this;
    }

    std::string Take() { return std::move(_buffer.bytes); }

private:
    struct Buffer {
        std::string bytes;
        void write(const char* data, size_t size) { bytes.append(data, size); }
    };
    // The library would store a whole value as an integer; a real member stays real.
    template <class Bits>
    void WriteReal(char code, auto value) {
        auto bits = std::bit_cast<Bits>(value);
        _buffer.bytes += code;
        for (int shift = sizeof(Bits) * 8 - 8; shift >= 0; shift -= 8) _buffer.bytes += static_cast<char>(bits >> shift);
    }

    void WriteNil() { _packer.pack_nil(); }

    void WriteText(const std::string& text) {
        _packer.pack_str(static_cast<uint32_t>(text.size()));
        _packer.pack_str_body(text.data(), static_cast<uint32_t>(text.size()));
    }

    void WriteMembers(detail::Record auto& record) {
        detail::ProbeKeys probe;
        record.Describe(probe);
        _packer.pack_array(static_cast<uint32_t>(probe.highest + 1));
        _next = 0;
        record.Describe(*this);
    }

    Buffer _buffer;
    msgpack::packer<Buffer> _packer{_buffer};
    int _next = 0;
};

// --- Reading ---------------------------------------------------------------------------------------------------

// Reads a parsed value into a member of the same kind; anything that does not fit is an error.
class RecordReader {
public:
    explicit RecordReader(const msgpack::object& record) : _array(record.via.array) {}

    RecordReader& operator()(int key, auto& member) {
        if (static_cast<uint32_t>(key) < _array.size) Read(_array.ptr[key], member);
        return *this;
    }

    template <class T>
    static void Read(const msgpack::object& from, T& to) {
        if constexpr (detail::IsOf<T, std::optional>::value) {
            if (from.is_nil()) to.reset();
            else Read(from, to.emplace());
        } else if constexpr (std::same_as<T, bool>) {
            Expect(from.type == msgpack::type::BOOLEAN, "a yes or no");
            to = from.via.boolean;
        } else if constexpr (std::floating_point<T>) {
            Expect(from.type == msgpack::type::FLOAT32 || from.type == msgpack::type::FLOAT64, "a real number");
            to = static_cast<T>(from.via.f64);
        } else if constexpr (std::is_enum_v<T>) {
            std::underlying_type_t<T> number;
            Read(from, number);
            to = static_cast<T>(number);
        } else if constexpr (std::integral<T>) {
            ReadWhole(from, to);
        } else if (from.is_nil()) {
            to = T();
        } else if constexpr (std::same_as<T, std::string>) {
            Expect(from.type == msgpack::type::STR, "a text");
            to.assign(from.via.str.ptr, from.via.str.size);
        } else if constexpr (detail::IsOf<T, std::vector>::value) {
            Expect(from.type == msgpack::type::ARRAY, "a list");
            to.clear();
            to.resize(from.via.array.size);
            for (uint32_t i = 0; i < from.via.array.size; ++i) Read(from.via.array.ptr[i], to[i]);
        } else if constexpr (detail::IsOf<T, tsl::ordered_map>::value) {
            ReadMap(from, to);
        } else {
            Expect(from.type == msgpack::type::ARRAY, "a record");
            to = T();
            RecordReader members(from);
            to.Describe(members);
        }
    }

private:
    static void Expect(bool right, const char* what) {
        if (!right) throw RecordError(std::string("a record holds something else than ") + what);
    }

    template <class Whole>
    static void ReadWhole(const msgpack::object& from, Whole& to) {
        bool negative = from.type == msgpack::type::NEGATIVE_INTEGER;
        Expect(negative || from.type == msgpack::type::POSITIVE_INTEGER, "a whole number");
        Expect(negative ? std::in_range<Whole>(from.via.i64) : std::in_range<Whole>(from.via.u64), "a number that fits");
        to = static_cast<Whole>(from.via.u64);
    }

    template <class Map>
    static void ReadMap(const msgpack::object& from, Map& to) {
        Expect(from.type == msgpack::type::MAP, "a dictionary");
        to.clear();
        to.reserve(from.via.map.size);
        for (uint32_t i = 0; i < from.via.map.size; ++i) {
            typename Map::key_type key{};
            typename Map::mapped_type value{};
            Read(from.via.map.ptr[i].key, key);
            Read(from.via.map.ptr[i].val, value);
            Expect(to.emplace(std::move(key), std::move(value)).second, "a dictionary without repeated keys");
        }
    }

    const msgpack::object_array& _array;
};

// Parses bytes that may be damaged: throws RecordError, and takes no more memory than a sound file of that size.
msgpack::object_handle ParseRecord(std::string_view bytes);

template <class T>
std::string PackRecord(const T& value) {
    RecordWriter writer;
    writer.Write(value);
    return writer.Take();
}

template <class T>
T UnpackRecord(std::string_view bytes) {
    msgpack::object_handle parsed = ParseRecord(bytes);
    T value{};
    RecordReader::Read(parsed.get(), value);
    return value;
}

} // namespace Tavo
