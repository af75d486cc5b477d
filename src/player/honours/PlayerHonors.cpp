/*
 * Decides three awards for footballers: who is a candidate, whether the user wins, and what a win
 * records. Two of them draw the user's win by percentage, one from his merits and one at a fixed
 * chance; the third ranks the goal scorers and goes to the first. The checkers read results from
 * LeagueManager and write the user's totals and runs to his statistics before they check the
 * achievements. Rules offers them as a table by honour id.
 */
#include "player/honours/PlayerHonors.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ResultReports.h"
#include "competitions/LeagueManager.h"
#include "competitions/NpcPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/HonorId.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"

namespace Kickvale {

namespace {

constexpr int EUROPE_MVP_BASE_RATIO = 25, EUROPE_GOLDEN_BOOT_AWARD_BASE_RATIO = 20; // percent
constexpr size_t ShortlistSize = 10, NamesShown = 3;

using Stats = StatisticsSaveData;

UserStatisticsManager& Statistics() { return *User::Instance().StatisticsManager; }
int UserId() { return User::Instance().Model->GetID(); }

bool IsUserMvpOf(int leagueId) {
    const LeagueBase* league = LeagueManager::Instance().GetLeague(leagueId);
    return league && league->MvpPlayerId == UserId();
}

bool IsUserMvpOfSLeague() { return std::ranges::any_of(GameConst::S_LEAGUES, IsUserMvpOf); }

// From April on. Before that a world cup year still has the winners of the cup before.
bool HasWorldCupOfThisYear() {
    const WorldCupLeague* cup = LeagueManager::Instance().GetWorldCupLeague();
    return cup && cup->NowSeason && cup->NowSeason->GetBeginYear() == GameTime::GetYearInt();
}

// The user's merits in the last world cup, one point each: golden boot, best footballer, champion.
int WorldCupMerits() {
    const WorldCupLeague* cup = LeagueManager::Instance().GetWorldCupLeague();
    if (!cup) return 0;
    // Adding the comparisons counts them, as a true one is 1, so the result runs from 0 to 3.
    return (cup->GoldBootPlayerId == UserId()) + (cup->MvpPlayerId == UserId()) +
           (cup->LastChampionTeamId == User::Instance().Model->NationTeamId);
}

} // namespace

// A world cup makes the user a candidate only in its own calendar year, so not for an award in January. But in the year
// after the cup, his merits there count if he is a candidate for another reason.
bool WorldPlayerChecker::IsUserIn() {
    return (HasWorldCupOfThisYear() && WorldCupMerits() > 0) || IsUserMvpOf(LeagueType::CHAMPIONS_LEAGUE) ||
           IsUserMvpOfSLeague();
}

// Counts the candidacy with the notice, which comes once a year.
void WorldPlayerChecker::DoNotice() {
    // The run is counted or ended before the check at the end, so that the check meets the new
    // value.
    if (IsUserIn()) Statistics().Count(&Stats::ContinuousWorldPlayerCandidate);
    else Statistics().Miss(&Stats::ContinuousWorldPlayerCandidate);
    HonorCheckerBase::DoNotice();
    AchievementManager::Instance().Check(AchievementId::ContinuousCandidateOfWorldPlayer);
}

bool WorldPlayerChecker::IsUserGetReward() {
    constexpr int EachPoint = 10; // percent
    // Three points for each world cup merit in the year after the cup, and two each for being best
    // footballer of the continental cup and for winning it last year. Golden boot and champion at
    // the world cup plus the continental title make 6 + 2 = 8 points, a chance of 80 percent. A
    // candidate with nothing but a league's award has 0 points and a chance of 0.
    int points = GameTime::IsLastYearIsWorldCup() ? 3 * WorldCupMerits() : 0;
    if (IsUserMvpOf(LeagueType::CHAMPIONS_LEAGUE)) points += 2;
    if (Statistics().PackData().ChampionsLeagueChampion.contains(GameTime::GetYearInt() - 1)) points += 2;
    return XShake::PercentageResult(EachPoint * points);
}

void WorldPlayerChecker::DoUserGetHonor() {
    User::Instance().HonorManager->AddHonor(HonorId::WORLD_PLAYER);
    Statistics().Count(&Stats::WorldPlayer);
    AchievementManager::Instance().Check(AchievementId::WorldPlayerInLife);
    AchievementManager::Instance().Check(AchievementId::WorldPlayerBeforeAge);
}

// Also ends his run of awards when he is no candidate.
bool EuropeMVPChecker::IsUserIn() {
    bool isIn = IsUserMvpOfSLeague();
    if (!isIn) Statistics().Miss(&Stats::ContinuousEuropeMvp);
    return isIn;
}

bool EuropeMVPChecker::IsUserGetReward() { return XShake::PercentageResult(EUROPE_MVP_BASE_RATIO); }

void EuropeMVPChecker::DoUserGetHonor() {
    User::Instance().HonorManager->AddHonor(HonorId::EUROPE_MVP);
    Statistics().Count(&Stats::EuropeMvp);
    // The run that IsUserIn ends grows here, ahead of the check that concerns it.
    Statistics().Count(&Stats::ContinuousEuropeMvp);
    AchievementManager::Instance().Check(AchievementId::ContinuousEuropeMVP);
}

void EuropeGoldenChecker::MakeRuweiPlayerList() {
    Tavo::OrderedMap<int, int> goals;
    auto add = [&](int leagueId) {
        const LeagueBase* league = LeagueManager::Instance().GetLeague(leagueId);
        const BattleStatisticsHelper* statistics = league ? league->GetStatisticsHelper() : nullptr;
        if (!statistics || !statistics->GetGoalList()) return;
        // Goals are added up by player id, so 25 in a league and 8 in the continental cup make 33.
        // A competition without a goal list has been skipped and adds nothing.
        for (const auto& [id, player] : *statistics->GetGoalList()) goals[id] += player.Count;
    };
    for (int league : GameConst::S_LEAGUES) add(league);
    add(LeagueType::CHAMPIONS_LEAGUE);

    _shortlist.clear();
    for (auto [id, count] : goals) _shortlist.push_back({id, count});
    std::ranges::sort(_shortlist, [](const PlayerStatisticsMin& a, const PlayerStatisticsMin& b) {
        // Equal goals go to the lower id. That makes the order definite: the same goals give the
        // same winner and the same last place on the shortlist.
        return a.Count != b.Count ? a.Count > b.Count : a.Id < b.Id;
    });
    if (_shortlist.size() > ShortlistSize) _shortlist.resize(ShortlistSize);
}

bool EuropeGoldenChecker::IsUserIn() {
    // Reads the shortlist as it stands, so MakeRuweiPlayerList has to run first; DoNotice and
    // DoReward see to that.
    return std::ranges::find(_shortlist, UserId(), &PlayerStatisticsMin::Id) != _shortlist.end();
}

bool EuropeGoldenChecker::IsUserGetReward() { return XShake::PercentageResult(EUROPE_GOLDEN_BOOT_AWARD_BASE_RATIO); }

void EuropeGoldenChecker::DoNotice() {
    MakeRuweiPlayerList();
    if (_shortlist.empty()) return;
    std::vector<std::string> names;
    std::vector<int> ids;
    // The smaller of the two sizes is needed because first() must not ask for more than the list
    // holds.
    for (const PlayerStatisticsMin& player : std::span(_shortlist).first(std::min(NamesShown, _shortlist.size()))) {
        const NPCPlayer* npc = NpcPlayerManager::Instance().GetNpcPlayer(player.Id);
        // An id that belongs neither to an NPC nor to the user is left out, so fewer than three
        // names may appear. Names and ids are added together and keep matching positions.
        if (!npc && player.Id != UserId()) continue;
        names.push_back(npc ? npc->Name() : User::Instance().Model->Name());
        ids.push_back(player.Id);
    }
    ResultReports::Instance().AddWorldHonorNotice(_config.id, IsUserIn(), std::move(names), std::move(ids));
}

void EuropeGoldenChecker::DoReward() {
    MakeRuweiPlayerList();
    // Without scorers the award is neither given nor announced, and the user's run stays as it is.
    if (_shortlist.empty()) return;
    int winner = _shortlist.front().Id;
    if (winner == UserId()) DoUserGetHonor();
    else Statistics().Miss(&Stats::ContinuousEuropeGoldenBoot);
    Announce(IsUserIn(), winner);
}

void EuropeGoldenChecker::DoUserGetHonor() {
    User::Instance().HonorManager->AddHonor(HonorId::EUROPE_GOLDEN_BOOT_AWARD);
    Statistics().Count(&Stats::EuropeGoldenBoot);
    Statistics().Count(&Stats::ContinuousEuropeGoldenBoot);
    AchievementManager::Instance().Check(AchievementId::ContinuousEuropeGoldenBoot);
}

std::span<const HonorRule> PlayerHonors::Rules() {
    // Static, because the returned span points into the array, which must outlive the call.
    static constexpr HonorRule rules[] = {
        {HonorId::WORLD_PLAYER, HonorRule::Make<WorldPlayerChecker>},
        {HonorId::EUROPE_MVP, HonorRule::Make<EuropeMVPChecker>},
        {HonorId::EUROPE_GOLDEN_BOOT_AWARD, HonorRule::Make<EuropeGoldenChecker>},
    };
    return rules;
}

} // namespace Kickvale
