#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/BattleStatistics.h"
#include "persistence/records/SideFigures.h"

namespace Kickvale {

// Every match of a coach career with its line-ups, so that a season's statistics can be counted again.

struct CoachBattlePlayerSaveData {
    int PlayerId = 0, Goal = 0;
    double Score = 0;
    int Assists = 0, StealsStls = 0, Block = 0;
    bool ZeroKeeper = false;
    int YellowCard = 0;
    bool Mvp = false;
    int State = 0;

    void Describe(auto& record) {
        record(0, PlayerId)(1, Goal)(2, Score)(3, Assists)(4, StealsStls)(5, Block)(6, ZeroKeeper)(7, YellowCard)
            (8, Mvp)(9, State);
    }
};

struct CoachBattleCoachSaveData {
    int Id = 0;
    double Score = 0;

    void Describe(auto& record) { record(0, Id)(1, Score); }
};

struct CoachBattleMiniSaveData {
    int BattleId = 0, SeasonId = 0, LeagueId = 0, HomeClubId = 0, AwayClubId = 0;
    BattleGoal HomeGoal, AwayGoal;
    std::vector<CoachBattlePlayerSaveData> HomePlayerList, AwayPlayerList;
    CoachBattleCoachSaveData HomeCoach, AwayCoach;
    int State = 0;

    void Describe(auto& record) {
        record(0, BattleId)(1, HomeClubId)(2, AwayClubId)(3, HomeGoal)(4, AwayGoal)(5, SeasonId)(6, HomePlayerList)
            (7, AwayPlayerList)(8, HomeCoach)(9, AwayCoach)(10, State)(11, LeagueId);
    }
};

// A match that is not over yet: its line-ups and, at half time, what only the second half needs.

struct CoachHalfTimePlayerSaveData {
    int PlayerId = 0, PositionId = 0; // where he plays
    std::vector<int> GoalTime;
    bool Hurt = false, TopAtkPlayer = false; // injured in this half; the strongest attacker at its kick-off

    void Describe(auto& record) { record(0, PlayerId)(1, PositionId)(2, GoalTime)(3, Hurt)(4, TopAtkPlayer); }
};

struct CoachHalfTimeSideSaveData : SideFigures {
    int FormationId = 0, TacticsId = 0;
    std::vector<int> LockerRoomRiotPlayerIdList;
    std::vector<CoachHalfTimePlayerSaveData> PlayingList;

    void Describe(auto& record) {
        record(0, FormationId)(1, TacticsId)(2, BallControl)(3, ShootCount)(4, ShootRightCount)(5, CornerKickCount)
            (6, YellowCardCount)(7, LockerRoomRiotPlayerIdList)(8, PlayingList).Dropped(9);
    }
};

struct CoachHalfTimeSaveData {
    CoachHalfTimeSideSaveData HomeClub, AwayClub;
    int Spectators = 0;

    void Describe(auto& record) { record(0, HomeClub)(1, AwayClub)(2, Spectators); }
};

// All matches of one season of a competition, by round.
struct BattlesSaveAllData : SaveBase {
    int LeagueId = 0;
    OrderedMap<int, std::vector<CoachBattleMiniSaveData>> AllBattleList;

    std::string GetFileName() const { return "LeagueBattle_" + std::to_string(LeagueId); }
    void Describe(auto& record) { record(0, LeagueId)(1, AllBattleList); }
};

struct CoachLeagueBattlesSaveAllData : BattlesSaveAllData {};
struct CoachCLGroupStageBattlesSaveAllData : BattlesSaveAllData {};

// The cup's stages share its id, not its file: each writes only its own rounds.
struct CoachCLEliminationStageBattlesSaveAllData : BattlesSaveAllData {
    std::string GetFileName() const { return BattlesSaveAllData::GetFileName() + "_Elimination"; }
};

// The matches of one round: what is being played, and how older versions stored a season.
struct BattlesSaveData : SaveBase {
    int LeagueId = 0, RoundId = 0;
    std::vector<CoachBattleMiniSaveData> BattleList;

    std::string GetDir() const { return SaveBase::GetDir() + "/LeagueBattle/" + std::to_string(LeagueId); }
    void Describe(auto& record) { record(0, LeagueId)(1, RoundId)(2, BattleList); }
};

struct CoachLeagueBattlesSaveData : BattlesSaveData {
    std::string GetFileName() const { return SaveFileName::Round + std::to_string(RoundId); }
};

struct CoachCLGroupStageBattlesSaveData : BattlesSaveData {
    std::string GetFileName() const { return SaveFileName::CLRoundGroupStage + std::to_string(RoundId); }
};

struct CoachCLEliminationStageBattlesSaveData : BattlesSaveData {
    std::string GetFileName() const { return SaveFileName::CLRoundEliminationStage + std::to_string(RoundId); }
};

} // namespace Kickvale
