#include "match/PlayerBattle.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/BattleMiniData.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"
#include "match/FormationHelper.h"
#include "match/GoalHelp.h"

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr int TopLevel = 1;
constexpr int Final = 5;  // ChampionsLeagueRoundType
constexpr int BigWin = 4; // goals more than the other side

} // namespace

PlayerBattle::PlayerBattle(int type, int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : Type(type), BattleID(id), LeagueId(leagueId), SeasonId(seasonId), RoundId(roundId), HomeClub(home, *this),
      AwayClub(away, *this), _league(FindConfig<LeagueConfigTable>(leagueId)) {
    HomeClub.AddClubPlayers();
    AwayClub.AddClubPlayers();
}

void PlayerBattle::BeginBattle() {
    FormationHelper::Choose(HomeClub, Type);
    FormationHelper::Choose(AwayClub, Type);
    CalculateClubGoal();
    HomeClub.BattleResult();
    AwayClub.BattleResult();
    CalculateMVP();
    HomeClub.DoBattleSummary(Type);
    AwayClub.DoBattleSummary(Type);
    if (PlayerBattleClub* own = GetUserClub()) own->SendUserMessage(GetOpponentClub(own->Id())->Name());
    SendWorldMessage();
}

void PlayerBattle::CalculateClubGoal() {
    CalculatePlayingGoal();
    if (NeedExtraTime()) CalculateExtraTime();
    ApplyDeveloperBuffs();
    if (NeedExtraTime() && HomeClub.Goal.ExtraTimeGoal == AwayClub.Goal.ExtraTimeGoal) CalculateShootout();
    HomeClub.ResultType = GoalHelp::GetResult(HomeGoalTotal(), AwayGoalTotal());
    AwayClub.ResultType = -HomeClub.ResultType;
}

int PlayerBattle::GradeAdd(const PlayerBattleClub& side) const {
    return Type == BattleType::WORLD_CUP ? side.GetNationalTeamGradeAdd() : side.GetClubGradeAdd();
}

// At home both attack and defence are better.
void PlayerBattle::CalculatePlayingGoal() {
    int homeAdd = GradeAdd(HomeClub), awayAdd = GradeAdd(AwayClub);
    double advantage = GetBattleTypeRatio();
    int userCounts = Type == BattleType::LEAGUE ? 1 : 0;
    HomeClub.Goal.SetGoal(GoalHelp::CalculateGoal(advantage * HomeClub.GetPlayingAtk(userCounts, homeAdd),
                                                  AwayClub.GetPlayingDef(userCounts, awayAdd)));
    AwayClub.Goal.SetGoal(GoalHelp::CalculateGoal(AwayClub.GetPlayingAtk(userCounts, awayAdd),
                                                  advantage * HomeClub.GetPlayingDef(userCounts, homeAdd)));
}

void PlayerBattle::CalculateExtraTime() {
    int homeAdd = GradeAdd(HomeClub), awayAdd = GradeAdd(AwayClub);
    HomeClub.Goal.ExtraTimeGoal =
        GoalHelp::CalculateExtraTimeGoal(HomeClub.GetPlayingAtk(0, homeAdd), AwayClub.GetPlayingDef(0, awayAdd));
    AwayClub.Goal.ExtraTimeGoal =
        GoalHelp::CalculateExtraTimeGoal(AwayClub.GetPlayingAtk(0, awayAdd), HomeClub.GetPlayingDef(0, homeAdd));
    AwayClub.PlayExtraTime();
    HomeClub.PlayExtraTime();
}

void PlayerBattle::ApplyDeveloperBuffs() {
    CareerPort& user = CareerPort::Current();
    auto isUsers = [&](const PlayerBattleClub& side) {
        return side.Id() == user.NationTeamId() || side.Id() == user.GetClubId();
    };
    PlayerBattleClub* side = isUsers(HomeClub) ? &HomeClub : isUsers(AwayClub) ? &AwayClub : nullptr;
    if (!side) return;
    if (user.KaiguaBuffCount > 0) side->Goal.DebugGoal(5);
    if (user.DrawBuffCount > 0) {
        HomeClub.Goal.ClearGoal();
        AwayClub.Goal.ClearGoal();
        --user.DrawBuffCount;
    }
}

void PlayerBattle::CalculateShootout() {
    InShootoutTime = true;
    HomeClub.GetShootoutPlayingList();
    AwayClub.GetShootoutPlayingList();
    for (size_t kick = 0; int result : GoalHelp::ShootoutResult()) {
        PlayerBattleClub& side = kick % 2 == 0 ? HomeClub : AwayClub;
        if (result == 1) ++side.Goal.ShootoutGoal;
        // A side with fewer than five men kicks on without names.
        if (size_t taker = kick / 2; taker < side.ShootoutResult.size()) side.ShootoutResult[taker].Result = result;
        ++kick;
    }
}

void PlayerBattle::CalculateMVP() {
    BattlePlayer* best = nullptr;
    BattlePlayer* user = nullptr;
    for (BattlePlayer* player : GetAllPlayingPlayers()) {
        if (player->score > (best ? best->score : 0)) best = player;
        if (player->IsUser()) user = player;
    }
    if (!best) return;
    if (user && user != best && CareerPort::Current().FirstMvpBuff) {
        user->score = std::min(best->score + 0.3, 10.0);
        best = user;
    }
    best->mvp = true;
    best->rouji = false;
}

std::vector<BattlePlayer*> PlayerBattle::GetAllPlayingPlayers() const {
    std::vector<BattlePlayer*> players = HomeClub.PlayingList;
    players.insert(players.end(), AwayClub.PlayingList.begin(), AwayClub.PlayingList.end());
    return players;
}

PlayerBattleClub* PlayerBattle::GetUserClub() {
    return HomeClub.UserIn() ? &HomeClub : AwayClub.UserIn() ? &AwayClub : nullptr;
}

BattlePlayer* PlayerBattle::GetUserPlayer() {
    PlayerBattleClub* own = GetUserClub();
    return own ? own->UserPlayer : nullptr;
}

int PlayerBattle::GetUserBattleResult() {
    PlayerBattleClub* own = GetUserClub();
    return own ? own->ResultType : 0;
}

PlayerBattleClub* PlayerBattle::GetOpponentClub(int clubId) {
    return clubId == HomeClub.Id() ? &AwayClub : clubId == AwayClub.Id() ? &HomeClub : nullptr;
}

int PlayerBattle::GetAssignedExp() {
    PlayerBattleClub* own = GetUserClub();
    if (!own) return 0;
    double exp = static_cast<float>(CareerPort::Current().GetTotalAbilityLevel()) * 0.75f;
    exp *= own->UserPlayer->GetParticipation();
    exp *= own->UserPlayer->GetTotalShowScore();
    exp *= GetPrestige();
    exp *= Type == BattleType::WORLD_CUP ? own->GetNationalTeamPrestige() : own->GetClubPrestige();
    return engine::ToInt(exp);
}

double PlayerBattle::GetBattleTypeRatio() const {
    return _league ? static_cast<float>(_league->HomeTeamAddRatio + 100) / 100.0f : 1;
}

double PlayerBattle::GetPrestige() const { return _league ? _league->Prestige : 0; }

int PlayerBattle::GetSpectatorCount() const {
    if (!_league) return 100;
    return _league->SpectatorBase + engine::ToInt(_league->Prestige * _league->GetSpectatorRound());
}

std::string PlayerBattle::ToString() const {
    return fmt::format("BattleID: {}\nHomeClub: {}\nAwayClub: {}\nScore: {}:{}", BattleID, HomeClub.Name(),
                       AwayClub.Name(), HomeGoalTotal(), AwayGoalTotal());
}

PlayerLeagueBattle::PlayerLeagueBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::LEAGUE, id, home, away, leagueId, seasonId, roundId) {}

void PlayerLeagueBattle::SendWorldMessage() {
    if (!_league || _league->Level != TopLevel || std::abs(HomeGoalTotal() - AwayGoalTotal()) < BigWin) return;
    const PlayerBattleClub& winner = HomeClub.ResultType > 0 ? HomeClub : AwayClub;
    const PlayerBattleClub& loser = HomeClub.ResultType > 0 ? AwayClub : HomeClub;
    CareerPort::Current().AddMessage(
        BigGoalMessage(LeagueId, winner.Name(), loser.Name(), winner.Goal.GetTotal(), loser.Goal.GetTotal()));
}

PlayerCLBattle::PlayerCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::CHAMPIONS_LEAGUE, id, home, away, leagueId, seasonId, roundId) {}

bool PlayerCLBattle::NeedExtraTime() const {
    if (RoundType == Final) return HomeGoalTotal() == AwayGoalTotal();
    return LastResult &&
           HomeClub.Goal.GetBattleGoal() + LastResult->AwayGoal == AwayClub.Goal.GetBattleGoal() + LastResult->HomeGoal;
}

PlayerWCLBattle::PlayerWCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::WORLD_CUP, id, home, away, leagueId, seasonId, roundId) {}

} // namespace Kickvale
