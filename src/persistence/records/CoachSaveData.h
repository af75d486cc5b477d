#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/GameData.h"
#include "persistence/records/MessageSaveData.h"
#include "persistence/records/PersonState.h"

namespace Kickvale {

// The coach himself. Each part of a coach career is a file of its own.

// Written once, when he is created.
struct CoachCreateSave : SaveBase {
    int Id = 0;
    std::string Name, Icon;
    std::string SourceName; // of the first coach of his line; his own name when empty
    int Country = 0;
    int64_t Birthday = 0, CreateTime = 0; // game time, real time
    int PlayerPosition = 0;               // when he still played
    int Version = 0;                      // of the tables that the career is played with

    std::string GetFileName() const { return SaveFileName::UserCreateData; }
    void Describe(auto& record) {
        record(0, Id)(1, Name)(2, Icon)(3, Country)(4, Birthday)(5, CreateTime)(6, PlayerPosition)(7, SourceName)
            (8, Version);
    }
};

struct CoachUserSave : SaveBase, PersonState {
    int Salary = 0, SalaryBase = 0; // a week's, and the sum from which raises are computed
    int Honor = 0;                  // how many honours, for the save slots
    int ReincarnationCount = 0;     // careers before this one

    std::string GetFileName() const { return SaveFileName::UserData; }
    void Describe(auto& record) {
        record(0, Money)(1, HP)(2, Salary)(3, Honor)(4, IsRetire)(5, ReincarnationCount)(6, CreateCd)
            (7, ExperienceBuff)(8, ExperienceBuffCount)(9, SalaryBase)(10, AssignedExp)(11, AssignedExpCount)
            (12, MedicineExp)(14, LearntLast);
    }
};

struct CoachAbilitySaveData {
    int Level = 0, CurExp = 0;

    void Describe(auto& record) { record(0, Level)(1, CurExp); }
};

struct CoachAbilityManagerSave : SaveBase {
    OrderedMap<int, CoachAbilitySaveData> Abilitys;

    std::string GetFileName() const { return SaveFileName::UserAbility; }
    void Describe(auto& record) { record(0, Abilitys); }
};

struct CoachFormationSaveData {
    int Level = 0, CurTimes = 0;

    void Describe(auto& record) { record(0, Level)(1, CurTimes); }
};

struct CoachFormationManagerSave : SaveBase {
    OrderedMap<int, CoachFormationSaveData> FormationSave;

    std::string GetFileName() const { return SaveFileName::UserFormationManager; }
    void Describe(auto& record) { record(0, FormationSave); }
};

struct CoachTacticsManagerSave : SaveBase {
    OrderedMap<int, int> TacticsCountSave; // matches by tactic

    std::string GetFileName() const { return SaveFileName::UserTacticsManager; }
    void Describe(auto& record) { record(0, TacticsCountSave); }
};

// The coach's personal trainers, and up to when they are paid.
struct CoachUserTrainManagerSaveData : SaveBase {
    int TacticsPT = 0, PowerPT = 0;
    int64_t TacticsPTSettleTime = 0, PowerPTSettleTime = 0;
    bool RedPointNotice = false;

    std::string GetFileName() const { return SaveFileName::UserTrain; }
    void Describe(auto& record) {
        record(0, TacticsPT)(1, TacticsPTSettleTime)(2, PowerPT)(3, PowerPTSettleTime)(4, RedPointNotice);
    }
};

struct CoachUserMessageSaveData : SaveBase, MessageManagerSaveData {
    std::string GetFileName() const { return SaveFileName::MessageManager; }
};

struct CoachUserStatisticsSaveData : SaveBase {
    int Mvp = 0, MonthMvp = 0, LeagueMvp = 0, WorldYearMvp = 0; // coach of the round, month, season, world
    OrderedMap<int, int> LeagueChampion, LeagueMvpDic;          // by league
    Kickvale::NewYearLogData NewYearLogData;

    // Runs: successes one after the other.
    ContinuousCountWithClub ContinuousCLChampion, ContinuousSLeagueChampion;
    int ContinuousWorldYearMvp = 0, ContinuousCandidateWorldYearMvp = 0, ContinuousGoalThree = 0,
        ContinuousZeroKeeper = 0, ContinuousTacticsRestrict = 0;

    int WinCount = 0, Promotions = 0;
    int YearMvp = 0, TotalGoal = 0, TotalPlayingCount = 0; // kept in the file, never counted
    GameDataManager ChampionsLeagueGameDataManager, NormalLeagueGameDataManager;

    std::string GetFileName() const { return SaveFileName::UserStatistics; }
    void Describe(auto& record) {
        record(0, Mvp)(1, MonthMvp)(2, LeagueMvp)(3, YearMvp)(4, WinCount)(5, TotalGoal)(6, TotalPlayingCount)
            (9, LeagueChampion)(10, LeagueMvpDic)(12, NewYearLogData)(14, ChampionsLeagueGameDataManager)
            (15, NormalLeagueGameDataManager)(16, WorldYearMvp)(17, ContinuousWorldYearMvp)
            (18, ContinuousCandidateWorldYearMvp)(19, ContinuousCLChampion)(20, ContinuousSLeagueChampion)
            (21, ContinuousGoalThree)(22, ContinuousZeroKeeper)(23, ContinuousTacticsRestrict)
            (24, Promotions).Dropped(25);
    }
};

} // namespace Kickvale
