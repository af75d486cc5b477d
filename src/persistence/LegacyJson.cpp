#include "persistence/LegacyJson.h"

namespace Kickvale {

std::string LegacyJson::NameAt(std::string_view memberNames, int key) {
    for (std::string_view opening : {"(", "( "}) { // a line break after it leaves a space
        std::string place = fmt::format("{}{}, ", opening, key);
        size_t begin = memberNames.find(place);
        if (begin == memberNames.npos) continue;
        begin += place.size();
        return std::string(memberNames.substr(begin, memberNames.find(')', begin) - begin));
    }
    return {};
}

} // namespace Kickvale
