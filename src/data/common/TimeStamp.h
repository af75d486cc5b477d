#pragma once

#include "engine/Date.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Kickvale {

// Unix seconds as the game shows them: always the wall clock of UTC+8, wherever the device is.
class TimeStamp {
public:
    static constexpr int64_t ZoneOffset = 8 * 3600;

    static engine::Date GetDateTime(int64_t time) { return engine::Date::FromSeconds(time + ZoneOffset); }
    static int64_t DateTimeToTimeStamp(const engine::Date& dateTime) { return dateTime.ToSeconds() - ZoneOffset; }
    static std::string GetUnixTimeString(int64_t time, std::string_view format) {
        return GetDateTime(time).Format(format);
    }

    // Hours, minutes and seconds of a duration: 3725 gives "1:2:5".
    static std::string GetTimeString(int64_t time);

    // A duration in weeks, below a week in days, with its unit: "3 weeks".
    static std::string GetWeekString(int64_t time);

    // Midnight UTC of a date written "yyyyMMdd"; 0 when it is not one.
    static int64_t GetUnixTime(std::string_view dateString);

    static int64_t GetNowUnixTime();
    static int64_t GetTodayUnixTime(); // the device's own midnight

    // The same moment that many calendar years ago.
    static int64_t MakeBirthday(int standardYear, int64_t today);
    static int GetAge(int64_t birthday, int64_t today); // in whole calendar years

    // The service's time, counted on since the start-up asked for it; -1 before that.
    static int64_t GetServerTime();
};

} // namespace Kickvale
