#include "coach/match/CoachBattle.h"

#include "coach/person/CoachUser.h"
#include "data/world/CareerPort.h"
#include "match/FormationHelper.h"
#include "match/GoalHelp.h"
#include "match/ManualFormationHelper.h"
#include "match/SubstituteHelper.h"

namespace Kickvale {

CoachBattle::CoachBattle(const CoachFixture& fixture)
    : BattleBase(fixture.Type, fixture.BattleId, fixture.LeagueId, fixture.SeasonId, fixture.RoundId),
      HomeClub(*fixture.Home, *this), AwayClub(*fixture.Away, *this), _fixture(fixture) {
    SetSides(HomeClub, AwayClub);
}

// --- The match -------------------------------------------------------------------------------------------------

void CoachBattle::BeginBattle() {
    FirstHalf();
    SecondHalf();
}

void CoachBattle::BeginFirstHalf() {
    HomeClub.Coach.SetPlaying();
    AwayClub.Coach.SetPlaying();
    FirstHalf();
}

void CoachBattle::FirstHalf() {
    for (CoachBattleClub* side : {&HomeClub, &AwayClub})
        if (side->PlayingList.empty()) FormationHelper::Choose(*side, Type);
    State = BattleState::FIRST_HALF_BEGIN;
    CalculateGoals(&BattleGoal::FirstHalfGoal);
    EndHalf();
    State = BattleState::FIRST_HALF_END;
}

void CoachBattle::SecondHalf() {
    for (CoachBattleClub* side : {&HomeClub, &AwayClub})
        if (!side->IsCompleteFormation) SubstituteHelper::CalculateSubstitutePlayer(*side, Type);
    State = BattleState::SECOND_HALF_BEGIN;
    CalculateGoals(&BattleGoal::SecondHalfGoal);
    ApplyDeveloperBuffs();
    if (NeedExtraTime()) CalculateExtraTime();
    if (NeedExtraTime() && HomeClub.Goal.ExtraTimeGoal == AwayClub.Goal.ExtraTimeGoal) CalculateShootout();
    EndHalf();
    State = BattleState::SECOND_HALF_END;
    BattleEnd();
}

// At home both attack and defence are better.
void CoachBattle::CalculateGoals(int BattleGoal::*half) {
    HomeClub.CheckLockerRoomRiot();
    AwayClub.CheckLockerRoomRiot();
    double advantage = GetBattleTypeRatio();
    HomeClub.Goal.*half =
        GoalHelp::CalculateFirstHalfGoal(advantage * HomeClub.GetPlayingAtk(), AwayClub.GetPlayingDef());
    AwayClub.Goal.*half =
        GoalHelp::CalculateFirstHalfGoal(AwayClub.GetPlayingAtk(), advantage * HomeClub.GetPlayingDef());
}

void CoachBattle::CalculateExtraTime() {
    HomeClub.Goal.ExtraTimeGoal = GoalHelp::CalculateExtraTimeGoal(HomeClub.GetPlayingAtk(), AwayClub.GetPlayingDef());
    AwayClub.Goal.ExtraTimeGoal = GoalHelp::CalculateExtraTimeGoal(AwayClub.GetPlayingAtk(), HomeClub.GetPlayingDef());
    AwayClub.PlayExtraTime();
    HomeClub.PlayExtraTime();
}

void CoachBattle::ApplyDeveloperBuffs() {
    CareerPort& user = CareerPort::Current();
    CoachBattleClub* side = GetUserClub();
    if (!side) return;
    if (user.KaiguaBuffCount > 0) {
        side->Goal.DebugGoal(5);
        --user.KaiguaBuffCount;
    }
    if (user.DrawBuffCount > 0) {
        HomeClub.Goal.ClearGoal();
        AwayClub.Goal.ClearGoal();
        --user.DrawBuffCount;
    }
}

void CoachBattle::EndHalf() {
    CalculateResult();
    HomeClub.BattleResult(State);
    AwayClub.BattleResult(State);
    HomeClub.HalfBattleSummary();
    AwayClub.HalfBattleSummary();
}

void CoachBattle::BattleEnd() {
    State = BattleState::BATTLE_END;
    if (BattlePlayer* best = GetBestPlayer()) best->mvp = true;
    HomeClub.DoBattleSummary(Type);
    AwayClub.DoBattleSummary(Type);
    if (CoachBattleClub* own = GetUserClub()) own->SendUserMessage();
}

// --- Line-ups --------------------------------------------------------------------------------------------------

// At half time those are on who were on, also who has been hurt: whether he goes off is up to the coach.
LineUp CoachBattle::GetLineUp(int clubId) {
    CoachBattleClub* side = GetClub(clubId);
    if (!side) return {};
    const auto& club = static_cast<const CoachClub&>(side->Club);
    std::vector<LineUpMan> squad;
    for (const BattlePlayer& player : side->Players) {
        const CoachNPCPlayer& man = CoachBattleClub::GetNpcPlayer(player);
        squad.push_back({.id = man.GetID(),
                         .score = man.GetPositionAbilityScore(),
                         .isBanned = man.IsBanned(),
                         .isHurt = man.InjuredType != InjuryType::NORMAL,
                         .isSentOff = player.HaveRedCard(),
                         .hasStarted = player.state == BattlePlayerState::FIRST});
    }
    auto draft = [&club](int formationId, const std::vector<int>& men) {
        std::vector<CoachNPCPlayer*> players;
        for (int id : men) players.push_back(club.GetCoachNpcPlayer(id));
        return CoachClub::GetFormationById(formationId, players);
    };
    bool isKickOff = State == BattleState::INIT;
    LineUp lineUp(std::move(squad), draft, isKickOff ? LineUp::AnyNumber : CoachConst::FORMATION_CHANCE);
    lineUp.Restore(club.GetLastBattleFormation(), isKickOff ? club.GetLastFormationPlayers() : club.GetLastLineUp());
    return lineUp;
}

void CoachBattle::SetFormation(int clubId, int formationId, int tacticId, const FormationSlots& indexPlayerIdMap) {
    CoachBattleClub* side = GetClub(clubId);
    if (!side) return;
    side->TacticsId = tacticId;
    side->FormationId = formationId;
    // Who was chosen before goes back to the bench, and who was taken off is there again.
    int stays = State == BattleState::INIT ? BattlePlayerState::NOT_PLAYING : BattlePlayerState::FIRST;
    for (BattlePlayer* player : std::vector(side->PlayingList))
        if (player->state == stays) player->EndBattleTime = BattleTime::TOTAL_TIME;
        else side->RemoveToPlaying(*player);
    ManualFormationHelper::MakeFormation(*side, State, formationId, indexPlayerIdMap);
}

// --- The user --------------------------------------------------------------------------------------------------

CoachBattleClub* CoachBattle::GetUserClub() {
    return HomeClub.UserIn() ? &HomeClub : AwayClub.UserIn() ? &AwayClub : nullptr;
}

BattleCoach* CoachBattle::GetUserCoach() {
    CoachBattleClub* own = GetUserClub();
    return own ? &own->Coach : nullptr;
}

bool CoachBattle::UserPlay() {
    const BattleCoach* coach = GetUserCoach();
    return coach && coach->CanPlay();
}

int CoachBattle::GetUserBattleResult() {
    const CoachBattleClub* own = GetUserClub();
    return own ? own->ResultType : 0;
}

int CoachBattle::GetUserCoachDiffGoal() {
    const CoachBattleClub* own = GetUserClub();
    return own ? own->Goal.GetTotal() - own->GetOpponentGoal() : 0;
}

int CoachBattle::GetAssignedExp() {
    const BattleCoach* coach = GetUserCoach();
    return coach && coach->Playing ? CoachUser::Instance().CalateExp(static_cast<float>(coach->Score)) : 0;
}

CoachBattleClub* CoachBattle::GetClub(int clubId) {
    return clubId == HomeClub.Id() ? &HomeClub : clubId == AwayClub.Id() ? &AwayClub : nullptr;
}

CoachBattleClub* CoachBattle::GetOpponentClub(int clubId) {
    return clubId == HomeClub.Id() ? &AwayClub : clubId == AwayClub.Id() ? &HomeClub : nullptr;
}

// --- For the files ---------------------------------------------------------------------------------------------

CoachBattleMiniSaveData CoachBattle::PackData() const {
    CoachBattleMiniSaveData data;
    data.BattleId = BattleID;
    data.SeasonId = SeasonId;
    data.LeagueId = LeagueId;
    data.State = State;
    data.HomeClubId = HomeClub.Id();
    data.AwayClubId = AwayClub.Id();
    data.HomeGoal = HomeClub.Goal;
    data.AwayGoal = AwayClub.Goal;
    data.HomePlayerList = HomeClub.PackPlayingList();
    data.AwayPlayerList = AwayClub.PackPlayingList();
    data.HomeCoach = {HomeClub.Coach.Id(), HomeClub.Coach.Score};
    data.AwayCoach = {AwayClub.Coach.Id(), AwayClub.Coach.Score};
    return data;
}

CoachHalfTimeSaveData CoachBattle::PackHalfTime() const { return {HomeClub.PackHalfTime(), AwayClub.PackHalfTime()}; }

void CoachBattle::LoadHalfTime(const CoachBattleMiniSaveData& battle, const CoachHalfTimeSaveData& halfTime) {
    State = battle.State;
    HomeClub.Goal = battle.HomeGoal;
    AwayClub.Goal = battle.AwayGoal;
    HomeClub.UnPackPlayingList(battle.HomePlayerList);
    AwayClub.UnPackPlayingList(battle.AwayPlayerList);
    HomeClub.UnPackHalfTime(halfTime.HomeClub);
    AwayClub.UnPackHalfTime(halfTime.AwayClub);
    CalculateResult();
    HomeClub.Coach.SetPlaying();
    AwayClub.Coach.SetPlaying();
}

} // namespace Kickvale
