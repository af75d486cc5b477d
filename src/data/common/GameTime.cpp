/*
 * Turns the career's NowTime into years and date texts by way of TimeStamp.
 */
#include "data/common/GameTime.h"

#include "data/common/TimeStamp.h"

namespace Kickvale {

int GameTime::GetYearInt() { return TimeStamp::GetDateTime(NowTime).year; }

int GameTime::GetYearForStatistics() {
    engine::Date now = TimeStamp::GetDateTime(NowTime);
    // July 2027 counts as 2026, August 2027 as 2027.
    return now.month < 8 ? now.year - 1 : now.year;
}

std::string GameTime::GetNowTimeDate() { return TimeStamp::GetUnixTimeString(NowTime, "yyyy/MM/dd"); }

std::string GameTime::GetDateString(int64_t time) { return TimeStamp::GetUnixTimeString(time, "MM/dd"); }

} // namespace Kickvale
