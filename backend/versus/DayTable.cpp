/*
 * Keeps the times of day at which something happens, as seconds since midnight, both as numbers
 * and as text joined by "|". Every and At build such tables, ForLeague shifts one, and Next and
 * Count walk through the slots from a given time. Next needs them sorted and at least one of them.
 */
#include "backend/versus/DayTable.h"

#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

#include <algorithm>
#include <cstdio>
#include <set>
#include <stdexcept>

namespace backend {

using Tavo::TimeUtils;

// The slots are read from the member, as the parameter has been moved from; so _text must be
// declared before _slots.
DayTable::DayTable(std::string text) : _text(std::move(text)), _slots(Tavo::StringUtils::ReadNumbers(_text)) {}

DayTable DayTable::Every(int minutes) {
    std::vector<int> slots;
    for (int slot = 0; slot < TimeUtils::Day; slot += minutes * TimeUtils::Min) slots.push_back(slot);
    DayTable table(Tavo::StringUtils::CollectionToString(slots, "|"));
    table._spread = minutes * TimeUtils::Min;
    return table;
}

DayTable DayTable::ForLeague(int64_t number) const {
    constexpr int64_t betweenQuestions = 30; // of one game
    std::vector<int64_t> slots = _slots;
    // With a spread of 3600, league 130 is shifted by 3900 % 3600 = 300 seconds. Slots pushed past
    // midnight wrap to the start of the day, hence the sorting.
    for (int64_t& slot : slots) slot = (slot + number * betweenQuestions % _spread) % TimeUtils::Day;
    std::ranges::sort(slots);
    return DayTable(Tavo::StringUtils::CollectionToString(slots, "|"));
}

DayTable DayTable::At(const std::vector<std::string>& times) {
    std::set<int> slots;
    for (const std::string& time : times) {
        int hour = 0, minute = 0;
        char rest = 0;
        // A third value means that something follows the minutes, as in "12:30x".
        if (std::sscanf(time.c_str(), "%2d:%2d%c", &hour, &minute, &rest) != 2 || hour < 0 || hour > 23 || minute < 0 ||
            minute > 59)
            throw std::invalid_argument(fmt::format("\"{}\" is no time of day", time));
        slots.insert(hour * TimeUtils::Hour + minute * TimeUtils::Min);
    }
    return DayTable(Tavo::StringUtils::CollectionToString(slots, "|"));
}

int64_t DayTable::Next(int64_t time) const {
    int64_t midnight = TimeUtils::TimeOfStartDate(time);
    midnight += (time - midnight) / TimeUtils::Day * TimeUtils::Day; // the 25th hour of a day belongs to the next
    auto slot = std::ranges::upper_bound(_slots, time - midnight);
    if (slot != _slots.end()) return midnight + *slot;
    return midnight + TimeUtils::Day + _slots.front();
}

// Counts slots later than `after`, up to and including `until`.
int DayTable::Count(int64_t after, int64_t until, int most) const {
    int count = 0;
    for (int64_t slot = Next(after); slot <= until && count < most; slot = Next(slot)) ++count;
    return count;
}

} // namespace backend
