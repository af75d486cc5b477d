#pragma once

#include "career/person/PersonState.h"
#include "coach/match/CoachBattle.h"
#include "engine/core/RoutineSet.h"
#include "persistence/IRecord.h"

#include <memory>

namespace Kickvale {

// The coach's match desk. It plays the matches of his world, leads his own through its two halves with him, and settles
// what each match of his club means for him.
class CoachUserBattleManager : public IRecord, public SeasonRest, public CoachBattlePort {
public:
    // His club's match of this turn; null when it has none. The result screens read it until the next turn.
    std::unique_ptr<CoachBattle> CurBattle;
    void PrepareBattle() { CurBattle.reset(); }
    bool IsWaiting() const; // it is not over: he has to lead it on

    // His match. He sets his side before each half, and each half is played once. Until it begins he may see to something
    // else and come back.
    void ReturnToBattle();
    void SetCurBattleFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap);
    void StartCurBattleFirstHalf();
    void StartCurBattleSecondHalf();
    int LastFormationId = 0, LastTacticId = 0; // that he set

    // What the competitions ask of him.
    std::optional<CoachBattleMiniSaveData> PlayBattle(const CoachFixture& fixture) override;
    void EndBattle(const CoachBattleMiniSaveData& battle) override;

    // How many matches there were: led by him, and in all.
    int PlayingTimes = 0, TotalPlayTimes = 0;

    // The last hundred matches of his clubs, the newest first.
    const std::vector<CoachUserBattleHistory>& GetHistory() const { return _historyList; }
    const CoachUserBattleHistory* GetLastBattle() const;
    int GetInClubWinCount(int clubId, int maxcount) const; // among the last ones for this club
    int GetInClubContinueNotWinCount(int clubId) const;    // in a row
    int GetClubSeasonWinCount(int seasonId, int clubId) const;
    double GetContinueWinBattleScore(int clubId, int maxcount) const; // his ratings, 0 unless all were won
    int GetCommonlyUsedTactics() const;                               // 0 before his first match

    // Unrest in the dressing room. What he does about it lasts for three matches.
    struct RiotState {
        static constexpr int NONE = 0, REPORTED = 1, REMEDY = 2, IGNORED = 3;
    };
    void TriggerLockerRoomRiot();
    void DoLockerRoomRiot();
    void CancelLockerRoomRiot();
    bool GetLockerRoomRiotBuff() const { return _lockRoomRiotBuffCount > 0; }
    int GetLockerRoomRiotState() const { return _lockRoomRiotState; }

    bool LoadData() override;
    void Save() override;

private:
    void CountHalf();
    void FinishBattle();
    void AddHistory(CoachBattle& battle);
    void SendUserMessage(CoachBattleClub& own);
    int GetAssignedExp(const BattleCoach& coach) const; // experience for his abilities
    void SettleExp(CoachBattle& battle);
    void CheckAchievements(CoachBattle& battle);

    void SetLockerRoomRiot(int state, int matches);

    std::vector<CoachUserBattleHistory> _historyList;
    int64_t _updateTime = 0;
    int _lockRoomRiotBuffCount = 0, _lockRoomRiotState = RiotState::NONE;
    engine::RoutineSet _routines;
};

} // namespace Kickvale
