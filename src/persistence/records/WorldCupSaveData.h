/*
 * Describes the stored world cup: one league record with its winners and, if there is one, the
 * season, which is split into a group stage and an elimination stage of the same layout. Each
 * stage has its own teams and rounds, and a round lists its matches. The results of the national
 * teams are stored apart from this tree, in a list of their own.
 */
#pragma once

#include "persistence/records/BattleStatistics.h"
#include "persistence/records/ClubState.h"
#include "persistence/records/SeasonProgress.h"

namespace Kickvale {

// The world cup, stored like the continental cup with national teams in place of clubs.

struct WCLCourseRoundBattleMiniSaveData {
    int BattleId = 0, HomeGoal = 0, AwayGoal = 0, HomeId = 0, AwayId = 0, State = 0;
    bool InShootoutTime = false; // decided by penalties

    NAMED_RECORD((0, BattleId)(1, HomeGoal)(2, AwayGoal)(3, HomeId)(4, AwayId)(5, State)(6, InShootoutTime))
};

struct WCLCourseRoundSaveData {
    int State = 0, RoundID = 0, RoundName = 0;
    int64_t Time = 0;
    int RoundType = 0;
    std::vector<WCLCourseRoundBattleMiniSaveData> BattleList;

    NAMED_RECORD((0, State)(1, RoundID)(2, RoundName)(3, Time)(4, RoundType)(5, BattleList))
};

struct WCLTeamSaveData {
    int TeamId = 0, GroupId = 0;
    bool IsUpgrade = false; // still in the tournament
    int WCLRank = 0;

    NAMED_RECORD((0, TeamId)(1, GroupId)(2, IsUpgrade)(3, WCLRank))
};

struct WCLStageSaveData {
    int NowRoundId = 0; // played last
    std::vector<WCLTeamSaveData> TeamList;
    OrderedMap<int, WCLCourseRoundSaveData> CourseRound;

    NAMED_RECORD((0, NowRoundId)(1, TeamList)(2, CourseRound))
};

// Both stages use the members and the record of their base. A member added to one of them would
// not be stored until that stage has a NAMED_RECORD of its own.
struct WCLGroupStageSaveData : WCLStageSaveData {};
struct WCLEliminationStageSaveData : WCLStageSaveData {};

struct WCLSeasonSaveData : SeasonProgress {
    BattleStatisticsHelper StatisticsHelper;
    WCLGroupStageSaveData GroupStage;
    WCLEliminationStageSaveData EliminationStage;

    // The members from Id to State come from SeasonProgress, but get their numbers here.
    NAMED_RECORD((0, Id)(1, SeasonRound)(2, NowRoundId)(3, BeginTime)(4, EndTime)(5, State)(6, StatisticsHelper)
        (7, GroupStage)(8, EliminationStage))
};

struct WorldCupLeagueSaveData {
    int Lid = 0; // 0 before the world cup is set up
    int ChampTeamId = 0, MvpPlayerId = 0, GoldBootPlayerId = 0;
    // May be absent, so check it before reaching for a stage.
    std::optional<WCLSeasonSaveData> NowSeason;

    NAMED_RECORD((0, Lid)(1, ChampTeamId)(2, MvpPlayerId)(3, NowSeason)(4, GoldBootPlayerId))
};

struct WCLSaveData {
    WorldCupLeagueSaveData WorldCup;

    NAMED_RECORD((0, WorldCup))
};

// A national team in the current or last world cup.
struct NationalTeamSaveData : WorldCupResults {
    int Id = 0;

    // The results are inherited from WorldCupResults; only the Id is this type's own.
    NAMED_RECORD((0, Id)(1, WCLWinCount)(2, WCLDrawCount)(3, WCLLoseCount)(4, WCLTotalGetGoal)(5, WCLTotalLoseGoal)
        (6, WCLRank))
};

struct NationalTeamManagerSaveData {
    std::vector<NationalTeamSaveData> TeamList;

    NAMED_RECORD((0, TeamList))
};

} // namespace Kickvale
