#pragma once

#include "framework/OrderedMap.h"

#include <array>
#include <concepts>
#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include <msgpack/object_fwd_decl.hpp>

namespace Tavo {

// How saved records become bytes. A record lists its members once, by key:
//
//     void Describe(auto& record) { record(0, id)(1, progress)(2, reported)(3, isNew); }
//
// It is stored as one MessagePack array in which every member stands at its key. Keys ascend; a key that is left
// out is stored as nil and skipped when read. A shorter array leaves the remaining members as the type's own
// defaults have them, a longer one is cut. Members are numbers, texts, enumerations, records, std::vector, std::array,
// OrderedMap, and std::optional of these where absent and empty differ. Absent members and empty texts are nil.
//
// A record that was once stored as text, where members stand by name, says the same in another form and can be asked
// for the names:
//
//     NAMED_RECORD((0, id)(1, progress)(2, reported)(3, isNew))
#define NAMED_RECORD(...)                               \
    void Describe(auto& record) { record __VA_ARGS__; } \
    static constexpr std::string_view MemberNames = #__VA_ARGS__;

// Data that does not fit the record that is read.
struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

template <class T>
std::string PackRecord(const T& value);

// Throws RecordError; never returns half a record.
template <class T>
T UnpackRecord(std::string_view bytes);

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

template <class T>
struct IsArray : std::false_type {};
template <class T, size_t Size>
struct IsArray<std::array<T, Size>> : std::true_type {};

template <class T, template <class...> class Of>
struct IsOf : std::false_type {};
template <template <class...> class Of, class... Args>
struct IsOf<Of<Args...>, Of> : std::true_type {};

} // namespace detail

// --- Writing ---------------------------------------------------------------------------------------------------

