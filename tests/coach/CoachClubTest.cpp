/*
 * Runs the rules of clubs and footballers on the world that CoachTest sets up, and compares the
 * results with numbers worked out by hand. A test takes a club from Clubs() or from Hire(), puts
 * it into a known state through its fields or through LoadData, calls a rule and reads the
 * outcome. Where a test calls Restart(), it fetches its club or footballer again from the coach or
 * by id, and does not go on with the earlier reference.
 */
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/world/SeasonStatisticsPort.h"
#include "competitions/LeagueBase.h"
#include "data/constants/LangID.h"
#include "tests/coach/CoachTest.h"

using namespace Kickvale;

namespace {

class CoachClubTest : public CoachTest {};

TEST_F(CoachClubTest, PrestigeGrowsWithResultsUpToALimitOfTheLeague) {
    constexpr int NotIn = ChampionsLeagueRankType::NOT_IN, Eight = ChampionsLeagueRankType::TOP_EIGHT,
                  Champion = ChampionsLeagueRankType::CHAMPION;
    struct Case {
        int league;
        double before;
        int wins, cupRank, groupWins, cupWins;
        double after;
    };
    // The rows of leagues 1013 and 1012 read as 0.01 for a win up to a ceiling: 0.60 with 3 wins
    // becomes 0.63, while 10 wins stop at 0.65 in league 1013 and 30 wins stop at 0.85 in league
    // 1012. A club that is already above the ceiling keeps its prestige, as 0.70 does. In league
    // 1011 cup results can lift it further.
    const Case cases[] = {
        {1013, 0.60, 3, NotIn, 0, 0, 0.63},     {1013, 0.60, 10, NotIn, 0, 0, 0.65},
        {1013, 0.70, 30, NotIn, 0, 0, 0.70},    {1012, 0.60, 30, NotIn, 0, 0, 0.85},
        {1011, 0.90, 12, NotIn, 0, 0, 1.02},    {1011, 1.10, 30, Eight, 2, 2, 1.14},
        {1011, 1.20, 30, Eight, 4, 7, 1.28},    {1011, 1.30, 30, Eight, 4, 7, 1.33},
        {1011, 1.30, 30, Champion, 4, 7, 1.35}, {1011, 1.44, 30, Champion, 4, 9, 1.47},
        {1011, 1.50, 30, Eight, 4, 9, 1.50},    {1011, 1.54, 30, Champion, 4, 9, 1.55},
        {1011, 1.57, 30, Champion, 4, 9, 1.57},
    };
    CoachClub& club = *Clubs().front();
    // Has to come before the loop, because LoadData replaces the prestige with which the club
    // started.
    EXPECT_FLOAT_EQ(static_cast<float>(club.GetPrestige()), club.GetConfig()->prestige);
    for (const Case& test : cases) {
        CoachClubSaveData data;
        data.Prestige = test.before;
        data.WinCount = test.wins;
        data.CLRank = test.cupRank;
        data.CLGroupWinCount = test.groupWins;
        data.CLWinCount = test.cupWins;
        club.LoadData(data);
        // Set after LoadData, so that loading cannot undo the league that the case asks for.
        club.LeagueId = test.league;
        club.UpdatePrestige();
        EXPECT_NEAR(club.GetPrestige(), test.after, 1e-9) << test.league << ' ' << test.before << ' ' << test.wins;
    }
}

TEST_F(CoachClubTest, AClubsBudgetFollowsItsLastSeason) {
    CoachClub& club = Hire();
    const ClubTargetConfig* first = club.GetSeasonTarget();
    ASSERT_TRUE(first) << "a club needs a target in its first season too";
    EXPECT_LE(first->LastRankMin, 1);
    club.SeasonBegin();
    // The budget of a club without a past season: its prestige times the amount for its grade.
    // Later checks are multiples of this base.
    double base = club.GetPrestige() * FindConfig<ClubAssetConfigTable>(club.GetConfig()->Grade)->Asset;
    EXPECT_NEAR(static_cast<double>(club.GetAsset()), base, 1);

    club.Rank = 2;
    club.CheckSeasonTargetAchieve();
    EXPECT_TRUE(club.TargetAchieve);
    // Meeting the target pays the coach ten times the club's base salary, on top of the 9999 he
    // holds here.
    EXPECT_DOUBLE_EQ(coach().GetMoney(), 9999 + 10.0 * club.GetConfig()->CoachSalaryBase);
    // Both competitions are closed before SeasonBegin, which works out the new budget from them.
    // With a base of 100 million the club would get 130 million for the league and 70 million for
    // the cup.
    club.SeasonEnd(club.LeagueId, 1);
    club.CLRank = ChampionsLeagueRankType::RUNNER_UP;
    club.CLSeasonEnd();
    club.SeasonBegin();
    EXPECT_NEAR(static_cast<double>(club.GetAsset()), base * 1.3 + 70'000'000, 100);
    // Without taking part in the cup
    for (int year = 0; year < 2; ++year) CoachLeagueManager::Instance().ClearChampionsLeagueRank();
    // The league's factor of 1.3 remains, since no other league season has ended. Only the cup's
    // 70 million is gone.
    club.SeasonBegin();
    EXPECT_NEAR(static_cast<double>(club.GetAsset()), base * 1.3, 10) << "an old prize must not be paid again";
    // Takes away more than the club has left, to show that the budget stops at zero.
    club.DelClubAsset(PlayerDealConst::MAX_PRICE);
    EXPECT_EQ(club.GetAsset(), 0);
}

// Only the user's footballers tire, get injured and change their form. These are reset when the user leaves the club.
TEST_F(CoachClubTest, OnlyTheUsersFootballersTireAndGetInjured) {
    CoachClub& club = Hire();
    CoachNPCPlayer& own = *club.CoachNpcPlayers.front();
    CoachNPCPlayer& other = *Clubs().back()->CoachNpcPlayers.front();
    PlayerShow show;
    show.state = BattlePlayerState::FIRST;
    show.hurt = true;
    // The same show, with hurt set, is used for all twelve halves, so a single message proves that
    // the injury was not repeated. The first two halves are played in goal and the other ten in
    // attack.
    for (CoachNPCPlayer* player : {&own, &other})
        for (int half = 0; half < 12; ++half)
            player->EndHalf(show, half < 2 ? PlayerPositionType::GOAL_KEEPER : PlayerPositionType::FORWARD_FIELD);
    EXPECT_EQ(other.GetPropertyRatio(), 1);
    EXPECT_EQ(std::ranges::count(Messages(), MessageType::INJURED, &UserMessage::Type), 1)
        << "an injured footballer must not be injured again";
    EXPECT_EQ(Messages().front().GetShowType(), MessageShowType::TEXT);

    // Two halves in goal cost 6 each and ten in attack cost 10 each, which leaves 200 - 12 - 100 =
    // 88.
    EXPECT_EQ(own.HP(), 200 - 2 * 6 - 10 * 10) << "what a half costs depends on where he plays";
    EXPECT_EQ(own.CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);
    // The clock has to reach the end of the injury before CheckInjured can lift it. OnTimeChange
    // then gives back the stamina of seven days.
    GameTime::SetTime(own.InjuredEndTime);
    club.CheckInjured();
    club.OnTimeChange(7);
    EXPECT_EQ(own.CanPlay(BattleType::LEAGUE), 0);
    // Stamina regained in a day. If EXT_ABILITY_LEVEL were 34 and his endurance 50, it would be
    // (0.5 + 2 + 0.5 - 0.5) / 2 = 1.25, so a week would take him from 88 to 96.75, which is cut to
    // 96. The fraction is dropped once, after the seven days are added up.
    double day =
        ((1 + GameConst::EXT_ABILITY_LEVEL) / 70.0 + 2 + own.GetAbilityLevel(AbilityId::ENDURANCE) / 100.0 - 0.5) / 2;
    EXPECT_EQ(own.HP(), static_cast<int>(88 + 7 * day));

    show = {.yellowCard = 2, .state = BattlePlayerState::FIRST};
    own.BattleSummary(BattleType::LEAGUE, BattleResultType::DRAW, show);
    CoachPlayerManager::Instance().SaveData();
    const int id = own.GetID();
    Restart();
    CoachNPCPlayer& again = *CoachPlayerManager::Instance().GetNpcPlayer(id);
    EXPECT_EQ(again.CanPlay(BattleType::LEAGUE), Reason::NotPlayBan) << "a restart does not lift a ban";
    // An empty show stands for a match in which he did not play, and that serves the ban.
    again.BattleSummary(BattleType::LEAGUE, BattleResultType::DRAW, {});
    EXPECT_EQ(again.CanPlay(BattleType::LEAGUE), 0);
    coach().GetClub()->CoachLeave();
    EXPECT_EQ(again.HP(), CoachConst::NPC_FULL_HP);
    EXPECT_EQ(coach().GetClub(), nullptr);
}

TEST_F(CoachClubTest, FormMovesBetweenOneAndFive) {
    CoachNPCPlayer& player = *Hire().CoachNpcPlayers.back();
    struct Case {
        int result;
        double score;
        int least, most; // the sum after three matches must be between these, on average
    };
    const Case cases[] = {
        {BattleResultType::LOSE, 0, 1, 2}, {BattleResultType::DRAW, 6, 2, 4}, {BattleResultType::WIN, 10, 3, 5}};
    // One match moves the form at random, so its limits are checked after each match but its
    // direction only over 300 runs. For three defeats with a score of 0 the sum must lie between
    // 300 and 600.
    for (const Case& test : cases) {
        int sum = 0;
        constexpr int Runs = 300;
        for (int run = 0; run < Runs; ++run) {
            // Without this a run would start from the form in which the last one ended.
            player.ClearStatus();
            for (int match = 0; match < 3; ++match) {
                PlayerShow show;
                show.state = BattlePlayerState::FIRST;
                show.score = test.score;
                player.BattleSummary(BattleType::LEAGUE, test.result, show);
                ASSERT_GE(player.Status, PlayerStatus::VERY_DOWN);
                ASSERT_LE(player.Status, PlayerStatus::VERY_GOOD);
            }
            sum += player.Status;
        }
        EXPECT_GE(sum, test.least * Runs);
        EXPECT_LE(sum, test.most * Runs);
    }
}

// A good season and a prestigious club raise a footballer's price.
TEST_F(CoachClubTest, PricesFollowTheSeasonAndTheClub) {
    // Gives the same statistics for every league id, so that the test can set a footballer's total
    // score itself.
    struct Leagues : SeasonStatisticsPort {
        const BattleStatisticsHelper* GetSeasonStatistics(int) const override { return &season; }
        BattleStatisticsHelper season;
    } leagues;
    CoachClub& club = *Clubs().front();
    CoachNPCPlayer& player = *club.CoachNpcPlayers.front();
    double price = player.Config.Price, name = club.GetPrestige();
    EXPECT_NEAR(static_cast<double>(player.GetSystemSellPrice()), (name + 0.3) * price, 1);
    EXPECT_EQ(player.GetSeasonShowType(), SeasonAvgShowType::Mediocre);

    // Scores are summed in hundredths: 1600 over the two results added below is an average of 8.
    leagues.season.Add(StatisticsType::Score, club.Id, player.GetID(), 1600);
    club.AddResult(1, 0, BattleResultType::WIN);
    club.AddResult(1, 0, BattleResultType::WIN);
    player.UpdateAvgScore();
    EXPECT_FLOAT_EQ(player.SeasonAvgScore, 8);
    EXPECT_EQ(player.GetSeasonShowText(), Lang::Get(LangID::SeasonAvgScoreExcellentText));
    // The excellent season adds 0.4 to the factor. With a prestige of 0.6 and a price of 1000, the
    // market price is 1.3 * 1000 * 0.9 = 1170, and a talk succeeds at 1.5 * 1000 = 1500.
    EXPECT_NEAR(static_cast<double>(player.GetSystemMarketPrice()), (name + 0.3 + 0.4) * price * 0.9, 2);
    EXPECT_NEAR(static_cast<double>(player.GetCalculationTalkSuccessPrice()), (name + 0.5 + 0.4) * price, 2);
    for (int draw = 0; draw < 100; ++draw) {
        double asked = static_cast<double>(player.MakeMarketPrice()) / static_cast<double>(player.GetSystemSellPrice());
        // The asking price is drawn within a tenth of the system's price. The limits are slightly
        // wider to leave room for rounding.
        EXPECT_GT(asked, 0.899);
        EXPECT_LT(asked, 1.101);
    }
}

TEST_F(CoachClubTest, ARatingHoldsUntilTheNextSeasonsFirstMatch) {
    CoachNPCPlayer& player = *Clubs()[5]->CoachNpcPlayers.front();
    int id = player.GetID();
    player.SeasonAvgScore = 7.5f;
    player.Club->SeasonBegin();
    // The new season has no match yet, so there is nothing to average and the old rating has to
    // stay.
    player.UpdateAvgScore();
    EXPECT_FLOAT_EQ(player.SeasonAvgScore, 7.5f);
    Restart();
    EXPECT_FLOAT_EQ(CoachPlayerManager::Instance().GetNpcPlayer(id)->SeasonAvgScore, 7.5f);
}

TEST_F(CoachClubTest, ALineUpIsRememberedAndGapsAreFilled) {
    CoachClub& club = Hire();
    constexpr int Formation = 3;
    CoachClub::Slots slots = club.GetFormationById(Formation);
    ASSERT_EQ(slots.size(), 11u);
    // Makes the line-up differ from the one the club picks itself. Otherwise the test would pass
    // even if nothing were remembered.
    std::swap(slots[2], slots[3]);
    club.SetLastFormationPlayers(Formation, slots);
    CoachClubManager::Instance().SaveData();
    Restart();
    CoachClub& loaded = *coach().GetClub();
    EXPECT_EQ(loaded.GetLastBattleFormation(), Formation);
    EXPECT_EQ(loaded.GetLastFormationPlayers(), slots);

    auto man = [](int id) { return CoachPlayerManager::Instance().GetNpcPlayer(id); };
    int out = slots[2];
    man(out)->SetHurt();
    CoachClub::Slots next = loaded.GetLastFormationPlayers();
    // Puts the injured man back into the copy and keeps his substitute's id, so that comparing the
    // copy with slots shows whether another place has changed.
    int in = std::exchange(next[2], out);
    ASSERT_NE(in, out);
    EXPECT_EQ(man(in)->GetPositionType(), PlayerPositionType::BACK_FIELD) << "a back must be replaced by a back";
    EXPECT_EQ(next, slots) << "only the injured footballer may be replaced";
    man(in)->DelHP(CoachConst::NPC_FULL_HP);
    EXPECT_EQ(loaded.GetLastFormationPlayers()[2], in) << "stamina must not count";
}

} // namespace
