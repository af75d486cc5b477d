/*
 * Compares the career's date with the end of each row's date and runs the rows that match and
 * apply, with one guard for each row.
 */
#include "career/turn/DatedChecks.h"

#include "data/common/GameTime.h"
#include "framework/TimeUtils.h"

#include <string>

namespace Kickvale {

bool DatedChecks::Guard::Pass() {
    int64_t now = Tavo::TimeUtils::Now();
    int thisYear = GameTime::GetYearInt();
    // Another career year passes at once, even if less than a minute has gone by.
    if (year == thisYear && now - time < Tavo::TimeUtils::Min) return false;
    time = now;
    year = thisYear;
    return true;
}

void DatedChecks::Run() {
    std::string today = GameTime::GetDateString(GameTime::NowTime);
    // Pass notes the time and the year, so it is asked last, when the row is sure to run.
    for (size_t i = 0; i < _rows.size(); ++i)
        if (today.ends_with(_rows[i].date) && _rows[i].applies() && (!_rows[i].once || _guards[i].Pass()))
            _rows[i].run();
}

} // namespace Kickvale
