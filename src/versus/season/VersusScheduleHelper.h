#pragma once

#include "versus/clock/DayTable.h"
#include "versus/season/VersusCourseRound.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

struct VersusSeasonConfig;

// When leagues are formed and rounds are played. The service names times of day, in seconds from midnight; every device
// finds the same rounds and fixtures from them.
class VersusScheduleHelper {
public:
    // Reads texts like "28800|72000", each with at least one time of day. Throws for others, and then changes nothing.
    static void ParseRoundSchedule(std::string_view groupTimeText, std::string_view roundTimeText,
                                   std::string_view rookieTimeText);
    static void Clear();

    // The next moment at which enrolled clubs get their leagues, and the rounds of the league that begins then.
    static int64_t CalcNextGroupTime(int64_t sysTime, bool isRookie);
    static int MinutesBetweenRounds(int64_t sysTime, bool isRookie);
    struct SeasonTimes {
        int64_t firstRoundTime = 0, lastRoundTime = 0;
    };
    static SeasonTimes CalcNextSeasonStartAndEndTime(int64_t sysTime, bool isRookie);

    // "12 Mar — 17 Mar" or "12 Mar, 14:15 — 23:30". A league that will be formed at `CreateTime` may play some minutes
    // later than others, so only its days are named; empty while no times are known.
    static std::string MakeSeasonTitle(int64_t CreateTime, bool isRookie);
    static std::string MakeSeasonTitle(const SeasonTimes& times);

    // Between two rounds squads recover as much as in five hours of rest, however fast the rounds follow.
    static int GetRecoverySpeed(bool isRookie);

    // All rounds of a league with their fixtures.
    static std::vector<VersusCourseRound> InitBattleCourse(const VersusSeasonConfig& seasonConfig, bool isRookie);

    // IsFarAhead: the next round of a running league lies too far ahead, because the service's clock was wrong when it
    // began. MoveToPresent then sets all times anew, so that `count` rounds lie before now.
    static bool IsFarAhead(const std::vector<VersusCourseRound>& rounds, int64_t sysTime, bool isRookie);
    static void MoveToPresent(std::vector<VersusCourseRound>& rounds, int count, int64_t sysTime, bool isRookie);

private:
    static const DayTable& Table(bool isRookie) { return isRookie ? _RookieSchedule : _RoundSchedule; }
    static SeasonTimes TimesOfLeague(int64_t createTime, bool isRookie);
    static void SetTimes(std::vector<VersusCourseRound>& rounds, int64_t createTime, bool isRookie);

    static inline DayTable _RoundSchedule, _GroupSchedule, _RookieSchedule;
};

} // namespace Kickvale
