/*
 * Checks the rules by which clubs, leagues and cups keep form, cards, squads, fixtures, honours
 * and targets. The world reports to its user through ports; Footballer stands behind them and
 * records what arrives. The fixture starts a world with its first season, then a test says who the
 * user is through `model`, `clubId` or UserIn, calls the rules directly and reads the records. The
 * records grow until a test empties them.
 */
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "persistence/Ports.h"
#include "tests/World.h"
#include "world/CareerPort.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::ElementsAre;

namespace {

// A career with a club. It records messages, honours and the results of targets.
class Footballer : public CareerPort, public CompetitionPort, public UserPort {
public:
    // The ports keep this address, so the object must stay where it is while the world is in use.
    Footballer() {
        CareerPort::Set(this);
        CompetitionPort::Set(this);
    }

    // Null means that no man in a squad is the user, which is how each test begins.
    IPlayer* model = nullptr;
    int clubId = 0;
    std::vector<std::string> messages;
    std::vector<int> honors;
    std::vector<bool> targets;

    int GetID() const override { return 100'000'001; }
    bool IsFootballer() const override { return true; }
    int GetClubId() const override { return clubId; }
    int GetSalary() const override { return 0; }
    int GetSalaryBase() const override { return 0; }
    IPlayer* Model() override { return model; }
    void AddMessage(UserMessage message) override { messages.push_back(message.Message); }
    void AddHonor(int id) override { honors.push_back(id); }
    void SettleClubTarget(bool achieved, const std::string&, int) override { targets.push_back(achieved); }
};

class ClubsTest : public testing::Test {
protected:
    ClubsTest() { leagues.InitLeaguesSeason(); }

    // Members are built in this order, and the managers below are reached through Instance(), so
    // the world has to come first. The season starts in the constructor's body, when the user can
    // already receive calls.
    World world;
    Footballer user;
    LeagueManager& leagues = LeagueManager::Instance();
    Club& club = *ClubManager::Instance().GetClub(101101);
};

TEST_F(ClubsTest, SixResultsInARowAreNewsUntilTheRunEnds) {
    // Returns how many messages these matches alone have brought, because the exchange empties the
    // list.
    auto play = [&](int battleType, int result, int times) {
        for (int i = 0; i < times; ++i) club.EndBattle(battleType, result == BattleResultType::WIN, 0, result);
        return std::exchange(user.messages, {}).size();
    };
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::WIN, 5), 0u);
    // The cup has a run of its own: five league wins and three cup wins are not eight in a row.
    // The next two league wins are the sixth and seventh, and each of them is news.
    EXPECT_EQ(play(BattleType::CHAMPIONS_LEAGUE, BattleResultType::WIN, 3), 0u);
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::WIN, 2), 2u);
    club.SeasonEnd(1011, 1); // the run goes on in the next season
    club.SeasonBegin();
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::WIN, 1), 1u);
    leagues.ChangeClubLeague(club, *leagues.GetDomesticLeague(1011), *leagues.GetDomesticLeague(1012));
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::WIN, 1), 0u) << "not all of them were won in this league";
    // These are the league wins 5 + 2 + 1 + 1 = 9, without the three of the cup.
    EXPECT_EQ(club.GetContinousWin(), 9) << "a coach's achievement counts them in any league";
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::DRAW, 1), 0u);
    EXPECT_EQ(play(BattleType::LEAGUE, BattleResultType::LOSE, 7), 2u);
    // Points start again with SeasonBegin: two wins and a draw since then give 3 + 3 + 1 = 7, and
    // the seven defeats add nothing.
    EXPECT_EQ(club.GetScore(), 7);
    EXPECT_EQ(club.CLWinCount, 3);
}

TEST_F(ClubsTest, CardsCostTheNextMatch) {
    NPCPlayer& player = *NpcPlayerManager::Instance().GetNpcPlayer(10110102);
    struct Match {
        int yellowCards;
        bool mayPlayTheNext;
    };
    // Three yellow cards cost a match: 1 + 0 + 1 + 1 = 3 bans him after the fourth match. The
    // fifth is the one he misses, and the count starts again. Then 1 + 2 = 3 bans him once more
    // after the seventh.
    const Match matches[] = {{1, true}, {0, true},  {1, true}, {1, false}, {0, true},
                             {1, true}, {2, false}, {0, true}, {1, true}};
    for (auto [cards, mayPlay] : matches) {
        PlayerShow show;
        show.yellowCard = cards;
        player.BattleSummary(BattleType::LEAGUE, BattleResultType::WIN, show);
        EXPECT_EQ(player.CanPlay(BattleType::LEAGUE), mayPlay ? 0 : Reason::NotPlayBan);
    }
}

