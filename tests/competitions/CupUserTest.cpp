/*
 * Plays a career footballer through the World Cup and the continental cup of a simulated world and
 * checks what the cups tell his career. Career answers the cups' questions through two ports and
 * notes their calls in plain lists. The fixture builds the world, PlayUntil moves the calendar,
 * and the tests compare those lists with the ranks and squads that the league code holds. The
 * world must exist before a Career, which binds to one of its footballers. The last two tests play
 * no days: they check how a season is measured against the record and how it is uploaded.
 */
#include "competitions/cups/CupRanking.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/constants/EventConfig.h"
#include "world/CareerPort.h"
#include "framework/EventManager.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/RecordManager.h"
#include "tests/World.h"
#include "tests/Servers.h"
#include "tests/framework/TestRun.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

using namespace Kickvale;
using testing::ElementsAre;

namespace {

// A career whose footballer is one of the world's. It remembers what the cups report.
class Career : public CareerPort, public CompetitionPort {
public:
    // Binds to the world's own footballer, not a copy, so tests can find him in a squad by
    // comparing addresses with &model. The id must belong to an existing footballer, since the
    // result of the lookup is dereferenced at once.
    explicit Career(int playerId) : model(*NpcPlayerManager::Instance().GetNpcPlayer(playerId)) {
        CareerPort::Set(this);
        CompetitionPort::Set(this);
    }

    NPCPlayer& model;
    int level = 600, nation = 0, shirt = 0;
    int bannedIn = 0; // after each of his matches in this competition, a BattleType
    bool playedToday = false;
    int roundsWithoutHim = 0; // of the World Cup
    std::map<int, UserCupRecord> records;
    std::vector<int> honors, ends, battles; // by league id
    std::vector<int> messages;              // by type
    std::vector<std::string> reports;       // of his matches

    int GetID() const override { return model.GetID(); }
    std::string Name() const override { return "Ann"; }
    std::string Icon() const override { return "7"; }
    int GetClubId() const override { return model.GetClubId(); }
    int NationTeamId() const override { return nation; }
    bool IsInWorldCup() const override { return shirt != 0; }
    int NationNum() const override { return shirt; }
    void SetNationNum(int num) override { shirt = num; }
    IPlayer* Model() override { return &model; }
    int GetTotalAbilityLevel() const override { return level; }
    // The comparison becomes 1 for the competition in bannedIn and 0 for another, so a ban there
    // lasts one match.
    int RedCardBanCount(int type) const override { return type == bannedIn; }

