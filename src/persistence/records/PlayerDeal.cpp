#include "persistence/records/PlayerDeal.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"

namespace Kickvale {

namespace {

// The first and the last day of a transfer window, as month and day.
struct Window {
    std::string_view opens, closes;
};
constexpr Window Summer{"0603", "0802"}, Winter{"1217", "0116"};

int64_t DayOf(std::string_view monthAndDay) {
    return TimeStamp::GetUnixTime(fmt::format("{:04}{}", GameTime::GetYearInt(), monthAndDay));
}

} // namespace

int64_t PlayerDeal::GetEarliestComeTime() const { return DealTime + GameConst::WEEK; }

// A footballer who is ready after a window has closed waits for the next one to open. One who is bought while the
// winter window is open, before the turn of the year, comes as soon as he is ready.
int64_t PlayerDeal::ExpectComeTime() const {
    int64_t ready = GetEarliestComeTime();
    if (DealTime < DayOf(Summer.opens))
        return DayOf(Winter.closes) < ready ? std::max(ready, DayOf(Summer.opens)) : ready;
    return DayOf(Summer.closes) < ready ? std::max(ready, DayOf(Winter.opens)) : ready;
}

} // namespace Kickvale
