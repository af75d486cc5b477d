/*
 * Encodes values by their static type, with the choice made at compile time. A record is described
 * twice: first to a probe that finds the highest key, because the array's length has to precede
 * its elements, and then to the writer itself, whose call operator receives the members. Take
 * moves the collected bytes out, so it comes last.
 */
#pragma once

#include "framework/RecordKinds.h"

#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tavo {

// Turns a record into bytes, member after member.
class RecordWriter {
public:
    template <class T>
    void Write(const T& value) {
        // The order of the branches matters. A bool also counts as an unsigned integral type. An
        // optional text comes before other optionals, because the plain text branch would turn one
        // that is present but empty into nil.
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
        // Kept aside because a member that is itself a record sets _next back to 0 and counts its
        // own keys. After key 0 this is 1, so a following key 3 first fills the indexes 1 and 2
        // with nil.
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

} // namespace Tavo
