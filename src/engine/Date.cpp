/*
 * Converts between seconds since 1970 and calendar fields, and writes dates as text. The weekday
 * and the day of the year are both derived from ToSeconds, so the calendar rules stay in one
 * place.
 */
#include "engine/Date.h"

#include <chrono>

#include <fmt/format.h>

namespace engine {

using namespace std::chrono;

Date Date::FromSeconds(int64_t seconds) {
    sys_seconds moment{std::chrono::seconds(seconds)};
    // Rounds down, not towards zero, so that times before 1970 work: -1 gives 23:59:59 on 31
    // December 1969.
    sys_days midnight = floor<days>(moment);
    year_month_day date(midnight);
    hh_mm_ss time(moment - midnight);
    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(time.hours().count()),
            static_cast<int>(time.minutes().count()),
            static_cast<int>(time.seconds().count())};
}

int64_t Date::ToSeconds() const {
    sys_days midnight = std::chrono::year(year) / std::chrono::month(static_cast<unsigned>(month)) /
                        std::chrono::day(static_cast<unsigned>(day));
    return int64_t{midnight.time_since_epoch().count()} * 86400 + hour * 3600 + minute * 60 + second;
}

int Date::DayOfWeek() const {
    int64_t days = Date{year, month, day}.ToSeconds() / 86400;
    // Day 0, 1 January 1970, was a Thursday, hence the 4. The second modulo handles earlier days:
    // day -5 gives -1, then 6, a Saturday.
    return static_cast<int>(((days + 4) % 7 + 7) % 7);
}

int Date::DayOfYear() const {
    constexpr int64_t Day = 86400;
    return static_cast<int>((ToSeconds() - Date{year}.ToSeconds()) / Day) + 1;
}

std::string Date::Format(std::string_view pattern) const {
    std::string text;
    for (size_t i = 0; i < pattern.size();) {
        char letter = pattern[i];
        // A run of one letter is one part, and its length is the least width: for March "M" gives
        // 3 and "MM" gives 03. Longer numbers are not cut, so "yy" still writes 2024.
        size_t width = std::min(pattern.find_first_not_of(letter, i), pattern.size()) - i;
        const int* part = letter == 'y'   ? &year
                          : letter == 'M' ? &month
                          : letter == 'd' ? &day
                          : letter == 'H' ? &hour
                          : letter == 'm' ? &minute
                          : letter == 's' ? &second
                                          : nullptr;
        if (part) text += fmt::format("{:0{}}", *part, width);
        else text.append(pattern, i, width);
        i += width;
    }
    return text;
}

} // namespace engine
