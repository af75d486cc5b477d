/*
 * Searches and changes UTF-8 texts byte by byte, and reads number lists and versions, throwing
 * where one does not convert.
 */
#include "framework/StringUtils.h"

#include "framework/TableRow.h"

#include <charconv>
#include <stdexcept>

namespace Tavo {

// A window that starts inside a character cannot match: its first byte is below 0xC0, while the
// range begins with bytes 0xE4 to 0xE9.
bool StringUtils::HasChinese(std::string_view str) {
    // All Chinese characters take three bytes, and bytes sort as their characters do.
    for (size_t i = 0; i + 3 <= str.size(); ++i)
        if (str.substr(i, 3) >= "\u4E00" && str.substr(i, 3) <= "\u9FA5") return true;
    return false;
}

void StringUtils::ReplaceAll(std::string& text, std::string_view from, std::string_view to) {
    // An empty text is found at every place, so the loop below would never end.
    if (from.empty()) return;
    for (size_t at = text.find(from); at != text.npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
}

std::string_view StringUtils::SpaceAfter(std::string_view sentence) { return sentence.ends_with("。") ? "" : " "; }

std::string StringUtils::ShortId(std::string_view id) {
    if (id.empty()) return {};
    return std::string(id.substr(0, std::min<size_t>(4, id.size() / 2))) + "...";
}

std::vector<int64_t> StringUtils::ReadNumbers(std::string_view text, char separator) {
    std::vector<int64_t> numbers;
    // The loop's own step skips the separator. In "205|7" the first number ends at 3 and the next
    // starts at 4; "205|" still tries at 4 and throws.
    for (size_t at = 0; at <= text.size(); ++at) {
        const char* end = text.data() + text.size();
        int64_t number = 0;
        auto [next, error] = std::from_chars(text.data() + at, end, number);
        if (error != std::errc() || (next != end && *next != separator))
            throw std::invalid_argument("this is no list of numbers");
        numbers.push_back(number);
        at = static_cast<size_t>(next - text.data());
    }
    return numbers;
}

int Utils::VersionToInt(std::string_view versionStr) {
    int64_t version = 0;
    for (std::string_view rest = versionStr;;) {
        size_t dot = std::min(rest.find('.'), rest.size());
        int part = 0;
        ParseCell(rest.substr(0, dot), part);
        version = version * 100 + part;
        // Checked after each part, which also keeps the next multiplication within int64_t. For
        // "1.2.3" the value goes 1, 102, 10203.
        if (!std::in_range<int>(version)) throw TableError(fmt::format("version {} is too long", versionStr));
        if (dot == rest.size()) return static_cast<int>(version);
        rest.remove_prefix(dot + 1);
    }
}

} // namespace Tavo
