#pragma once

#include "engine/Date.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Kickvale {

// What looks different from language to language.
class GlobalizationResource {
public:
    // The path of the picture that this language has; the English one where it has none, empty without any.
    static std::string GetSprite(std::string_view path, std::string_view name);

    // The sender of server mail.
    static std::string GetServerString();

    // All dates that a player reads are written by these: "14 Dec", "14 Dec 2026" and "Dec 2026". An int64_t is a time
    // of a career; days of the device's calendar are passed as a date.
    static std::string GetDateString(int64_t time);
    static std::string GetDateString(const engine::Date& day);
    static std::string GetDayString(int64_t time);
    static std::string GetDayString(const engine::Date& day);
    static std::string GetMonthString(int64_t time);

    // A season by the year in which it begins: "2026/27".
    static std::string GetSeasonString(int beginYear);

    // Whether there is such a picture. The code that draws pictures sets this.
    static inline bool (*HasPicture)(const std::string& path) = nullptr;
};

} // namespace Kickvale
