#pragma once

#include "persistence/records/BattleStatistics.h"
#include "persistence/records/SeasonProgress.h"

namespace Kickvale {

// The continental cup. Its fixtures are drawn, so its rounds are stored whole, played or not.

struct CLCourseRoundBattleMiniSaveData {
    int BattleId = 0, HomeGoal = 0, AwayGoal = 0, HomeId = 0, AwayId = 0, State = 0;
    bool InShootoutTime = false; // decided by penalties

    NAMED_RECORD((0, BattleId)(1, HomeGoal)(2, AwayGoal)(3, HomeId)(4, AwayId)(5, State)(6, InShootoutTime))
};

struct CLCourseRoundSaveData {
    int State = 0, RoundID = 0, RoundName = 0;
    int64_t Time = 0;
    int RoundType = 0;
    std::string RoundTitle;
    std::vector<CLCourseRoundBattleMiniSaveData> BattleList;

    NAMED_RECORD((0, State)(1, RoundID)(2, RoundName)(3, Time)(4, RoundType)(5, RoundTitle)(6, BattleList))
};

struct CLClubSaveData {
    int ClubId = 0, GroupId = 0;
    bool IsUpgrade = false;   // still in the cup
    int EliminationIndex = 0; // place in the knockout draw, from 0
    int GroupIndex = 0, GroupLastRank = 0, GroupRank = 0;

    NAMED_RECORD((0, ClubId)(1, GroupId)(2, IsUpgrade)(3, EliminationIndex)(4, GroupIndex)(5, GroupLastRank)
        (6, GroupRank))
};

struct CLStageSaveData {
    int NowRoundId = 0; // played last
    std::vector<CLClubSaveData> ClubList;
    OrderedMap<int, CLCourseRoundSaveData> CourseRound;

    NAMED_RECORD((0, NowRoundId)(1, ClubList)(2, CourseRound))
};

struct CLGroupStageSaveData : CLStageSaveData {};       // clubs group after group
struct CLEliminationStageSaveData : CLStageSaveData {}; // clubs in the order of the draw

struct CLSeasonSaveData : SeasonProgress {
    BattleStatisticsHelper StatisticsHelper;
    CLGroupStageSaveData GroupStage;
    CLEliminationStageSaveData EliminationStage;

    NAMED_RECORD((0, Id)(1, SeasonRound)(2, NowRoundId)(3, BeginTime)(4, EndTime)(5, State)(6, StatisticsHelper)
        (7, GroupStage)(8, EliminationStage))
};

struct ChampionsLeagueSaveData {
    int Lid = 0; // 0 before the cup is set up
    int ChampClubId = 0, MvpPlayerId = 0;
    std::optional<CLSeasonSaveData> NowSeason;

    NAMED_RECORD((0, Lid)(1, ChampClubId)(2, MvpPlayerId)(3, NowSeason))
};

struct LeagueManagerSaveData {
    ChampionsLeagueSaveData ChampionsLeague;

    NAMED_RECORD((0, ChampionsLeague))
};

} // namespace Kickvale
