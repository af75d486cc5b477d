/*
 * Tests how world honours are announced, given and counted for the user. Each test plans an honour
 * through a config table, lets days pass, and reads what the honour manager has put into
 * ResultReports: the notice stands at place 0 and, a day later, the reward at place 1. The clock,
 * the reports and the managers are shared single instances, so loops that read those fixed places
 * clear the reports before each round.
 */
#include "career/results/ResultReports.h"
#include "data/constants/HonorId.h"
#include "player/club/UserClubManager.h"
#include "player/honours/PlayerHonors.h"
#include "player/person/UserStatisticsManager.h"
#include "tests/player/CareerTest.h"

#include <set>

using namespace Kickvale;

namespace {

class WorldHonorTest : public CareerTest {
protected:
    WorldHonorTest() { LeagueManager::Instance().InitLeaguesSeason(); }

    // Sets one honour that is announced tomorrow and given the day after, both at midnight.
    void Plan(int honorId, PairList candidates) {
        // Both times count from the present clock, so a test must set its date before it calls
        // Plan. Planned on 30 December, an honour is announced on the 31st and given on 1 January.
        int64_t now = GameTime::NowTime;
        ConfigManger::Instance().SetTable<WorldHonorConfigTable>(
            {{{1}, 2026, honorId, now + GameConst::DAY, now + 2 * GameConst::DAY, candidates, 1}});
        honors.LoadConfig(PlayerHonors::Rules());
    }
    void PassDay() {
        // The check gets the time before and after the step, so the old one must be read before
        // NewDay moves the clock.
        int64_t before = GameTime::NowTime;
        GameTime::NewDay();
        honors.CheckAllHonor(before, GameTime::NowTime);
    }
    template <class Properties>
    Properties Reported(size_t place) {
        // A missing report or one of another kind throws here, which fails the test at once.
        return std::any_cast<Properties>(ResultReports::Instance().GetWorldHonors().at(place).Data);
    }

    // The strongest footballer of each of the first `count` clubs.
    PairList Strongest(size_t count) {
        // Each club must have a player. With fewer clubs than `count` the list is simply shorter.
        PairList found;
        for (const Club* club : ClubManager::Instance().GetClubs())
            if (found.size() < count) found.emplace_back(club->Players.front()->GetID(), 1);
        return found;
    }

