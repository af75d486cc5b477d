/*
 * Measures how far the footballer has come towards each achievement. A rule pairs a name with a
 * function that takes the event's arguments and returns a number: 0 or 1 for a yes or no question,
 * otherwise a count or level. The functions read the match from the arguments, and the
 * footballer's statistics, clubs and abilities from the User singleton, so a career must be open
 * for those. They change nothing themselves; the moment and the step in the table tell when a rule
 * is asked and how its number is used.
 */
#include "player/achievements/PlayerRules.h"

#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/constants/AchievementConst.h"
#include "engine/Number.h"
#include "match/GoalHelp.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"

namespace Kickvale {

namespace {

using Args = Tavo::EventArgs;
using When = AchievementMoment;
using Step = AchievementStep;
using Stats = StatisticsSaveData;

// Both limits are exclusive where they are compared: a goal in minute 84 is not yet a late one, a
// goal in minute 85 is.
constexpr int EndOfMatch = 84, EndOfTime = BattleTime::TOTAL_TIME; // minutes
constexpr int FemaleSinger = 2081;                                 // her number among the answers to events

// Turns a missing manager into an exception, so that the helpers below can return references and
// the rules need no null checks. The reference is good only as long as the manager lives.
template <class Manager>
const Manager& Of(const std::unique_ptr<Manager>& manager) {
    return manager ? *manager : throw std::logic_error("nobody is played");
}
const Stats& Statistics() { return Of(User::Instance().StatisticsManager).PackData(); }
const UserClubManager& Clubs() { return Of(User::Instance().ClubManager); }
const UserModel& Footballer() { return Of(User::Instance().Model); }

// For events that bring their own figure as the first argument.
int Number(const Args& args) { return args.Get<int>(0); }

// For events whose occurrence is the achievement itself; the arguments do not matter.
int Once(const Args&) { return 1; }

// The field is a template argument, so each use becomes a plain function with the signature the
// table needs, without a separate function per statistic.
template <int Stats::*counter>
int Counter(const Args&) {
    return Statistics().*counter;
}

// Reads just the length of the run; the club it belongs to is not compared here.
template <ContinuousCountWithClub Stats::*run>
int Run(const Args&) {
    return (Statistics().*run).count;
}

// A match from the user's side.
struct Sides {
    explicit Sides(const Args& args) : battle(AchievementLogic::Given<PlayerBattle>(args)) {}

    // This must stay the first member: members are initialized in the order of their declaration,
    // and own and opponent are chosen by reading battle. All three refer to the match in the
    // arguments and must not outlive it.
    const PlayerBattle& battle;
    // If the user is in neither club, own is the away club. That is why rules ask own.UserIn()
    // before they count anything for him or use UserPlayer.
    const PlayerBattleClub& own = battle.HomeClub.UserIn() ? battle.HomeClub : battle.AwayClub;
    const PlayerBattleClub& opponent = battle.HomeClub.UserIn() ? battle.AwayClub : battle.HomeClub;

