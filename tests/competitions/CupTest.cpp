/*
 * Plays cup seasons of clubs and of nations and checks that draws, results, final ranks and saves
 * agree. The long test lives through twenty years day by day; now and then it packs the world,
 * loads it into a new one and demands an identical pack. The short tests build a single season
 * with Draw, from clubs that strain the rules of the draw or with chosen results in a group. The
 * managers belong to the current World, so references to them must not outlive it.
 */
#include "competitions/continental/PlayerCLSeason.h"
#include "data/common/TimeStamp.h"
#include "framework/Record.h"
#include "persistence/records/PlayerRecord.h"
#include "tests/CupRecords.h"
#include "tests/World.h"

#include <set>

using namespace Kickvale;

namespace {

// The part of a save that contains the world.
std::string Pack() {
    LeagueManager& leagues = LeagueManager::Instance();
    Record record;
    record.Leagues = leagues.PackData();
    record.LeagueManagerSaveData = leagues.PackChampionsLeagueData();
    record.WCLSaveData = leagues.PackWorldCupData();
    record.ClubManagerData = ClubManager::Instance().PackData();
    record.NationalTeamManagerData = NationalTeamManager::Instance().PackData();
    return Tavo::PackRecord(record);
}

// Ends the world and loads it from its save, on the same day.
void Reload(std::optional<World>& world) {
    // A new world starts with the clubs in their first leagues. Their present leagues are noted
    // here, and the clubs are moved there before the leagues load their own data.
    std::map<int, int> leagueOf;
    for (const Club* club : ClubManager::Instance().GetClubs()) leagueOf[club->Id] = club->LeagueId;
    // The old world must be packed before it is ended below.
    auto record = Tavo::UnpackRecord<Record>(Pack());
    int64_t now = GameTime::NowTime;
    // The new seed comes from the old generator, so a run can be repeated from its first seed,
    // reloads included.
    uint64_t seed = engine::Random::Bits();
    world.reset();
    world.emplace(seed);
    GameTime::SetTime(now);
    LeagueManager& leagues = LeagueManager::Instance();
    for (Club* club : ClubManager::Instance().GetClubs())
        if (int league = leagueOf[club->Id]; league != club->LeagueId)
            leagues.ChangeClubLeague(*club, *leagues.GetDomesticLeague(club->LeagueId),
                                     *leagues.GetDomesticLeague(league));
    leagues.LoadData(record.Leagues);
    leagues.LoadChampionsLeagueData(*record.LeagueManagerSaveData);
    leagues.LoadWorldCupLeagueData(*record.WCLSaveData);
    ClubManager::Instance().LoadData(*record.ClubManagerData);
    NationalTeamManager::Instance().LoadData(*record.NationalTeamManagerData);
}

void CheckDraw(const CupSeason& season) {
    // In a set, a team that was drawn twice counts once, and the total falls short of 32.
    std::set<int> drawn;
    for (const GroupBase& group : season.GetGroupStage().Groups) {
        EXPECT_EQ(group.TeamList.size(), 4u);
        for (const CupTeam* team : group.TeamList) drawn.insert(team->Id());
    }
    EXPECT_EQ(drawn.size(), 32u);
    EXPECT_EQ(season.Teams.size(), 32u);
}

// In each tie the side with more goals must have the better final rank.
void CheckKnockouts(const CupSeason& season) {
    std::map<std::pair<int, int>, int> lead; // goals of the club with the lower id, less those of the other
    for (const auto& [id, round] : season.GetEliminationStage().Courses)
        for (const auto& [battleId, battle] : round.BattleDic) {
            // Both legs of a tie are added under one key. If club 5 beats club 9 at home by 2:1,
            // that is +1. If 9 wins the return at home by 3:1, its +2 is subtracted and -1
            // remains, so 9 must have the better rank.
            int difference = battle.HomeGoal - battle.AwayGoal;
            if (battle.HomeId < battle.AwayId) lead[{battle.HomeId, battle.AwayId}] += difference;
            else lead[{battle.AwayId, battle.HomeId}] -= difference;
        }
    // Sixteen teams play 8 + 4 + 2 + 1 = 15 ties; a match for third place adds another.
    EXPECT_GE(lead.size(), 15u);
    for (auto [pair, difference] : lead) {
        int first = season.Teams.at(pair.first).GetRank(), second = season.Teams.at(pair.second).GetRank();
        EXPECT_NE(difference, 0);
        EXPECT_EQ(difference > 0, first < second) << season.Id << ": " << pair.first << " and " << pair.second;
    }
}

// `days` is the number of match days that must have been played. `expectedRanks` says how many
// teams share each final rank, as those who go out in the same round are ranked alike; its counts
// add up to 32.
void CheckFinished(const CupSeason& season, size_t days, const std::map<int, int>& expectedRanks) {
    size_t played = 0;
    for (const CupStage* stage :
         std::initializer_list<const CupStage*>{&season.GetGroupStage(), &season.GetEliminationStage()})
        for (const auto& [id, round] : stage->Courses) {
            EXPECT_NE(round.GetRoundTitle(), "");
            played += round.IsPlayed();
            for (const auto& [battleId, battle] : round.BattleDic)
                EXPECT_TRUE(battle.IsPlayed()) << round.GetRoundTitle();
        }
    EXPECT_EQ(played, days);
    std::map<int, int> ranks;
    for (const auto& [id, team] : season.Teams) ++ranks[team.GetRank()];
    EXPECT_EQ(ranks, expectedRanks);
    ASSERT_TRUE(season.GetChampion());
    EXPECT_EQ(season.GetChampion()->GetRank(), 1);
    CheckDraw(season);
    CheckKnockouts(season);
    CheckCupRecords(LeagueManager::Instance(), season);
}

class CupYearsTest : public testing::TestWithParam<int> {};

TEST_P(CupYearsTest, EveryDayIsPlayedEveryYearHasItsChampionsAndASaveChangesNothing) {
    std::optional<World> world(std::in_place, GetParam());
    LeagueManager::Instance().InitLeaguesSeason();
    int continentalCups = 0, worldCups = 0;
    for (int day = 0; day < 20 * 365; ++day) {
        world->NewDay();
        std::string date = GameTime::GetDateString(GameTime::NowTime);
        // Saves are tried on random days, about three times a year, and on each 1 July, when the
        // clubs for the next continental cup have been chosen.
        if (engine::Random::Range(0, 120) == 0 || date == "07/01") {
            std::string before = Pack();
            Reload(world);
            EXPECT_EQ(Pack(), before) << GameTime::GetNowTimeDate();
        }
        // Fetched after the reload, which replaces the managers.
        const ChampionsLeague& cup = *LeagueManager::Instance().GetChampionsLeague();
        const WorldCupLeague& worldCup = *LeagueManager::Instance().GetWorldCupLeague();
        if (date == "06/30" && cup.NowSeason) {
            ++continentalCups;
            // Six of the 13 days belong to the groups and seven to the knockouts: two for each
            // round before the final, and one for the final.
            CheckFinished(*cup.NowSeason, 13, {{1, 1}, {2, 1}, {4, 2}, {5, 4}, {16, 8}, {32, 16}});
            EXPECT_NE(cup.MvpPlayerId, 0);
            EXPECT_EQ(cup.ChampClub, cup.NowSeason->GetChampion()->Club);
            for (const GroupBase& group : cup.NowSeason->GetGroupStage().Groups) {
                // insert reports false for a country that is in the group already. Clubs with
                // country 0 are exempt.
                std::set<int> countries;
                for (const CupTeam* club : group.TeamList)
                    EXPECT_TRUE(club->Club->Country() == 0 || countries.insert(club->Club->Country()).second);
            }
        }
        if (date == "07/01") {
            EXPECT_TRUE(!cup.ChampClub || cup.Clubs.contains(cup.ChampClub->Id));
            for (const League* league : LeagueManager::Instance().GetNormalLeagues())
                for (const ClubBase* club : league->GetRankList(league->GetConfig()->ChampionsLeaguePlaces))
                    EXPECT_TRUE(cup.Clubs.contains(club->Id)) << club->Name;
        }
        if (date == "07/01" && GameTime::IsWorldCupYear()) {
            for (const GroupBase& group : worldCup.NowSeason->GetGroupStage().Groups) {
                // Tuples are compared from left to right, so points decide first, then goal
                // difference, then goals.
                EXPECT_TRUE(std::ranges::is_sorted(group.TeamList, std::greater(), [](const CupTeam* team) {
                    return std::tuple(team->GetScore(), team->GroupGoalDiff(), team->TotalGroupGetGoal());
                }));
                EXPECT_EQ(group.TeamList.back()->GroupRank, 4);
            }
        }
        if (date == "07/31" && GameTime::IsWorldCupYear()) {
            ++worldCups;
            // A match for third place separates ranks 3 and 4, whereas two clubs share rank 4 in
            // the continental cup.
            CheckFinished(*worldCup.NowSeason, 8, {{1, 1}, {2, 1}, {3, 1}, {4, 1}, {8, 4}, {16, 8}, {32, 16}});
            EXPECT_EQ(worldCup.LastChampionTeamId, worldCup.NowSeason->GetChampion()->Id());
            EXPECT_NE(worldCup.GoldBootPlayerId, 0);
            EXPECT_EQ(worldCup.NowSeason->GetTeam(worldCup.GetHostTeam())->GroupId, 1);
            for (const auto& [id, team] : worldCup.NowSeason->Teams) EXPECT_EQ(team.Club->Players.size(), 23u);
        }
    }
    EXPECT_EQ(continentalCups, 19); // the first year has none
    EXPECT_EQ(worldCups, 5);
}

// The parameter is the seed of the world, so a failure can be repeated with its number.
INSTANTIATE_TEST_SUITE_P(Worlds, CupYearsTest, testing::Values(1, 2, 3));

// Each cup has a table of its own with the nations' chances.
TEST(WorldCupDrawTest, StrongNationsTakePartInNearlyEveryWorldCupOfACareer) {
    World world;
    LeagueManager::Instance().InitLeaguesSeason();
    constexpr int France = 1005, Finland = 1027, Draws = 300;
    // Five cups are tried: 2026, 2030, 2034, 2038 and 2042.
    for (int year = 2026; year < 2045; year += 4) {
        std::map<int, int> timesIn;
        GameTime::SetTime(TimeStamp::GetUnixTime(std::to_string(year) + "0401"));
        // StartWorldCup chooses the nations anew at each call. Out of 300 draws France must be in
        // more than 225 and Finland in fewer than 75.
        for (int draw = 0; draw < Draws; ++draw)
            for (const auto& [id, team] : LeagueManager::Instance().StartWorldCup().NowSeason->Teams) ++timesIn[id];
        EXPECT_GT(timesIn[France], Draws * 0.75) << year;
        EXPECT_LT(timesIn[Finland], Draws * 0.25) << year;
    }
}

class CupDrawTest : public testing::Test {
protected:
    // Draws the groups for `count` clubs of a country.
    CupSeason& Draw(size_t count, int country) {
        ChampionsLeague& cup = *LeagueManager::Instance().GetChampionsLeague();
        // The new season takes the place of the previous one, so a reference from an earlier Draw
        // is no longer valid.
        cup.NowSeason = std::make_unique<PlayerCLSeason>(cup, 1);
        cup.NowSeason->SeasonBegin();
        // `count` is an upper limit; a country with fewer clubs gives a smaller field.
        for (Club* club : ClubManager::Instance().GetClubs())
            if (cup.NowSeason->Teams.size() < count && club->Country() == country) cup.NowSeason->AddTeam(*club);
        cup.NowSeason->BeginGroupStage();
        return *cup.NowSeason;
    }

