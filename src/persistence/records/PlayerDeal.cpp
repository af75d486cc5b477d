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
constexpr Window Summer{"0602", "0802"}, Winter{"1216", "0116"};

int64_t DayOf(std::string_view monthAndDay) {
    return TimeStamp::GetUnixTime(fmt::format("{:04}{}", GameTime::GetYearInt(), monthAndDay));
}

} // namespace

int64_t PlayerDeal::LastDayToSign(bool inSummer) {
    return DayOf((inSummer ? Summer : Winter).closes);
}

int64_t PlayerDeal::GetEarliestComeTime() const { return DealTime + GameConst::WEEK; }

// Whoever signs while a window is open joins a week later, all others not before the next one opens. So the budget of 1
// August can still be spent on footballers for the new season.
int64_t PlayerDeal::ExpectComeTime() const {
    bool isSpring = DealTime < DayOf(Summer.opens);
    bool isInWindow = DealTime <= DayOf((isSpring ? Winter : Summer).closes);
    int64_t ready = GetEarliestComeTime();
    return isInWindow ? ready : std::max(ready, DayOf((isSpring ? Summer : Winter).opens));
}

} // namespace Kickvale
