#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Kickvale {

// Times of day at which rounds are played and leagues are formed. The service and each game count them from their own
// midnight; tables whose steps divide a quarter of an hour are the same in every time zone.
class DayTable {
public:
    static constexpr int MinutesOfDay = 24 * 60;
    static constexpr int64_t Step = 30; // seconds by which leagues differ, as between two requests of one game

    DayTable() = default; // empty; only IsEmpty may be called

    // Reads the text that the service sends, "0|180|360": seconds from midnight. Throws when one is no time of a day.
    explicit DayTable(std::string text);
    static DayTable Every(int minutes);
    static DayTable At(const std::vector<std::string>& times); // "20:30"; throws when one is no time of day

    // The same table some seconds later, so that not all games ask for their round at once. The first leagues of a
    // service keep its own times. `formed` is when the league is formed: its first round leaves its owners two minutes
    // to look around, if any of these tables can.
    DayTable ForLeague(int64_t number, int64_t formed) const;

    // The moment after which a new league plays: rounds that would come before the two minutes are over are left out.
    int64_t BeginOf(int64_t formed) const;
    static int64_t LatestBegin(int64_t now); // of leagues that are formed by now

    const std::string& Text() const { return _text; }
    bool IsEmpty() const { return _slots.empty(); }
    int Size() const { return static_cast<int>(_slots.size()); }

    int64_t Next(int64_t time) const;                         // the first one after `time`
    std::vector<int64_t> Next(int64_t time, int count) const; // the first `count` after `time`

    // Counts those between two moments, up to `most`.
    int Count(int64_t after, int64_t until, int most) const;

    // A moment from which `count` of them pass until `time`.
    int64_t Before(int64_t time, int count) const;

private:
    DayTable Later(int64_t seconds) const;

    std::string _text;
    std::vector<int64_t> _slots;
    int64_t _spread = 60; // seconds over which leagues may be spread
};

} // namespace Kickvale
