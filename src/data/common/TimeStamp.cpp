/*
 * Turns durations and dates into text or Unix seconds and reads the clocks. Three zones meet here:
 * ages are compared in UTC+8, parsed dates are midnight UTC, and today's midnight follows the
 * device's own offset. GetServerTime needs the start-up to have stored AppStartTimeInSec first.
 */
#include "data/common/TimeStamp.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "engine/Clock.h"
#include "framework/TimeUtils.h"

#include <charconv>
#include <chrono>

#include <fmt/format.h>

namespace Kickvale {

using engine::Clock;
using engine::Date;

std::string TimeStamp::GetTimeString(int64_t time) {
    // Hours do not wrap into days: 90000 gives "25:0:0".
    return fmt::format("{}:{}:{}", time / 3600, time % 3600 / 60, time % 60);
}

std::string TimeStamp::GetWeekString(int64_t time) {
    if (time < 0) return {};
    int64_t days = time / 86400;
    // Weeks are rounded up: 8 days give (8 + 6) / 7 = 2 weeks.
    return days >= 7 ? Lang::Count(LangID::Week, (days + 6) / 7) : Lang::Count(LangID::Day, days);
}

int64_t TimeStamp::GetUnixTime(std::string_view dateString) {
    unsigned date = 0;
    auto [end, error] = std::from_chars(dateString.data(), dateString.data() + dateString.size(), date);
    // from_chars stops at the first character that is no digit, so the check of `end` is what
    // refuses "2024010x".
    if (dateString.size() != 8 || error != std::errc() || end != dateString.data() + 8) return 0;
    std::chrono::year year(static_cast<int>(date / 10000));
    std::chrono::year_month_day day = year / std::chrono::month(date / 100 % 100) / std::chrono::day(date % 100);
    // ok() refuses days that the calendar lacks, such as 20230229.
    return day.ok() ? int64_t{std::chrono::sys_days(day).time_since_epoch().count()} * 86400 : 0;
}

int64_t TimeStamp::GetNowUnixTime() { return Clock::UnixMilliseconds() / 1000; }

int64_t TimeStamp::GetTodayUnixTime() {
    int64_t now = GetNowUnixTime(), offset = Clock::ZoneOffset(now);
    // With an offset of 3600, 90000 becomes 93600, is cut to 86400 and gives 82800.
    return (now + offset) / 86400 * 86400 - offset;
}

int64_t TimeStamp::MakeBirthday(int standardYear, int64_t today) {
    Date now = Date::FromSeconds(today);
    now.year -= standardYear;
    if (now.month == 2 && now.day == 29 && !std::chrono::year(now.year).is_leap()) now.day = 28;
    return now.ToSeconds();
}

int TimeStamp::GetAge(int64_t birthday, int64_t today) {
    Date born = GetDateTime(birthday), now = GetDateTime(today);
    // The comparison counts as 1 until the birthday comes round in the current year.
    return now.year - born.year - (std::pair(now.month, now.day) < std::pair(born.month, born.day));
}

int64_t TimeStamp::GetServerTime() {
    if (Tavo::TimeUtils::AppStartTimeInSec == 0) return -1;
    return Tavo::TimeUtils::AppStartTimeInSec +
           static_cast<int64_t>(Clock::RealTime() - Tavo::TimeUtils::RealTimeSinceStart);
}

} // namespace Kickvale
