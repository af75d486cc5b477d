/*
 * Runs a match in two steps, each of which settles the line-ups, draws the goals from both sides'
 * strength and then lets the sides work out their players' figures. State tells the sides which
 * half is being counted, so it moves on only after EndHalf. SetSides must come first, and
 * FirstHalf before SecondHalf; SetFormation may be called before either of them.
 */
#include "match/HalvesBattle.h"

#include "match/GoalHelp.h"

namespace Kickvale {

void HalvesBattle::SetSides(HalvesBattleClub& home, HalvesBattleClub& away) {
    BattleBase::SetSides(home, away);
    _sides = {&home, &away};
    home._opponent = &away;
    away._opponent = &home;
}

void HalvesBattle::BeginBattle() {
    FirstHalf();
    SecondHalf();
}

void HalvesBattle::FirstHalf() {
    for (HalvesBattleClub* side : _sides)
        if (side->PlayingList.empty()) ChooseFirstPlayers(*side);
    State = BattleState::FIRST_HALF_BEGIN;
    CalculateGoals(&BattleGoal::FirstHalfGoal);
    // BattleResult recognises the first half by FIRST_HALF_BEGIN, so the state must not change
    // before this call.
    EndHalf();
    State = BattleState::FIRST_HALF_END;
}

void HalvesBattle::SecondHalf() {
    for (HalvesBattleClub* side : _sides)
        if (!side->IsCompleteFormation) SubstituteHelper::CalculateSubstitutePlayer(*side, Type, GetSubstituteRule());
    State = BattleState::SECOND_HALF_BEGIN;
    CalculateGoals(&BattleGoal::SecondHalfGoal);
    // Extra time and shoot-out come before EndHalf, which hands out the extra-time goals along
    // with those of the second half. Penalties follow only if extra time was level too.
    if (NeedExtraTime()) CalculateExtraTime();
    if (NeedExtraTime() && _sides[0]->Goal.ExtraTimeGoal == _sides[1]->Goal.ExtraTimeGoal) CalculateShootout();
    EndHalf();
    State = BattleState::BATTLE_END;
    if (BattlePlayer* best = GetBestPlayer()) best->mvp = true;
    BattleSummary();
}

// At home both attack and defence are better.
void HalvesBattle::CalculateGoals(int BattleGoal::*half) {
    // Both sides are prepared before the first draw, because each draw reads the strength of both.
    for (HalvesBattleClub* side : _sides) side->PrepareHalf();
    auto [home, away] = _sides;
    double advantage = GetBattleTypeRatio();
    // With an advantage of 1.1 and equal sides, home draws at a ratio of 1.1 and away at about
    // 0.91, one table lower.
    home->Goal.*half = GoalHelp::CalculateFirstHalfGoal(advantage * home->GetPlayingAtk(), away->GetPlayingDef());
    away->Goal.*half = GoalHelp::CalculateFirstHalfGoal(away->GetPlayingAtk(), advantage * home->GetPlayingDef());
    ApplyDeveloperBuffs(half);
}

void HalvesBattle::CalculateExtraTime() {
    auto [home, away] = _sides;
    home->Goal.ExtraTimeGoal = GoalHelp::CalculateExtraTimeGoal(home->GetPlayingAtk(), away->GetPlayingDef());
    away->Goal.ExtraTimeGoal = GoalHelp::CalculateExtraTimeGoal(away->GetPlayingAtk(), home->GetPlayingDef());
    for (HalvesBattleClub* side : _sides) side->PlayExtraTime();
}

void HalvesBattle::EndHalf() {
    // Comes first because the sides use ResultType for ratings and summaries.
    CalculateResult();
    for (HalvesBattleClub* side : _sides) side->BattleResult(State);
    for (HalvesBattleClub* side : _sides) side->HalfBattleSummary(Type);
}

void HalvesBattle::BattleSummary() {
    for (HalvesBattleClub* side : _sides) side->DoBattleSummary(Type);
}

void HalvesBattle::SetFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap) {
    auto [home, away] = _sides;
    HalvesBattleClub* side = clubId == home->Id() ? home : clubId == away->Id() ? away : nullptr;
    if (!side) return;
    side->TacticsId = tacticId;
    side->FormationId = formationId;
    // Undoes an earlier call: men who came on go back to the bench, and men who went off play on, unless sent off.
    int stays = State == BattleState::INIT ? BattlePlayerState::NOT_PLAYING : BattlePlayerState::FIRST;
    // Loops over a copy, since RemoveToPlaying changes the list.
    for (BattlePlayer* player : std::vector(side->PlayingList)) {
        if (player->state != stays) side->RemoveToPlaying(*player);
        else if (!player->HaveRedCard()) player->EndBattleTime = BattleTime::TOTAL_TIME;
    }
    ManualFormationHelper::MakeFormation(*side, State, formationId, indexPlayerIdMap);
}

} // namespace Kickvale
