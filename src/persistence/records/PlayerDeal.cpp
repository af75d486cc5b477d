#include "persistence/records/PlayerDeal.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"

namespace Kickvale {

namespace {

// The first and the last day of a transfer window.
struct Window {
    std::string_view opens, closes;
};
constexpr Window Summer{"06/03", "08/02"}, Winter{"12/17", "01/16"};

int64_t DayOf(std::string_view date) {
    return TimeStamp::GetUnixTime(fmt::format("{:04}{}{}", GameTime::GetYearInt(), date.substr(0, 2), date.substr(3)));
}

} // namespace

bool PlayerDeal::IsWindowOpen() {
    std::string today = GameTime::GetDateString(GameTime::NowTime);
    return today <= Winter.closes || (Summer.opens <= today && today <= Summer.closes) || Winter.opens <= today;
}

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
