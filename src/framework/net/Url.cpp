/*
 * Builds addresses with a query, and shortens or hides the values of a query for the log.
 */
#include "framework/net/Url.h"

#include "framework/StringUtils.h"

#include <curl/curl.h>

namespace Tavo {

namespace {

constexpr size_t LongestShownValue = 8;
// With its "=", an entry is compared to a whole name, so "id=" does not match "userid=".
constexpr std::string_view Private[] = {"name=", "id="}; // who the player is

std::string Escape(const std::string& value) {
    std::unique_ptr<char, decltype(&curl_free)> text(
        curl_easy_escape(nullptr, value.data(), static_cast<int>(value.size())), curl_free);
    return value.empty() || !text ? "" : text.get(); // the library would measure a text with a length of 0 itself
}

} // namespace

std::string Url::WithQuery(std::string address,
                           std::initializer_list<std::pair<std::string_view, std::string>> values) {
    // The address must not have a query yet, as the first pair always gets the "?". Names are
    // added unescaped.
    char mark = '?';
    for (const auto& [name, value] : values) {
        address.append(1, mark).append(name).append("=").append(Escape(value));
        mark = '&';
    }
    return address;
}

std::string Url::ForLog(std::string_view url) {
    size_t query = std::min(url.find('?'), url.size());
    std::string shown(url.substr(0, query));
    for (std::string_view rest = url.substr(query); !rest.empty();) {
        // A pair keeps its leading "?" or "&", so the search for the next one starts at 1.
        // "?id=42&n=abc" is split into "?id=42" and "&n=abc" and becomes "?id=...&n=abc".
        std::string_view pair = rest.substr(0, rest.find('&', 1));
        // Without a "=", this is the size of the pair: all of it counts as the name, and the value
        // is empty.
        size_t value = std::min(pair.find('='), pair.size() - 1) + 1;
        shown += pair.substr(0, value);
        std::string_view text = pair.substr(value);
        if (std::ranges::count(Private, pair.substr(1, value - 1)) > 0) shown += "...";
        else if (text.size() > LongestShownValue) shown += StringUtils::ShortId(text);
        else shown += text;
        rest.remove_prefix(pair.size());
    }
    return shown;
}

} // namespace Tavo
