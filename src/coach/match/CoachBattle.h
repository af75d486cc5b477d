#pragma once

#include "coach/competitions/CoachBattlePort.h"
#include "coach/match/CoachBattleClub.h"
#include "match/BattleBase.h"
#include "match/LineUp.h"

namespace Kickvale {

// One match of the coach's career, in a league or in the continental cup. It is computed by halves: between them the user
// may change his side.
class CoachBattle : public BattleBase {
public:
    explicit CoachBattle(const CoachFixture& fixture);

    CoachBattleClub HomeClub, AwayClub;
    int State = BattleState::INIT;
    int GetRoundType() const { return _fixture.RoundType; } // of the cup

    // The whole match at once, or the user's half by half.
    void BeginBattle();
    void BeginFirstHalf();
    void BeginSecondHalf() { SecondHalf(); }

    // The line-up, formation and tactic of a side, before its next half. The last word counts. At half time three men may
    // be changed.
    LineUp GetLineUp(int clubId);
    void SetFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap);

    // The user's part in it.
    CoachBattleClub* GetUserClub();
    BattleCoach* GetUserCoach();
    bool UserIn() { return GetUserClub() != nullptr; }
    bool UserPlay(); // and he is not too tired to lead his side
    int GetUserBattleResult();
    int GetUserCoachDiffGoal();
    int GetAssignedExp(); // experience for his abilities

    CoachBattleClub* GetClub(int clubId);
    CoachBattleClub* GetOpponentClub(int clubId);

    // For the files. A match that waits at half time goes on where it stopped.
    CoachBattleMiniSaveData PackData() const;
    CoachHalfTimeSaveData PackHalfTime() const;
    void LoadHalfTime(const CoachBattleMiniSaveData& battle, const CoachHalfTimeSaveData& halfTime);

private:
    void FirstHalf();
    void SecondHalf();
    void CalculateGoals(int BattleGoal::*half);
    void CalculateExtraTime();
    void ApplyDeveloperBuffs();
    void EndHalf();
    void BattleEnd();
    bool NeedExtraTime() const { return IsTieLevel(_fixture.RoundType, _fixture.LastResult); }

    CoachFixture _fixture;
};

} // namespace Kickvale