class RecordWriter {
public:
    template <class T>
    void Write(const T& value) {
        if constexpr (std::is_enum_v<T>) Write(static_cast<std::underlying_type_t<T>>(value));
        else if constexpr (std::same_as<T, bool>) WriteBool(value);
        else if constexpr (std::same_as<T, float>) WriteFloat(value);
        else if constexpr (std::same_as<T, double>) WriteDouble(value);
        else if constexpr (std::signed_integral<T>) WriteSigned(value);
        else if constexpr (std::unsigned_integral<T>) WriteUnsigned(value);
        else if constexpr (std::same_as<T, std::string>) value.empty() ? WriteNil() : WriteText(value);
        else if constexpr (std::same_as<T, std::optional<std::string>>) value ? WriteText(*value) : WriteNil();
        else if constexpr (detail::IsOf<T, std::optional>::value) value ? Write(*value) : WriteNil();
        else if constexpr (detail::IsOf<T, std::vector>::value || detail::IsArray<T>::value) {
            BeginArray(value.size());
            for (const auto& item : value) Write(item);
        } else if constexpr (detail::IsOf<T, tsl::ordered_map>::value) {
            BeginMap(value.size());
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

    std::string Take() { return std::move(_bytes); }

private:
    void WriteMembers(detail::Record auto& record) {
        detail::ProbeKeys probe;
        record.Describe(probe);
        BeginArray(static_cast<size_t>(probe.highest + 1));
        _next = 0;
        record.Describe(*this);
    }

    void WriteNil();
    void WriteBool(bool value);
    void WriteFloat(float value);
    void WriteDouble(double value);
    void WriteSigned(int64_t value);
    void WriteUnsigned(uint64_t value);
    void WriteText(std::string_view text);
    void BeginArray(size_t size);
    void BeginMap(size_t size);

    std::string _bytes;
    int _next = 0;
};

// --- Reading ---------------------------------------------------------------------------------------------------

// A parsed value. It throws RecordError when it is asked for another kind than it has, or for a number beyond the
// limits.
class RecordValue {
public:
    explicit RecordValue(const msgpack::object& object) : _object(&object) {}

    bool IsNil() const;
    bool Bool() const;
    double Real() const;
    int64_t Signed(int64_t lowest, int64_t highest) const;
    uint64_t Unsigned(uint64_t highest) const;
    std::string_view Text() const;

    size_t ArraySize() const;
    RecordValue Item(size_t index) const;
    size_t MapSize() const;
    std::pair<RecordValue, RecordValue> Entry(size_t index) const;

private:
    const msgpack::object* _object;
};

class RecordReader {
public:
    explicit RecordReader(RecordValue root) : _record(root) {}

    template <class T>
    void Read(RecordValue from, T& to) {
        if constexpr (detail::IsOf<T, std::optional>::value) {
            if (from.IsNil()) to.reset();
            else Read(from, to.emplace());
        } else if constexpr (std::is_enum_v<T>) {
            std::underlying_type_t<T> number;
            Read(from, number);
            to = static_cast<T>(number);
        } else if constexpr (std::same_as<T, bool>) to = from.Bool();
        else if constexpr (std::floating_point<T>) to = static_cast<T>(from.Real());
        else if constexpr (std::signed_integral<T>) to = static_cast<T>(from.Signed(Limits<T>::min(), Limits<T>::max()));
        else if constexpr (std::unsigned_integral<T>) to = static_cast<T>(from.Unsigned(Limits<T>::max()));
        else if (from.IsNil()) to = T();
        else if constexpr (std::same_as<T, std::string>) to = from.Text();
        else if constexpr (detail::IsOf<T, std::vector>::value) {
            Claim(from.ArraySize(), sizeof(typename T::value_type));
            to.clear();
            to.resize(from.ArraySize());
            for (size_t i = 0; i < to.size(); ++i) Read(from.Item(i), to[i]);
        } else if constexpr (detail::IsArray<T>::value) {
            to = T();
            for (size_t i = 0; i < to.size() && i < from.ArraySize(); ++i) Read(from.Item(i), to[i]);
        } else if constexpr (detail::IsOf<T, tsl::ordered_map>::value) {
            ReadMap(from, to);
        } else {
            to = T();
            RecordValue outer = std::exchange(_record, from);
            _size = from.ArraySize();
            to.Describe(*this);
            _record = outer;
        }
    }

    RecordReader& operator()(int key, auto& member) {
        size_t size = _size;
        if (static_cast<size_t>(key) < size) Read(_record.Item(static_cast<size_t>(key)), member);
        _size = size;
        return *this;
    }

private:
    template <class T>
    using Limits = std::numeric_limits<T>;

    template <class Map>
    void ReadMap(RecordValue from, Map& to) {
        Claim(from.MapSize(), sizeof(typename Map::value_type));
        to.clear();
        to.reserve(from.MapSize());
        for (size_t i = 0; i < from.MapSize(); ++i) {
            auto [keyValue, itemValue] = from.Entry(i);
            typename Map::key_type key{};
            Read(keyValue, key);
            auto [place, isNew] = to.try_emplace(std::move(key));
            if (!isNew) throw RecordError("a dictionary repeats a key");
            Read(itemValue, place.value());
        }
    }

    // An empty record takes one byte in a file and hundreds in memory: what a hostile file can take has an end.
    void Claim(size_t count, size_t size);

    RecordValue _record;
    size_t _size = 0;
    size_t _claimed = 0;
};

// Bytes that may be damaged. Throws RecordError, and takes no more memory than a sound file of that size.
class ParsedRecord {
public:
    explicit ParsedRecord(std::string_view bytes);
    ~ParsedRecord();
    RecordValue Root() const;

private:
    struct Handle;
    std::unique_ptr<Handle> _handle;
};

template <class T>
std::string PackRecord(const T& value) {
    RecordWriter writer;
    writer.Write(value);
    return writer.Take();
}

template <class T>
T UnpackRecord(std::string_view bytes) {
    ParsedRecord parsed(bytes);
    T value{};
    RecordReader(parsed.Root()).Read(parsed.Root(), value);
    return value;
}

} // namespace Tavo
