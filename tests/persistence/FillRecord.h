#pragma once

#include "framework/Record.h"

// Gives every member of a record, however deep, a value of its own: lists and dictionaries get `size` entries.
class FillRecord {
public:
    explicit FillRecord(int size = 2) : _size(size) {}

    template <class T>
    void Fill(T& value) {
        if constexpr (std::same_as<T, bool>) value = !value;
        else if constexpr (std::is_enum_v<T>) value = static_cast<T>(++_last);
        else if constexpr (std::same_as<T, uint8_t>) value = static_cast<uint8_t>(++_last);
        else if constexpr (std::is_arithmetic_v<T>) value = static_cast<T>(++_last);
        else if constexpr (std::same_as<T, std::string>) value = "text " + std::to_string(++_last);
        else if constexpr (Tavo::detail::IsOf<T, std::optional>::value) Fill(value.emplace());
        else if constexpr (Tavo::detail::IsArray<T>::value)
            for (auto& item : value) Fill(item);
        else if constexpr (Tavo::detail::IsOf<T, std::vector>::value) {
            value.resize(static_cast<size_t>(_size));
            for (auto& item : value) Fill(item);
        } else if constexpr (Tavo::detail::IsOf<T, tsl::ordered_map>::value) {
            value.clear();
            for (int i = 0; i < _size; ++i) {
                typename T::key_type key{};
                Fill(key);
                Fill(value[key]);
            }
        } else value.Describe(*this);
    }

    FillRecord& operator()(int, auto& member) {
        Fill(member);
        return *this;
    }

private:
    int _size;
    int _last = 0;
};
