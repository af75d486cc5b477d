#pragma once

#include "persistence/records/CoachBattleSaveData.h"
#include "persistence/records/ClubRelationData.h"

namespace Kickvale {

// The coach and his employer.
struct CoachUserClubManagerSaveData : SaveBase, ClubRelationData {
    int ClubId = 0;
    std::string ClubName, ClubIcon; // for the save slots
    int64_t CurClubStartTime = 0, JoinTime = 0;
    OrderedMap<int, int> BlackClubDic; // clubs that no longer want the coach
    int ContinueLostJob = 0;           // weeks in a row without a club and without a new offer

    // The board's targets: the last one, and how many in a row, with this club and in all.
    bool LastSeasonTargetAchieve = false;
    int CurClubTargetAchieveTimes = 0, ContinuousTargetAchieveCount = 0;

    bool CollectiveTalkBuff = false;
    int64_t CollectiveTalkBuffEndTime = 0;
    int CollectiveTalkState = 0;

    int PlayersSignByScout = 0;
    int ClubChangeCount = 0; // moves in a row to a club of another grade
    bool WasFired = false;   // by any club

    std::string GetFileName() const { return SaveFileName::UserClubManager; }
    void Describe(auto& record) {
        record(0, ClubId)(1, ContractCount)(2, CurContractEndTime)(3, CurClubStartTime)(4, ClubGoodFeeling)
            (5, LastSalaryAdjustmentTime)(6, LastSalaryAdjustmentSuccessTime)(7, LastJobHoppingTime)
            (8, CurContractStartTime)(9, RedPointNotice)(10, RenewalContractFlag)(11, ContractDic)(12, ClubStayTime)
            (13, LastSeasonTargetAchieve)(14, BlackClubDic)(15, ContinueLostJob)(16, JoinTime)(17, CollectiveTalkBuff)
            (18, CollectiveTalkBuffEndTime)(19, CollectiveTalkState)(20, CurClubTargetAchieveTimes)
            (21, PlayersSignByScout)(22, ContinuousTargetAchieveCount)(23, ClubChangeCount)(24, NowClubTime)
            (25, ClubName)(26, ClubIcon)(27, WasFired);
    }
};

// A match of the coach's club.
struct CoachUserBattleHistory {
    int BattleId = 0, SeasonId = 0, LeagueId = 0, UserClubId = 0;
    double UserScore = 0;
    int FormationId = 0, TacticsId = 0;
    int ResultType = 0;          // 1 won, 0 drawn, -1 lost
    std::vector<int> PlayerList; // the footballers who played

    void Describe(auto& record) {
        record(0, BattleId)(1, SeasonId)(2, LeagueId)(3, UserClubId)(4, UserScore)(5, FormationId)(6, TacticsId)
            (7, ResultType)(8, PlayerList);
    }
};

struct CoachUserBattleManagerSaveData : SaveBase {
    std::vector<CoachUserBattleHistory> HistoryList; // newest first, at most 100
    int64_t SeasonCdEndTime = 0;                     // by the server's clock
    int TodaySeasonEndCount = 0;                     // the season that ended last
    int64_t UpdateTime = 0;
    int PlayTimes = 0, TotalPlayTimes = 0; // led by the coach himself, and all
    int LastFormationId = 0, LastTacticId = 0;
    std::optional<CoachBattleMiniSaveData> CurBattle; // while it is not over
    std::optional<CoachHalfTimeSaveData> HalfTime;    // both sides of that match
    int LockRoomRiotBuffCount = 0, LockRoomRiotState = 0;
    int Ringleader = 0;    // of the latest unrest
    int MatchesHere = 100; // since the coach came to his club; older saves do not know it

    std::string GetFileName() const { return SaveFileName::UserBattleManager; }
    void Describe(auto& record) {
        record(0, HistoryList)(1, SeasonCdEndTime)(2, TodaySeasonEndCount)(3, UpdateTime)(4, PlayTimes)
            (5, TotalPlayTimes)(6, LastFormationId)(7, LastTacticId)(8, CurBattle)(9, LockRoomRiotBuffCount)
            (10, LockRoomRiotState)(11, HalfTime)(12, Ringleader)(13, MatchesHere);
    }
};

} // namespace Kickvale
