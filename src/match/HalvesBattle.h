#pragma once

#include "match/BattleBase.h"
#include "match/HalvesBattleClub.h"
#include "match/ManualFormationHelper.h"
#include "match/SubstituteHelper.h"

#include <array>

namespace Kickvale {

// A match that is computed by halves: between them a side may change its men, its formation and its tactic. Each mode
// derives from it, brings two sides and overrides what is different.
class HalvesBattle : public BattleBase {
public:
    int State = BattleState::INIT;

    // The whole match at once, or half by half.
    void BeginBattle();
    void FirstHalf();
    void SecondHalf();

    // Sets a side's line-up, formation and tactic for the next half. A later call replaces an earlier one.
    void SetFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap);

protected:
    using BattleBase::BattleBase;
    void SetSides(HalvesBattleClub& home, HalvesBattleClub& away);

    virtual void ChooseFirstPlayers(HalvesBattleClub& side) = 0; // for a side without a line-up
    virtual const SubstituteRule& GetSubstituteRule() const = 0;
    virtual bool NeedExtraTime() const { return false; }
    virtual void ApplyDeveloperBuffs(int BattleGoal::* /*half*/) {}
    virtual void BattleSummary(); // after the last whistle

private:
    void CalculateGoals(int BattleGoal::*half);
    void CalculateExtraTime();
    void EndHalf();

    std::array<HalvesBattleClub*, 2> _sides{}; // home, away
};

} // namespace Kickvale
