#pragma once

#include "framework/RecordKinds.h"

#include <concepts>
#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include <msgpack/object_fwd_decl.hpp>

namespace Tavo {

// Data that does not fit the record that is read.
struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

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
        else if constexpr (std::signed_integral<T>)
            to = static_cast<T>(from.Signed(Limits<T>::min(), Limits<T>::max()));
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
            detail::ProbeKeys known;
            to.Describe(known);
            if (_size > static_cast<size_t>(known.highest + 1)) _wasCut = true;
            to.Describe(*this);
            _record = outer;
        }
    }

    // Whether a newer version wrote members that are unknown here.
    bool WasCut() const { return _wasCut; }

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
    bool _wasCut = false;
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

} // namespace Tavo