    World world;
};

// With these clubs the draw cannot keep clubs of one country apart, or fill all groups.
TEST_F(CupDrawTest, GroupsAreDrawnEvenWhenTheRulesCannotBeKept) {
    CheckDraw(Draw(32, 101)); // clubs of one country
    // Three of the 32 places in the groups stay empty.
    CupSeason& few = Draw(29, 0);
    EXPECT_EQ(few.GetGroupStage().GetTeams().size(), 29u);
    GameTime::SetTime(TimeStamp::GetUnixTime("20260120"));
    few.GetGroupStage().UpdateRank(false);
    few.BeginEliminationStage();
    // The day's matches are played before the clock moves on. From 20 January, 150 days reach 18
    // June, by which time there must be a champion.
    for (int day = 0; day < 150; ++day, GameTime::NewDay()) few.BattleByDate(GameTime::NowTime);
    EXPECT_TRUE(few.GetChampion());
}

// In a damaged save, match days have other ids than the keys under which they are stored.
TEST_F(CupDrawTest, MatchDaysWithWrongNumbersArePlayed) {
    Draw(32, 0);
    LeagueManager& leagues = LeagueManager::Instance();
    LeagueManagerSaveData saved = leagues.PackChampionsLeagueData();
    auto& days = saved.ChampionsLeague.NowSeason->GroupStage.CourseRound;
    // With the same number on all days, loading them by RoundID would leave a single one. The
    // comparison of sizes below shows that the stored keys are used instead.
    for (auto& day : days.Values()) day.RoundID = 7;
    leagues.LoadChampionsLeagueData(saved);
    CupSeason& season = *leagues.GetChampionsLeague()->NowSeason;
    ASSERT_EQ(season.GetGroupStage().Courses.size(), days.size());
    for (const auto& [id, day] : days) season.BattleByDate(day.Time);
    EXPECT_TRUE(season.GetGroupStage().CheckEnd());
}

// The clubs of the first group, called A to D in the order of their ids.
class GroupTableTest : public CupDrawTest {
protected:
    // `clubs` is a copy of the group's list, so sorting it assigns the letters and leaves the
    // table alone.
    GroupTableTest() {
        std::ranges::sort(clubs, {}, &CupTeam::Id);
        for (CupTeam* club : clubs) club->Club->CLSeasonBegin();
    }

