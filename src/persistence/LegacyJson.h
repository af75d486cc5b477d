#pragma once

#include "framework/ForeignJson.h"
#include "framework/Record.h"

#include <nlohmann/json.hpp>

namespace Kickvale {

// Records as the first versions stored them: text, in which members stand by name. Old disks still have it.
class LegacyJson {
public:
    using Json = nlohmann::ordered_json;

    template <class T>
    static std::string Write(const T& record) {
        return ToJson(record).dump(-1, ' ', false, Json::error_handler_t::replace);
    }

    // Unknown members are skipped, missing ones keep their defaults. Throws when the text is something else.
    template <class T>
    static T Read(std::string_view text) {
        T record{};
        FromJson(Tavo::ReadForeignJson(text), record);
        return record;
    }

private:
    // The name at a key, from the text of a description: "(0, id)(1, progress)".
    static std::string NameAt(std::string_view memberNames, int key);

    template <class Key>
    static std::string KeyText(const Key& key) {
        if constexpr (std::same_as<Key, std::string>) return key;
        else return std::to_string(static_cast<int>(key));
    }

    template <class Key>
    static Key ReadKey(const std::string& text) {
        if constexpr (std::same_as<Key, std::string>) return text;
        else return static_cast<Key>(std::stoi(text));
    }

    template <class T>
    static Json ToJson(const T& value) {
        if constexpr (std::is_enum_v<T>) return static_cast<int>(value);
        else if constexpr (std::is_arithmetic_v<T> || std::same_as<T, std::string>) return value;
        else if constexpr (Tavo::detail::IsOf<T, std::optional>::value) return value ? ToJson(*value) : Json();
        else if constexpr (Tavo::detail::IsOf<T, std::vector>::value) {
            Json list = Json::array();
            for (const auto& item : value) list.push_back(ToJson(item));
            return list;
        } else if constexpr (Tavo::detail::IsOf<T, tsl::ordered_map>::value) {
            Json map = Json::object();
            for (const auto& [key, item] : value) map[KeyText(key)] = ToJson(item);
            return map;
        } else {
            Writer<T> writer;
            const_cast<T&>(value).Describe(writer); // a description serves reading too, so it is not const
            return writer.members;
        }
    }

    template <class T>
    static bool Fits(const Json& number) {
        if (number.is_number_unsigned()) return std::in_range<T>(number.get<uint64_t>());
        return number.is_number_integer() && std::in_range<T>(number.get<int64_t>());
    }

    template <class T>
    static void FromJson(const Json& from, T& to) {
        if constexpr (Tavo::detail::IsOf<T, std::optional>::value) {
            if (from.is_null()) to.reset();
            else FromJson(from, to.emplace());
        } else if constexpr (std::is_enum_v<T>) to = static_cast<T>(from.get<int>());
        else if constexpr (std::integral<T> && !std::same_as<T, bool>) {
            if (!Fits<T>(from)) throw Tavo::RecordError("a number does not fit");
            to = from.get<T>();
        } else if constexpr (std::is_arithmetic_v<T>) to = from.get<T>();
        else if (from.is_null()) to = T();
        else if constexpr (std::same_as<T, std::string>) to = from.get<std::string>();
        else if constexpr (Tavo::detail::IsOf<T, std::vector>::value) {
            to.clear();
            for (const Json& item : from) FromJson(item, to.emplace_back());
        } else if constexpr (Tavo::detail::IsOf<T, tsl::ordered_map>::value) {
            to.clear();
            for (const auto& [key, item] : from.items()) FromJson(item, to[ReadKey<typename T::key_type>(key)]);
        } else {
            if (!from.is_object()) throw Tavo::RecordError("a record is no object");
            Reader<T> reader{from};
            to.Describe(reader);
        }
    }

    template <class T>
    struct Writer {
        Json members = Json::object();

        Writer& operator()(int key, auto& member) {
            members[NameAt(T::MemberNames, key)] = ToJson(member);
            return *this;
        }
    };

    template <class T>
    struct Reader {
        const Json& from;

        Reader& operator()(int key, auto& member) {
            auto found = from.find(NameAt(T::MemberNames, key));
            if (found != from.end()) FromJson(*found, member);
            return *this;
        }
    };
};

} // namespace Kickvale