    WorldHonorManager& honors = WorldHonorManager::Instance();
};

TEST_F(WorldHonorTest, EachHonourIsAnnouncedOnceAndGivenOnceToOneOfItsCandidates) {
    Plan(HonorId::WORLD_PLAYER, Strongest(5));
    PassDay();
    auto notice = Reported<WorldHonorNoticeProperties>(0);
    EXPECT_FALSE(notice.UserIn);
    // The set drops repeated names, so 3 means three different names out of the five candidates.
    EXPECT_EQ(std::set(notice.NameList.begin(), notice.NameList.end()).size(), 3u);

    honors.LoadConfig(PlayerHonors::Rules()); // as when the career is left and entered again
    for (int day = 0; day < 3; ++day) PassDay();
    ASSERT_LE(ResultReports::Instance().GetWorldHonors().size(), 3u);
    auto reward = std::any_cast<WorldHonorRewardProperties>(ResultReports::Instance().GetWorldHonors().back().Data);
    // The reward holds an id but the notice is searched by name, so the name has to be looked up.
    std::string winner = NpcPlayerManager::Instance().GetNpcPlayer(reward.PlayerId)->Name();
    EXPECT_NE(std::ranges::find(notice.NameList, winner), notice.NameList.end());
}

TEST_F(WorldHonorTest, TheUserTakesOnePlaceOfThree) {
    // The table does not list the user; being the best player of this league is what brings him
    // among the candidates.
    LeagueManager::Instance().GetLeague(1011)->MvpPlayerId = user.Model->GetID();
    std::set<ptrdiff_t> places;
    // A round takes just two days. It counts as a year because each plan brings a new
    // announcement.
    for (int year = 0; year < 3; ++year) {
        ResultReports::Instance().Clear();
        Plan(HonorId::WORLD_PLAYER, Strongest(5));
        PassDay();
        auto notice = Reported<WorldHonorNoticeProperties>(0);
        EXPECT_TRUE(notice.UserIn);
        EXPECT_EQ(notice.NameList.size(), 3u);
        EXPECT_EQ(std::ranges::count(notice.NameList, user.Model->Name()), 1);
        PassDay();
    }
    EXPECT_EQ(user.StatisticsManager->PackData().ContinuousWorldPlayerCandidate, 3);
    EXPECT_THAT(AchievementManager::Instance().PopList,
                testing::Contains(int{AchievementId::ContinuousCandidateOfWorldPlayer}));
    EXPECT_EQ(user.StatisticsManager->PackData().WorldPlayer, 0)
        << "a footballer without titles must not win this award";
}

TEST_F(WorldHonorTest, ACandidateWithTheUsersNameIsNotTakenForHim) {
    LeagueManager::Instance().GetLeague(1011)->MvpPlayerId = user.Model->GetID();
    // Two candidates and the user fill the three places exactly, so the result does not depend on
    // the draw. The shared name leaves the ids as the one way to tell the two men apart.
    PairList two = Strongest(2);
    user.Model->SetName(NpcPlayerManager::Instance().GetNpcPlayer(two.front().first)->Name());
    Plan(HonorId::WORLD_PLAYER, two);
    PassDay();
    EXPECT_THAT(Reported<WorldHonorNoticeProperties>(0).IdList,
                testing::UnorderedElementsAre(user.Model->GetID(), two[0].first, two[1].first));
}

// The award is given in January, after the year of the cup, and again in the January of the next cup's year.
TEST_F(WorldHonorTest, AWorldCupAloneDoesNotMakeHimWorldFootballer) {
    GameTime::SetTime(TimeStamp::GetUnixTime("20260401"));
    WorldCupLeague& cup = LeagueManager::Instance().StartWorldCup();
    cup.GoldBootPlayerId = cup.MvpPlayerId = user.Model->GetID();
    cup.LastChampionTeamId = user.Model->NationTeamId;
    GameTime::SetTime(TimeStamp::GetUnixTime("20300108"));
    Plan(HonorId::WORLD_PLAYER, Strongest(5));
    PassDay();
    EXPECT_FALSE(Reported<WorldHonorNoticeProperties>(0).UserIn) << "that cup was four years ago";
    // The order matters: the title set in the second round stays set, so the round without it must
    // come first.
    for (bool isBestOfContinent : {false, true}) {
        if (isBestOfContinent) LeagueManager::Instance().GetChampionsLeague()->MvpPlayerId = user.Model->GetID();
        ResultReports::Instance().Clear();
        GameTime::SetTime(TimeStamp::GetUnixTime("20261230"));
        Plan(HonorId::WORLD_PLAYER, Strongest(5));
        PassDay();
        PassDay();
        EXPECT_TRUE(Reported<WorldHonorNoticeProperties>(0).UserIn);
        EXPECT_EQ(Reported<WorldHonorRewardProperties>(1).UserIn, isBestOfContinent);
        // The count is compared with a bool: 0 after the first round, 1 after the second.
        EXPECT_EQ(user.StatisticsManager->PackData().WorldPlayer, isBestOfContinent);
    }
}

TEST_F(WorldHonorTest, AManOfTheUsersClubNeverWinsTheDraw) {
    user.ClubManager->FirstGiveClub();
    int clubMate = 0;
    // The last player who is not the user remains.
    for (const IPlayer* player : user.ClubManager->Club->Players)
        if (player->GetID() != user.Model->GetID()) clubMate = player->GetID();
    PairList candidates = Strongest(1);
    int other = candidates.front().first;
    // If he took part, 1000 against 1 would favour him strongly, so twenty rounds without him are
    // no luck.
    candidates.emplace_back(clubMate, 1000);
    for (int year = 0; year < 20; ++year) {
        ResultReports::Instance().Clear();
        Plan(HonorId::EUROPE_MVP, candidates);
        PassDay();
        PassDay();
        EXPECT_EQ(Reported<WorldHonorRewardProperties>(1).PlayerId, other);
    }
}

TEST_F(WorldHonorTest, TheGoldenBootGoesToTheMostGoalsOfAllLeagues) {
    // No candidates are given, as they come from the goals scored below.
    Plan(HonorId::EUROPE_GOLDEN_BOOT_AWARD, {});
    int late = 10211203, early = 10110610, me = user.Model->GetID();
    auto score = [](int league, int player, int goals) {
        LeagueBase& in = *LeagueManager::Instance().GetLeague(league);
        in.AddStatistics(StatisticsType::Goal, in.GetNowSeasonId(), 0, player, goals);
    };
    // Both men reach 30, one in a single league and the other with 20 + 10 in two, so this also
    // tests a tie.
    score(1011, early, 30);
    score(1021, late, 20);
    score(1031, late, 10);
    score(1012, me, 90); // this league does not count
    PassDay();
    EXPECT_EQ(Reported<WorldHonorNoticeProperties>(0).NameList.size(), 2u);
    PassDay();
    EXPECT_EQ(Reported<WorldHonorRewardProperties>(1).PlayerId, early);

    Plan(HonorId::EUROPE_GOLDEN_BOOT_AWARD, {});
    // One goal more than the 30 of the others decides it for the user.
    score(1041, me, 31);
    PassDay();
    PassDay();
    EXPECT_EQ(user.StatisticsManager->PackData().EuropeGoldenBoot, 1);
}

} // namespace
