#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/CareerSaveData.h"
#include "persistence/records/ClubState.h"
#include "persistence/records/PlayerDeal.h"

namespace Kickvale {

// The world around a coach, as far as it differs from the tables. Each part is a file of its own.

// What only a coach's clubs have.
struct CoachClubState {
    double Asset = 0;    // what the club may spend on footballers
    double Prestige = 0; // 0: still that of its table row
    int LastFormationId = 0;
    int CLGroupWinCount = 0; // wins in the groups of the continental cup; set when the groups have ended
    OrderedMap<int, int> LastBattleFormationPosition; // slot → footballer
};

struct CoachClubSaveData : ClubState, ClubResults, CoachClubState {
    int Id = 0;

    void Describe(auto& record) {
        record(0, Id)(1, LastSeasonRank)(2, LastSeasonLid)(3, TargetAchieve)(4, WinCount)(5, LoseCount)(6, DrawCount)
            (7, TotalGetGoal)(8, TotalLoseGoal)(9, ContinueWin)(10, ContinueLose)(11, LastBattleFormationPosition)
            (12, Asset)(13, LastFormationId)(14, CLWinCount)(15, CLDrawCount)(16, CLLoseCount)(17, CLTotalGetGoal)
            (18, CLTotalLoseGoal)(19, CLRank)(20, LastCLRank)(21, Prestige)(22, CLGroupWinCount)(23, LastRank)
            (24, Rank)(25, JudgedTargetId)(26, JudgedLastRank).Dropped(27);
    }
};

struct CoachClubManagerSaveData : SaveBase {
    std::vector<CoachClubSaveData> ClubList;

    std::string GetFileName() const { return SaveFileName::ClubManager; }
    void Describe(auto& record) { record(0, ClubList); }
};

struct CoachNpcPlayerSaveData {
    int Id = 0, Status = 0;
    double Hp = 0;
    int64_t InjuredEndTime = 0;
    int InjuredType = 0, YellowCard = 0;
    int RedCardBanCount = 0; // matches that he must still miss

    void Describe(auto& record) {
        record(0, Id)(1, Status)(2, Hp)(3, InjuredEndTime)(4, InjuredType)(5, YellowCard)(6, RedCardBanCount);
    }
};

struct CoachPlayerManagerSaveData : SaveBase {
    std::vector<CoachNpcPlayerSaveData> Players; // of the coach's own club
    OrderedMap<int, int> PlayerClubDic;          // footballer → present club, for all who have changed clubs
    OrderedMap<int, float> SeasonAvgScores;      // those that his club's matches do not give, as he has kept them

    std::string GetFileName() const { return SaveFileName::PlayerManager; }
    void Describe(auto& record) { record(0, Players)(1, PlayerClubDic)(2, SeasonAvgScores); }
};

struct CoachTimeSave : SaveBase {
    int64_t NowTime = 0, WeekSettleTime = 0;
    int ChangeDays = 0;  // days that the last turn took
    int64_t OldTime = 0; // when it began

    std::string GetFileName() const { return SaveFileName::TimeManager; }
    void Describe(auto& record) { record(0, NowTime)(1, WeekSettleTime)(2, ChangeDays)(3, OldTime); }
};

struct CoachTutorialSaveData : SaveBase {
    OrderedMap<TutorialEnums::TutorialId, bool> Tutorials;

    std::string GetFileName() const { return SaveFileName::Tutorial; }
    void Describe(auto& record) { record(0, Tutorials); }
};

struct CoachGameEventSaveData : SaveBase, GameEventSaveData {
    std::string GetFileName() const { return SaveFileName::GameEventData; }
};

struct MarketManagerSaveData : SaveBase {
    int DealIndex = 0; // the latest deal's id
    std::vector<PlayerDeal> List;
    std::vector<PlayerDeal> ScoutsList; // what the scouts found; each stands in List too

    std::string GetFileName() const { return SaveFileName::MarketManager; }
    void Describe(auto& record) { record(0, DealIndex)(1, List)(2, ScoutsList); }
};

} // namespace Kickvale