    // Clubs of other groups are called '-', which no result contains, so their matches end 0:0.
    char NameOf(int id) const {
        auto club = std::ranges::find(clubs, id, &CupTeam::Id);
        return club == clubs.end() ? '-' : static_cast<char>('A' + (club - clubs.begin()));
    }

    // "AB20": A wins 2:0 at home against B. Matches that are not named end 0:0.
    void Play(const std::string& results) {
        for (auto& round : groups.Courses.Values()) {
            round.State = CourseRoundState::BATTLE_END;
            for (BattleMiniData& battle : round.BattleDic.Values()) {
                // The two letters are looked up with the home club first, and the digits follow
                // them: in "AB20" the pair is found at 0, so home is 2 and away is 0. "BA" would
                // be the return match.
                size_t at = results.find({NameOf(battle.HomeId), NameOf(battle.AwayId)});
                int home = at == results.npos ? 0 : results[at + 2] - '0',
                    away = at == results.npos ? 0 : results[at + 3] - '0';
                // Gives 1 for a home win, 0 for a draw and -1 for a defeat; the away club gets the
                // opposite sign.
                int result = (home > away) - (home < away);
                battle.BattleEnd(home, away, false);
                season.GetTeam(battle.HomeId)->Club->AddCLResult(home, away, result);
                season.GetTeam(battle.AwayId)->Club->AddCLResult(away, home, -result);
            }
        }
    }