    void AddMessage(UserMessage message) override {
        messages.push_back(message.Type);
        if (message.Type == MessageType::BATTLE) reports.push_back(std::move(message.Message));
    }
    // Takes back a single ban, so a cup in which he is banned after each of n matches leaves n - 1
    // bans in messages. Without a ban the list stays as it is.
    void CupIsOver() override {
        if (auto ban = std::ranges::find(messages, MessageType::BAN); ban != messages.end()) messages.erase(ban);
    }
    // Takes ownership of the battle but keeps just its league id; the battle is destroyed on
    // return.
    void EndBattle(std::unique_ptr<PlayerBattle> battle) override { battles.push_back(battle->LeagueId); }
    bool HasBattleToday() const override { return playedToday; }
    void AddHonor(int id) override { honors.push_back(id); }
    // A league without a record gives an empty one, and the lookup adds nothing to the map.
    UserCupRecord GetCupRecord(int league) const override {
        auto record = records.find(league);
        return record == records.end() ? UserCupRecord() : record->second;
    }
    void SetCupRecord(int league, const UserCupRecord& record) override { records[league] = record; }
    void CupSeasonEnd(int league, int, int) override { ends.push_back(league); }
    // Shirt 0 is what IsInWorldCup reads as not being in the squad, so a new World Cup begins
    // without him.
    void WorldCupBegin() override { shirt = 0; }
    void WorldCupRoundWithoutUser() override { ++roundsWithoutHim; }
};

// Uses a save folder of its own.
class CupUserTest : public testing::Test {
protected:
    // The world is built after the run has started, and the league seasons need the world, so
    // these steps cannot be swapped. The destructor goes the opposite way and then puts the
    // directory back for whatever test follows.
    CupUserTest() {
        engine::Resources::SetDirectory(_shipped);
        run.Start();
        world.emplace();
        LeagueManager::Instance().InitLeaguesSeason();
    }
    ~CupUserTest() override {
        world.reset();
        run.End();
        engine::Resources::SetDirectory(_shipped);
    }
    // Plays a day before it first looks at the date, so asking for today's date plays on until
    // that date returns. The text must have the form that GetDateString gives, or the loop does
    // not end.
    void PlayUntil(std::string_view date) {
        do world->NewDay();
        while (GameTime::GetDateString(GameTime::NowTime) != date);
    }

private:
    // Declared before run and world, so the directory is read before either of them can change it.
    const std::filesystem::path _shipped = engine::Resources::Directory();

protected:
    TestRun run;
    // Optional, so that the world can begin after run.Start() and end before run.End(), which a
    // plain member could not do.
    std::optional<World> world;
};

TEST_F(CupUserTest, HeIsCalledUpAndPlaysOneWorldCupWithHisNation) {
    constexpr int defender = 10110102, host = 5001; // a host need not qualify
    Career user(defender);
    user.nation = host;
    user.bannedIn = BattleType::WORLD_CUP;
    PlayUntil("05/19");
    LeagueManager& leagues = LeagueManager::Instance();
    NationalTeam& team = *NationalTeamManager::Instance().GetNationalTeam(host);
    // A copy, because the call-up changes team.Players and the checks below need the old order.
    std::vector<IPlayer*> before = team.Players;
    user.level = WCLConst::PlayerCallUpLevel - 1;
    EXPECT_FALSE(leagues.WorldCupCallUpPlayer());
    user.level = WCLConst::PlayerCallUpLevel;
    EXPECT_TRUE(leagues.WorldCupCallUpPlayer());
    EXPECT_EQ(team.Players.size(), before.size());
    EXPECT_EQ(team.Players.back(), &user.model);
    // He takes over the shirt of the man he replaces, so his number finds that man in the old
    // squad.
    auto replaced = std::ranges::find(before, user.shirt, &IPlayer::Num);
    ASSERT_NE(replaced, before.end());
    EXPECT_FALSE(team.GetPlayer((*replaced)->GetID()));

    WCLSaveData saved = leagues.PackWorldCupData();
    leagues.LoadWorldCupLeagueData(saved);
    EXPECT_EQ(team.Players.size(), before.size());
    // The call-up put him at the back, but loading the save puts him in the place of the man he
    // replaced: if that man was at index 4 of the old squad, he is now at index 4.
    EXPECT_EQ(team.Players[static_cast<size_t>(replaced - before.begin())], &user.model);

    PlayUntil("07/31");
    auto battles = std::ranges::count(user.battles, LeagueType::WORLD_CUP);
    EXPECT_GE(battles, 3);
    // Each match brings a ban and CupIsOver removes one, so three matches leave two bans.
    EXPECT_EQ(std::ranges::count(user.messages, MessageType::BAN), battles - 1) << "after the last match no ban comes";
    EXPECT_THAT(user.ends, ElementsAre(LeagueType::WORLD_CUP));
    EXPECT_EQ(user.records[LeagueType::WORLD_CUP].FirstAchievement, team.WCLRank);
    EXPECT_EQ(user.records[LeagueType::WORLD_CUP].Score, CupRanking::GetScore(team.WCLRank));

    leagues.StartWorldCup();
    EXPECT_FALSE(team.UserIn);
    EXPECT_FALSE(leagues.GetWorldCupLeague()->UserIn());
}

TEST_F(CupUserTest, AWorldCupFinalIsShownOnceToWhoPlaysIt) {
    Career user(10110102);
    PlayUntil("07/15");
    // Reads the count and sets it back to 0, so that the check at the end sees just the days after
    // this one.
    EXPECT_EQ(std::exchange(user.roundsWithoutHim, 0), 3);
    CupSeason& cup = *LeagueManager::Instance().GetWorldCupLeague()->NowSeason;
    // Later unplayed rounds overwrite earlier ones, so nation ends as the home side of the last
    // round in the map.
    for (const auto& [id, round] : cup.GetEliminationStage().Courses)
        if (!round.IsPlayed()) user.nation = round.BattleDic.begin()->second.HomeId; // the final comes last
    // Puts him straight into the finalist's squad, without the call-up and its demand on his
    // level.
    static_cast<NationalTeam&>(*cup.GetTeam(user.nation)->Club).AddUser(user.model);
    PlayUntil("07/19");
    EXPECT_EQ(std::ranges::count(user.battles, LeagueType::WORLD_CUP), 1);
    EXPECT_EQ(user.roundsWithoutHim, 0);
}

TEST_F(CupUserTest, AfterAMatchForHisCountryNoTextNamesAClub) {
    Career user(10110102);
    Club &own = *user.model.Club, &other = *ClubManager::Instance().GetClub(GameConst::FIRST_CLUB_ID);
    // The battles are built directly from two clubs, so no World Cup has to be under way; the
    // league type alone makes them matches for his country.
    for (int match = 0; match < 200; ++match)
        PlayerWCLBattle(match, own, other, LeagueType::WORLD_CUP, 0, 1).BeginBattle();
    // Not every match needs to bring a report, but without this check an empty list would let the
    // loop below pass.
    EXPECT_GT(std::ssize(user.reports), 100);
    for (const std::string& report : user.reports) EXPECT_THAT(report, Not(testing::HasSubstr(own.Name)));
}

TEST_F(CupUserTest, HisClubsWayThroughTheContinentalCupIsReportedRoundByRound) {
    struct Way {
        int battles, decisions;
    };
    // Keyed by the club's final rank. Six group matches and one decision give {6, 1} for rank 32;
    // each further round of two legs adds two matches and a decision, so rank 5 has 6 + 2 + 2 = 10
    // and 3. The final is a single match, 12 + 1 = 13, whether it is won or lost. A rank that is
    // not listed makes at() throw.
    const std::map<int, Way> ways = {{32, {6, 1}}, {16, {8, 2}}, {5, {10, 3}},
                                     {4, {12, 4}}, {2, {13, 5}}, {1, {13, 5}}};
    constexpr int OfStrongClub = 10110102, OfWeakClub = 10531002;
    for (int footballer : {OfStrongClub, OfWeakClub}) {
        // Made anew for each footballer, so the lists start empty.
        Career user(footballer);
        user.bannedIn = BattleType::CHAMPIONS_LEAGUE;
        Club& club = *user.model.Club;
        club.UserIn = true;
        LeagueManager::Instance().GetChampionsLeague()->ChampClub = &club; // so that it need not qualify
        // Two steps make a whole season: the first reaches 1 July, the second goes on to 30 June
        // of the next year. A single call for 30 June could stop before the season has begun.
        PlayUntil("07/01");
        PlayUntil("06/30");
        const Way& way = ways.at(club.CLRank);
        auto count = [&](int type) { return std::ranges::count(user.messages, type); };
        EXPECT_EQ(std::ranges::count(user.battles, LeagueType::CHAMPIONS_LEAGUE), way.battles);
        EXPECT_EQ(count(MessageType::CHAMPIONS_LEAGUE_UPGRADE), way.decisions);
        EXPECT_EQ(count(MessageType::BAN), way.battles - 1) << "after the last match no ban comes";
        EXPECT_THAT(user.ends, ElementsAre(LeagueType::CHAMPIONS_LEAGUE));
        EXPECT_EQ(user.records[LeagueType::CHAMPIONS_LEAGUE].Score, CupRanking::GetScore(club.CLRank));
        // Releases the club, so that it does not still count as the user's when the second
        // footballer has his turn.
        club.UserIn = false;
    }
}

// Many draws, so that luck does not decide the result.
TEST_F(CupUserTest, AUserWhoIsCalledUpReplacesACheapFootballer) {
    PlayUntil("04/01");
    auto price = [](const IPlayer* player) {
        return WCLNpcPlayerManager::Instance().GetNpcPlayer(player->GetID())->Config.Price;
    };
    // The second number is an exclusive bound on the place in the price list: with 1 the very
    // cheapest man must go, with 3 it may be any of the three cheapest.
    for (auto [footballer, cheapest] : {std::pair(10110101, 1), std::pair(10110102, 3)}) {
        Career user(footballer);
        bool keeper = user.model.GetPositionId() == PositionId::GK;
        for (const auto& [id, entry] : LeagueManager::Instance().GetWorldCupLeague()->NowSeason->Teams) {
            auto& team = static_cast<NationalTeam&>(*entry.Club);
            std::vector<IPlayer*> squad = team.Players;
            EXPECT_TRUE(team.AddUser(user.model));
            // Keeps goalkeepers if he is one and outfield players otherwise, since he is to
            // replace a man of his own kind.
            std::erase_if(squad, [&](auto* player) { return (player->GetPositionId() == PositionId::GK) != keeper; });
            std::ranges::stable_sort(squad, {}, price);
            auto gone = std::ranges::find_if(squad, [&](auto* player) { return !team.GetPlayer(player->GetID()); });
            EXPECT_LT(gone - squad.begin(), cheapest) << team.Name;
            // He was added at the back, so writing the lost man there restores the squad, and the
            // next footballer meets a full team again.
            team.Players.back() = *gone;
            team.UserIn = false;
        }
    }
}

TEST_F(CupUserTest, ACupsMatchesArePlayedADayLaterWhenHisClubPlaysInTheLeague) {
    Career user(10110102);
    LeagueManager::Instance().GetChampionsLeague()->NewSeason();
    const CupStage& groups = LeagueManager::Instance().GetChampionsLeague()->NowSeason->GetGroupStage();
    // The cup asks HasBattleToday, and while the answer stays yes its first round waits; the round
    // is played on the first day after the answer changes.
    user.playedToday = true;
    PlayUntil("09/17");
    EXPECT_EQ(groups.NowRoundId, 0);
    user.playedToday = false;
    world->NewDay();
    EXPECT_EQ(groups.GetRoundById(groups.NowRoundId)->RoundName, 1);
    PlayUntil("10/01");
    EXPECT_EQ(groups.GetRoundById(groups.NowRoundId)->RoundName, 2);
}

TEST_F(CupUserTest, RecordsCompareTitlesThenGoalsThenAssists) {
    Career user(10110102);
    struct Case {
        int champion, goal, assist;
        bool better;
    };
    // The record to beat is 1 title, 5 goals and 3 assists. {0, 9, 9} fails on titles despite its
    // goals, {2, 4, 0} wins on titles despite fewer, and the equal {1, 5, 3} still replaces the
    // old name.
    const Case cases[] = {{0, 9, 9, false}, {1, 4, 9, false}, {1, 5, 2, false}, {2, 5, 2, true},
                          {1, 5, 3, true},  {1, 6, 0, true},  {2, 4, 0, true}};
    RecordManager& records = RecordManager::Instance();
    for (const Case& test : cases) {
        // Set again for each case, because a better season overwrites the record.
        records.Set(&SaveConfig::CLChampionCount, 1);
        records.Set(&SaveConfig::CLGoalCount, 5);
        records.Set(&SaveConfig::CLAssistCount, 3);
        records.Set(&SaveConfig::CLPlayerName, "Old");
        // The record takes goals, assists and titles in that order, unlike Case, which begins with
        // the titles.
        CupRanking::UpdateRecord(LeagueType::CHAMPIONS_LEAGUE, {test.goal, test.assist, test.champion, 0, 0, 0});
        EXPECT_EQ(records.Config().CLPlayerName, test.better ? "Ann" : "Old")
            << test.champion << test.goal << test.assist;
    }
}

TEST_F(CupUserTest, ASeasonIsSentToTheRankingsAndCountsWhenTheyAcceptIt) {
    Career user(10110102);
    engine::Clock::UseDevice(); // the server answers in real time
    WebServer server;
    Tavo::ServiceChoice::SetOwnService(server.Url(""));
    // Just the global ranking gets a State of 0, which counts as accepted; the "cl" upload gets an
    // empty object, so its callback must not run.
    server.Answer([](const httplib::Request& request) {
        return request.path == "/football/rank/global/Sync" ? R"({"State":0})" : "{}";
    });
    int accepted = 0, refused = 0, renewed = 0;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::RankDataChanged, [&] { ++renewed; });
    CupRanking::Upload("global", {}, 4009, [&] { ++accepted; }); // without figures nothing is sent
    CupRanking::Upload("cl", {2, 1, 0, 80, 5, 0}, 0, [&] { ++refused; });
    CupRanking::Upload("global", {2, 1, 1, 10'000, 1, 0}, 4009, [&] { ++accepted; });
    EXPECT_TRUE(engine::StepUntil([&] { return renewed > 0 && server.Requests().size() == 2; }, 5));
    // A few more steps give a late callback the chance to run, or the zero for refused would prove
    // little.
    for (int i = 0; i < 3; ++i) engine::Step(0.01);
    EXPECT_EQ(std::tuple(accepted, refused, renewed), std::tuple(1, 0, 1));
    for (const httplib::Request& request : server.Requests()) {
        if (request.path != "/football/rank/global/Sync") continue;
        // The body holds the entry as a string that is JSON itself, so it is compared as text,
        // including the order of its fields.
        std::string entry = nlohmann::json::parse(request.body)["json"];
        EXPECT_THAT(entry,
                    testing::StartsWith(R"({"AccountId":"","RoleId":10110102,"Nation":4009,"Name":"Ann","Icon":"7",)"
                                        R"("ShootInCount":2,"AssistantCount":1,"ChampionCount":1,"Ver":1)"));
    }
    // The address is a global setting and would outlast this test's server.
    Tavo::ServiceChoice::SetOwnService("");
}

} // namespace
