#pragma once

#include "coach/competitions/CoachBattlePort.h"
#include "coach/match/CoachBattleClub.h"
#include "match/HalvesBattle.h"
#include "match/LineUp.h"

namespace Kickvale {

// One match of the coach's career, in a league or in the continental cup.
class CoachBattle : public HalvesBattle {
public:
    explicit CoachBattle(const CoachFixture& fixture);

    CoachBattleClub HomeClub, AwayClub; // on neutral ground HomeClub is only the side that is named first
    int GetRoundType() const { return _fixture.RoundType; } // of the cup

    // For a match that the user leads.
    void BeginFirstHalf();
    void BeginSecondHalf() { SecondHalf(); }

    // The line-up that the coach of a club can change before the next half. At half time he can change three men.
    LineUp GetLineUp(int clubId);

    // The user's part in it.
    CoachBattleClub* GetUserClub() const { return static_cast<CoachBattleClub*>(GetUserSide()); }
    BattleCoach* GetUserCoach() const;
    bool UserIn() const { return GetUserSide() != nullptr; }
    bool UserPlay() const; // his club plays, and he is not too tired to lead it
    int GetUserCoachDiffGoal() const;

    CoachBattleClub* GetClub(int clubId);
    CoachBattleClub* GetOpponentClub(int clubId) const {
        return static_cast<CoachBattleClub*>(GetOpponentSide(clubId));
    }

    // For the files. A match that waits at half time goes on where it stopped.
    CoachBattleMiniSaveData PackData() const;
    CoachHalfTimeSaveData PackHalfTime() const;
    void LoadHalfTime(const CoachBattleMiniSaveData& battle, const CoachHalfTimeSaveData& halfTime);

private:
    void ChooseFirstPlayers(HalvesBattleClub& side) override;
    const SubstituteRule& GetSubstituteRule() const override { return SubstituteRule::Coach; }
    bool NeedExtraTime() const override { return IsTieLevel(_fixture.RoundType, _fixture.LastResult); }
    void ApplyDeveloperBuffs(int BattleGoal::*half) override;

    CoachFixture _fixture;
};

} // namespace Kickvale
