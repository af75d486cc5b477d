#pragma once

#include "persistence/records/ClubRelationData.h"
#include "persistence/records/MessageSaveData.h"
#include "persistence/records/StatisticsSaveData.h"
#include "persistence/records/TrainSaveData.h"

namespace Kickvale {

// A league match of the footballer's club. If he was not in the squad only the ids are set.
struct UserBattleHistory {
    int BattleId = 0, SeasonId = 0, LeagueId = 0, UserClubId = 0;
    double UserScore = 0;
    int UserBattleState = 0;
    bool Mvp = false;
    int Goal = 0;

    NAMED_RECORD((0, BattleId)(1, SeasonId)(2, LeagueId)(3, UserClubId)(4, UserScore)(5, UserBattleState)(6, Mvp)
        (7, Goal))
};

struct BattleSaveData {
    std::vector<UserBattleHistory> HistoryList; // newest first, at most 100
    int64_t SeasonCdEndTime = 0;                // by the server's clock
    int TodaySeasonEndCount = 0;                // the season that ended last
    int64_t UpdateTime = 0;
    int PlayTimes = 0, TotalPlayTimes = 0; // on the field, in the squad
    bool FirstMvpFlag = false;
    int NotSelectedTimes = 0; // in a row

    NAMED_RECORD((0, HistoryList)(1, SeasonCdEndTime)(2, TodaySeasonEndCount)(3, UpdateTime)(4, PlayTimes)
        (5, TotalPlayTimes)(6, FirstMvpFlag)(7, NotSelectedTimes))
};

struct AbilitySaveData {
    OrderedMap<int, int> Abilitys; // all experience ever gained, by ability

    NAMED_RECORD((0, Abilitys))
};

// The footballer, his club and the clubs that want him.
struct UserClubSaveData : ClubRelationData {
    int ClubId = 0;
    int ContinuousWinCount = 0, ContinuousNoLoseCount = 0;
    int ExpectedSalary = 0; // that a club would pay him while he is free

    NAMED_RECORD((0, ClubId)(1, ContractCount)(2, CurContractEndTime)(3, ClubGoodFeeling)(4, LastSalaryAdjustmentTime)
        (5, LastJobHoppingTime)(6, CurContractStartTime)(7, RedPointNotice)(8, RenewalContractFlag)
        (9, LastSalaryAdjustmentSuccessTime)(10, ContractDic)(11, ClubStayTime)(12, ContinuousWinCount)
        (13, ContinuousNoLoseCount)(14, NowClubTime)(15, ExpectedSalary))
};

// The user's footballer and all that is his.
struct UserSaveData {
    int id = 0;
    std::string icon, name;
    std::string sourceName; // of the first footballer of his line
    int position = 0, country = 0;
    double money = 0;
    int nationNum = 0; // shirt number in the national team; 0 when not called up
    int injuredType = 0, TreatedType = 0;
    int64_t injuredEndTime = 0;
    bool IsTreatedEnd = false;
    double hp = 0;
    int fans = 0, prestige = 0, salary = 0;
    bool IsCaptain = false, IsRetire = false;

    // Cards since the last ban, and a ban that is pending, for each kind of competition.
    int YellowCard = 0, RedCardBanCount = 0, CLYellowCard = 0, CLRedCardBanCount = 0, WCLYellowCard = 0,
        WCLRedCardBanCount = 0;

    int64_t Birthday = 0, CreateTime = 0; // game time, real time
    bool CreateCd = true;                 // false while the rest after the season still has to be set up
    int ExperienceBuff = 0, ExperienceBuffCount = 0;
    int AssignedExp = 0, AssignedExpCount = 0, MedicineExp = 0; // of a match, not yet spent
    std::vector<int> LearntLast;                                // the abilities that the last shares went to
    int Reborn = 0;                                             // generations before him

    BattleSaveData BattleData;
    AbilitySaveData AbilityData;
    std::optional<TrainSaveData> TrainData;
    std::optional<UserClubSaveData> ClubData;
    MessageManagerSaveData MessageData;
    StatisticsSaveData StatisticsData;

    int WCLGoalCount = 0, WCLAssistCount = 0, WCLChampionCount = 0;
    int FirstAchievement = 0, SecondAchievement = 0, InnerScore = 0; // world-cup finishes and points
    std::string WCLPlayerName, ChinesePlayerName;
    int IsUploadWorldCup = 0;
    int CLGoalCount = 0, CLAssistCount = 0, CLChampionCount = 0, CLScore = 0;
    std::string CLPlayerName;
    int A = 0; // not used

    NAMED_RECORD((0, id)(1, icon)(2, sourceName)(3, name)(4, position)(5, country)(6, money)(7, nationNum)
        (8, injuredEndTime)(9, injuredType)(10, hp)(11, fans)(12, prestige)(13, salary)(14, IsCaptain)(15, YellowCard)
        (16, RedCardBanCount)(17, CLYellowCard)(18, CLRedCardBanCount)(19, WCLYellowCard)(20, WCLRedCardBanCount)
        (21, Birthday)(22, CreateTime)(23, TreatedType)(24, IsTreatedEnd)(25, IsRetire)(26, CreateCd)
        (27, ExperienceBuff)(28, ExperienceBuffCount)(29, BattleData)(30, AbilityData)(31, TrainData)(32, ClubData)
        (33, MessageData)(34, StatisticsData)(35, Reborn)(36, WCLGoalCount)(37, WCLAssistCount)(38, WCLChampionCount)
        (39, FirstAchievement)(40, SecondAchievement)(41, InnerScore)(42, WCLPlayerName)(43, ChinesePlayerName)
        (44, CLGoalCount)(45, CLAssistCount)(46, CLChampionCount)(47, A)(48, IsUploadWorldCup)(49, CLScore)
        (50, CLPlayerName)(51, AssignedExp)(52, AssignedExpCount)(53, MedicineExp)(55, LearntLast).Dropped(56))
};

} // namespace Kickvale