TEST_F(ClubsTest, ANewcomerTakesThePlaceOfTheWeakestOfHisLineUnlessThatIsTheUser) {
    NPCPlayer& newcomer = *NpcPlayerManager::Instance().GetNpcPlayer(10110202);
    int line = FindConfig<PositionConfigTable>(newcomer.GetPositionId())->type;
    auto weakest = [&] { return std::ranges::min(club.GetPlayerByPositionType(line), {}, &IPlayer::GetAtkAndDef); };
    size_t squad = club.Players.size();
    // He must be found before the newcomer arrives, since he is no longer in the squad afterwards.
    // The footballer himself lives on and is signed again below.
    IPlayer* leaves = weakest();
    club.AddNpcPlayer(newcomer);
    EXPECT_EQ(club.Players.size(), squad);
    EXPECT_EQ(club.Players.back(), &newcomer);
    EXPECT_EQ(club.GetPlayer(leaves->GetID()), nullptr);
    // The weakest of the line is now the user, so nobody makes room and the squad grows by one.
    user.model = weakest();
    club.AddNpcPlayer(*leaves);
    EXPECT_EQ(club.Players.size(), squad + 1);
}

TEST_F(ClubsTest, NoTwoMenOfASquadHaveTheSameNumber) {
    // GetShirts follows the order of Players, so a man's place in the squad is also the place of
    // his number.
    auto shirtOf = [&](const IPlayer& player) {
        auto place = std::ranges::find(club.Players, &player) - club.Players.begin();
        return club.GetShirts()[static_cast<size_t>(place)];
    };
    for (const IPlayer* player : club.Players) EXPECT_EQ(shirtOf(*player), player->Num());

    NPCPlayer& newcomer = *NpcPlayerManager::Instance().GetNpcPlayer(10110202);
    auto namesake = std::ranges::find(club.Players, newcomer.Num(), &IPlayer::Num);
    ASSERT_NE(namesake, club.Players.end());
    IPlayer& first = **namesake;
    // Added directly, because AddNpcPlayer could send away the very man who has the same number.
    // The one who stands earlier in the squad keeps it, and the other gets a number from 12
    // upwards.
    club.Players.push_back(&newcomer);
    EXPECT_EQ(shirtOf(first), first.Num());
    EXPECT_GE(shirtOf(newcomer), 12);
    user.model = &newcomer; // the user's footballer always keeps his number
    EXPECT_EQ(shirtOf(newcomer), newcomer.Num());
    EXPECT_GE(shirtOf(first), 12);
    std::vector<int> shirts = club.GetShirts();
    EXPECT_EQ(std::set<int>(shirts.begin(), shirts.end()).size(), club.Players.size());
}

TEST_F(ClubsTest, ASeasonsFixturesAreThoseOfLeagueAndCupByDate) {
    ChampionsLeague& cup = *leagues.GetChampionsLeague();
    EXPECT_EQ(leagues.MakeChampionsLeagueRank(club), Lang::Get(LangID::None));
    cup.NewSeason();
    ClubBase& guest = *cup.Clubs.front().second;
    auto fixtures = leagues.GetSeasonCourse(guest);
    // Besides 38 league matches there are 6 in a group of four: three opponents, each at home and
    // away.
    EXPECT_EQ(fixtures.size(), 38u + 6u);
    EXPECT_TRUE(std::ranges::is_sorted(fixtures, {}, &BattleMiniData::Time));
    EXPECT_EQ(leagues.MakeChampionsLeagueRank(guest), Lang::Get(LangID::GroupStateText));

    struct Case {
        int rank, state;
        LangID text;
    };
    // The rank alone does not decide the text. Rank 4 stands for a semifinalist while the
    // semifinals are on, and for one of the top four once the final is due.
    for (const Case& c : {Case{4, CLSeasonState::SEMIFINALS, LangID::SemifinalsStateText},
                          {4, CLSeasonState::FINALS, LangID::TopFour},
                          {16, CLSeasonState::ELIMINATION_16_IN_8, LangID::Top16StateText},
                          {2, CLSeasonState::FINALS, LangID::FinalsStateText},
                          {2, CLSeasonState::END, LangID::RunnerUp}}) {
        guest.CLRank = c.rank;
        EXPECT_EQ(guest.MakeChampionsLeagueRankImpl(c.state), Lang::Get(c.text)) << c.rank << ' ' << c.state;
    }
}

TEST_F(ClubsTest, PagingThroughTheLeaguesWrapsAround) {
    int last = static_cast<int>(leagues.GetNormalLeagues().size()) - 1;
    int none = leagues.GetLeagueIndex(LeagueType::CHAMPIONS_LEAGUE_RESERVE);
    // An index that belongs to no normal league leads back to the last league and forward to the
    // first.
    for (auto [from, before, after] : {std::tuple(0, last, 1), {last, last - 1, 0}, {none, last, 0}}) {
        EXPECT_EQ(leagues.GetPreLeagueIndex(from), before) << from;
        EXPECT_EQ(leagues.GetNextLeagueIndex(from), after) << from;
    }
}

