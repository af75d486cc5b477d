/*
 * Checks values derived from the calendar and from match results: the day a bought footballer
 * arrives, counters added up by year and club, runs of success, and goal rankings. The records are
 * filled by hand and asked straight away, so no match is played. The transfer cases also move the
 * game's date.
 */
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "persistence/records/BattleStatistics.h"
#include "persistence/records/PlayerDeal.h"
#include "persistence/records/StatisticsSaveData.h"
#include "tests/UserPortTest.h"

using namespace Kickvale;

namespace {

class WorldValuesTest : public UserPortTest {};

int64_t Day(std::string_view date) { return TimeStamp::GetUnixTime(date); }

TEST_F(WorldValuesTest, BoughtFootballersComeInATransferWindow) {
    struct Case {
        const char *today, *bought, *comes;
    };
    // A footballer arrives seven days after the deal if he can: 5 January gives 12 January. The
    // deals of 12 January and 28 July miss that and wait until 3 June and 17 December.
    for (const Case& c : {Case{"20260105", "20260105", "20260112"},
                          {"20260112", "20260112", "20260603"},
                          {"20260109", "20260109", "20260116"},
                          {"20260720", "20260720", "20260727"},
                          {"20260728", "20260728", "20261217"},
                          {"20261214", "20261214", "20261221"},
                          {"20261220", "20261220", "20261227"}}) {
        GameTime::SetTime(Day(c.today));
        PlayerDeal deal;
        deal.DealTime = Day(c.bought);
        EXPECT_EQ(deal.ExpectComeTime(), Day(c.comes)) << c.bought;
    }
}

TEST_F(WorldValuesTest, CountersAddUpByYearAndClub) {
    GameData match;
    match.HatTrickCount = 1;
    EXPECT_FALSE(match.IsEmpty());
    GameDataManager years;
    years.AddRecord(2025, 7, match);
    years.AddRecord(2025, 7, match);
    years.AddRecord(2025, 8, match);
    EXPECT_EQ(years.GetRecord(2025, 7)->HatTrickCount, 2);
    EXPECT_EQ(years.GetYearAllRecord(2025).HatTrickCount, 3);
    // A club without records in a known year gives nothing, but a year without records gives an
    // empty record, so callers meet both answers.
    EXPECT_FALSE(years.GetRecord(2025, 9));
    EXPECT_TRUE(years.GetRecord(2024, 7)->IsEmpty());

    ContinuousCountWithClub titles;
    titles.Succeed(7);
    titles.Succeed(7);
    EXPECT_EQ(titles.count, 2);
    // Success with another club starts the count again at 1, and the miss below leaves the club's
    // id in place.
    titles.Succeed(8);
    EXPECT_EQ(titles.count, 1);
    titles.Miss();
    EXPECT_EQ(titles.clubId, 8);
}

TEST_F(WorldValuesTest, TheUsersGoalsAreAlsoCountedByClub) {
    BattleStatisticsHelper season;
    season.Add(StatisticsType::Goal, 7, 3051, 12);
    EXPECT_EQ(season.GetMaxGoalPlayerId(), 0); // a single scorer does not count
    season.Add(StatisticsType::Goal, 8, 2077, 12);
    EXPECT_EQ(season.GetMaxGoalPlayerId(), 2077);
    EXPECT_FALSE(season.HaveUserPlayerData);
    season.Add(StatisticsType::Goal, 7, user.GetID(), 2);
    season.Add(StatisticsType::Goal, 8, user.GetID(), 1);
    EXPECT_EQ(season.GetPlayerCount(StatisticsType::Goal, user.GetID()), 3);
    EXPECT_EQ(season.GetClubPlayerCount(StatisticsType::Goal, user.GetID(), 7), 2);
    // Three players have scored by now, with 12, 12 and 3 goals, so the list is cut to the two
    // asked for.
    EXPECT_EQ(season.GetRank(StatisticsType::Goal, 2).size(), 2u);
    EXPECT_TRUE(season.GetRank(StatisticsType::Block, 2).empty());
}

} // namespace
