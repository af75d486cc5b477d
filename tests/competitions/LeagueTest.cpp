/*
 * Runs the national leagues for months or years and checks that their seasons are complete,
 * believable, repeatable and can be saved. PlayDays drives the league matches alone, while the
 * test of the next match day lets the whole world pass its days. Figures gathers the results of
 * several seasons before judging them, and Tables turns the standings into text so that two worlds
 * can be compared. The tests need InitLeaguesSeason before the first day, except where a save is
 * loaded instead.
 */
#include "competitions/leagues/LeagueSave.h"
#include "framework/Record.h"
#include "tests/World.h"

using namespace Kickvale;

namespace {

// Moves the clock itself instead of calling World::NewDay, and finishes a day's matches before the
// next day begins. OnTimeChange is called once, after the last day.
void PlayDays(int days) {
    for (int day = 0; day < days; ++day) {
        GameTime::NewDay();
        engine::RunToEnd(LeagueManager::Instance().BattleByDate(GameTime::NowTime));
    }
    LeagueManager::Instance().OnTimeChange();
}

// Equal texts mean the same clubs in the same order with the same points and goals.
std::string Tables() {
    std::string text;
    for (const League* league : LeagueManager::Instance().GetNormalLeagues())
        for (const ClubBase* club : league->GetRankList(20))
            text += fmt::format("{} {} {} {}:{}\n", club->Id, club->Rank, club->GetScore(), club->TotalGetGoal,
                                club->TotalLoseGoal);
    return text;
}

auto IsBetween(double least, double most) { return testing::AllOf(testing::Ge(least), testing::Le(most)); }

// The figures of a season that make it credible: goals, home wins, and a few clear wins.
struct Figures {
    // Doubles, so that the divisions in Check give fractions.
    double matches = 0, goals = 0, homeWins = 0, draws = 0, thrashings = 0;
    std::vector<int> champions; // the points of each champion

    void Add(const League& league) {
        // The first of the table is the champion only once the season is over, so Add has to come
        // before the next season starts.
        champions.push_back(league.GetRankList(1)[0]->GetScore());
        for (const auto& [roundId, round] : league.NowSeason->Courses)
            for (const auto& [id, battle] : round.BattleDic) {
                ++matches;
                goals += battle.HomeGoal + battle.AwayGoal;
                homeWins += battle.HomeGoal > battle.AwayGoal;
                draws += battle.HomeGoal == battle.AwayGoal;
                // Counts a match in which a side scores five or more, whatever the margin: 5:4
                // counts, 4:0 does not.
                thrashings += std::max(battle.HomeGoal, battle.AwayGoal) >= 5;
            }
    }

