#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Kickvale {

// Moments of a day, the same every day: rounds are played at them, and leagues formed. The service and every game count
// them from their own midnight; those that divide a quarter of an hour are the same everywhere.
class DayTable {
public:
    static constexpr int MinutesOfDay = 24 * 60;

    DayTable() = default; // without any moment; only IsEmpty may be asked

    // As games hear it: "0|180|360", seconds from midnight. Throws when one is no time of a day.
    explicit DayTable(std::string text);
    static DayTable Every(int minutes);
    static DayTable At(const std::vector<std::string>& times); // "20:30"; throws when one is no time of day

    // The same a little later, for one league of many: otherwise all games would ask for their round at once.
    DayTable ForLeague(int64_t number) const;

    const std::string& Text() const { return _text; }
    bool IsEmpty() const { return _slots.empty(); }
    int Size() const { return static_cast<int>(_slots.size()); }

    int64_t Next(int64_t time) const;                         // the first one after that
    std::vector<int64_t> Next(int64_t time, int count) const; // and those that follow it

    // How many have passed between two moments, as far as somebody wants to know.
    int Count(int64_t after, int64_t until, int most) const;

    // The moment after which so many have passed until then.
    int64_t Before(int64_t time, int count) const;

private:
    std::string _text;
    std::vector<int64_t> _slots;
    int64_t _spread = 60; // seconds over which leagues may be spread
};

} // namespace Kickvale
