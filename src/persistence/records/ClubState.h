#pragma once

namespace Kickvale {

// What is saved of a club. Clubs and their records derive from these structs, so one assignment saves or loads all members.

// In both careers.
struct ClubState {
    int LastSeasonRank = 0, LastSeasonLid = 0; // the season before; 0 when there was none
    bool TargetAchieve = false;
    // Of the season that has ended: its target, and the place before it. 0: none has ended since the user came.
    static constexpr int NoTarget = -1;
    int JudgedTargetId = 0, JudgedLastRank = 0;
    // In the continental cup; CLRank is a ChampionsLeagueRankType.
    int CLWinCount = 0, CLDrawCount = 0, CLLoseCount = 0, CLTotalGetGoal = 0, CLTotalLoseGoal = 0, CLRank = 0;
};

// In a coach's career. A footballer's career counts this again from the results of its matches.
struct ClubResults {
    int WinCount = 0, DrawCount = 0, LoseCount = 0, TotalGetGoal = 0, TotalLoseGoal = 0; // in the league, this season
    int ContinueWin = 0, ContinueLose = 0;                                               // in a row
    int Rank = -1, LastRank = -1; // in the last table, and in the one before; -1 before there is one
    int LastCLRank = 0;
};

// Of a national team.
struct WorldCupResults {
    int WCLWinCount = 0, WCLDrawCount = 0, WCLLoseCount = 0, WCLTotalGetGoal = 0, WCLTotalLoseGoal = 0, WCLRank = 0;
};

} // namespace Kickvale
