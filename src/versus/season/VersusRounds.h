#pragma once

#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

// Finds a club's matches and results in the rounds of a season.
class VersusRounds {
public:
    using Battles = std::vector<const VersusBattleMiniData*>;

    static const VersusBattleMiniData* GetNextBattle(const std::vector<VersusCourseRound>& RoundSchedule, int clubId);
    static Battles GetLastBattle(const std::vector<VersusCourseRound>& RoundSchedule, int clubId, int count);
    static Battles GetClubSchedule(const std::vector<VersusCourseRound>& RoundSchedule, int clubId);

    // Each as a BattleResultType, and how many there were of each.
    static std::vector<int> GetBattleResult(const Battles& battleList, int clubId);
    struct WinLost {
        int winCount = 0, drawCount = 0, lostCount = 0;
    };
    static WinLost GetWinLostResult(const std::vector<VersusCourseRound>& RoundSchedule, int clubId);
};

} // namespace Kickvale