    void Check() {
        EXPECT_THAT(goals / matches, IsBetween(2.4, 2.8));
        EXPECT_THAT(homeWins / matches, IsBetween(0.44, 0.50));
        EXPECT_THAT(draws / matches, IsBetween(0.22, 0.28));
        EXPECT_THAT(thrashings / matches, IsBetween(0.006, 0.014));
        // Sorted for the median, which one runaway champion hardly moves. With an even count the
        // upper of the two middle values is taken: index 10 of 20.
        std::ranges::sort(champions);
        EXPECT_THAT(champions[champions.size() / 2], IsBetween(76, 90));
    }
};

TEST(LeagueTest, YearAfterYearEveryLeagueIsWholeAndThreeGoUpAndDown) {
    World world(7);
    LeagueManager& leagues = LeagueManager::Instance();
    leagues.InitLeaguesSeason();
    Figures figures;
    for (int year = 0; year < 4; ++year) {
        PlayDays(364);
        for (const League* league : leagues.GetNormalLeagues()) figures.Add(*league);
        std::map<int, int> before;
        std::map<int, const ClubTargetConfig*> promised;
        for (const League* league : leagues.GetNormalLeagues()) {
            EXPECT_EQ(league->NowSeason->State, SeasonState::END);
            EXPECT_NE(league->NowSeason->Champion, nullptr);
            EXPECT_EQ(league->Clubs.size(), 20u);
            // Points decide and goal difference breaks ties; clubs equal in both may stand in
            // either order.
            EXPECT_TRUE(std::ranges::is_sorted(league->GetRankList(20), std::greater(), [](const ClubBase* club) {
                return std::pair(club->GetScore(), club->GetGoalDifference());
            }));
            for (const auto& [id, club] : league->Clubs) {
                // 19 opponents, home and away, make 38 matches.
                EXPECT_EQ(club->GetTotalBattleCount(), 38) << club->Name;
                before[id] = league->Lid;
                // Asked before the clubs change leagues, to be compared with the target they
                // really get once the new season begins.
                promised[id] = leagues.GetComingTarget(*club);
            }
        }
        GameTime::NewDay();
        leagues.DoUpgradeAndDowngrade();
        std::map<int, int> up, down;
        for (const League* league : leagues.GetNormalLeagues())
            for (const auto& [id, club] : league->Clubs) {
                // A lower division has the next higher id, so a club now in league 2 that was in
                // league 3 went up.
                up[league->Lid] += before[id] == league->Lid + 1;
                down[league->Lid] += before[id] == league->Lid - 1;
            }
        for (const League* league : leagues.GetNormalLeagues()) {
            // Three clubs come up only where there is a league below, and three come down only
            // where there is one above.
            EXPECT_EQ(up[league->Lid], leagues.GetDownLeague(*league) ? 3 : 0);
            EXPECT_EQ(down[league->Lid], leagues.GetUpLeague(*league) ? 3 : 0);
            EXPECT_EQ(league->Clubs.size(), 20u);
        }
        leagues.DoSeasonBegin();
        for (const League* league : leagues.GetNormalLeagues())
            for (const auto& [id, club] : league->Clubs)
                EXPECT_EQ(club->GetSeasonTarget(), promised[id]) << club->Name << " asked for something else in summer";
    }
    figures.Check();
}

TEST(LeagueTest, TheNextMatchDayIsKnownFromTheFirstToTheLast) {
    World world;
    LeagueManager::Instance().InitLeaguesSeason();
    const League& league = *LeagueManager::Instance().GetLeagueByIndex(4);
    for (int round = 1; round <= 38; ++round) {
        const CourseRound* next = league.GetNextCourse();
        ASSERT_NE(next, nullptr) << round;
        EXPECT_EQ(next->RoundName, round);
        // A round gets at most 60 days. If it is still unplayed then, the next turn fails on
        // RoundName instead of looping on.
        for (int day = 0; day < 60 && !next->IsPlayed(); ++day) world.NewDay();
    }
    EXPECT_EQ(league.GetNextCourse(), nullptr);
}

TEST(LeagueTest, TheSameSeedGivesTheSameYearAndASaveBringsItBack) {
    Tavo::OrderedMap<int, LeagueSaveData> saved;
    std::string tables;
    int64_t now = 0;
    {
        World world(8);
        LeagueManager::Instance().InitLeaguesSeason();
        PlayDays(150);
        tables = Tables();
        // Packing and unpacking sends the save through its stored form, so a field lost there
        // shows up below.
        saved = Tavo::UnpackRecord<Tavo::OrderedMap<int, LeagueSaveData>>(
            Tavo::PackRecord(LeagueManager::Instance().PackData()));
        now = GameTime::NowTime;
    }
    {
        World world(8);
        LeagueManager::Instance().InitLeaguesSeason();
        PlayDays(150);
        EXPECT_EQ(Tables(), tables);
    }
    // Another seed, so equal tables must come from the save and not from the same luck. The clock
    // is set before loading, because loading compares the season with today.
    World world(9);
    GameTime::SetTime(now);
    LeagueManager::Instance().LoadData(saved);
    EXPECT_EQ(Tables(), tables);
    EXPECT_EQ(Tavo::PackRecord(LeagueManager::Instance().PackData()), Tavo::PackRecord(saved));
}

// A save with other tables may be years ahead of the calendar.
TEST(LeagueTest, ASeasonNeverBeginsAfterToday) {
    World world;
    LeagueManager::Instance().InitLeaguesSeason();
    League& league = *LeagueManager::Instance().GetLeagueByIndex(0);
    auto saved = LeagueSave::Pack<LeagueSaveData>(league);
    int64_t began = GameTime::NowTime;
    // The saved season now begins 550 days ahead. One year back would still leave it about 185
    // days ahead, so it moves two years, 365 + 366 = 731 days, and its round number drops by 2.
    GameTime::NowTime -= 550 * int64_t{86400};
    LeagueSave::Load(league, saved);
    EXPECT_EQ(league.NowSeason->BeginTime, began - 731 * int64_t{86400});
    EXPECT_EQ(league.NowSeason->SeasonRound, saved.NowSeasonRound - 2);
    EXPECT_EQ(league.NowSeason->Id, saved.NowSeason->Id);
}

} // namespace
