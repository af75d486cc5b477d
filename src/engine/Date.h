#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// A calendar date and a time of day, without a time zone: add the zone's offset to the seconds before FromSeconds.
struct Date {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;

    static Date FromSeconds(int64_t seconds);
    int64_t ToSeconds() const;

    // 0 is Sunday.
    int DayOfWeek() const;
    int DayOfYear() const; // from 1

    // Fills in the parts of "yyyy/MM/dd HH:mm:ss" that the pattern has. A single letter ("M") writes no leading zero.
    std::string Format(std::string_view pattern) const;
};

} // namespace engine
