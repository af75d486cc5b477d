#include "persistence/records/PlayerDeal.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"

namespace Kickvale {

int64_t PlayerDeal::GetEarliestComeTime() const { return DealTime + GameConst::WEEK; }

// Who is ready after a window has closed waits for the next one to open. Who is bought while the winter
// window is open, before the turn of the year, comes as soon as he is ready.
int64_t PlayerDeal::ExpectComeTime() const {
    auto day = [](std::string_view monthAndDay) {
        return TimeStamp::GetUnixTime(fmt::format("{:04}{}", GameTime::GetYearInt(), monthAndDay));
    };
    int64_t ready = GetEarliestComeTime();
    if (DealTime < day("0602")) return day("0116") < ready ? std::max(ready, day("0602")) : ready;
    return day("0802") < ready ? std::max(ready, day("1216")) : ready;
}

} // namespace Kickvale
