/*
 * Converts between Unix moments and dates by adding the zone's offset to the moment or taking it
 * off again. The midnight functions build a date without a time and send it through ToUnixStamp,
 * which deals with clock changes.
 */
#include "framework/TimeUtils.h"

#include "engine/Clock.h"

#include <fmt/format.h>

namespace Tavo {

using engine::Clock;
using engine::Date;

int64_t TimeUtils::Now() { return NowEx() / 1000; }

int64_t TimeUtils::NowEx() { return Clock::UnixMilliseconds(); }

Date TimeUtils::ToDateTime(int64_t ts) { return Date::FromSeconds(ts + Clock::ZoneOffset(ts)); }

Date TimeUtils::ToDateTimeEx(int64_t ts) { return ToDateTime(ts / 1000); }

// When clocks are put back, an hour comes twice, and the first one counts. When they are put forward, an hour never comes:
// in some zones it begins at midnight, and that day begins an hour later.
int64_t TimeUtils::ToUnixStamp(const Date& dateTime) {
    int64_t local = dateTime.ToSeconds();
    // The offsets a day earlier and a day later lie on both sides of a clock change near the date.
    // Where clocks go from +1 to +2 hours and 2:30 never comes, neither guess is right, and before
    // gives 1:30 UTC, shown as 3:30.
    int64_t before = local - Clock::ZoneOffset(local - Day), after = local - Clock::ZoneOffset(local + Day);
    auto isRight = [=](int64_t moment) { return moment + Clock::ZoneOffset(moment) == local; };
    return before == after || isRight(before) || !isRight(after) ? before : after;
}

int64_t TimeUtils::ToUnixStampEx(const Date& dateTime) { return ToUnixStamp(dateTime) * 1000; }

Date TimeUtils::ToUtcDateTime(int64_t ts) { return Date::FromSeconds(ts); }

Date TimeUtils::ToUtcDateTimeEx(int64_t ts) { return Date::FromSeconds(ts / 1000); }

std::string TimeUtils::ToTimeStr(const Date& dateTime, std::string_view format) { return dateTime.Format(format); }

std::string TimeUtils::ToTimeStr(int64_t ts, std::string_view format) { return ToTimeStr(ToDateTime(ts), format); }

int64_t TimeUtils::TimeOfStartDate(int64_t ts) {
    Date day = ToDateTime(ts);
    return ToUnixStamp({day.year, day.month, day.day});
}

int64_t TimeUtils::TimeOfToday() { return TimeOfStartDate(Now()); }

int64_t TimeUtils::TimeOfWeek() {
    Date day = ToDateTime(Now());
    // Steps back in local seconds, where each day has 86400, so a clock change during the week
    // cannot shift the date.
    Date sunday = Date::FromSeconds(day.ToSeconds() - int64_t{day.DayOfWeek()} * Day);
    return ToUnixStamp({sunday.year, sunday.month, sunday.day});
}

std::string TimeUtils::GetTimeString(int64_t time) {
    if (time == 0) time = Now();
    // Hours do not wrap at 24: 3725 gives 1:2:5 and 90000 gives 25:0:0.
    return fmt::format("{}:{}:{}", time / Hour, time % Hour / Min, time % Min);
}

std::string TimeUtils::GetDateString(int64_t time) { return ToTimeStr(time == 0 ? Now() : time, "yyyy-MM-dd"); }

} // namespace Tavo
