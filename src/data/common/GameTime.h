#pragma once

#include <cstdint>
#include <string>

namespace Kickvale {

// The calendar of the career that is being played. It moves day by day.
class GameTime {
public:
    static inline int64_t NowTime = 0;

    static void SetTime(int64_t now) { NowTime = now; }
    static void NewDay() { NowTime += 86400; }

    static int GetYearInt();

    // Seasons begin in August: January to July belong to the year before.
    static int GetYearForStatistics();

    static bool IsWorldCupYear() { return GetYearInt() % 4 == 2; }
    static bool IsLastYearIsWorldCup() { return (GetYearInt() - 1) % 4 == 2; }

    static std::string GetNowTimeDate();            // "yyyy/MM/dd"
    static std::string GetDateString(int64_t time); // "MM/dd"
};

} // namespace Kickvale