    // Looks at the last goal of his own side, not of the whole match. UserIn is asked first,
    // because UserPlayer may be null otherwise.
    bool ScoredLast() const {
        BattleGoalInfo last = own.GetLastGoalInfo();
        return own.UserIn() && last.playerId == own.UserPlayer->GetID() && last.goalTime > EndOfMatch;
    }
    int Goals() const { return own.UserIn() ? own.UserPlayer->goal : 0; }
};

// Throws when he has no place in the match, whereas Sides::Goals gives 0 then. The returned player
// belongs to the match and not to the temporary Sides, so the reference stays good after this
// call.
const BattlePlayer& Player(const Args& args) {
    const BattlePlayer* player = Sides(args).own.UserPlayer;
    return player ? *player : throw std::logic_error("he was not in the squad");
}

// Gives 1 or 0, not the number of goals. Someone who scores five times fulfils the rules for
// three, four and five in the same match.
template <int least>
int GoalsAtLeast(const Args& args) {
    return Player(args).goal >= least;
}

// Asks only for the kind of match, not whether he played in it.
template <int type>
int IsMatchOf(const Args& args) {
    return AchievementLogic::Given<PlayerBattle>(args).Type == type;
}

int IsFirst(const Args& args) { return Player(args).state == BattlePlayerState::FIRST; }

// Sorts a copy, so the match keeps its own order. Both callers depend on ascending times.
std::vector<int> SortedGoalTimes(const BattlePlayer& player) {
    std::vector<int> times = player.GetGoalTime;
    std::ranges::sort(times);
    return times;
}

int GoalInFirst3Minute(const Args& args) {
    std::vector<int> times = SortedGoalTimes(Player(args));
    // Minute 3 still counts. Without a goal the list is empty, and front must not be called on it.
    return !times.empty() && times.front() <= 3;
}

// The most goals within nine minutes. The table says how many are needed.
int GoalsIn9Minutes(const Args& args) {
    std::vector<int> times = SortedGoalTimes(Player(args));
    std::ptrdiff_t most = 0;
    // Each goal in turn opens a span that includes both ends. With goals in minutes 10, 12, 19, 20
    // and 21, the span from 10 reaches 19 and holds three, the one from 12 reaches 21 and holds
    // four, and later ones hold fewer, so the result is 4.
    for (auto first = times.begin(); first != times.end(); ++first)
        most = std::max(most, std::upper_bound(first, times.end(), *first + 9) - first);
    return static_cast<int>(most);
}

int DrawBall(const Args& args) {
    Sides match(args);
    // A result of 0 is a draw.
    return GoalHelp::GetResult(match.own.Goal, match.opponent.Goal) == 0 && match.ScoredLast();
}

int WinningBallWithoutExtraTime(const Args& args) {
    Sides match(args);
    int lead = match.own.Goal.GetBattleGoalWithoutExtra() - match.opponent.Goal.GetBattleGoalWithoutExtra();
    // The lead must be exactly one goal: 3-2 counts, 4-2 does not, since his goal did not decide
    // that match alone.
    return lead == 1 && match.ScoredLast();
}

// The kick is compared with the result noted for each of his penalties; the table asks for 1 and
// for -1.
template <int kick>
int WinInShootTime(const Args& args) {
    Sides match(args);
    // Level shootout scores end here too, which covers a match without a shootout as long as both
    // stand at 0.
    if (!match.own.UserIn() || match.own.Goal.ShootoutGoal <= match.opponent.Goal.ShootoutGoal) return 0;
    return std::ranges::any_of(match.own.ShootoutResult, [&](const ShootoutResult& result) {
        return result.PlayerId == match.own.UserPlayer->GetID() && result.Result == kick;
    });
}

int WinInExtraTime(const Args& args) {
    Sides match(args);
    // Compares the goals of extra time alone. His own goal after EndOfTime need not be the one
    // that decided it.
    if (!match.own.UserIn() || match.own.Goal.ExtraTimeGoal <= match.opponent.Goal.ExtraTimeGoal) return 0;
    return std::ranges::any_of(match.own.UserPlayer->GetGoalTime, [](int time) { return time > EndOfTime; });
}

int GoalInNationalTeam(const Args& args) {
    Sides match(args);
    // World Cup matches stand for the national team here. Goals gives 0 when he was not in the
    // match, so no further check is needed.
    return match.battle.Type == BattleType::WORLD_CUP && match.Goals() > 0;
}

// The goals of a win to nil. After more than nine it is no 9-0 any more.
int NineAgainstZero(const Args& args) {
    constexpr int Most = 9;
    Sides match(args);
    int goals = match.own.Goal.GetBattleGoal();
    // 7-0 gives 7 and 9-0 gives 9, while 10-0 and 7-1 both give 0.
    return match.own.UserIn() && match.opponent.Goal.GetBattleGoal() == 0 && goals <= Most ? goals : 0;
}

int HatTrickAgainstOldClub(const Args& args) {
    Sides match(args);
    // ClubStayTime is keyed by club id, so the opponent can be looked up directly.
    return match.Goals() >= 3 && Clubs().ClubStayTime.contains(match.opponent.Id());
}

int MVPWhenRedCard(const Args& args) { return Player(args).mvp && Player(args).HaveRedCard(); }

int GoalAsBack(const Args& args) {
    // His position in this match decides whether the goals of his whole career count: with 30 in
    // total, a match as a back gives 30 and one elsewhere gives 0.
    return Player(args).GetPositionType() == PlayerPositionType::BACK_FIELD ? Statistics().TotalGoal : 0;
}

// Counts the normal league alone; cups and the national team are added in InOneYear.
template <int GameData::*count>
int InOneSeason(const Args&) {
    return Statistics().NormalLeagueGameDataManager.GetYearAllRecord(GameTime::GetYearForStatistics()).*count;
}

template <int GameData::*count>
int InOneYear(const Args& args) {
    // The three books are not kept by the same year: the league and the Champions League use the
    // year for statistics, the World Cup uses GetYearInt. With 20, 5 and 3 goals the result is 28.
    return InOneSeason<count>(args) +
           Statistics().ChampionsLeagueGameDataManager.GetYearAllRecord(GameTime::GetYearForStatistics()).*count +
           Statistics().WCLGameDataManager.GetYearAllRecord(GameTime::GetYearInt()).*count;
}

// Adds up the seasons of one book: 12, 20 and 9 goals in three years give 41. A book without years
// gives 0.
template <int GameData::*count>
int InRecord(const GameDataManager& record) {
    int sum = 0;
    for (const auto& [year, data] : record.Years) sum += data.GetSeasonAllRecord().*count;
    return sum;
}

template <int GameData::*count>
int InLife(const Args&) {
    return InRecord<count>(Statistics().NormalLeagueGameDataManager) +
           InRecord<count>(Statistics().ChampionsLeagueGameDataManager) +
           InRecord<count>(Statistics().WCLGameDataManager);
}

// Serves two rules, one that wants the number and one that only asks whether it is above 0.
int WorldCupMatches() { return InRecord<&GameData::PlayingCount>(Statistics().WCLGameDataManager); }

// Only league cards matter, and either colour spoils it. The table asks at the end of the season,
// since until then a card can still come.
int WithoutCards(const Args& args) {
    return InOneSeason<&GameData::RedCardCount>(args) == 0 && InOneSeason<&GameData::YellowCardCount>(args) == 0;
}

// The user's goals in the running season of a cup, after a match of that cup.
template <int cupType>
int GoalInOneSeasonOf(const Args& args) {
    // Other matches stop here, so the league looked up below is the cup in question.
    if (!IsMatchOf<cupType>(args)) return 0;
    const LeagueBase* league =
        LeagueManager::Instance().GetLeague(AchievementLogic::Given<PlayerBattle>(args).LeagueId);
    // Either the league or its statistics may be missing; both cases give 0 instead of a null
    // access.
    const BattleStatisticsHelper* statistics = league ? league->GetStatisticsHelper() : nullptr;
    return statistics ? statistics->GetPlayerCount(StatisticsType::Goal, Footballer().GetID()) : 0;
}

// Without an entry for this type he has not led any league in it, which gives 0.
template <int type>
int BeenBestInAllSLeague(const Args&) {
    const auto* leagues = Tavo::Find(Statistics().StatisticsBest, type);
    return leagues ? AchievementLogic::CountTopLeagues(*leagues) : 0;
}

int WorldCupInLife(const Args&) {
    const int* titles = Tavo::Find(Statistics().LeagueChampion, LeagueType::WORLD_CUP);
    return titles ? *titles : 0;
}

int ClubInLife(const Args&) {
    const UserClubManager& clubs = Clubs();
    // The present club may not be in ClubStayTime yet and is then added. With two clubs noted,
    // playing for a third gives 3, and being back at one of the two gives 2.
    bool isNew = clubs.Club && !clubs.ClubStayTime.contains(clubs.Club->Id);
    return static_cast<int>(clubs.ClubStayTime.size()) + isNew;
}

// The measure is a template argument, so the table can pass a lambda without captures. Without a
// club the result is 0, so a rule such as NeverLoseInOneSeason is not met by someone who has no
// team.
template <int (*measure)(const ClubBase& club)>
int OfClub(const Args&) {
    const ClubBase* club = Clubs().Club;
    return club ? measure(*club) : 0;
}

int AllAbilitiesBeyond(const Args&) {
    const auto& abilities = Of(User::Instance().AbilityManager).AbilityDic;
    // The search for the minimum starts at the highest level, but an empty list must give 0, or
    // having no abilities would count as having perfected all of them. Levels 70, 55 and 80 give
    // 55.
    int lowest = abilities.empty() ? 0 : GameConst::ABILITY_MAX_LEVEL;
    for (const auto& [id, ability] : abilities) lowest = std::min(lowest, ability.Level());
    return lowest;
}

// A row without a moment or step takes the defaults of AchievementRule. Lambdas with a yes or no
// answer state int as their return type, to match the signature of the other functions.
// StartLineupForAll shares IsFirst with InStartLineup, but its step adds up the 1 of each start.
// Rules that a later match can still break, such as conceding at most 14 goals, belong at
// SeasonEnd: asked after a match, they would already be met early in the season.
constexpr AchievementRule rules[] = {
    {"InStartLineup", IsFirst, When::Battle},
    {"MVP", [](const Args& args) -> int { return Player(args).mvp; }, When::Battle},
    {"NormalLeagueChampion", Once},
    {"MVPInFirstBattle", [](const Args&) -> int { return Of(User::Instance().BattleManager).IsMvpInFirstBattle(); },
     When::Battle},
    {"Goal3InOneBattle", GoalsAtLeast<3>, When::Battle},
    {"Assist3InOneBattle", [](const Args& args) -> int { return Player(args).assists >= 3; }, When::Battle},
    {"BattleInChampionLeague", IsMatchOf<BattleType::CHAMPIONS_LEAGUE>, When::Battle},
    {"CallUpByNationalTeam", Once},
    {"GoalInNationalTeam", GoalInNationalTeam, When::Battle},
    {"Goal4InOneBattle", GoalsAtLeast<4>, When::Battle},
    {"Goal5InOneBattle", GoalsAtLeast<5>, When::Battle},
    {"GoalInFirst3Minute", GoalInFirst3Minute, When::Battle},
    {"DrawBall", DrawBall, When::Battle},
    {"WinningBallWithoutExtraTime", WinningBallWithoutExtraTime, When::Battle},
    {"WithoutYellowAndRedCardInOneSeason", WithoutCards, When::SeasonEnd},
    {"WinInShootTimeAndGoal", WinInShootTime<1>, When::Battle},
    {"WinInShootTimeButLoseGoal", WinInShootTime<-1>, When::Battle},
    {"WinInExtraTime", WinInExtraTime, When::Battle},
    {"ChampionInAllSNormalLeague",
     [](const Args&) { return AchievementLogic::CountTopLeagues(Statistics().LeagueChampion); }},
    {"BestShootInAllSNormalLeague", BeenBestInAllSLeague<StatisticsType::Goal>},
    {"AssistKingInAllSNormalLeague", BeenBestInAllSLeague<StatisticsType::Assists>},
    {"StealKingInAllSNormalLeague", BeenBestInAllSLeague<StatisticsType::StealsStls>},
    {"BestGKInAllSNormalLeague", BeenBestInAllSLeague<StatisticsType::ZeroKeeper>},
    {"MVPInAllSNormalLeague", [](const Args&) { return AchievementLogic::CountTopLeagues(Statistics().LeagueMvpDic); }},

    {"ContinuousInStartLineup", Counter<&Stats::ContinuousFirst>, When::Battle},
    {"BattleForNationalTeam", [](const Args&) { return WorldCupMatches(); }, When::Battle},
    {"AssistInOneSeason", InOneSeason<&GameData::AssistsCount>, When::Battle},
    {"GoalInOneSeason", InOneSeason<&GameData::GoalCount>, When::Battle},
    {"MVPInOneSeason", InOneSeason<&GameData::MvpCount>, When::Battle},
    {"StartLineupForAll", IsFirst, When::Battle, Step::Add},
    {"BattleInOneYear", InOneYear<&GameData::PlayingCount>, When::Battle},
    {"HatTrickInOneSeason", InOneSeason<&GameData::HatTrickCount>, When::Battle},
    {"HatTrickInLife", InLife<&GameData::HatTrickCount>, When::Battle},
    {"ContinuousEuropeGoldenBoot", Counter<&Stats::ContinuousEuropeGoldenBoot>},
    {"ContinuousEuropeMVP", Counter<&Stats::ContinuousEuropeMvp>},
    {"WorldPlayerInLife", Counter<&Stats::WorldPlayer>},
    {"ZeroKeeperInLife", InLife<&GameData::ZeroKeeperCount>, When::Battle},
    {"GoalAsBack", GoalAsBack, When::Battle},
    {"GoalInOneCLSeason", GoalInOneSeasonOf<BattleType::CHAMPIONS_LEAGUE>, When::Battle},
    {"GoalInOneWorldCup", GoalInOneSeasonOf<BattleType::WORLD_CUP>, When::Battle},
    {"GoalForAllInOneWorldCup", Counter<&Stats::BattleCountInOneWorldCupWithGoal>, When::Battle},
    {"GoalInLife", Counter<&Stats::TotalGoal>, When::Battle},
    {"GoalInOneYear", InOneYear<&GameData::GoalCount>, When::Battle},
    {"Goal5In9Minute", GoalsIn9Minutes, When::Battle},

    {"AbilityBeyond", Number, When::Call, Step::SetToTarget},
    {"AllAbilitiesBeyond", AllAbilitiesBeyond, When::Call, Step::SetToTarget},

    {"ContinuousVictoryInOneClub", [](const Args&) { return Clubs().Club ? Clubs().ContinuousWinCount : 0; },
     When::Battle},
    {"ClubInLife", ClubInLife},
    {"YearsInOneClub", [](const Args&) { return Clubs().Club ? Clubs().NowClubTime / 365 : 0; }},
    {"OneClubInLife", [](const Args& args) -> int { return ClubInLife(args) == 1; }},
    {"BringFirstClubToCL",
     [](const Args&) -> int { return Clubs().GetClubId() == GameConst::FIRST_CLUB_ID; }}, // asked when it is in the cup
    {"HatTrickAgainstOldClub", HatTrickAgainstOldClub, When::Battle},
    {"ClubGoalInOneSeason", OfClub<[](const ClubBase& club) { return club.TotalGetGoal; }>, When::Battle},
    {"ClubResultInOneSeason", OfClub<[](const ClubBase& club) { return club.GetScore(); }>, When::Battle},
    {"ClubLoseGoalInOneSeason", OfClub<[](const ClubBase& club) -> int { return club.TotalLoseGoal <= 14; }>,
     When::SeasonEnd},
    {"NeverLoseInOneSeason", OfClub<[](const ClubBase& club) -> int { return club.LoseCount == 0; }>, When::SeasonEnd},
    {"BattleInWorldCupInOneLife", [](const Args&) -> int { return WorldCupMatches() > 0; }, When::Battle},
    {"NineAgainstZero", NineAgainstZero, When::Battle},
    {"ContinuousNoLoseInOneClub", Run<&Stats::ContinuousNoLose>, When::Battle},
    {"ContinuousChampionInCL", Run<&Stats::ContinuousCLChampion>},
    {"WorldCupInLife", WorldCupInLife},

    {"SeasonTargetComplete", Once},
    {"PersonalTrainerEscape", Once},
    {"ContinuousGetSeasonReward", Counter<&Stats::ContinuousSeasonReward>},
    {"Money", [](const Args& args) { return engine::ToInt(args.Get<double>(0)); }},
    {"OperationTreatment", Once},
    {"DiamondConsume", Counter<&Stats::diamondCost>},

    {"NotPlayGoodFeeling", Once},
    {"LosAngeles4amTrain", Once},
    {"ChattingUpWithFemaleSinger", [](const Args& args) -> int { return Number(args) == FemaleSinger; }},
    {"ForgiveWhenConservativeTreatment", Once},
    {"InjuryInOneSeason", InOneSeason<&GameData::HurtCount>, When::Battle},
    {"ContinuousHealthSeasonCount", Counter<&Stats::ContinuousHealthSeason>, When::SeasonEnd},
    {"SkillTrainCountInLife", Number},
    {"MVPWhenRedCard", MVPWhenRedCard, When::Battle},
    {"ContinuousCandidateOfWorldPlayer", Counter<&Stats::ContinuousWorldPlayerCandidate>},
    {"WorldPlayerBeforeAge", [](const Args&) -> int { return Footballer().GetAge() < 22; }},
};

} // namespace

// Hands out a view of the table, not a copy. The array lives as long as the program, so the span
// may be kept.
std::span<const AchievementRule> PlayerRules::All() { return rules; }

} // namespace Kickvale
