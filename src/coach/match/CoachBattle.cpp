#include "coach/match/CoachBattle.h"

#include "match/FormationHelper.h"
#include "world/CareerPort.h"

namespace Kickvale {

CoachBattle::CoachBattle(const CoachFixture& fixture)
    : HalvesBattle(fixture.Type, fixture.BattleId, fixture.LeagueId, fixture.SeasonId, fixture.RoundId),
      HomeClub(*fixture.Home), AwayClub(*fixture.Away), _fixture(fixture) {
    SetSides(HomeClub, AwayClub);
}

void CoachBattle::BeginFirstHalf() {
    HomeClub.Coach.SetPlaying();
    AwayClub.Coach.SetPlaying();
    FirstHalf();
}

void CoachBattle::ChooseFirstPlayers(HalvesBattleClub& side) { FormationHelper::Choose(side, Type); }

void CoachBattle::ApplyDeveloperBuffs(int BattleGoal::*half) {
    CareerPort& user = CareerPort::Current();
    CoachBattleClub* side = GetUserClub();
    if (!side || half != &BattleGoal::SecondHalfGoal) return;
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

// At half time everybody who was on still is, also injured men: the coach decides who goes off.
LineUp CoachBattle::GetLineUp(int clubId) {
    CoachBattleClub* side = GetClub(clubId);
    if (!side) return {};
    const CoachClub& club = side->Club;
    std::vector<LineUpMan> squad;
    for (const BattlePlayer& player : side->Players) {
        const CoachNPCPlayer* man = club.GetCoachNpcPlayer(player.GetID());
        if (!man) continue; // he has left the club since the match was made
        squad.push_back({.id = man->GetID(),
                         .score = man->GetPositionAbilityScore(),
                         .isBanned = man->IsBanned(),
                         .isHurt = man->InjuredType != InjuryType::NORMAL,
                         .isSentOff = player.HaveRedCard(),
                         .hasStarted = player.state == BattlePlayerState::FIRST});
    }
    bool isKickOff = State == BattleState::INIT;
    auto draft = [&club](int formationId, const std::vector<int>& men) {
        std::vector<CoachNPCPlayer*> players;
        for (int id : men) players.push_back(club.GetCoachNpcPlayer(id));
        return CoachClub::GetFormationById(formationId, players);
    };
    LineUp lineUp(std::move(squad), draft, isKickOff ? LineUp::AnyNumber : CoachConst::FORMATION_CHANCE);
    int formationId = club.GetLastBattleFormation();
    if (isKickOff) {
        lineUp.Restore(formationId, club.GetLastFormationPlayers());
        return lineUp;
    }
    FormationSlots slots;
    std::vector<int> men;
    for (const BattlePlayer* player : side->PlayingList)
        if (player->IsPlayingToEnd() || player->HaveRedCard()) men.push_back(player->GetID());
    for (auto [slot, id] : club.GetLastLineUp())
        if (std::ranges::count(men, id) > 0) slots[slot] = id;
    lineUp.Restore(formationId, slots, men);
    return lineUp;
}

BattleCoach* CoachBattle::GetUserCoach() const {
    CoachBattleClub* own = GetUserClub();
    return own ? &own->Coach : nullptr;
}

bool CoachBattle::UserPlay() const {
    const BattleCoach* coach = GetUserCoach();
    return coach && coach->CanPlay();
}

int CoachBattle::GetUserCoachDiffGoal() const {
    const CoachBattleClub* own = GetUserClub();
    return own ? own->Goal.GetTotal() - own->GetOpponentGoal() : 0;
}

CoachBattleClub* CoachBattle::GetClub(int clubId) {
    return clubId == HomeClub.Id() ? &HomeClub : clubId == AwayClub.Id() ? &AwayClub : nullptr;
}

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
    data.HomeCoach = {.Id = HomeClub.Coach.Id(), .Score = HomeClub.Coach.Score};
    data.AwayCoach = {.Id = AwayClub.Coach.Id(), .Score = AwayClub.Coach.Score};
    return data;
}

CoachHalfTimeSaveData CoachBattle::PackHalfTime() const {
    return {
        .HomeClub = HomeClub.PackHalfTime(), .AwayClub = AwayClub.PackHalfTime(), .Spectators = GetSpectatorCount()};
}

void CoachBattle::LoadHalfTime(const CoachBattleMiniSaveData& battle, const CoachHalfTimeSaveData& halfTime) {
    State = battle.State;
    HomeClub.Goal = battle.HomeGoal;
    AwayClub.Goal = battle.AwayGoal;
    HomeClub.UnPackPlayingList(battle.HomePlayerList);
    AwayClub.UnPackPlayingList(battle.AwayPlayerList);
    if (halfTime.Spectators > 0) _spectators = halfTime.Spectators; // older saves have not kept them
    HomeClub.UnPackHalfTime(halfTime.HomeClub);
    AwayClub.UnPackHalfTime(halfTime.AwayClub);
    CalculateResult();
    HomeClub.Coach.SetPlaying();
    AwayClub.Coach.SetPlaying();
}

} // namespace Kickvale
