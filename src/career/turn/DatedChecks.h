#pragma once

#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

namespace Kickvale {

// What a career's calendar does on certain dates: seasons begin, cups are drawn, the user hears of it.
class DatedChecks {
public:
    struct Row {
        std::string_view date; // "08/01", "01" for the first of every month, "" for every day
        bool (*applies)();
        void (*run)();
        bool once = false; // not again within a minute of real time, when a developer turns the calendar back
    };

    // The rows stand in the order in which one day's are done.
    explicit DatedChecks(std::span<const Row> rows) : _rows(rows) { Reset(); }
    void Reset() { _guards.assign(_rows.size(), {}); }

    // Everything that is due on the career's present day.
    void Run();

private:
    struct Guard {
        int64_t time = 0; // on the device's clock
        int year = 0;     // of the career
        bool Pass();
    };

    std::span<const Row> _rows;
    std::vector<Guard> _guards;
};

} // namespace Kickvale