    // These members depend on each other in this order: the season is drawn first, then its groups
    // and their clubs are read.
    CupSeason& season = Draw(32, 0);
    GroupStageBase& groups = season.GetGroupStage();
    std::vector<CupTeam*> clubs = groups.Groups[0].TeamList;
};

class LevelClubsTest : public GroupTableTest,
                       public testing::WithParamInterface<std::pair<const char*, const char*>> {};

TEST_P(LevelClubsTest, AreRankedByTheirOwnMatchesFirst) {
    auto [results, expected] = GetParam();
    Play(results);
    groups.UpdateRank(false);
    std::string table;
    for (const CupTeam* club : groups.Groups[0].TeamList) table += NameOf(club->Id());
    EXPECT_EQ(table, expected);
}

// In the second case A and B have 7 points each and A won their match, though B's goal difference
// is +2 against 0. In the third both have 9 points and beat each other 1:0, so B's +3 goes before
// A's +1. In the fourth A, B and C have 10 points each. In their own matches they scored 6, 4 and
// 2 goals, which outweighs C's 10:0 against D. With no results at all, the order of ids remains.
constexpr std::pair<const char*, const char*> tables[] = {
    {"", "ABCD"},
    {"AB10 AD01 BC30", "DABC"},                                    // A beat B, but B has more goals
    {"AB10 BA10 AC10 BC30", "BADC"},                               // level in these matches, too: all goals count
    {"AB22 BA22 AC11 CA11 AD10 DA01 BD10 DB01 CD50 DC05", "ABCD"}, // three clubs that only drew against each other
};
INSTANTIATE_TEST_SUITE_P(Groups, LevelClubsTest, testing::ValuesIn(tables));

} // namespace
