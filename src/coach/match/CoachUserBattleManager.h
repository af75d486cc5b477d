#pragma once

#include "coach/match/CoachBattle.h"
#include "engine/RoutineSet.h"
#include "persistence/IRecord.h"
#include "persistence/records/PersonState.h"

#include <memory>
#include <span>

namespace Kickvale {

// Plays the matches of the coach's world. The user leads his own through its two halves; each match of his club is then
// settled for him.
class CoachUserBattleManager : public IRecord, public SeasonRest, public CoachBattlePort {
public:
    // The match of the user's club in this turn, or null. The result screens read it until the next turn.
    std::unique_ptr<CoachBattle> CurBattle;
    void PrepareBattle() { CurBattle.reset(); }
    bool IsWaiting() const; // there is one that the user still has to lead

    // The user's match. He sets his side before each half, and each half is played once. Before the kick-off he can
    // leave the match and come back. When the game was closed during a match, the next login plays it to its end.
    void ReturnToBattle();
    void RePlayBattle();
    void SetCurBattleFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap);
    void StartCurBattleFirstHalf();
    void StartCurBattleSecondHalf();
    int LastFormationId = 0, LastTacticId = 0; // that the user set

    // From CoachBattlePort.
    std::optional<CoachBattleMiniSaveData> PlayBattle(const CoachFixture& fixture) override;
    void EndBattle(const CoachBattleMiniSaveData& battle) override;

    // The number of matches: led by the user, and in all.
    int PlayingTimes = 0, TotalPlayTimes = 0;

    // The last hundred matches of the user's clubs, the newest first. His runs of results begin anew when he comes to a
    // club, also when he has led it before.
    const std::vector<CoachUserBattleHistory>& GetHistory() const { return _historyList; }
    const CoachUserBattleHistory* GetLastBattle() const;
    void BeginRuns() { _matchesHere = 0; }
    int GetInClubWinCount(int clubId, int maxcount) const; // among the last ones for this club
    int GetInClubContinueNotWinCount(int clubId) const;    // matches in a row without a win
    int GetClubSeasonWinCount(int seasonId, int clubId) const;
    double GetContinueWinBattleScore(int clubId, int maxcount) const; // sum of ratings, 0 unless all were won
    int GetCommonlyUsedTactics() const;                               // 0 before the first match

    // Unrest in the dressing room. What the coach does about it lasts for three matches.
    struct RiotState {
        static constexpr int NONE = 0, REPORTED = 1, REMEDY = 2, IGNORED = 3;
    };
    void TriggerLockerRoomRiot();
    int Ringleader = 0; // the footballer who began the latest unrest
    void DoLockerRoomRiot();
    void CancelLockerRoomRiot();
    bool GetLockerRoomRiotBuff() const { return _lockRoomRiotBuffCount > 0; }
    int GetLockerRoomRiotState() const { return _lockRoomRiotState; }

    bool LoadData() override;
    void Save() override;

private:
    static void ForEachField(auto& own, auto& saved, const auto& copy); // that is saved
    void CountHalf();
    void FinishBattle();
    void AddHistory(CoachBattle& battle);
    std::span<const CoachUserBattleHistory> Here(int most) const; // the newest matches since he came to his club
    void SendUserMessage(CoachBattleClub& own);
    int GetAssignedExp(const BattleCoach& coach) const; // experience for the coach's abilities
    void SettleExp(CoachBattle& battle);
    void CheckAchievements(CoachBattle& battle);

    void SetLockerRoomRiot(int state, int matches);

    std::vector<CoachUserBattleHistory> _historyList;
    int _matchesHere = 0; // since he came to his club
    int64_t _updateTime = 0;
    int _lockRoomRiotBuffCount = 0, _lockRoomRiotState = RiotState::NONE;
    engine::RoutineSet _routines;
};

} // namespace Kickvale
