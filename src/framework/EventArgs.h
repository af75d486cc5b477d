#pragma once

#include <any>
#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Tavo {

// What an event carries: numbers, texts or any record, by position. Whole numbers of every width are the same
// kind, and so are texts.
class EventArgs {
public:
    EventArgs() = default;

    template <class First, class... Rest>
    requires(!std::same_as<std::remove_cvref_t<First>, EventArgs>) explicit EventArgs(First&& first, Rest&&... rest) {
        _values.reserve(1 + sizeof...(rest));
        _values.push_back(Normal(std::forward<First>(first)));
        (_values.push_back(Normal(std::forward<Rest>(rest))), ...);
    }

    size_t Count() const { return _values.size(); }

    // Null when there is no such argument, or when it is of another kind.
    template <class T>
    const T* Find(size_t index) const {
        static_assert(std::same_as<T, Kind<T>>, "numbers are kept as int64_t or double, texts as std::string");
        return index < _values.size() ? std::any_cast<T>(&_values[index]) : nullptr;
    }

    // Throws std::bad_any_cast in those cases.
    template <class T>
    T Get(size_t index) const {
        static const std::any none;
        return static_cast<T>(std::any_cast<Kind<T>>(index < _values.size() ? _values[index] : none));
    }

    const std::any* At(size_t index) const { return index < _values.size() ? &_values[index] : nullptr; }

private:
    template <class T>
    static auto KindOf() {
        if constexpr (std::same_as<T, bool>) return std::type_identity<bool>();
        else if constexpr (std::integral<T> || std::is_enum_v<T>) return std::type_identity<int64_t>();
        else if constexpr (std::floating_point<T>) return std::type_identity<double>();
        else if constexpr (std::convertible_to<T, std::string_view>) return std::type_identity<std::string>();
        else return std::type_identity<T>();
    }
    template <class T>
    using Kind = typename decltype(KindOf<T>())::type;

    template <class T>
    static std::any Normal(T&& value) {
        using Value = std::remove_cvref_t<T>;
        if constexpr (std::same_as<Value, std::any>) return std::forward<T>(value);
        else if constexpr (std::is_enum_v<Value>) return std::any(static_cast<int64_t>(value));
        else return std::any(std::in_place_type<Kind<std::decay_t<T>>>, std::forward<T>(value));
    }

    std::vector<std::any> _values;
};

} // namespace Tavo