// Each case has its own league. Without matches all clubs are level, so the order of the table is known and the season
// can end.
TEST_F(ClubsTest, AwardsNeedTwentyMatchesForAClubNearTheTop) {
    struct Case {
        int league, rank, matches;
        double rating;
        std::vector<int> honors;
    };
    constexpr int Best = HonorId::LEAGUE_MVP, Team = HonorId::BEST_TEAM, Boot = HonorId::GOLDEN_BOOT_AWARD;
    GameTime::NowTime += 364 * int64_t{86400};
    // Best and Team need one of the first six places and 20 matches: rank 6 with 20 gets them, but
    // rank 7 with 25 and rank 6 with 19 do not. A rating of 7 is too low for them even in first
    // place. Boot depends on goals, 3 against a team-mate's 2. The honours 103 and 101 come with
    // first place.
    for (const Case& c : {Case{1011, 1, 25, 10, {103, Best, Team, Boot}},
                          {1012, 1, 25, 7, {101, Boot}},
                          {1021, 6, 20, 10, {Best, Team, Boot}},
                          {1031, 7, 25, 10, {Boot}},
                          {1041, 6, 19, 10, {Boot}}}) {
        League& league = *leagues.GetDomesticLeague(c.league);
        league.UpdateRank();
        ClubBase& his = *league.GetRankList(20)[static_cast<size_t>(c.rank) - 1];
        his.UserIn = true;
        user.clubId = his.Id;
        BattleStatisticsHelper& statistics = league.NowSeason->StatisticsHelper;
        statistics.Add(StatisticsType::Goal, his.Id, user.GetID(), 3);
        statistics.Add(StatisticsType::Goal, his.Id, his.Players.front()->GetID(), 2);
        statistics.Add(StatisticsType::PlayingCount, his.Id, user.GetID(), c.matches);
        // The statistics take the sum of the ratings, not their average: 10 in 25 matches is 250.
        statistics.AddUserPlayerScore(his.Id, c.rating * c.matches);
        league.CheckSeasonEnd();
        EXPECT_EQ(std::exchange(user.honors, {}), c.honors) << c.league;
        // The next case chooses another club, and this one must not count as the user's any
        // longer.
        his.UserIn = false;
    }
}

TEST_F(ClubsTest, TheGoldenBootOfAWorldCupNeedsTheMostGoals) {
    GameTime::SetTime(TimeStamp::GetUnixTime("20260401"));
    WorldCupLeague& cup = leagues.StartWorldCup();
    const ClubBase& team = *cup.NowSeason->Teams.begin()->second.Club;
    BattleStatisticsHelper& statistics = cup.NowSeason->StatisticsHelper;
    statistics.Add(StatisticsType::Goal, team.Id, team.Players.front()->GetID(), 7);
    // With 6 goals the user is behind the other man's 7 and gets nothing. The second pass adds 6
    // more, and 12 beat 7. The honours are not emptied in between, so the count covers both
    // passes.
    for (int boots : {0, 1}) {
        statistics.Add(StatisticsType::Goal, team.Id, user.GetID(), 6);
        cup.SeasonEnd();
        EXPECT_EQ(std::ranges::count(user.honors, int{HonorId::THE_WORLD_CUP_GOLDEN_BOOT}), boots);
    }
}

TEST_F(ClubsTest, AMatchCountsForTheFootballerEvenWithoutARating) {
    League& league = *leagues.GetDomesticLeague(club.LeagueId);
    user.model = club.Players.front();
    PlayerLeagueBattle match(1, club, *league.GetRankList(20).back(), league.Lid, league.GetNowSeasonId(), 1);
    BattlePlayer& man = *match.HomeClub.GetPlayer(user.model->GetID());
    // Coming on as a substitute counts as a match and staying out does not, so the two calls give
    // 1 together.
    for (int state : {BattlePlayerState::SUBSTITUTE_PLAYING, BattlePlayerState::NOT_PLAYING}) {
        man.state = state;
        league.StatisticsAllPlayer({&man});
    }
    EXPECT_EQ(league.GetStatisticsHelper()->GetPlayerCount(StatisticsType::PlayingCount, man.GetID()), 1);
}

TEST_F(ClubsTest, TheBoardJudgesASeasonByTheOneBefore) {
    club.UserIn = true;
    // There is no season before this one to measure by, so the board reports nothing.
    club.CheckSeasonTargetAchieve();
    EXPECT_TRUE(user.targets.empty());
    club.LastSeasonLid = club.LeagueId;
    club.LastSeasonRank = 10;
    const ClubTargetConfig* target = club.GetSeasonTarget();
    ASSERT_NE(target, nullptr);
    // Reaching exactly the target rank is a success, and one place below it is a failure.
    for (int miss : {0, 1}) {
        club.Rank = target->GetTargetRank(club.LastSeasonRank) + miss;
        club.CheckSeasonTargetAchieve();
    }
    EXPECT_THAT(user.targets, ElementsAre(true, false));
    club.SeasonEnd(club.LeagueId, 1);
    EXPECT_EQ(std::pair(club.JudgedTargetId, club.JudgedLastRank), std::pair(target->id, 10))
        << "the judged target must be known until the next season begins";
    club.SeasonBegin();
    EXPECT_EQ(club.JudgedTargetId, 0);
}

} // namespace
