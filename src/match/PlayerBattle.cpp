/*
 * Plays a whole career match in one call of BeginBattle. Both sides choose their men, the
 * strengths of the two sides give the goals, and from these each side works out what its men did.
 * Only then are the best man, the summaries and the messages settled. The steps pass data on
 * through the two clubs, above all their Goal, ResultType and playing men, so their order matters.
 * The subclasses for league and cups decide whether extra time is needed and whether the world
 * hears of the result.
 */
#include "match/PlayerBattle.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"
#include "match/GoalHelp.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr int TopLevel = 1;
constexpr int BigWin = 4; // goals more than the other side

} // namespace

PlayerBattle::PlayerBattle(int type, int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : BattleBase(type, id, leagueId, seasonId, roundId), HomeClub(home, *this), AwayClub(away, *this) {
    // Has to wait for the body: the base is constructed before the two clubs that it is given
    // here.
    SetSides(HomeClub, AwayClub);
}

void PlayerBattle::BeginBattle() {
    HomeClub.ChoosePlayers();
    AwayClub.ChoosePlayers();
    // Needs the playing men of both sides, and must be done for both before either BattleResult,
    // which reads the opponent's goals and its own result.
    CalculateClubGoal();
    HomeClub.BattleResult();
    AwayClub.BattleResult();
    // Compares men of both sides, so both must have their scores by now.
    CalculateMVP();
    HomeClub.DoBattleSummary(Type);
    AwayClub.DoBattleSummary(Type);
    if (PlayerBattleClub* own = GetUserClub()) own->SendUserMessage(GetOpponentSide(own->Id())->Name());
    SendWorldMessage();
}

void PlayerBattle::CalculateClubGoal() {
    CalculatePlayingGoal();
    if (NeedExtraTime()) CalculateExtraTime();
    // This can change the goals, which is why NeedExtraTime is asked again for the shootout. The
    // result is computed last, when no goal can change any more.
    ApplyDeveloperBuffs();
    if (NeedExtraTime() && HomeClub.Goal.ExtraTimeGoal == AwayClub.Goal.ExtraTimeGoal) CalculateShootout();
    CalculateResult();
}

int PlayerBattle::GradeAdd(const PlayerBattleClub& side) const {
    return Type == BattleType::WORLD_CUP ? side.GetNationalTeamGradeAdd() : side.GetClubGradeAdd();
}

// At home both attack and defence are better.
void PlayerBattle::CalculatePlayingGoal() {
    int homeAdd = GradeAdd(HomeClub), awayAdd = GradeAdd(AwayClub);
    double advantage = GetBattleTypeRatio();
    // What the user adds to his side counts in league matches only.
    int userCounts = Type == BattleType::LEAGUE ? 1 : 0;
    // The advantage raises the home attack here and the home defence in the second call. With a
    // ratio of 1.1, an attack of 500 counts as 550.
    HomeClub.Goal.SetGoal(GoalHelp::CalculateGoal(advantage * HomeClub.GetPlayingAtk(userCounts, homeAdd),
                                                  AwayClub.GetPlayingDef(userCounts, awayAdd)));
    AwayClub.Goal.SetGoal(GoalHelp::CalculateGoal(AwayClub.GetPlayingAtk(userCounts, awayAdd),
                                                  advantage * HomeClub.GetPlayingDef(userCounts, homeAdd)));
}

void PlayerBattle::CalculateExtraTime() {
    int homeAdd = GradeAdd(HomeClub), awayAdd = GradeAdd(AwayClub);
    // Neither the home advantage nor the user's part counts in extra time; only the grades still
    // do.
    HomeClub.Goal.ExtraTimeGoal =
        GoalHelp::CalculateExtraTimeGoal(HomeClub.GetPlayingAtk(0, homeAdd), AwayClub.GetPlayingDef(0, awayAdd));
    AwayClub.Goal.ExtraTimeGoal =
        GoalHelp::CalculateExtraTimeGoal(AwayClub.GetPlayingAtk(0, awayAdd), HomeClub.GetPlayingDef(0, homeAdd));
    // Follows both calculations, so that nothing it changes in the men can affect those goals.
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
    // This count is not used up here, because GiveUserGoals still reads it to hand the goals to
    // the user, and lowers it there.
    if (user.KaiguaBuffCount > 0) side->Goal.DebugGoal(5);
    // Runs after the extra goals, so when both counts are set the goals are cleared again.
    if (user.DrawBuffCount > 0) {
        HomeClub.Goal.ClearGoal();
        AwayClub.Goal.ClearGoal();
        --user.DrawBuffCount;
    }
}

void PlayerBattle::CalculateMVP() {
    BattlePlayer* best = GetBestPlayer();
    if (!best) return;
    BattlePlayer* user = GetUserPlayer();
    // GiveUserGoals sets FirstMvpBuff during BattleResult, which has run by now. The bonus was
    // decided there too, so the higher score no longer affects it.
    if (user && user->IsPlaying() && user != best && CareerPort::Current().FirstMvpBuff) {
        // A best score of 7.5 gives the user 7.8, and 9.8 gives him 10.0, not 10.1.
        user->score = std::min(best->score + 0.3, 10.0);
        best = user;
    }
    best->mvp = true;
    best->rouji = false;
}

BattlePlayer* PlayerBattle::GetUserPlayer() const {
    const PlayerBattleClub* own = GetUserClub();
    return own ? own->UserPlayer : nullptr;
}

double PlayerBattle::GetUserSidePrestige() const {
    const PlayerBattleClub* own = GetUserClub();
    if (!own) return 0;
    // Has to follow the same distinction as GradeAdd, since national teams and clubs have separate
    // config tables.
    return Type == BattleType::WORLD_CUP ? own->GetNationalTeamPrestige() : own->GetClubPrestige();
}

int PlayerBattle::GetAssignedExp() {
    PlayerBattleClub* own = GetUserClub();
    if (!own) return 0;
    // A total level of 400 starts at 300. The rest are plain factors, so a 0 in one of them leaves
    // no experience, and the conversion to int comes last to keep the fractions until then.
    double exp = static_cast<float>(CareerPort::Current().GetTotalAbilityLevel()) * 0.75f;
    exp *= own->UserPlayer->GetParticipation();
    exp *= own->UserPlayer->GetTotalShowScore();
    exp *= GetPrestige();
    exp *= GetUserSidePrestige();
    return engine::ToInt(exp);
}

std::string PlayerBattle::ToString() const {
    return fmt::format("BattleID: {}\nHomeClub: {}\nAwayClub: {}\nScore: {}:{}", BattleID, HomeClub.Name(),
                       AwayClub.Name(), HomeGoalTotal(), AwayGoalTotal());
}

PlayerLeagueBattle::PlayerLeagueBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::LEAGUE, id, home, away, leagueId, seasonId, roundId) {}

void PlayerLeagueBattle::SendWorldMessage() {
    // 5:1 is news, 4:1 is not. A match without a known league sends nothing.
    if (!_league || _league->Level != TopLevel || std::abs(HomeGoalTotal() - AwayGoalTotal()) < BigWin) return;
    // The difference in goals has ruled out a draw, so if the home side did not win, the other one
    // did.
    const PlayerBattleClub& winner = HomeClub.ResultType > 0 ? HomeClub : AwayClub;
    const PlayerBattleClub& loser = HomeClub.ResultType > 0 ? AwayClub : HomeClub;
    CareerPort::Current().AddMessage(
        BigGoalMessage(LeagueId, winner.Name(), loser.Name(), winner.Goal.GetTotal(), loser.Goal.GetTotal()));
}

PlayerCLBattle::PlayerCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::CHAMPIONS_LEAGUE, id, home, away, leagueId, seasonId, roundId) {}

PlayerWCLBattle::PlayerWCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId)
    : PlayerBattle(BattleType::WORLD_CUP, id, home, away, leagueId, seasonId, roundId) {}

} // namespace Kickvale
