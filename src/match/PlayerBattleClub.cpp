/*
 * Represents one side of a career match, from the choice of its men to the user's bonus and
 * messages. PlayerBattle drives it: ChoosePlayers fills the list of playing men, the strength
 * methods add them up, and BattleResult shares out the goals and gives the scores. BattleResult
 * relies on Goal and ResultType, which the match sets on both sides beforehand. The user's man is
 * found once, at construction, and UserPlayer stays null when he is not in this squad.
 */
#include "match/PlayerBattleClub.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "match/BattleMessageHelp.h"
#include "match/FormationHelper.h"
#include "match/PlayerBattle.h"
#include "match/PlayerShowHelper.h"
#include "match/SubstituteHelper.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

int GradeAdd(int grade) {
    const ClubGrade* row = FindConfig<ClubGradeTable>(grade);
    return row ? row->BattleAdd : 0;
}

} // namespace

PlayerBattleClub::PlayerBattleClub(ClubBase& club, PlayerBattle& battle)
    : BattleClubBase(club.Id, club.Name, club.Icon, club.GetPlayers()), Club(club), _battle(battle) {
    auto user = std::ranges::find_if(Players, &BattlePlayer::IsUser);
    // Points into Players, so that container must not be reallocated or reordered afterwards.
    if (user != Players.end()) UserPlayer = &*user;
}

void PlayerBattleClub::ChoosePlayers() {
    FormationHelper::Choose(*this, _battle.Type);
    SubstituteHelper::CalculateSubstitutePlayer(*this, _battle.Type, SubstituteRule::Career);
    // Runs after both choices, and only fills in a reason where none is set, so that an earlier
    // one is kept.
    for (BattlePlayer& other : Players) // those who were fit, but not chosen
        if (!other.IsPlaying() && other.NotPlayReason == 0) other.NotPlayReason = Reason::NotPlayCompete;
}

int PlayerBattleClub::GetClubGradeAdd() const {
    const ClubConfig* club = Club.GetConfig();
    return club ? GradeAdd(club->Grade) : 0;
}

int PlayerBattleClub::GetNationalTeamGradeAdd() const {
    const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(Id());
    return team ? GradeAdd(team->grade) : 0;
}

double PlayerBattleClub::GetClubPrestige() const {
    const ClubConfig* club = Club.GetConfig();
    return club ? club->prestige : 0;
}

double PlayerBattleClub::GetNationalTeamPrestige() const {
    const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(Id());
    return team ? team->prestige : 0;
}

int PlayerBattleClub::GetUserPlayerAdd() {
    // Asked for once and then kept. 0 stands for not known yet, so an add of 0 is looked up again
    // each time.
    if (_userPlayerAdd == 0 && UserPlayer && UserPlayer->IsPlaying()) _userPlayerAdd = Club.GetUserPlayerAdd();
    return _userPlayerAdd;
}

int PlayerBattleClub::Raise(int sum, int needUserBuff, int clubGradeAdd) {
    // Both adds are percentages and are summed, not multiplied: 700 with a grade add of 5 and a
    // user add of 10 becomes 700 * 115 / 100 = 805. The 64 bits keep the product from overflowing,
    // and fractions are cut off.
    int64_t percent = int64_t{100} + clubGradeAdd + (needUserBuff ? GetUserPlayerAdd() : 0);
    return static_cast<int>(sum * percent / 100);
}

int PlayerBattleClub::GetPlayingAtk(int needUserBuff, int clubGradeAdd) {
    int sum = 0;
    for (const BattlePlayer* player : PlayingList)
        if (player->state == BattlePlayerState::FIRST) sum += player->GetAtk();
    return Raise(sum, needUserBuff, clubGradeAdd);
}

int PlayerBattleClub::GetPlayingDef(int needUserBuff, int clubGradeAdd) {
    int sum = 0;
    for (const BattlePlayer* player : PlayingList)
        if (player->state == BattlePlayerState::FIRST) sum += player->GetDef();
    return Raise(sum, needUserBuff, clubGradeAdd);
}

