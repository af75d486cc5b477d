/*
 * Works out the figure by which each achievement of a coach is measured. The table at the end ties
 * an achievement's name to a function, and to a moment and a step where the defaults do not fit.
 * The functions share one signature and change nothing: some read the present state of CoachUser,
 * others what the event hands over in its arguments. A condition that is simply met or not gives 1
 * or 0.
 */
#include "coach/achievements/CoachRules.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachBattleResult.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "competitions/leagues/League.h"
#include "data/common/GameTime.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"
#include "match/GoalHelp.h"
#include "persistence/records/PlayerDeal.h"

namespace Kickvale {

namespace {

using Args = Tavo::EventArgs;
using When = AchievementMoment;
using Step = AchievementStep;

constexpr int Charm = 6; // the ability

using Stats = CoachUserStatisticsSaveData;

const CoachUser& Coach() { return CoachUser::Instance(); }
const Stats& Statistics() { return Coach().StatisticsManager->PackData(); }

// Counts the footballers of the coach's club who pass the test.
int CountPlayers(const auto& test) {
    // Between two clubs there is nobody to count, and the result is 0.
    const CoachClub* club = Coach().GetClub();
    return club ? static_cast<int>(std::ranges::count_if(club->CoachNpcPlayers, test)) : 0;
}

// The limit is a template argument, so that each row of the table can name a function with the
// common signature. A score equal to the limit counts: PlayersBeyond<80> includes a footballer
// with exactly 80.
template <int Limit>
int PlayersBeyond(const Args&) {
    return CountPlayers([](const CoachNPCPlayer* player) { return player->GetPositionAbilityScore() >= Limit; });
}

// A figure of the coach's club; 0 without one.
template <int (ClubBase::*figure)() const>
int OfClub(const Args&) {
    const CoachClub* club = Coach().GetClub();
    return club ? (club->*figure)() : 0;
}

// For rules that need the match itself. Both sides must be set, so the callers use them without a
// check of their own; a match without one of them throws instead of counting as 0.
const CoachBattleResult& Match(const Args& args) {
    const auto& match = AchievementLogic::Given<CoachBattleResult>(args);
    return match.own && match.opponent ? match : throw std::logic_error("his club does not play in it");
}

// For achievements where the event itself is the proof. The arguments are not looked at.
int Once(const Args&) { return 1; }

// Takes the counter as a pointer to member, so another int of CoachUserClubManager needs only a
// new row in the table.
template <int CoachUserClubManager::*count>
int Relation(const Args&) {
    return (*Coach().ClubManager).*count;
}

template <int Stats::*count>
int Count(const Args&) {
    return Statistics().*count;
}

// These counters are records that also hold more than a number; only their count matters here.
template <ContinuousCountWithClub Stats::*titles>
int TitlesInARow(const Args&) {
    return (Statistics().*titles).count;
}

// An unknown league gives 0, which equals neither of the levels that FromThirdDivisionToFirst asks
// for.
int LeagueLevelOf(int leagueId) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueId);
    return league ? league->Level : 0;
}

// He must be behind at half time and ahead at the end: 0:1 and then 2:1 gives 1, while 1:1 at half
// time gives 0 whatever follows.
int TurnTheTide(const Args& args) {
    const BattleGoal &own = Match(args).own->Goal, &opponent = Match(args).opponent->Goal;
    return own.FirstHalfGoal < opponent.FirstHalfGoal && own.GetBattleGoal() > opponent.GetBattleGoal();
}

// The last whole percent that the share of the ball exceeds: 70 for 70.1%, but 69 for exactly 70%.
int BallControl(const Args& args) {
    const CoachBattleResult& match = Match(args);
    // Only the ratio of the two values counts, so they need not add up to 1 or 100: 2 against 1 is
    // 66.67 percent, rounded up to 67, and gives 66.
    double percent = 100 * match.ownBallControl / (match.ownBallControl + match.opponentBallControl);
    return engine::ToInt(std::ceil(percent)) - 1;
}

// The red card must be in his own side's PlayingList; one shown to the opponent does not help.
int WinWhenRedCard(const Args& args) {
    const CoachBattleResult& match = Match(args);
    return GoalHelp::GetResult(match.own->Goal, match.opponent->Goal) > 0 &&
           std::ranges::any_of(match.own->PlayingList,
                               [](const BattlePlayer* player) { return player->HaveRedCard(); });
}

// The points of the coach's club while it is the champion of its league.
int ChampionsScore(const Args&) {
    const CoachClub* club = Coach().GetClub();
    const League* league = Coach().ClubManager->GetLeague();
    // The club is known not to be null at the comparison, so a season whose Champion is still null
    // gives 0 and not a false match.
    return club && league && league->NowSeason && league->NowSeason->Champion == club ? club->GetScore() : 0;
}

// Relies on the map having an entry, with 0, for tactics not used yet. A tactic missing from it is
// not asked for, and an empty map gives 1.
int EveryTactic(const Args&) {
    return std::ranges::all_of(Coach().TacticsManager->TacticsCountDic,
                               [](const auto& tactic) { return tactic.second > 0; });
}

int WellKnownFormations(const Args&) {
    constexpr int WellKnown = 10;
    return static_cast<int>(std::ranges::count_if(Coach().FormationManager->FormationDic, [](const auto& formation) {
        // Level 10 itself is enough.
        return formation.second.Level >= WellKnown;
    }));
}

