/*
 * Turns a side's men into its attack and defence, and after each half turns the goals into
 * players' deeds and team figures. BattleResult hands out goals, cards, injuries, steals and saves
 * before it rates the men. Team figures add up over the match, so it must run once per half, after
 * both sides' goals are set.
 */
#include "match/HalvesBattleClub.h"

#include "data/common/XShake.h"
#include "engine/Number.h"
#include "match/PlayerShowHelper.h"
#include "world/BattleMiniData.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;
using Property = CoachBattleProperty;

int HalvesBattleClub::Raise(int sum, Property property) const {
    // The two shares are added, not multiplied: 0.25 each turn a sum of 400 into 600.
    return ToInt((1 + GetTacticsAddRatio(property) + GetFormationAddRatio(property)) * static_cast<float>(sum));
}

int HalvesBattleClub::GetPlayingAtk() const {
    int sum = 0;
    for (const BattlePlayer* player : GetPlayingToEndList()) sum += player->GetAtk();
    return Raise(sum, Property::ATK);
}

int HalvesBattleClub::GetPlayingDef() const {
    int sum = 0;
    for (const BattlePlayer* player : GetPlayingToEndList()) sum += player->GetDef();
    return Raise(sum, Property::DEF);
}

void HalvesBattleClub::BattleResult(int battleState) {
    // Any other state is taken as the second half, including extra time.
    bool first = battleState == BattleState::FIRST_HALF_BEGIN;
    int begin = first ? 1 : BattleTime::FIRST_HALF_TIME + 1;
    int end = first ? BattleTime::FIRST_HALF_TIME : BattleTime::TOTAL_TIME;
    for (BattlePlayer* player : PlayingList) player->rouji = false; // of the half before
    PlayerShowHelper show(GetPlayingToEndList());
    show.CalculatePlayerGoal(first ? Goal.FirstHalfGoal : Goal.SecondHalfGoal, begin, end);
    // Does no more than pass on 0 in the first half, when extra time has not been drawn.
    show.CalculatePlayerGoal(Goal.ExtraTimeGoal, BattleTime::TOTAL_TIME + 1, BattleTime::EXTRA_TIME);
    YellowCardCount += show.CalculateYellowCard(0, 2);
    show.CalculatePlayerHurt(79, 20, 1);
    show.CalculatePlayerStealsStls(2, 12);
    show.CalculateGoalkeeperBlock(_opponent->Goal.GetBattleGoal());
    show.CalculatePlayerScore(ResultType);
    CountFigures(first ? Goal.FirstHalfGoal : Goal.SecondHalfGoal + Goal.ExtraTimeGoal);
    // Comes after the figures, so that these still use the playing time from before the cut.
    // SetFormation later leaves the end time of a man with a red card alone.
    if (first) CalculateRedCardInFirstHalf();
}

int HalvesBattleClub::SumOfLevels(int abilityId) const {
    int sum = 0;
    for (const BattlePlayer* player : PlayingList) sum += player->GetAbilityLevel(abilityId);
    return sum;
}

void HalvesBattleClub::CountFigures(int scored) {
    constexpr int WholeMatch = 90;
    int control = SumOfLevels(AbilityId::PASS_THE_BALL) + SumOfLevels(AbilityId::CONTROL_THE_BALL);
    BallControl += ToInt((1 + GetTacticsAddRatio(Property::BALL_CONTROL)) * static_cast<float>(control));
    int shots = 0;
    for (const BattlePlayer* player : PlayingList)
        if (Shoots(*player))
            shots +=
                player->GetAbilityLevel(AbilityId::SHOOT) * std::min(player->GetBattleTime(), WholeMatch) / WholeMatch;
    int goals = Goal.GetBattleGoal();
    ShootCount += shots / 20 + goals;
    // With 12 shots, a draw of 50 and 2 goals this gives 8. If 5 were on target before and 1 goal
    // is new, the limits are 6 and 12, and 8 stands.
    int right = ShootCount * XShake::GetPointBetween(10, 70) / 100 + goals;
    // Keeps the first half's shots on target, and counts each new goal as one.
    ShootRightCount = std::clamp(right, ShootRightCount + scored, ShootCount);
    CornerKickCount += SumOfLevels(AbilityId::CORNER_KICK) / 150 + XShake::GetPoint(1);
}

void HalvesBattleClub::CalculateRedCardInFirstHalf() {
    for (BattlePlayer* player : PlayingList)
        if (player->HaveRedCard()) player->EndBattleTime = BattleTime::FIRST_HALF_TIME;
}

void HalvesBattleClub::HalfBattleSummary(int battleType) {
    for (BattlePlayer* player : GetPlayingToEndList()) player->HalfBattleSummary(battleType, ResultType);
}

} // namespace Kickvale
