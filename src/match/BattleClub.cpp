#include "match/BattleClub.h"

#include "data/common/Lang.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "data/world/BattleMiniData.h"
#include "data/world/CareerPort.h"
#include "match/BattleMessageHelp.h"
#include "match/FormationHelper.h"
#include "match/PlayerBattle.h"
#include "match/PlayerShowHelper.h"
#include "match/SubstituteHelper.h"

#include <algorithm>
#include <ranges>

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr int Kicks = 5;

int GradeAdd(int grade) {
    const ClubGrade* row = FindConfig<ClubGradeTable>(grade);
    return row ? row->BattleAdd : 0;
}

bool IsScorer(const BattlePlayer* player) { return player->goal >= 1 && !player->GetGoalTime.empty(); }

} // namespace

BattleClubBase::BattleClubBase(int id, std::string name, std::string icon, const std::vector<IPlayer*>& squad)
    : _id(id), _name(std::move(name)), _icon(std::move(icon)) {
    for (IPlayer* player : squad) AddPlayer(*player);
}

BattlePlayer& BattleClubBase::AddPlayer(IPlayer& player) {
    if (BattlePlayer* known = GetPlayer(player.GetID())) return *known;
    return Players.emplace_back(player, *this);
}

BattlePlayer* BattleClubBase::GetPlayer(int id) {
    auto found = std::find_if(Players.begin(), Players.end(), [&](const auto& player) { return player.GetID() == id; });
    return found == Players.end() ? nullptr : &*found;
}

void BattleClubBase::AddToPlaying(BattlePlayer& player, int beginPlayingTime) {
    player.NotPlayReason = 0;
    player.BeginBattleTime = beginPlayingTime;
    player.EndBattleTime = BattleTime::TOTAL_TIME;
    PlayingList.push_back(&player);
}

void BattleClubBase::RemoveToPlaying(BattlePlayer& player) {
    player.state = BattlePlayerState::NOT_PLAYING;
    player.SetFakePositionId(player.GetPlayer().GetPositionId());
    player.BeginBattleTime = player.EndBattleTime = 0;
    player.NotPlayReason = Reason::NotPlayCompete;
    std::erase(PlayingList, &player);
}

BattleGoalInfo BattleClubBase::GetLastGoalInfo() const {
    BattleGoalInfo last;
    for (const BattlePlayer* player : PlayingList) {
        if (!IsScorer(player)) continue;
        int time = *std::max_element(player->GetGoalTime.begin(), player->GetGoalTime.end());
        if (time > last.goalTime) last = {player->GetID(), time};
    }
    return last;
}

int BattleClubBase::GetGoalPlayerCount() const {
    return static_cast<int>(std::count_if(PlayingList.begin(), PlayingList.end(), IsScorer));
}

std::string BattleClubBase::GetGoalPlayerNames(int startIndex) const {
    std::vector<Scorer> scorers;
    for (const BattlePlayer* player : PlayingList)
        if (IsScorer(player)) scorers.push_back({player->GetName(), player->GetGoalTime});
    return Scorer::GetNames(std::move(scorers), startIndex);
}

std::string Scorer::GetNames(std::vector<Scorer> scorers, int startIndex) {
    constexpr int Shown = 2;
    for (Scorer& scorer : scorers) std::ranges::sort(scorer.goalTimes);
    std::ranges::stable_sort(scorers, {}, [](const Scorer& scorer) { return scorer.goalTimes.front(); });
    std::string names;
    for (const Scorer& scorer : scorers | std::views::drop(startIndex) | std::views::take(Shown)) {
        names += scorer.name;
        for (int time : scorer.goalTimes) names += fmt::format(" '{} ", time);
        names += "\n";
    }
    return names;
}

std::vector<BattlePlayer*> BattleClubBase::GetPlayingToEndList() const {
    std::vector<BattlePlayer*> list;
    std::copy_if(PlayingList.begin(), PlayingList.end(), std::back_inserter(list),
                 [](const BattlePlayer* player) { return player->IsPlayingToEnd(); });
    return list;
}

void BattleClubBase::GetShootoutPlayingList() {
    std::vector<BattlePlayer*> list = GetPlayingToEndList();
    std::stable_sort(list.begin(), list.end(),
                     [](const BattlePlayer* a, const BattlePlayer* b) { return a->GetAtk() > b->GetAtk(); });
    if (list.size() > Kicks) list.resize(Kicks);
    for (const BattlePlayer* player : list) ShootoutResult.push_back({player->GetID(), 0});
}

