#pragma once

#include "data/constants/Vocabulary.h"
#include "match/BattleClub.h"
#include "match/CoachBattlePropertyLogic.h"
#include "persistence/records/SideFigures.h"

namespace Kickvale {

// One side of a match that is played by halves. Its formation and its tactic count, and it keeps the figures that the
// screens show at half time. They grow with each half.
class HalvesBattleClub : public BattleClubBase, public SideFigures {
public:
    using BattleClubBase::BattleClubBase;

    // How they play.
    int FormationId = 0, TacticsId = 0;
    virtual int GetTacticsId() const { return TacticsId; }
    bool IsCompleteFormation = false; // a coach has set the second half's line-up: no automatic changes
    void CompleteFormation() override { IsCompleteFormation = true; }
    void SetCoachModelFormationId(int id) override { FormationId = id; }

    // The side's strength at this moment.
    int GetPlayingAtk() const;
    int GetPlayingDef() const;
    virtual float GetTacticsAddRatio(CoachBattleProperty property) const = 0;
    virtual float GetFormationAddRatio(CoachBattleProperty property) const = 0;

    // The steps of a half: before its goals are known, and after.
    virtual void PrepareHalf() {}
    virtual void BattleResult(int battleState);
    virtual void HalfBattleSummary(int battleType);

    std::string ToString() override { return BattleClubBase::ToString(GetPlayingAtk(), GetPlayingDef()); }

    int GetOpponentGoal() const { return _opponent->Goal.GetTotal(); }

protected:
    HalvesBattleClub& Opponent() const { return *_opponent; }

    // Whether this man's shooting counts for the side's shots.
    virtual bool Shoots(const BattlePlayer& player) const { return player.GetPositionId() <= PositionId::RW; }

    virtual void CalculateRedCardInFirstHalf(); // men who were sent off leave at half time, and nobody replaces them

private:
    friend class HalvesBattle;

    int Raise(int sum, CoachBattleProperty property) const;
    int SumOfLevels(int abilityId) const;
    void CountFigures(int scored); // in this half

    HalvesBattleClub* _opponent = nullptr;
};

} // namespace Kickvale
