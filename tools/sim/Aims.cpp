/*
 * Pairs achievements with footballers whose habits should bring them there, and supplies the
 * functions that make them choose differently. The agent calls `wants` to judge clubs and `learns`
 * to rank abilities; both are plain function pointers, so they capture nothing and read the career
 * from the global managers instead. Because they look at the current statistics, their answers
 * change as titles are won, and that is what moves a footballer on.
 */
#include "Aims.h"
#include "competitions/ClubManager.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/PlayerConfig.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbility.h"
#include "player/person/UserStatisticsManager.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

using Id = AchievementId;
using Stats = StatisticsSaveData;

const Stats& Statistics() { return User::Instance().StatisticsManager->PackData(); }

// True for the footballer's own club, and for any club while he has none.
bool IsOwnClub(const ClubBase& club) {
    // An id of 0 means no club. Without that case he would turn down his first one too.
    int own = User::Instance().ClubManager->GetClubId();
    return own == 0 || own == club.Id;
}

// A league missing from the table gives 0, which doesn't pass for a first division.
int LevelOf(const ClubBase& club) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    return league ? league->Level : 0;
}

// True for a first division, as soon as clubs of the grades 1 to 3 want the footballer; before that, for any club.
bool IsHighEnough(const ClubBase& club) {
    // Grades count downwards. At grade 5 he takes what he gets, since insisting on a first
    // division might leave him without offers; at grade 2 he insists.
    constexpr int Smaller = 3;
    return ClubManager::Instance().GetClubGradeListByLevel() > Smaller || LevelOf(club) == 1;
}

// True for a league that the footballer has not won yet.
template <Tavo::OrderedMap<int, int> Stats::*won>
bool IsNewLeague(const ClubBase& club) {
    // The template parameter picks the dictionary, titles or awards, whose keys are league ids.
    // Once his own league is in it, his present club fails the test as well, and the agent then
    // asks for a transfer.
    return IsHighEnough(club) && !(Statistics().*won).contains(club.LeagueId);
}

// The type is a template parameter because `wants` passes nothing but the club.
template <int type>
bool IsNewLeagueAsBest(const ClubBase& club) {
    // The statistics are grouped by type first, then by league. No entry for the type means
    // nothing has been won yet, so each league is new.
    const auto* leagues = Tavo::Find(Statistics().StatisticsBest, type);
    return IsHighEnough(club) && (!leagues || !leagues->contains(club.LeagueId));
}

// True for a club of high prestige, as soon as clubs of grade 1 want the footballer.
bool IsGreatClub(const ClubBase& club) {
    constexpr double Great = 1.3;
    // Until grade 1 wants him the weaker test applies, so he can rise through first divisions
    // before he becomes choosy.
    return ClubManager::Instance().GetClubGradeListByLevel() > 1 ? IsHighEnough(club) : club.GetPrestige() > Great;
}

// True for one of the strongest clubs of the world, as soon as clubs of grade 1 want the footballer. While he can defend
// the continental cup, only for his own.
bool CanWinCup(const ClubBase& club) {
    // A club passes when fewer than 6 are stronger: with five above it, it is sixth and good
    // enough; with six it is not.
    constexpr int Strongest = 6;
    // Tested first, because a run of cups would end if he left, even for a stronger club.
    if (Statistics().ContinuousCLChampion.count > 0) return IsOwnClub(club);
    if (ClubManager::Instance().GetClubGradeListByLevel() > 1) return IsHighEnough(club);
    // The club's strength is worked out once and kept for the whole count. The strict comparison
    // means that neither the club itself nor its equals count against it.
    auto isStronger = [strength = club.GetTotalAtkAndDef()](const Club* other) {
        return other->GetTotalAtkAndDef() > strength;
    };
    return std::ranges::count_if(ClubManager::Instance().GetClubs(), isStronger) < Strongest;
}

// Leaves defence out. For 4 attack, 6 defence and 20 experience this gives 0.2, where the agent's
// usual measure gives 0.5.
double WorthInAttack(const UserAbility& ability, const AbilityConfig& row) {
    return static_cast<double>(row.atk) / std::max(ability.GetUpExp(), 1);
}

// The counterpart for defence: the same numbers give 0.3.
double WorthInDefence(const UserAbility& ability, const AbilityConfig& row) {
    return static_cast<double>(row.def) / std::max(ability.GetUpExp(), 1);
}

// Ignores the cost and returns the level itself, so the leading ability stays ahead: of 80 and 70,
// the 80 gets the experience again and again. At the maximum it drops to 0, and the next highest
// takes over.
double PreferHighest(const UserAbility& ability, const AbilityConfig&) {
    return ability.Level() < GameConst::ABILITY_MAX_LEVEL ? ability.Level() : 0;
}

constexpr int Spain = 102; // wins the most world cups