int InBestForm(const Args&) {
    // Reads the form of this moment, so the figure can be lower after the next match. Its row is
    // the one with Step::SetIfReached.
    return CountPlayers([](const CoachNPCPlayer* player) { return player->Status == PlayerStatus::VERY_GOOD; });
}

int FromThirdDivisionToFirst(const Args&) {
    const CoachClub* club = Coach().GetClub();
    const ClubConfig* row = club ? club->GetConfig() : nullptr;
    // Compares the league in the club's configuration with the one it plays in now: level 3 there
    // and level 1 here gives 1, but a club configured at level 2 gives 0.
    return row && LeagueLevelOf(row->league) == 3 && LeagueLevelOf(club->LeagueId) == 1;
}

int AbilityLevel(const Args& args) {
    const auto& ability = AchievementLogic::Given<AbilityMin>(args);
    // The event tells of one ability at a time. Any other than Charm is reported as 0, so that its
    // level cannot count for this achievement.
    return ability.Id == Charm ? ability.Level : 0;
}

int MonthMvps(const Args& args) {
    // The list holds ids and may name the same one several times: for a coach with id 4, the list
    // 4, 9, 4 gives 2.
    const auto& mvps = AchievementLogic::Given<std::vector<int>>(args);
    return static_cast<int>(std::ranges::count(mvps, Coach().Id));
}

// Functions that use Match or Given need an event that carries that type; the others accept any
// arguments. A lambda whose expression is a bool declares int as its result, to share the
// signature of the named functions. CoachClubYear divides whole days, so 729 days give 1 year and
// 730 give 2.
constexpr AchievementRule rules[] = {
    {"CoachTurnTheTide", TurnTheTide, When::Battle},
    {"CoachTactics", EveryTactic, When::Battle},
    {"CoachContinuousClubWin", OfClub<&ClubBase::GetContinousWin>, When::Battle},
    {"CoachBallControl", BallControl, When::Battle},
    {"CoachContinuousTacticsRestrict", Count<&Stats::ContinuousTacticsRestrict>, When::Battle},
    {"CoachContinuousGoal3", Count<&Stats::ContinuousGoalThree>, When::Battle},
    {"CoachContinuousZeroKeeper", Count<&Stats::ContinuousZeroKeeper>, When::Battle},
    {"CoachWinWhenRedCard", WinWhenRedCard, When::Battle},
    {"CoachScoreWithChampion", ChampionsScore},
    {"CoachAllFormationInLife", WellKnownFormations, When::Battle},
    {"CoachContinuousChampionWithClub", TitlesInARow<&Stats::ContinuousSLeagueChampion>},
    {"CoachClubNeverLoseInOneSeason",
     [](const Args&) -> int { return Coach().GetClub() && Coach().GetClub()->LoseCount == 0; }, When::SeasonEnd},
    {"CoachChampionInAllSLeague",
     [](const Args&) { return AchievementLogic::CountTopLeagues(Statistics().LeagueChampion); }},
    {"CoachContinuousCLChampionWithClub", TitlesInARow<&Stats::ContinuousCLChampion>},

    {"CoachPrestige", Once},
    {"CoachClubPlayerStatusMax", InBestForm, When::Battle, Step::SetIfReached},
    {"CoachContinuousClubSeasonTargetComplete", Relation<&CoachUserClubManager::ContinuousTargetAchieveCount>},
    {"CoachClubBToS", FromThirdDivisionToFirst},
    {"CoachClubChangeInSameLevel", Relation<&CoachUserClubManager::ClubChangeCount>},
    {"CoachSignPlayer",
     [](const Args& args) -> int { return args.Get<int>(0) == MarketTalkSuccessProbabilityType::ONE; }},
    {"CoachSignPlayerByScout", Relation<&CoachUserClubManager::playersSignedByScout>},
    {"CoachClubPlayersBeyond80", PlayersBeyond<80>},
    {"CoachClubPlayersBeyond90", PlayersBeyond<90>},
    {"CoachClubYear", [](const Args&) { return Coach().GetClub() ? Coach().ClubManager->NowClubTime / 365 : 0; }},
    {"CoachPlayersSoldout", Once, When::Call, Step::Add},

    {"CoachAbilityLevel", AbilityLevel},
    {"CoachLoseJob", Once},
    {"CoachPerfectRetire",
     [](const Args&) -> int { return GameTime::NowTime >= CoachConst::RETIRE_DAY_TICK(GameTables::Csv_Version); }},
    {"CoachNeverLoseJobInLife", [](const Args&) -> int { return !Coach().ClubManager->WasFired; }},
    {"CoachMonthMVPInOneYear", MonthMvps},
    {"CoachContinuousCandidateInWorldYearMVP", Count<&Stats::ContinuousCandidateWorldYearMvp>},
    {"CoachContinuousWorldYearMVP", Count<&Stats::ContinuousWorldYearMvp>},
    {"CoachWorldYearMVP", Once, When::Call, Step::Add},
};

} // namespace

// The span points into the constant table above, which lasts as long as the program, so it may be
// kept.
std::span<const AchievementRule> CoachRules::All() { return rules; }

} // namespace Kickvale
