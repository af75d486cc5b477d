#pragma once

#include "persistence/records/BattleStatistics.h"
#include "persistence/records/ClubState.h"
#include "persistence/records/SeasonProgress.h"

namespace Kickvale {

// A played match. Its clubs follow from the round table and the season's draw.
struct CourseRoundBattleMiniSaveData {
    int BattleId = 0, HomeGoal = 0, AwayGoal = 0;

    NAMED_RECORD((0, BattleId)(1, HomeGoal)(2, AwayGoal))
};

struct CourseRoundSaveData {
    int State = 0;
    std::vector<CourseRoundBattleMiniSaveData> BattleList;

    NAMED_RECORD((0, State)(1, BattleList))
};

struct SeasonSaveData : SeasonProgress {
    BattleStatisticsHelper StatisticsHelper;
    OrderedMap<int, int> ClubGrouped;                 // the draw: slot to club
    OrderedMap<int, CourseRoundSaveData> CourseRound; // only the rounds that were played

    NAMED_RECORD((0, Id)(1, SeasonRound)(2, NowRoundId)(3, BeginTime)(4, EndTime)(5, State)(6, StatisticsHelper)
        (7, ClubGrouped)(8, CourseRound))
};

// A domestic league of the footballer's career.
struct LeagueSaveData {
    int Lid = 0, NowSeasonRound = 0;
    int MvpPlayerId = 0, GoldenBootAwardPlayerId = 0;
    std::optional<SeasonSaveData> NowSeason;

    NAMED_RECORD((0, Lid)(1, NowSeasonRound)(2, MvpPlayerId)(3, GoldenBootAwardPlayerId)(4, NowSeason))
};

// What cannot be computed from a club's results of this season.
struct ClubSaveData : ClubState {
    int Id = 0;

    NAMED_RECORD((0, Id)(1, LastSeasonRank)(2, LastSeasonLid)(3, TargetAchieve)(4, CLWinCount)(5, CLDrawCount)
        (6, CLLoseCount)(7, CLTotalGetGoal)(8, CLTotalLoseGoal)(9, CLRank)(10, JudgedTargetId)
        (11, JudgedLastRank))
};

struct ClubManagerSaveData {
    std::vector<ClubSaveData> ClubList;

    NAMED_RECORD((0, ClubList))
};

} // namespace Kickvale