// These three serve several aims. Each row below holds its own copy, so a change here reaches all
// rows that name them.
constexpr Character striker = {.name = "greedy for goals", .learns = WorthInAttack};
constexpr Character famous = {.name = "only for the greatest", .wants = IsGreatClub, .learns = WorthInAttack};
// Both settings are needed: one keeps him from asking for a transfer, the other makes him refuse
// offers from elsewhere.
constexpr Character loyal = {.name = "at home in one place", .asksToLeave = false, .wants = IsOwnClub};

// Each row gives the achievement, character, position, country and whether he is an heir; what is
// left out stays 0 or false. A 0 for the country stands where only the heir flag after it is
// needed. Don't use 0 as an achievement, since the command takes that for a footballer without an
// aim. An heir costs a second career, because his father's is played first.
constexpr Aim aims[] = {
    {Id::MVPInFirstBattle, {.name = "his father's son"}, PositionId::DC, 0, true},
    {Id::Goal5InOneBattle, striker, PositionId::FW, 0, true},
    {Id::WinInShootTimeAndGoal, famous, PositionId::FW},
    {Id::WinInShootTimeButLoseGoal, famous, PositionId::FW},
    {Id::WinInExtraTime, famous, PositionId::FW},
    {Id::ChampionInAllSNormalLeague, {.name = "off after every title", .wants = IsNewLeague<&Stats::LeagueChampion>}},
    {Id::BestShootInAllSNormalLeague,
     {.name = "off after a golden boot", .wants = IsNewLeagueAsBest<StatisticsType::Goal>, .learns = WorthInAttack},
     PositionId::FW},
    {Id::AssistKingInAllSNormalLeague,
     {.name = "off after giving most", .wants = IsNewLeagueAsBest<StatisticsType::Assists>},
     PositionId::AMC,
     0,
     true},
    {Id::StealKingInAllSNormalLeague,
     {.name = "off after taking most",
      .wants = IsNewLeagueAsBest<StatisticsType::StealsStls>,
      .learns = WorthInDefence},
     PositionId::DC,
     0,
     true},
    {Id::BestGKInAllSNormalLeague,
     {.name = "off after a quiet year", .wants = IsNewLeagueAsBest<StatisticsType::ZeroKeeper>},
     PositionId::GK,
     0,
     true},
    {Id::MVPInAllSNormalLeague,
     {.name = "off when all love him", .wants = IsNewLeague<&Stats::LeagueMvpDic>},
     PositionId::FW},
    {Id::BattleForNationalTeam, {.name = "a patriot"}, PositionId::FW, Spain},
    {Id::ContinuousInStartLineup, famous, PositionId::FW},
    {Id::MVPInOneSeason, striker, PositionId::FW},
    {Id::BattleInOneYear, famous, PositionId::FW},
    {Id::HatTrickInOneSeason, striker, PositionId::FW},
    {Id::HatTrickInLife, striker, PositionId::FW},
    {Id::ContinuousEuropeGoldenBoot, famous, PositionId::FW},
    {Id::ContinuousEuropeMVP, famous, PositionId::FW},
    {Id::WorldPlayerInLife, famous, PositionId::FW, Spain, true},
    {Id::ZeroKeeperInLife, {.name = "calm"}, PositionId::GK},
    {Id::GoalAsBack, {.name = "no defender at heart", .learns = WorthInAttack}, PositionId::DL},
    {Id::GoalInOneCLSeason, famous, PositionId::FW},
    {Id::GoalInOneWorldCup, striker, PositionId::FW, Spain},
    {Id::GoalForAllInOneWorldCup, striker, PositionId::FW, Spain},
    {Id::GoalInLife, striker, PositionId::FW},
    {Id::GoalInOneYear, famous, PositionId::FW},
    {Id::Goal5In9Minute, striker, PositionId::FW},
    {Id::AbilityBeyond145, {.name = "good at one thing", .learns = PreferHighest}},
    {Id::YearsInOneClub, loyal},
    {Id::OneClubInLife, loyal},
    {Id::BringFirstClubToCL, loyal},
    {Id::HatTrickAgainstOldClub, striker, PositionId::FW},
    {Id::ClubLoseGoalInOneSeason, famous, PositionId::GK},
    {Id::NeverLoseInOneSeason, famous, PositionId::FW},
    {Id::ContinuousChampionInCL,
     {.name = "out for the cup", .wants = CanWinCup, .learns = WorthInAttack},
     PositionId::FW,
     0,
     true},
    {Id::WorldCupInLife, {.name = "a patriot"}, PositionId::FW, Spain, true},
    {Id::ContinuousHealthSeasonCount, {.name = "calm"}, PositionId::GK},
    {Id::WorldPlayerBeforeAge, {.name = "born in time"}, PositionId::FW, Spain, true},
};

} // namespace

// A view of the static table, so references to its rows stay valid until the program ends.
std::span<const Aim> Aim::OfFootballers() { return aims; }

} // namespace Kickvale::sim
