/*
 * Finds the moments at which a daily table falls due, counted in seconds from midnight. Every, At
 * and Later write their slots as text for the public constructor, so that these tables pass the
 * same check and carry a matching Text. The one-argument Next does the search, and the other
 * queries step through it.
 */
#include "versus/clock/DayTable.h"

#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

#include <algorithm>
#include <cstdio>
#include <set>
#include <stdexcept>

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

constexpr int64_t FirstPause = 120; // seconds between a league's formation and its first round, at least

} // namespace

// _text is declared before _slots and so is filled first; the numbers are read from the member, as
// the parameter has been moved from.
DayTable::DayTable(std::string text) : _text(std::move(text)), _slots(Tavo::StringUtils::ReadNumbers(_text)) {
    std::ranges::sort(_slots);
    if (_slots.empty() || _slots.front() < 0 || _slots.back() >= TimeUtils::Day)
        throw std::invalid_argument("no time of a day");
}

DayTable DayTable::Every(int minutes) {
    std::vector<int> slots;
    // Every(15) gives 96 slots, and its leagues may be spread over 900 seconds. `minutes` must be
    // above 0, or the loop would not end.
    for (int slot = 0; slot < TimeUtils::Day; slot += minutes * TimeUtils::Min) slots.push_back(slot);
    DayTable table(Tavo::StringUtils::CollectionToString(slots, "|"));
    table._spread = minutes * TimeUtils::Min;
    return table;
}

DayTable DayTable::Later(int64_t seconds) const {
    std::vector<int64_t> slots = _slots;
    // Slots pushed past midnight wrap to the day's start: with a shift of 30, 86,390 becomes 20.
    for (int64_t& slot : slots) slot = (slot + seconds) % TimeUtils::Day;
    std::ranges::sort(slots);
    return DayTable(Tavo::StringUtils::CollectionToString(slots, "|"));
}

DayTable DayTable::ForLeague(int64_t number, int64_t formed) const {
    constexpr int64_t LeaguesAtOnce = 20;
    // Leagues 0 to 19 are not shifted, 20 to 39 by 30 seconds, and so on, wrapped at _spread.
    const int64_t later = number / LeaguesAtOnce * Step;
    for (int64_t more = 0; more < _spread; more += Step)
        if (DayTable table = Later((later + more) % _spread); table.Next(formed) >= formed + FirstPause) return table;
    return Later(later % _spread);
}

int64_t DayTable::BeginOf(int64_t formed) const {
    int64_t begin = formed;
    // Formed at 10:14 with quarter-hour slots, 10:15 is too soon and becomes the begin; the first
    // round is at 10:30.
    for (int64_t next = Next(begin); next < formed + FirstPause; next = Next(begin)) begin = next;
    return begin;
}

// BeginOf stays below `formed` + FirstPause, so this is an upper bound.
int64_t DayTable::LatestBegin(int64_t now) { return now + FirstPause; }

DayTable DayTable::At(const std::vector<std::string>& times) {
    std::set<int> slots;
    for (const std::string& time : times) {
        int hour = 0, minute = 0;
        char rest = 0;
        // The %c catches anything after the minutes: "20:30x" yields three values and is refused.
        if (std::sscanf(time.c_str(), "%2d:%2d%c", &hour, &minute, &rest) != 2 || hour < 0 || hour > 23 || minute < 0 ||
            minute > 59)
            throw std::invalid_argument(fmt::format("\"{}\" is no time of day", time));
        slots.insert(hour * TimeUtils::Hour + minute * TimeUtils::Min);
    }
    return DayTable(Tavo::StringUtils::CollectionToString(slots, "|"));
}

// A day has 23 or 25 hours when the clocks change. Times after the end of a short day are left out; the last hour of a
// long one has the same times as its first.
int64_t DayTable::Next(int64_t time) const {
    int64_t midnight = TimeUtils::TimeOfStartDate(time);
    // A day and a half later lies within the next day, whether this one has 23 or 25 hours.
    int64_t nextMidnight = TimeUtils::TimeOfStartDate(midnight + TimeUtils::Day + TimeUtils::Day / 2);
    midnight += (time - midnight) / TimeUtils::Day * TimeUtils::Day;
    for (; midnight < nextMidnight; midnight += TimeUtils::Day) {
        // Finds a slot strictly after `time`, so repeated calls move on.
        auto slot = std::ranges::upper_bound(_slots, time - midnight);
        if (slot != _slots.end() && midnight + *slot < nextMidnight) return midnight + *slot;
    }
    return nextMidnight + _slots.front();
}

std::vector<int64_t> DayTable::Next(int64_t time, int count) const {
    std::vector<int64_t> times;
    while (std::ssize(times) < count) times.push_back(time = Next(time));
    return times;
}

int DayTable::Count(int64_t after, int64_t until, int most) const {
    int count = 0;
    for (int64_t slot = Next(after); slot <= until && count < most; slot = Next(slot)) ++count;
    return count;
}

int64_t DayTable::Before(int64_t time, int count) const {
    int days = count / Size() + 2; // more than enough, also when clocks change
    int64_t after = time - days * TimeUtils::Day;
    // With 24 hourly slots and a count of 30 it goes back 3 days, finds 72 and skips 42.
    for (int more = Count(after, time, (days + 1) * Size()) - count; more > 0; --more) after = Next(after);
    return after;
}

} // namespace Kickvale