std::vector<BattlePlayer*> BattleClubBase::GetShowPlayerList() {
    std::vector<BattlePlayer*> shown;
    BattlePlayer* strongest = nullptr;
    bool hasCaptain = false;
    for (BattlePlayer& player : Players) {
        if (player.state == BattlePlayerState::NOT_PLAYING) continue;
        shown.push_back(&player);
        hasCaptain |= player.IsPlaying() && player.IsCaptain;
        bool stayed = player.state == BattlePlayerState::FIRST && player.EndBattleTime >= BattleTime::TOTAL_TIME;
        if (stayed && (!strongest || player.GetAtkAndDef() > strongest->GetAtkAndDef())) strongest = &player;
    }
    if (!hasCaptain && strongest) strongest->IsCaptain = true;
    std::stable_sort(shown.begin(), shown.end(), [](const BattlePlayer* a, const BattlePlayer* b) {
        return std::pair(a->state, a->GetPositionId()) > std::pair(b->state, b->GetPositionId());
    });
    return shown;
}

void BattleClubBase::PlayExtraTime() {
    for (BattlePlayer* player : GetPlayingToEndList()) player->EndBattleTime = BattleTime::EXTRA_TIME;
}

void BattleClubBase::DoBattleSummary(int battleType) {
    for (BattlePlayer& player : Players) player.BattleSummary(battleType, ResultType);
}

PlayerBattleClub::PlayerBattleClub(ClubBase& club, PlayerBattle& battle)
    : BattleClubBase(club.Id, club.Name, club.Icon, club.GetPlayers()), Club(club), _battle(battle) {
    auto user = std::ranges::find_if(Players, &BattlePlayer::IsUser);
    if (user != Players.end()) UserPlayer = &*user;
}

void PlayerBattleClub::ChoosePlayers() {
    FormationHelper::Choose(*this, _battle.Type);
    SubstituteHelper::CalculateSubstitutePlayer(*this, _battle.Type, SubstituteRule::Career);
    for (BattlePlayer& other : Players) // these could have played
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
    if (_userPlayerAdd == 0 && UserPlayer && UserPlayer->IsPlaying()) _userPlayerAdd = Club.GetUserPlayerAdd();
    return _userPlayerAdd;
}

int PlayerBattleClub::Raise(int sum, int needUserBuff, int clubGradeAdd) {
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
    if (goal > 0 && ResultType == BattleResultType::WIN && UserPlayer && UserPlayer->IsPlaying())
        goal = GiveUserGoals(goal);
    show.CalculatePlayerGoal(goal, 1, BattleTime::TOTAL_TIME);
    show.CalculatePlayerGoal(Goal.ExtraTimeGoal, BattleTime::TOTAL_TIME, BattleTime::EXTRA_TIME);
}

// The user's first great match, and the developer's wish. Returns the goals that are left for everybody.
int PlayerBattleClub::GiveUserGoals(int goal) {
    CareerPort& user = CareerPort::Current();
    auto score = [&] {
        UserPlayer->GetOneGoal(UserPlayer->BeginBattleTime, UserPlayer->EndBattleTime);
        --goal;
    };
    if (user.NeedFirstMvp()) {
        if (UserPlayer->GetPositionType() != PlayerPositionType::GOAL_KEEPER) score();
        user.FirstMvpBuff = true;
    }
    if (user.KaiguaBuffCount > 0) {
        for (int i = 0; i < 5 && goal > 0; ++i) score();
        --user.KaiguaBuffCount;
    }
    return goal;
}

void PlayerBattleClub::CalculateUserPlayerBonus() {
    if (!UserPlayer) return;
    std::stable_sort(PlayingList.begin(), PlayingList.end(),
                     [](const BattlePlayer* a, const BattlePlayer* b) { return a->score > b->score; });
    auto best = PlayingList.begin() + std::min<std::ptrdiff_t>(3, std::ssize(PlayingList));
    if (std::find(PlayingList.begin(), best, UserPlayer) != best)
        UserPlayer->bonus = static_cast<int>(CareerPort::Current().GetWeekSalary() / 7);
}

void PlayerBattleClub::SendUserMessage(const std::string& opponentClubName) {
    BattleMessageHelp::MakePlayMessage(UserPlayer, ResultType, Name());
    BattleMessageHelp::MakeBanMessage(UserPlayer, _battle.Type, opponentClubName);
    BattleMessageHelp::MakeHurtMessage(UserPlayer, opponentClubName);
}

std::string PlayerBattleClub::GetCoachName() const {
    return Club.Coach ? Club.Coach->GetName() : Lang::Get(LangID::None);
}

int PlayerBattleClub::GetOpponentGoal() const {
    return (this == &_battle.HomeClub ? _battle.AwayClub : _battle.HomeClub).Goal.GetBattleGoal();
}

std::string PlayerBattleClub::ToString() {
    std::string text = fmt::format("{} Atk = {} Def = {}\n\n", Name(), GetPlayingAtk(1, 0), GetPlayingDef(1, 0));
    for (const BattlePlayer* player : PlayingList) text += player->ToString() + "\n";
    return text;
}

} // namespace Kickvale
