#pragma once

#include "versus/club/VersusDefaultPlayer.h"

namespace Kickvale {

// Small rules that clubs, leagues and screens of the mode share.
class VersusFunctionHelper {
public:
    static bool IsNpcClub(int clubId);                                              // the computer's
    static OrderedMap<int, VersusDefaultPlayer> InitDefaultPlayerList(int groupId); // a squad of the table
    static constexpr int FirstSquad = 1; // the squad of each new club

    static int GetLeagueScore(int goal);                                   // points for a goal difference
    static int GetTodayLeagueID(int64_t nowTime, int64_t StartSeasonTime); // 1 on the first day

    // As screens write it: the grades go D, C, B, A, S1, S2 ...; with `tail` "League C".
    static std::string GetLeagueGradeInShow(int grade, bool tail);
    static std::string GetBattleResultIcon(int status);
    static std::string GetEmptyBattleResultIcon();
};

} // namespace Kickvale
