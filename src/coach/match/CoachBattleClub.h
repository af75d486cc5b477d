#pragma once

#include "coach/world/CoachClub.h"
#include "match/BattleCoach.h"
#include "match/CoachBattlePropertyLogic.h"
#include "persistence/records/CoachClubSaveData.h"

namespace Kickvale {

class CoachBattle;

// One side of a match of the coach's career: eleven men and the coach who leads them.
class CoachBattleClub : public BattleClubBase {
public:
    CoachBattleClub(CoachClub& club, CoachBattle& battle);

    BattleCoach Coach;
    bool UserIn() const override { return Coach.IsUser(); }

    // How they play.
    int FormationId = 0, TacticsId = 0;
    int GetTacticsId();               // the club's own until the coach chose one
    bool IsCompleteFormation = false; // the coach has drawn the line-up of the second half: nobody else changes it
    void CompleteFormation() override { IsCompleteFormation = true; }
    void SetCoachModelFormationId(int id) override { FormationId = id; }

    // How strong they are at this moment.
    int GetPlayingAtk();
    int GetPlayingDef();
    float GetTacticsAddRatio(CoachBattleProperty property);
    float GetFormationAddRatio(CoachBattleProperty property) const;

    // The match in figures. They grow with each half.
    int BallControl = 0, ShootCount = 0, ShootRightCount = 0, CornerKickCount = 0, YellowCardCount = 0;

    // Stars whom no coach impresses may stir up the dressing room; then his tactic is forgotten for a half.
    bool LockerRoomRiot = false;
    std::vector<BattlePlayer*> LockerRoomRiotPlayerIdList; // who began it
    void CheckLockerRoomRiot();

    // The steps of a half, after its goals.
    void BattleResult(int battleState);
    void HalfBattleSummary();
    void PlayExtraTime();
    void SendUserMessage(); // after the match

    // For the screens, and for the board.
    std::string GetCoachName() const override { return Coach.Name(); }
    static const CoachNPCPlayer& GetNpcPlayer(const BattlePlayer& player);
    int GetOpponentGoal() const;
    double GetPlayingPlayerAveScore() const;
    int GetPlayerScoreRankType(double rating) const; // 1 the best rating of the side, 2 the worst, 3 any other

    // For the files: what of the match counts for ever, and what only its second half needs.
    std::vector<CoachBattlePlayerSaveData> PackPlayingList() const;
    void UnPackPlayingList(const std::vector<CoachBattlePlayerSaveData>& list);
    CoachHalfTimeSideSaveData PackHalfTime() const;
    void UnPackHalfTime(const CoachHalfTimeSideSaveData& data);

private:
    CoachBattleClub& Opponent() const;
    int Raise(int sum, CoachBattleProperty property);
    int SumOfLevels(int abilityId) const;
    void CountFigures();
    int GetCoachScoreBase() const;
    void RateCoach();

    CoachBattle& _battle;
};

} // namespace Kickvale
