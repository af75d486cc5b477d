#include "persistence/LegacyJson.h"

namespace Kickvale {

std::string LegacyJson::NameAt(std::string_view memberNames, int key) {
    std::string place = fmt::format("({}, ", key);
    size_t begin = memberNames.find(place);
    if (begin == memberNames.npos) return {};
    begin += place.size();
    return std::string(memberNames.substr(begin, memberNames.find(')', begin) - begin));
}

} // namespace Kickvale
