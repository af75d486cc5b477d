#pragma once

#include "engine/Date.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Tavo {

// The device's clock, and dates in the device's own time zone. Times are Unix seconds; functions with Ex in
// their name use milliseconds.
class TimeUtils {
public:
    static constexpr int Min = 60;
    static constexpr int Hour = 3600;
    static constexpr int Day = 86400;
    static constexpr int Month = 2592000;
    static constexpr std::string_view TimeFormat = "yyyy-MM-dd HH:mm";

    // The server's time when the program asked for it, and the real time since the program's start at that
    // moment; both 0 until then.
    static inline int64_t AppStartTimeInSec = 0;
    static inline double RealTimeSinceStart = 0;

    static int64_t Now();
    static int64_t NowEx();

    // A date in the device's zone.
    static engine::Date ToDateTime(int64_t ts);
    static engine::Date ToDateTimeEx(int64_t ts);
    static int64_t ToUnixStamp(const engine::Date& dateTime);
    static int64_t ToUnixStampEx(const engine::Date& dateTime);

    static engine::Date ToUtcDateTime(int64_t ts);
    static engine::Date ToUtcDateTimeEx(int64_t ts);

    static std::string ToTimeStr(const engine::Date& dateTime, std::string_view format);
    static std::string ToTimeStr(int64_t ts, std::string_view format);

    // Midnights of the device's zone: of a moment's day, of today, of the latest Sunday.
    static int64_t TimeOfStartDate(int64_t ts);
    static int64_t TimeOfToday();
    static int64_t TimeOfWeek();

    // Hours, minutes and seconds without leading zeros, and "yyyy-MM-dd"; 0 stands for now.
    static std::string GetTimeString(int64_t time);
    static std::string GetDateString(int64_t time);
};

} // namespace Tavo
