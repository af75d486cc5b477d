#pragma once

#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>
#include <fmt/ranges.h>

namespace Tavo {

// Small helpers for texts, which are UTF-8 everywhere.
class StringUtils {
public:
    // A character from U+4E00 to U+9FA5.
    static bool HasChinese(std::string_view str);

    template <class Collection>
    static std::string CollectionToString(const Collection& collection, std::string_view delimiter) {
        return fmt::format("{}", fmt::join(collection, delimiter));
    }

    // "205|7|206"; throws std::invalid_argument for anything else.
    static std::vector<int64_t> ReadNumbers(std::string_view text, char separator = '|');

    // Replaces every occurrence; an empty `from` changes nothing.
    static void ReplaceAll(std::string& text, std::string_view from, std::string_view to);

    // What keeps a sentence apart from the next one: a space, but none behind the wide stop of Chinese and Japanese.
    static std::string_view SpaceAfter(std::string_view sentence);

    // An account's or a file's id as the log may show it: enough to tell two apart, too little to use.
    static std::string ShortId(std::string_view id);
};

class Utils {
public:
    // "1.2.3" is 10203. Throws TableError for any other text.
    static int VersionToInt(std::string_view versionStr);

    template <class Map, class Key, class Value>
    static Value GetOrDefault(const Map& dic, const Key& key, Value defaultValue) {
        auto found = dic.find(key);
        return found == dic.end() ? std::move(defaultValue) : Value(found->second);
    }

    template <class List>
    static std::string ListToString(const List& list) {
        return StringUtils::CollectionToString(list, ",");
    }
};

} // namespace Tavo