void PlayerBattleClub::BattleResult() {
    PlayerShowHelper show(PlayingList);
    // Goals are shared out first and the scores come after all other events. The bonus is last
    // because it ranks the men by score.
    CalculatePlayerGoal(show);
    show.CalculateYellowCard(0, 4);
    show.CalculatePlayerHurt(30, 40, 30);
    show.CalculatePlayerStealsStls(3, 25);
    show.CalculateGoalkeeperBlock(GetOpponentGoal());
    show.CalculatePlayerScore(ResultType);
    CalculateUserPlayerBonus();
}

void PlayerBattleClub::CalculatePlayerGoal(PlayerShowHelper& show) {
    int goal = Goal.GetBattleGoalWithoutExtra();
    // The user is given goals only in a match that his side wins while he plays. They come out of
    // the side's own goals, so the total stays the same.
    if (goal > 0 && ResultType == BattleResultType::WIN && UserPlayer && UserPlayer->IsPlaying())
        goal = GiveUserGoals(goal);
    show.CalculatePlayerGoal(goal, 1, BattleTime::TOTAL_TIME);
    // Extra time has its own range of minutes, and none of its goals is reserved for the user.
    show.CalculatePlayerGoal(Goal.ExtraTimeGoal, BattleTime::TOTAL_TIME + 1, BattleTime::EXTRA_TIME);
}

// Gives the user a goal in his first great match, and up to five by the developer's cheat. Returns the goals that are
// left.
int PlayerBattleClub::GiveUserGoals(int goal) {
    CareerPort& user = CareerPort::Current();
    auto score = [&] {
        // The goal falls within his own time on the pitch, and not before minute 1 even if he
        // started at 0.
        UserPlayer->GetOneGoal(std::max(UserPlayer->BeginBattleTime, 1), UserPlayer->EndBattleTime);
        --goal;
    };
    // A goalkeeper gets no goal, but the buff still makes him the best man in CalculateMVP. The
    // caller has made sure that there is at least one goal to give.
    if (user.NeedFirstMvp()) {
        if (UserPlayer->GetPositionType() != PlayerPositionType::GOAL_KEEPER) score();
        user.FirstMvpBuff = true;
    }
    if (user.KaiguaBuffCount > 0) {
        // Stops when the goals run out: of seven, the first match takes one and the cheat five,
        // which leaves one for the others. The count drops by one however many were given.
        for (int i = 0; i < 5 && goal > 0; ++i) score();
        --user.KaiguaBuffCount;
    }
    return goal;
}

void PlayerBattleClub::CalculateUserPlayerBonus() {
    if (!UserPlayer) return;
    // This reorders PlayingList for good. Being stable, it lets the man who was listed earlier win
    // a tie for third place.
    std::stable_sort(PlayingList.begin(), PlayingList.end(),
                     [](const BattlePlayer* a, const BattlePlayer* b) { return a->score > b->score; });
    // Fewer than three men may be playing, so the range is cut to the size of the list.
    auto best = PlayingList.begin() + std::min<std::ptrdiff_t>(3, std::ssize(PlayingList));
    // A day's share of the weekly salary: 7000 gives 1000.
    if (std::find(PlayingList.begin(), best, UserPlayer) != best)
        UserPlayer->bonus = static_cast<int>(CareerPort::Current().GetWeekSalary() / 7);
}

void PlayerBattleClub::SendUserMessage(const std::string& opponentClubName) {
    // Call this only on the user's own side, as BeginBattle does. For a national team no club name
    // is passed on.
    bool isForCountry = _battle.Type == BattleType::WORLD_CUP;
    BattleMessageHelp::MakePlayMessage(UserPlayer, ResultType, isForCountry ? std::string() : Name());
    BattleMessageHelp::MakeBanMessage(UserPlayer, _battle.Type, opponentClubName);
    BattleMessageHelp::MakeHurtMessage(UserPlayer, opponentClubName);
}

std::string PlayerBattleClub::GetCoachName() const {
    return Club.Coach ? Club.Coach->GetName() : Lang::Get(LangID::None);
}

int PlayerBattleClub::GetOpponentGoal() const {
    // Sides are told apart by address, which works because each is a member of its match and not a
    // copy.
    return (this == &_battle.HomeClub ? _battle.AwayClub : _battle.HomeClub).Goal.GetBattleGoal();
}

} // namespace Kickvale
