/*
 * Checks the league service from outside: the tests found clubs, enrol them, offer schedules and
 * move a clock that is set by hand, then compare the answers. The fixture runs a real service on a
 * folder, and each Player sends signed requests for one device key. The usual order is FoundClub,
 * Enroll, SetTime to a moment when the league exists, Join to learn its id and clubs, then Played
 * and Offer. Restart replaces the service but keeps the folder, so clubs and leagues outlast it. A
 * few tests also open the database or a World on that folder directly.
 */
#include "backend/requests/Versus.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "framework/Blob.h"
#include "framework/Codecs.h"
#include "framework/Record.h"
#include "tests/backend/ServiceTest.h"
#include "versus/clock/DayTable.h"
#include "versus/season/VersusFixtures.h"
#include "versus/storage/VersusBlob.h"

#include <future>
#include <set>
#include <sstream>

using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::SizeIs;

using Kickvale::DayTable;
using Kickvale::VersusBlob;
using Kickvale::VersusRoundStatus;
using Schedule = Kickvale::VersusSeasonRoundSchedule;

namespace {

// Integer division drops the rest: 1'760'000'000 / 900 is 1'955'555, times 900 is 1'759'999'500,
// plus 10 is 1'759'999'510. Counted from here, quarters of an hour fall at 890, 1'790 and 2'690
// seconds, and three-minute moments at 170, 350, 530 and so on. Many times given to SetTime lie
// just before or after such a moment, so another value here would change what they test.
constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour

// A schedule in which each match has a time and a report of any type.
template <class Time, class Report>
struct OddSchedule {
    // The numbers 0 to 10 stay the same for all types, so two instantiations differ only in what
    // stands under 6 and 10.
    struct Match {
        Kickvale::VersusBattleMiniData sound;
        Time time;
        Report report;
        void Describe(auto& record) {
            record(0, sound.LeagueType)(1, sound.BattleID)(2, sound.HomeId)(3, sound.AwayId)(4, sound.HomeGoal);
            record(5, sound.AwayGoal)(6, time)(7, sound.State)(8, sound.HomeReward)(9, sound.AwayReward)(10, report);
        }
    };
    struct Round {
        int id = 0;
        int64_t time = 0;
        int status = 0;
        Tavo::OrderedMap<int, Match> matches;
        void Describe(auto& record) { record(0, id)(1, time)(2, status)(3, matches); }
    };
    int played = 0;
    std::vector<Round> rounds;
    void Describe(auto& record) { record(0, played)(1, rounds); }

    // Copies the sound schedule match by match, gives each match the same time and report, and
    // packs the result with the encoder that sound schedules go through too. Since the other
    // values of a match are copied, a refusal can be put down to the two odd ones.
    static std::string Blob(const Schedule& sound, const Time& time, const Report& report) {
        OddSchedule odd{sound.CurrentRoundPlayed};
        for (const auto& round : sound.RoundSchedule) {
            // The time of a round is sent as 0, whatever the sound round holds; only its number
            // and status are taken over.
            odd.rounds.push_back({round.RoundId, 0, round.RoundStatus});
            for (const auto& [id, battle] : round.BattleDic) odd.rounds.back().matches[id] = {battle, time, report};
        }
        return VersusBlob::EncryVersusData(odd);
    }
};

// Gives a side that the service accepts: eleven men with the ids 1 to 11 and defaults for the
// rest. Tests of faults start from it and spoil one thing.
Kickvale::VersusBattleClub Eleven() {
    Kickvale::VersusBattleClub side;
    for (int id = 1; id <= 11; ++id) side.PlayingList.push_back({.Id = id});
    return side;
}

class VersusTest : public ServiceTest {
protected:
    // Asks without computing frames, which would move the clock.
    static Json Send(const std::string& path, const Json& request) {
        // The signature belongs to this exact text, so the request is dumped once and the same
        // string is both signed and sent. Dumping it again after a change would make the two
        // disagree.
        std::string text = request.dump(), answer;
        Json body = {{"json", text}, {"sign", TavoHttpService::Sign(text)}};
        // Only an answer that has arrived is parsed. If the post fails, callers get an empty
        // object.
        bool ok = Tavo::HttpService::Post(ServiceChoice::Backend(path), body.dump(), answer, 5);
        return ok ? Json::parse(answer) : Json::object();
    }

    // Splits a list such as "105|3|17" into 105, 3 and 17, in the service's order. Without the
    // member the list is empty; a part that is no number makes stoi throw, which fails the test.
    static std::vector<int> ClubsOf(const Json& league) {
        std::vector<int> clubs;
        std::istringstream ids(league.value("leagueClubIds", ""));
        for (std::string id; std::getline(ids, id, '|');) clubs.push_back(std::stoi(id));
        return clubs;
    }

    static std::string Blob(const Schedule& schedule) { return VersusBlob::EncryVersusData(schedule); }

    // An owner of a club, with a device. Each answer contains its state.
    class Player {
    public:
        // The key follows from the name alone. Two Players with the same name are therefore the
        // same owner, and several tests make a second one instead of keeping the first.
        explicit Player(const std::string& name) : _device(name + std::string(32, '-')) {}

        // The device key is always set, but the club's id only when a club is known and the test
        // has not given one itself. That lets a test name somebody else's club. A message that is
        // no JSON object becomes an empty one, so that the state can be added in any case.
        Json Ask(const std::string& path, Json members = Json::object()) const {
            members["device_id"] = _device;
            if (club != 0 && !members.contains("clubId")) members["clubId"] = club;
            Json reply = Send("/versus/" + path, members);
            Json answer = Json::parse(TavoHttpService::Message(reply), nullptr, false);
            if (!answer.is_object()) answer = Json::object();
            answer["state"] = TavoHttpService::State(reply);
            return answer;
        }
        // States that the tests expect: 0 for success, 100 for a request that is malformed or
        // names a foreign club, 101 for a round that is not due, 103 when a daily allowance is
        // used up, 105 for a key without a club, 108 for a league the owner cannot reach, 109 for
        // withdrawing from a league that has begun, and 111 for a schedule that contradicts the
        // stored one.
        int State(const std::string& path, Json members = Json::object()) const {
            return Ask(path, members).at("state");
        }

        // Ranking requests use other names than the rest: ClubId instead of clubId, and the reply
        // has its State at the top, so it is returned as it came and not unpacked as in Ask. The
        // key, name and icon overwrite what the test passes.
        Json Sync(const char* board, Json members) const {
            members.update({{"device_id", _device}, {"Name", "Rovers"}, {"Icon", 111101}});
            if (!members.contains("ClubId")) members["ClubId"] = club;
            return Send(std::string("/football/rank/versus_") + board + "/Sync", members);
        }

        // Asking again with the same key gives the same club, so this also serves to look up the
        // id of a club that exists. It returns the player so that it can be chained to a
        // constructor; the result is then copied, not referred to.
        Player& FoundClub() {
            club =
                Ask("Club/create", {{"clubData", "QUJD"}, {"clubName", "Rovers"}, {"accountId", _device}}).at("clubId");
            return *this;
        }
        // Code 0 enrols among strangers. Any other code asks for a private league with those who
        // give the same one.
        int Enroll(int code = 0, std::string_view version = engine::Application::Version) const {
            return State("Enroll/enroll", {{"isRookie", true}, {"version", version}, {"pswd", code}});
        }

        // What the service tells about the owner's league, and his requests about its rounds.
        Json League() const { return Ask("User/get"); }
        // Uses the league of the last Join unless the test names another. Before the first Join
        // that is league 0, which the service refuses.
        Json Season(const char* what, Json members = Json::object()) const {
            if (!members.contains("leagueId")) members["leagueId"] = league;
            return Ask(std::string("Season/") + what, members);
        }
        // Must be called again after each new league has begun: Season sends the id stored here,
        // and Played makes its fixtures from these clubs. Without it both would still speak of the
        // former league.
        void Join() {
            Json answer = League();
            league = answer.at("leagueId");
            clubs = ClubsOf(answer);
        }

        // The schedule of the league after round `last`, as a game would send it. Reports are left out for rounds that
        // the service already knows.
        Schedule Played(int last, int goals = 1, int known = 0) const {
            // The fixtures follow from the clubs and the rules, and the results from the
            // arguments. Equal arguments therefore give equal schedules, which is why tests may
            // compare blobs made by separate calls.
            Kickvale::RoundBattleRuleConfigTable rules;
            rules.LoadData("config/cfg_roundBattleRule");
            Schedule schedule{last, Kickvale::VersusFixtures::Make(clubs, rules.GetConfigList())};
            for (int id = 1; id <= last; ++id) {
                // Rounds are numbered from 1 but stored from 0. Rounds after `last` stay as the
                // fixtures made them, that is, pending.
                auto& round = schedule.RoundSchedule[static_cast<size_t>(id) - 1];
                round.RoundStatus = VersusRoundStatus::Played;
                for (auto& battle : round.BattleDic.Values()) battle.BattleEnd(goals, 0, {Eleven(), Eleven()});
            }
            // Comes last, since BattleEnd has just given a report to each match of the played
            // rounds, including those the service already knows.
            schedule.DropBattles(known);
            return schedule;
        }
        // The round number and the blob are taken from the same schedule and overwrite members of
        // those names, so they always agree. A test that needs them to differ calls Season
        // directly.
        Json Offer(const Schedule& schedule, Json members = Json::object()) const {
            members.update({{"round", schedule.CurrentRoundPlayed}, {"scheduleData", Blob(schedule)}});
            return Season("saveSchedule", members);
        }

        int club = 0, league = 0;
        std::vector<int> clubs; // in the owner's league

    private:
        std::string _device;
    };

    // The clock is set before the service starts, so that the service never sees the time of the
    // device.
    VersusTest() {
        SetTime(0);
        Restart("{}");
    }
    // The clock belongs to the whole process, so it is given back for the tests that follow.
    ~VersusTest() override { engine::Clock::UseDevice(); }

    // Seconds after `Start`.
    static void SetTime(int64_t seconds) { engine::Clock::SetByHand((Start + seconds) * 1000); }

    // What the service does by itself, it does twice a second.
    static void WaitForUpkeep() { std::this_thread::sleep_for(std::chrono::milliseconds(1'200)); }
    // This is the time the service goes by, which can differ from engine::Clock: it does not
    // follow a sudden jump at once.
    static int64_t ServiceTime() { return std::stoll(Get("/versus/GetSysTime/")); }

    // The settings are written first because the new service starts with them. The old service
    // must be gone before the new one opens the same folder, and the requests must then be led to
    // the new address. The database is left alone, so players keep their clubs.
    void Restart(const char* settings, bool isTest = false) {
        engine::WriteFile(options.folder / "settings.json", settings);
        backend::ServiceOptions changed = options;
        changed.isTest = isTest;
        service.reset();
        service = std::make_unique<backend::Service>(changed);
        ServiceChoice::SetOwnService(service->Address());
    }
};

TEST_F(VersusTest, AClubPlaysOneLeagueAfterAnother) {
    EXPECT_EQ(Get("/versus/GetSysTime/"), std::to_string(Start));
    Player ada("ada");
    EXPECT_EQ(ada.State("User/get"), 105);
    ada.FoundClub();
    EXPECT_GT(ada.club, 100);
    EXPECT_EQ(ada.FoundClub().club, ada.club); // as when the answer was lost
    EXPECT_EQ(ada.League().at("seasonId"), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}}), 0);
    EXPECT_EQ(ada.State("Club/create", {{"clubData", "QUJD"}, {"clubName", ""}, {"accountId", "a"}}), 100);

    // The league begins at once, since no other club could join.
    EXPECT_EQ(ada.Enroll(), 0);
    Json league = ada.Ask("UserData/get");
    EXPECT_EQ(league.at("clubStatus"), 2);
    EXPECT_EQ(league.at("userData"), "VXNlcg==");
    EXPECT_EQ(league.at("isRookie"), true);
    EXPECT_EQ(league.at("leagueCreateTime"), Start);
    EXPECT_EQ(league.at("RookieTime").get<std::string>().substr(0, 9), "0|180|360");
    std::vector<int> clubs = ClubsOf(league);
    // A league has 20 different clubs. Here they are Ada's and 19 of those with the ids 1 to 22,
    // which fill the places nobody has taken. Clubs of players have ids above 100, so the two
    // kinds cannot be confused.
    EXPECT_THAT(std::set(clubs.begin(), clubs.end()), SizeIs(20));
    EXPECT_EQ(std::ranges::count(clubs, ada.club), 1);
    EXPECT_EQ(std::ranges::count_if(clubs, [](int club) { return club >= 1 && club <= 22; }), 19);
    EXPECT_EQ(ada.Enroll(), 0); // as when the answer was lost
    // Withdrawing works only while an owner waits. This league has already begun.
    EXPECT_EQ(ada.State("Enroll/withdraw"), 109);
    ada.Join();
    EXPECT_EQ(ada.League().at("leagueId"), ada.league);

    // The first round is due after three minutes, less the ten seconds that have passed.
    EXPECT_EQ(ada.Season("get").at("seasonData"), "");
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 0}}),
              Json({{"isNew", 1}, {"round", 0}, {"due", 0}, {"scheduleData", ""}, {"state", 0}}));
    // The first three-minute moment after Start is at 170 seconds, so at 100 the round is refused
    // as too early and at 171 it is accepted.
    SetTime(100);
    Schedule first = ada.Played(1), other = ada.Played(1, 2);
    EXPECT_EQ(ada.Offer(first).at("state"), 101);
    SetTime(171);
    EXPECT_EQ(ada.Offer(first).at("state"), 0);
    EXPECT_EQ(ada.Offer(first).at("state"), 0); // as when the answer was lost
    // The other schedule has 2:0 where the stored one has 1:0. The first result stands, and the
    // refusal carries the stored schedule, so that the game can continue from it.
    EXPECT_EQ(ada.Offer(other), Json({{"isNew", 1}, {"scheduleData", Blob(first)}, {"state", 111}}));
    EXPECT_EQ(ada.Offer(ada.Played(2, 2)).at("state"), 111); // would replace the first round
    // The number is the last round the game knows. Whoever knows round 1 is sent nothing, and
    // whoever knows none is sent the schedule.
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 1}}).at("scheduleData"), "");
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 0}}).at("scheduleData"), Blob(first));

    // A month later all other rounds are due.
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 2}, {"clubData", "QUJE"}}), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}, {"clubStatus", 3}}), 0);
    EXPECT_EQ(ada.League().at("clubStatus"), 2);
    EXPECT_EQ(ada.League().at("clubGrade"), 1);
    // Round 38 is due at 170 + 37 * 180 = 6'830 seconds, so thirty days are far more than enough.
    SetTime(30 * 86'400);
    EXPECT_EQ(ada.Offer(ada.Played(38)).at("state"), 0);
    EXPECT_EQ(ada.Season("save", {{"seasonData", "U2Vhc29u"}}).at("state"), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}, {"clubStatus", 3}}), 0);
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 3}, {"clubData", "QUJE"}}), 0); // two grades up in one season
    EXPECT_EQ(ada.League().at("clubGrade"), 1);
    // Without the user's data nothing is saved
    EXPECT_EQ(ada.State("User/save", {{"clubGrade", 2}, {"clubData", "QUJF"}}), 100);
    EXPECT_EQ(ada.League().at("clubData"), "QUJE");
    // This request carries the club's and the user's data together. The one before it lacked the
    // user's part, and its club data was not taken either: the service still had the older text.
    EXPECT_EQ(ada.State("User/save", {{"clubGrade", 2}, {"clubData", "QUJE"}, {"userData", "VXNlcg=="}}), 0);
    Json after = ada.League();
    EXPECT_EQ(after.at("clubStatus"), 3);
    EXPECT_EQ(after.at("clubGrade"), 2);
    EXPECT_EQ(after.at("clubData"), "QUJE");
    EXPECT_EQ(after.at("isRookie"), false);
    EXPECT_EQ(after.at("leagueId"), ada.league);

    EXPECT_EQ(ada.Enroll(), 0);
    Json next = ada.League();
    EXPECT_GT(next.at("leagueId"), ada.league);
    EXPECT_EQ(next.at("leagueGrade"), 2);
    EXPECT_EQ(next.at("isRookie"), false);
    EXPECT_EQ(next.at("FirstLeagueTime"), Start);
    // The player still holds the former league's id here, as Join has not been called again. Its
    // season data can be read, but its schedule is gone.
    EXPECT_EQ(ada.Season("get").at("seasonData"), "U2Vhc29u");
    EXPECT_EQ(ada.Season("get").at("scheduleData"), ""); // the old league is not played any more
}

TEST_F(VersusTest, SettingsDecideWhenRoundsArePlayed) {
    Player ada = Player("ada").FoundClub();
    // Restarts the service with the given settings and returns the daily times it announces, in
    // seconds after midnight and joined by bars. Ada has a club but no league, so what comes back
    // depends on the settings alone.
    auto times = [&](const char* settings) {
        Restart(settings);
        return ada.League().at("MatchTime").get<std::string>();
    };
    EXPECT_EQ(times(R"({"versus_minutes": 360})"), "0|21600|43200|64800");
    EXPECT_EQ(times(R"({"versus_times": ["21:30", "08:05"]})"), "29100|77400");
    EXPECT_TRUE(run.problems.empty());
    // Each of these values is replaced by a round every 15 minutes and reported once, hence six
    // problems for six restarts.
    for (const char* nonsense :
         {R"({"versus_minutes": 7})", R"({"versus_minutes": 0})", R"({"versus_minutes": 0.5})",
          R"({"versus_times": ["24:00"]})", R"({"versus_times": ["8"]})", R"({"versus_times": [20]})"})
        EXPECT_TRUE(times(nonsense).starts_with("0|900|1800")) << nonsense;
    EXPECT_EQ(run.problems.size(), 6u);
    // Fixed times take precedence: the other two settings have no effect here, even though 0.5 is
    // not a valid number of minutes.
    EXPECT_EQ(times(R"({"versus_minutes": 0.5, "versus_hours": 1, "versus_times": ["08:05"]})"), "29100");

    // Times that divide a quarter of an hour are the same moments in all time zones, also when clocks change.
    for (const char* zone :
         {"UTC", "Asia/Kathmandu", "Europe/Berlin", "Australia/Lord_Howe", "Atlantic/Azores"}) {
        // Sets the time zone of the whole process. It is set to UTC again at the end, or later
        // tests would run in the last zone of this list.
        setenv("TZ", zone, 1);
        tzset();
        // Each start is followed for 200'000 seconds, a little over two days. Next must give the
        // first quarter of an hour strictly after the time: from a quarter itself it goes on by
        // the full 900 seconds.
        for (int64_t change : {1'774'600'000, 1'792'800'000}) // clocks change in spring and in autumn
            for (int64_t time = change; time < change + 200'000; time += 1'000)
                ASSERT_EQ(DayTable::Every(15).Next(time), time / 900 * 900 + 900) << zone << time;
        // A day has 480 three-minute moments, but the count stops at the given limit of 38. The
        // next line shows that the end belongs to the span: the moment exactly 170 seconds after
        // Start is counted.
        EXPECT_EQ(DayTable::Every(3).Count(Start, Start + 86'400, 38), 38);
        EXPECT_EQ(DayTable::Every(3).Count(Start, Start + 170, 38), 1);

        // With fixed times in the first and the last hour of a day, no pause is longer than a day and no round is left
        // out.
        DayTable edges = DayTable::At({"00:30", "23:30"});
        for (int64_t time : {1'774'400'000, 1'792'500'000}) {
            // The twenty rounds are computed once, before the loop changes `time`. Inside the loop
            // `time` is the round before, and afterwards it is the last round, from which Before
            // then goes back seven.
            for (int64_t round : edges.Next(time, 20)) {
                ASSERT_GT(round, time) << zone;
                ASSERT_LE(round - time, 24 * 3'600) << zone;
                time = round;
            }
            EXPECT_EQ(edges.Count(edges.Before(time, 7), time, 38), 7);
        }
    }
    setenv("TZ", "UTC", 1);
    tzset();
}

TEST_F(VersusTest, ClubsThatEnrolTogetherPlayInOneLeague) {
    std::vector<Player> players;
    for (int i = 0; i < 26; ++i) players.push_back(Player(fmt::format("{}", i)).FoundClub());
    // An owner without a league counts as league 0, so a waiting player shows up as 0 and not as
    // an error.
    auto leagueOf = [&](int player) { return players[player].League().value("leagueId", 0); };

    // One player has not enrolled, so strangers wait for him until the next three minutes are over.
    for (int i = 0; i < 22; ++i) EXPECT_EQ(players[i].Enroll(), 0);
    EXPECT_EQ(leagueOf(0), 0);
    EXPECT_EQ(players[21].State("Enroll/withdraw"), 0);
    EXPECT_EQ(players[21].League().at("clubStatus"), 0);
    SetTime(160); // private leagues wait longer
    // Clubs 22 and 23 share a code and club 24 has another. The next quarter of an hour is at 890
    // seconds: at 400 they still wait, and at 900 their leagues exist.
    for (int i = 22; i < 25; ++i) EXPECT_EQ(players[i].Enroll(i == 24 ? 1'777'777 : 1'123'456), 0);
    SetTime(400);
    std::map<int, int> sizes;
    // 21 clubs are one more than a league holds, so there must be two leagues. They are divided
    // evenly, 10 and 11, and not 20 and 1. A player left waiting would appear here under league 0.
    for (int i = 0; i < 21; ++i) ++sizes[leagueOf(i)];
    EXPECT_THAT(sizes, SizeIs(2));
    for (auto [league, size] : sizes) EXPECT_NEAR(size, 10.5, 1) << league;
    // The league begins at the three-minute moment at 170 seconds, though the first request after
    // it comes at 400.
    EXPECT_EQ(players[0].League().at("leagueCreateTime"), Start + 170); // whenever the service is asked
    EXPECT_EQ(leagueOf(22), 0);
    SetTime(900);
    EXPECT_EQ(players[22].Enroll(1'123'456), 0); // as when the answer was lost: he stays in his friend's league
    EXPECT_GT(leagueOf(22), 0);
    EXPECT_EQ(leagueOf(22), leagueOf(23));
    EXPECT_NE(leagueOf(22), leagueOf(24));
    EXPECT_THAT(ClubsOf(players[22].League()), IsSupersetOf({players[22].club, players[23].club}));

    // When the last two have enrolled, no other club could join.
    EXPECT_EQ(players[21].Enroll(), 0);
    EXPECT_EQ(leagueOf(21), 0);
    EXPECT_EQ(players[25].Enroll(), 0);
    EXPECT_GT(leagueOf(21), 0);
    EXPECT_EQ(leagueOf(21), leagueOf(25));
}

// Bob has not looked in since the last round.
TEST_F(VersusTest, OwnersOfAFinishedLeagueAreWaitedFor) {
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    for (Player* player : {&ada, &bob}) EXPECT_EQ(player->Enroll(), 0);
    ada.Join();
    // Three hours are 10'800 seconds, and the last of the 38 rounds was due at 6'830.
    SetTime(3 * 3'600);
    EXPECT_EQ(ada.Offer(ada.Played(38)).at("state"), 0);
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_EQ(ada.League().at("clubStatus"), 1) << "she waits for him";
    EXPECT_EQ(bob.Enroll(), 0);
    for (Player* player : {&ada, &bob}) player->Join();
    EXPECT_EQ(ada.league, bob.league);
}

// He was the host once, and his friends' clubs are still there.
TEST_F(VersusTest, ClubsWhoseOwnersHaveLeftHoldNobodyUp) {
    constexpr int Day = 86'400;
    Player host = Player("host").FoundClub(), former = Player("former").FoundClub();
    // Both clubs were last seen at 0 seconds. A hundred seconds before a day is over the former
    // host still counts, so the league waits for him; a hundred seconds after it he does not, and
    // the league begins at once. The withdrawal in the first pass is needed so that the second
    // starts without an enrolment.
    for (auto [time, isFormed] : {std::pair(Day - 100, false), {Day + 100, true}}) {
        SetTime(time);
        EXPECT_EQ(host.Enroll(), 0);
        EXPECT_EQ(host.League().value("leagueId", 0) > 0, isFormed) << time;
        EXPECT_EQ(host.State("Enroll/withdraw") == 0, !isFormed);
    }
}

TEST_F(VersusTest, AFriendWhoForgetsTheCodeCanStillWithdraw) {
    constexpr int Code = 1'123'456, TwoDays = 2 * 86'400;
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    EXPECT_EQ(bob.Enroll(), 0);
    EXPECT_EQ(ada.Enroll(Code), 0);
    // Withdrawing takes no code, so it works for a private enrolment as well as for a public one.
    for (const Player& player : {bob, ada}) EXPECT_EQ(player.State("Enroll/withdraw"), 0);
    SetTime(TwoDays); // their games have stood open, and saved nothing
    EXPECT_EQ(ada.Enroll(Code), 0);
    EXPECT_EQ(bob.Enroll(), 0);
    EXPECT_EQ(bob.State("Enroll/withdraw"), 0);
    SetTime(TwoDays + 900); // the friends' season has begun, though Ada's game has not asked since
    // Ada's league began at a quarter of an hour that has passed. She therefore no longer counts
    // as somebody who could still join Bob, and his league begins with this request.
    EXPECT_EQ(bob.Enroll(), 0);
    EXPECT_GT(bob.League().value("leagueId", 0), 0) << "nobody is left to wait for";
}

// Eve knows the friends' code, and has many clubs.
TEST_F(VersusTest, FriendsStayTogetherWhoeverElseKnowsTheirCode) {
    constexpr int Code = 1'123'456;
    std::vector<Player> friends;
    for (const char* name : {"ada", "bob", "cleo"}) friends.push_back(Player(name).FoundClub());
    for (int i = 0; i < 30; ++i) Player(fmt::format("eve{}", i)).FoundClub();
    for (const Player& player : friends) EXPECT_EQ(player.Enroll(Code), 0);
    // These Players have the same keys as those above, and so the same clubs. They send no club
    // id, as the key is enough.
    for (int i = 0; i < 30; ++i) EXPECT_EQ(Player(fmt::format("eve{}", i)).Enroll(Code), 0);
    // 33 clubs with one code do not fit into one league of 20, so the order of enrolment matters.
    // Enrolling again must not put the friends behind the thirty others.
    for (const Player& player : friends) EXPECT_EQ(player.Enroll(Code), 0); // as when the answer was lost
    SetTime(900);
    for (Player& player : friends) player.Join();
    EXPECT_THAT(friends[0].clubs, IsSupersetOf({friends[1].club, friends[2].club}));
}

// The leagues of all these clubs take more room than the address may add in a day.
TEST_F(VersusTest, AFloodOfEnrolmentsKeepsNobodyOut) {
    constexpr int Clubs = 150;
    // 151 is room for exactly Ada and the 150 others. With a round each minute, the private
    // leagues begin within the 60 seconds that the test lets pass.
    Restart(R"({"largest_address": 1, "most_clubs": 151, "versus_minutes": 1, "versus_beginner_minutes": 1})");
    Player ada = Player("ada").FoundClub();
    // Each club has a code of its own, so each will get a league of its own, the most room that
    // this number of clubs can take.
    for (int i = 0; i < Clubs; ++i) EXPECT_EQ(Player(fmt::format("eve{}", i)).FoundClub().Enroll(1'200'000 + i), 0);
    EXPECT_EQ(ada.Enroll(1'123'456), 0);
    SetTime(60);
    // Ada's league is looked at before and after all the others have been asked for theirs, to
    // show that neither order costs her the season.
    EXPECT_EQ(ada.League().at("clubStatus"), 2);
    for (int i = 0; i < Clubs; ++i)
        EXPECT_EQ(Player(fmt::format("eve{}", i)).State("User/get", {{"seat", "laptop"}}), 0) << i;
    EXPECT_EQ(ada.League().at("clubStatus"), 2);
}

TEST_F(VersusTest, AnAddressHasOnlySoManyClubsADay) {
    Restart(R"({"most_clubs": 2})");
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    Json founding = {{"clubData", "QUJD"}, {"clubName", "Rovers"}, {"accountId", std::string(32, 'a')}};
    EXPECT_EQ(Player("cleo").State("Club/create", founding), 103);
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_EQ(ada.Enroll(1'123'456), 0) << "a club may enrol as often as it likes";
    SetTime(86'400);
    EXPECT_EQ(Player("cleo").State("Club/create", founding), 0);
    EXPECT_EQ(Player("dan").State("Club/create", founding), 0);
    // Cleo and Dan have used up the second day's two places. Bob has a club but has never
    // enrolled, so he counts as new today and is refused. Ada has had a league before and needs no
    // place.
    EXPECT_EQ(bob.Enroll(), 103);
    EXPECT_EQ(ada.Enroll(), 0) << "new clubs keep nobody out who has played a season";
}

TEST_F(VersusTest, OthersAtTheSameAddressCannotStopALeague) {
    Restart(R"({"largest_address": 1})");
    Player ada = Player("ada").FoundClub();
    EXPECT_EQ(ada.Enroll(), 0);
    ada.Join();
    Json legend = {{"legendData", std::string(60'000, 'A')}};
    int state = 0;
    // Stops at the first refusal. Thirty clubs with 60'000 letters each would add 1.8 million, and
    // the allowance must be used up before that.
    for (int i = 0; i < 30 && state == 0; ++i)
        state = Player(fmt::format("eve{}", i)).FoundClub().State("Legend/save", legend);
    EXPECT_EQ(state, 103);
    SetTime(1'000);
    // At 1'000 seconds five rounds are due, at 170, 350, 530, 710 and 890. The schedule and the
    // club's data are still accepted although the address has used up its allowance; the legends
    // are not, even for Ada.
    EXPECT_EQ(ada.Offer(ada.Played(4)).at("state"), 0);
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 1}, {"clubData", std::string(60'000, 'A')}}), 0);
    EXPECT_EQ(ada.State("Legend/save", legend), 103);
}

TEST_F(VersusTest, OwnersHaveTwoMinutesBeforeTheirFirstMatch) {
    Player ada = Player("ada").FoundClub();
    int64_t now = 0;
    for (const char* settings :
         {"{}", R"({"versus_minutes": 1, "versus_beginner_minutes": 1})", R"({"versus_times": ["08:00", "20:00"]})"}) {
        Restart(settings);
        for (int64_t second : {1, 60, 800, 899}) { // of a quarter of an hour; one of them is about 20:00
            // Goes on by at least a full day and lands `second` seconds after a quarter of an
            // hour. Start is 10 seconds after one, so for second = 1 the sum 10 + 900 - 10 + 1
            // gives 901, one second past the next quarter.
            now = (now / 86'400 + 2) * 86'400 + 900 - 10 + second;
            SetTime(now);
            EXPECT_EQ(ada.Enroll(), 0);
            Json league = ada.League();
            ada.Join();
            // Beginners play at other times than the rest, so the table must fit the league the
            // owner is in.
            DayTable rounds(league.at(league.at("isRookie") ? "RookieTime" : "MatchTime"));
            int64_t first = rounds.Next(league.at("leagueCreateTime")) - Start;
            // With rounds a minute apart, Next is at most 60 seconds after the creation time. For
            // the first round to be 120 seconds away, that creation time must itself lie at least
            // 60 seconds ahead.
            EXPECT_GE(first, now + 120) << settings << second;
            SetTime(first - 31);
            EXPECT_EQ(ada.Offer(ada.Played(1)).at("state"), 101) << settings << second;
            SetTime(first);
            EXPECT_EQ(ada.Offer(ada.Played(1)).at("state"), 0) << settings << second;
            // Thirty days suffice for all settings: with two rounds a day the 38 rounds take 19
            // days. Finishing the season lets Ada enrol again in the next pass.
            SetTime(now += 30 * 86'400);
            EXPECT_EQ(ada.Offer(ada.Played(38)).at("state"), 0);
        }
    }

    // While he waits for a league, the game tells him when its first match will be.
    Restart("{}");
    EXPECT_EQ(ada.Enroll(1'123'456), 0);
    Json waiting = ada.League();
    // The game can work out the first match from groupTime and MatchTime alone. Once the league
    // exists, its own times must lead to the same moment.
    int64_t formed = waiting.at("groupTime"), announced = DayTable(waiting.at("MatchTime")).Next(formed);
    SetTime(formed - Start);
    Json league = ada.League();
    EXPECT_EQ(DayTable(league.at("MatchTime")).Next(league.at("leagueCreateTime")), announced);
}

TEST_F(VersusTest, DeletedRivalsStayKnownUntilTheLeagueEnds) {
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    for (Player* player : {&ada, &bob}) EXPECT_EQ(player->Enroll(), 0);
    ada.Join();
    EXPECT_EQ(bob.State("Club/save", {{"clubGrade", 1}, {"clubData", "Qm9i"}}), 0);
    // Asks for three clubs, of which 7 belongs to no player and is left out, so the count is at
    // most 2.
    auto rivals = [&] { return ada.Ask("Club/getClubs", {{"clubs", fmt::format("{},{},7", ada.club, bob.club)}}); };
    Json clubs = rivals();
    EXPECT_EQ(clubs.at("count"), 2);
    EXPECT_EQ(clubs.at("obj1"),
              Json({{"clubId", bob.club}, {"clubGrade", 1}, {"clubCreateTime", Start}, {"clubData", "Qm9i"}}));
    EXPECT_EQ(bob.State("User/delete"), 0);
    EXPECT_EQ(bob.State("User/get"), 105);
    EXPECT_EQ(rivals(), clubs);
    // Founding again with the same key gives a new id. The old id stays with the deleted club that
    // Ada's league still shows.
    EXPECT_NE(Player("bob").FoundClub().club, bob.club);

    // Records are kept until the last owner has left the league.
    SetTime(86'400);
    EXPECT_EQ(ada.Offer(ada.Played(38)).at("state"), 0);
    EXPECT_EQ(rivals().at("count"), 2);
    // By enrolling, Ada leaves the old league, and she was the last owner in it. Bob's record goes
    // with it, and only her own club is found.
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_EQ(rivals().at("count"), 1);
}

TEST_F(VersusTest, DevelopersFillLeaguesWithTheirOwnClubsAndOldLeaguesAreDeleted) {
    Restart("{}", true);
    Player ada = Player("ada").FoundClub();
    EXPECT_EQ(ada.Enroll(0, "1.0.0"), 1102) << "that version computes rounds in another way";
    std::vector<int> leagues;
    for (int season = 1; season <= 12; ++season) {
        // 19 clubs and Ada's make a full league of 20, so no places are left for the clubs with
        // low ids.
        EXPECT_EQ(ada.State("Robot/addClubs", {{"num", season == 1 ? 19 : 1}}), 0);
        EXPECT_EQ(ada.Enroll(), 0);
        EXPECT_EQ(ada.State("Robot/group"), 0);
        ada.Join();
        leagues.push_back(ada.league);
        if (season == 1) {
            EXPECT_TRUE(std::ranges::all_of(ada.clubs, [](int club) { return club > 100; }));
        }
        // The clock has not moved since Start. A service started for tests accepts all 38 rounds
        // before they are due.
        EXPECT_EQ(ada.Offer(ada.Played(38)).at("state"), 0);
        EXPECT_EQ(ada.Season("save", {{"seasonData", "U2Vhc29u"}}).at("state"), 0);
    }
    // Of twelve leagues the two oldest are gone and the ten latest can still be read.
    for (size_t i = 0; i < leagues.size(); ++i)
        EXPECT_EQ(ada.Season("get", {{"leagueId", leagues[i]}}).at("state"), i < 2 ? 108 : 0) << i;
    EXPECT_EQ(ada.State("Robot/clear"), 0);
    EXPECT_EQ(ada.State("User/get"), 105);
    // Reads the tables directly, since no request can show that nothing is left over. The sum of
    // the five counts is 0 only if each table is empty.
    backend::Store store(options.folder / "versus.db", "");
    EXPECT_EQ(store.Find<int>("SELECT (SELECT count(*) FROM clubs) + (SELECT count(*) FROM records) + (SELECT count(*) "
                              "FROM leagues) + (SELECT count(*) FROM seasons) + (SELECT count(*) FROM schedules)"),
              0);
}

TEST_F(VersusTest, ATitleCountsOnceASeason) {
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    auto board = [&](const char* name) {
        return Send(fmt::format("/football/rank/versus_{}/Get", name), {{"ClubId", ada.club}});
    };
    // Plays a whole season: the league must exist at `time`, and a day later all rounds are due.
    // Times count from Start, so each call needs a later one than the call before.
    auto play = [&](Player& player, int64_t time) {
        EXPECT_EQ(player.Enroll(), 0);
        SetTime(time);
        player.Join();
        SetTime(time + 86'400);
        EXPECT_EQ(player.Offer(player.Played(38)).at("state"), 0);
    };
    // Without a finished season there is no title to claim, and the claim leaves no row behind.
    EXPECT_EQ(ada.Sync("champion", {{"Score", 90}}).at("State"), 100);
    EXPECT_EQ(board("champion").at("MyRankInfo"), nullptr);
    play(ada, 1'000);
    play(bob, 200'000);
    EXPECT_EQ(ada.Sync("champion", {{"Score", 90}}).at("State"), 0);
    EXPECT_EQ(ada.Sync("champion", {{"Score", 90}}).at("State"), 0);
    EXPECT_EQ(ada.Sync("mvp", {{"Goal", 30}, {"Assist", 5}, {"Block", 2}}).at("State"), 0);
    EXPECT_EQ(bob.Sync("champion", {{"Score", 99}}).at("State"), 0);
    play(ada, 400'000);
    // Ada's two seasons add up to 90 + 80 = 170 with a count of 2. The claim of 90 that she sent
    // twice counted once, or the sum would be 260.
    EXPECT_EQ(ada.Sync("champion", {{"Score", 80}}).at("State"), 0);

    Json champions = board("champion");
    EXPECT_EQ(champions.at("State"), 0);
    EXPECT_EQ(champions.at("MyRankInfo"), champions.at("RankList").at(0));
    // The icon was sent as a number and comes back as text. Time is still Start, although both
    // titles were won days later.
    EXPECT_EQ(champions.at("RankList").at(0), Json({{"ClubId", ada.club},
                                                    {"Name", "Rovers"},
                                                    {"Icon", "111101"},
                                                    {"Time", Start},
                                                    {"Count", 2},
                                                    {"Score", 170}}));
    EXPECT_EQ(champions.at("RankList").at(1).at("Score"), 99);
    EXPECT_EQ(board("mvp").at("MyRankInfo").at("Assist"), 5);
    EXPECT_THAT(board("cs").at("RankList"), SizeIs(0));

    // She renames her club. A name that no title can have changes nothing else.
    for (const char* name : {"Night Owls", "Night\nOwls"}) {
        // The name with a line break is not shown as a title, but the request succeeds and the
        // rest of the club is saved. The rows of Ada's earlier titles change with the first name,
        // and Bob's row does not.
        Json club = {{"clubGrade", 1}, {"clubData", "QUJD"}, {"clubName", name}, {"clubIcon", 111102}};
        EXPECT_EQ(ada.State("Club/save", club), 0);
        const Json row = board("champion").at("RankList").at(0);
        EXPECT_EQ(row.at("Name"), "Night Owls");
        EXPECT_EQ(row.at("Icon"), "111102");
    }
    EXPECT_EQ(board("champion").at("RankList").at(1).at("Name"), "Rovers");
}

TEST_F(VersusTest, ALeagueHasOneChampion) {
    Player ada = Player("ada").FoundClub(), eve = Player("eve").FoundClub();
    for (Player* player : {&eve, &ada}) EXPECT_EQ(player->Enroll(1'123'456), 0);
    SetTime(900);
    for (Player* player : {&eve, &ada}) player->Join();
    SetTime(86'400);
    Schedule schedule = ada.Played(38, 0);
    // All matches start as 0:0. Ada wins her 19 home matches and draws the others: with three
    // points for a win and one for a draw, 57 + 19 = 76. Eve wins 18 away, loses 1:2 to Ada and
    // draws 19: 54 + 19 = 73.
    for (auto& round : schedule.RoundSchedule)
        for (auto& battle : round.BattleDic.Values()) {
            if (battle.HomeId == ada.club) battle.HomeGoal = 2;
            if (battle.AwayId == eve.club) battle.AwayGoal = 1; // she is second
        }
    EXPECT_EQ(ada.Offer(schedule).at("state"), 0);
    // Eve claims the title both before and after Ada. Her claims are answered with 0 too, so only
    // the list shows who has it.
    for (const Player* player : {&eve, &ada, &eve})
        EXPECT_EQ(player->Sync("champion", {{"Score", 57}}).at("State"), 0);
    for (const Player* player : {&eve, &ada}) EXPECT_EQ(player->Sync("goal", {{"Score", 30}}).at("State"), 0);
    auto listed = [&](const char* board) {
        std::vector<int> clubs;
        Json answer = Send(fmt::format("/football/rank/versus_{}/Get", board), {{"ClubId", ada.club}});
        for (const Json& row : answer.at("RankList")) clubs.push_back(row.at("ClubId"));
        return clubs;
    };
    EXPECT_THAT(listed("champion"), testing::ElementsAre(ada.club));
    EXPECT_THAT(listed("goal"), testing::UnorderedElementsAre(ada.club, eve.club)) << "a false claim takes no title";
}

// Whatever a game sends, the others of its league must be able to play on.
TEST_F(VersusTest, AWrongScheduleIsRefused) {
    Player eve = Player("eve").FoundClub();
    EXPECT_EQ(eve.Enroll(), 0);
    eve.Join();
    // The rounds are due at 170, 350, 530 and 710 seconds. Two are stored, so the faults below are
    // tried in the third, which is due and still unknown.
    SetTime(800); // four rounds are due
    EXPECT_EQ(eve.Offer(eve.Played(2)).at("state"), 0);
    // The inner parentheses make decltype(auto) return a reference. Without them the dictionary
    // would be copied, the faults would spoil the copy, and the service would be offered a sound
    // schedule.
    auto matches = [](Schedule& schedule) -> decltype(auto) { return (schedule.RoundSchedule[2].BattleDic); };
    struct {
        const char* what;
        std::function<void(Schedule&)> spoil;
        int state;
    } faults[] = {
        {"a round is missing", [](Schedule& schedule) { schedule.RoundSchedule.pop_back(); }, 100},
        {"two rounds have the same number", [](Schedule& schedule) { schedule.RoundSchedule[3].RoundId = 3; }, 100},
        {"a later round is played", [](Schedule& schedule) { schedule.RoundSchedule[4].RoundStatus = 3; }, 100},
        {"a played round is pending", [](Schedule& schedule) { schedule.RoundSchedule[2].RoundStatus = 1; }, 100},
        {"more played rounds than the season has", [](Schedule& schedule) { schedule.CurrentRoundPlayed = 39; }, 100},
        {"a match is missing", [&](Schedule& schedule) { matches(schedule).erase(301); }, 100},
        {"a match under another key",
         [&](Schedule& schedule) {
             // A match's key is made of its round and its place, as 310 for the tenth match of
             // round 3. The match keeps its contents here, and only the key is wrong.
             auto battle = matches(schedule)[310];
             matches(schedule).erase(310);
             matches(schedule)[311] = battle;
         },
         100},
        {"a match with another number", [&](Schedule& schedule) { matches(schedule)[301].BattleID = 302; }, 100},
        {"a match of a played round is pending", [&](Schedule& schedule) { matches(schedule)[301].State = 1; }, 100},
        {"a club that is not in the league", [&](Schedule& schedule) { matches(schedule)[301].HomeId = 99; }, 100},
        {"home and away are exchanged",
         [](Schedule& schedule) {
             // Round 21 has not been played yet. The fixtures of later rounds are checked too,
             // since the other games will play by them.
             auto& match = schedule.RoundSchedule[20].BattleDic[2101];
             std::swap(match.HomeId, match.AwayId);
         },
         100},
        {"a match without its record", [&](Schedule& schedule) { matches(schedule)[301].BattleData.reset(); }, 100},
        {"a negative number of goals", [&](Schedule& schedule) { matches(schedule)[301].AwayGoal = -1; }, 100},
        {"more goals than a match can bring", [&](Schedule& schedule) { matches(schedule)[301].AwayGoal = 16; }, 100},
        {"a side whose men are all injured",
         [&](Schedule& schedule) {
             for (auto& man : matches(schedule)[301].BattleData->AwayClub.PlayingList) man.versHurt = true;
         },
         100},
        {"a side without men",
         [&](Schedule& schedule) { matches(schedule)[301].BattleData->HomeClub.PlayingList.clear(); }, 100},
        {"a man with a long name",
         [&](Schedule& schedule) {
             matches(schedule)[301].BattleData->HomeClub.PlayingList.push_back({.name_en = std::string(100, 'a')});
         },
         100},
        {"a man whose rating is no number",
         [&](Schedule& schedule) {
             matches(schedule)[301].BattleData->HomeClub.PlayingList.push_back({.score = std::nan("")});
         },
         100},
        {"a man with eleven of ten points",
         [&](Schedule& schedule) {
             matches(schedule)[301].BattleData->HomeClub.PlayingList.push_back({.score = 11});
         },
         100},
        {"a man with more goals than a match can bring",
         [&](Schedule& schedule) {
             matches(schedule)[301].BattleData->AwayClub.PlayingList.push_back({.GetGoalTime = std::vector(16, 1)});
         },
         100},
        {"one card for everybody and fewer than none for one man",
         [&](Schedule& schedule) {
             auto& men = matches(schedule)[301].BattleData->HomeClub.PlayingList;
             for (auto& man : men) man.yellowCard = 1;
             // Ten men with one card and one with -10 add up to 0, which looks harmless for the
             // side as a whole. The fault shows only if each man is checked.
             men.front().yellowCard = -10;
         },
         100},
        {"a known result is changed", [](Schedule& schedule) { schedule.RoundSchedule[0].BattleDic[101].AwayGoal = 5; },
         111},
    };
    for (const auto& [what, spoil, state] : faults) {
        // Each fault gets a fresh schedule, so that none hides behind the one before.
        Schedule schedule = eve.Played(3);
        spoil(schedule);
        EXPECT_EQ(eve.Offer(schedule).at("state"), state) << what;
    }

    // Values of a wrong type, which games could not read.
    using Report = std::optional<Kickvale::VersusBattle>;
    const Schedule sound = eve.Played(3);
    // The third blob is built in the same way but with the right types, and it is accepted. So the
    // first two fail because of their types and not because OddSchedule built them.
    for (const auto& [blob, state] :
         {std::pair(OddSchedule<std::string, Report>::Blob(sound, "noon", Report(std::in_place, Eleven(), Eleven())), 100),
          std::pair(OddSchedule<int64_t, std::string>::Blob(sound, 0, "a great match"), 100),
          std::pair(OddSchedule<int64_t, Report>::Blob(sound, 0, Report(std::in_place, Eleven(), Eleven())), 0)})
        EXPECT_EQ(eve.Season("saveSchedule", {{"round", 3}, {"scheduleData", blob}}).at("state"), state);
    // 64 MiB of equal letters shrink to a small request. It must be refused for what it would
    // unpack to, and the service must still accept the real fourth round afterwards.
    Json bomb = {{"round", 4},
                 {"scheduleData", Tavo::CodecUtils::Base64(Tavo::ZipUtils::Compress(std::string(64 << 20, ' ')))}};
    EXPECT_EQ(eve.Season("saveSchedule", bomb).at("state"), 100);
    EXPECT_EQ(eve.Offer(eve.Played(4)).at("state"), 0);

    // An older service may have stored a schedule that games cannot read. The next round replaces it.
    backend::Store(options.folder / "versus.db", "").Run("UPDATE schedules SET text = 'QUJD'");
    EXPECT_EQ(eve.Season("getSchedule", {{"round", 0}}).at("scheduleData"), "");
    // The fifth round is due at 170 + 4 * 180 = 890 seconds. Its offer contains all reports, so
    // the service can store it without the unreadable text.
    SetTime(1'000);
    EXPECT_EQ(eve.Offer(eve.Played(5)).at("state"), 0);
    EXPECT_EQ(eve.Season("getSchedule", {{"round", 0}}).at("scheduleData"), Blob(eve.Played(5)));
}

// Damages each page of the database in turn: first all of it, then a sector, whose texts are no texts any more. A page may
// take clubs or a league along. Whoever has a club can enter and save it, and whoever has a league can play there.
TEST_F(VersusTest, NoDamagedPageLocksAClubOut) {
    constexpr size_t Page = 4096, Sector = 512;
    Player players[] = {Player("ada").FoundClub(), Player("eve").FoundClub()};
    for (const Player& player : players) EXPECT_EQ(player.Enroll(1'123'456), 0);
    SetTime(2'000);
    // These texts are longer than a page or a good part of one, so that the clubs' data spreads
    // over several pages and damage can hit it in many places.
    const Json records = {{"clubGrade", 1}, {"clubData", std::string(6'000, 'a')}, {"userData", std::string(400, 'a')}};
    for (Player& player : players) {
        player.Join();
        EXPECT_EQ(player.State("User/save", records), 0);
        EXPECT_EQ(player.Season("save", {{"seasonData", std::string(2 * Page, 'a')}}).at("state"), 0);
    }
    EXPECT_EQ(players[0].Offer(players[0].Played(1)).at("state"), 0);
    // The service is stopped before the file is read, so that the copy is complete and nobody
    // writes to it. The damage in each pass starts from this copy and does not add up.
    service.reset();
    const std::string sound = engine::ReadFile(options.folder / "versus.db");
    engine::SetTerminalLog({});
    int lost = 0;
    for (size_t size : {Page, Sector})
        for (size_t page = 0; page < sound.size(); page += Page) {
            std::string damaged = sound;
            // A whole page is replaced from its beginning, a sector from (4096 - 512) / 2 = 1'792
            // bytes into the page, so the page's head stays intact. The byte 0xa5 cannot begin a
            // character in UTF-8, so a text made of it is invalid.
            damaged.replace(page + (Page - size) / 2, size, std::string(size, '\xa5'));
            engine::WriteFile(options.folder / "versus.db", damaged);
            Restart("{}");
            for (const Player& player : players) {
                Json club = player.League();
                // A club may be lost with its page. It is counted, not failed at once, and the
                // total is compared at the end.
                if (club.at("state") == 105) {
                    ++lost;
                    continue;
                }
                SCOPED_TRACE(fmt::format("{} bytes of page {}", size, page / Page));
                ASSERT_EQ(club.at("state"), 0);
                Json saved = records;
                // Tells the service which state of the data this save builds on, taken from the
                // answer just received.
                saved["after"] = club.at("saves");
                EXPECT_EQ(player.State("User/save", saved), 0);
                if (club.at("clubStatus") == 2) {
                    EXPECT_EQ(player.Season("get").at("state"), 0);
                }
            }
            service.reset();
        }
    engine::SetTerminalLog(engine::LogType::Warning);
    EXPECT_EQ(lost, 4); // with the file's first page, and with the clubs' own
}

// Each match's report is sent once to each game. An older game always sends and receives everything.
TEST_F(VersusTest, EachReportIsSentOnce) {
    Player ada = Player("ada").FoundClub();
    EXPECT_EQ(ada.Enroll(), 0);
    ada.Join();
    SetTime(86'400);
    EXPECT_EQ(ada.Offer(ada.Played(2)).at("state"), 0);
    // Leaves out the reports of rounds 1 and 2. The service has them and must put them back, as
    // later answers contain them again.
    EXPECT_EQ(ada.Offer(ada.Played(3, 1, 2)).at("state"), 0);
    EXPECT_EQ(ada.Offer(ada.Played(4)).at("state"), 0);
    for (int known : {0, 2, 3}) {
        std::string later = Blob(ada.Played(4, 1, known));
        EXPECT_EQ(ada.Season("getSchedule", {{"round", known}}).at("scheduleData"), later) << known;
        EXPECT_EQ(ada.Season("get", {{"round", known}}).at("scheduleData"), later) << known;
        // Round 5 comes with other results for the known rounds and is refused. The schedule in
        // the refusal also leaves out the reports that the game says it knows.
        EXPECT_EQ(ada.Offer(ada.Played(5, 2), {{"known", known}}).at("scheduleData"), later) << known;
    }
    EXPECT_EQ(ada.Season("get").at("scheduleData"), Blob(ada.Played(4)));
}

TEST_F(VersusTest, OnlyWhoLoadsASeasonWaitsForOthersWhoDo) {
    Player ada = Player("ada").FoundClub();
    EXPECT_EQ(ada.Enroll(), 0);
    ada.Join();
    SetTime(86'400);
    EXPECT_EQ(ada.Offer(ada.Played(2)).at("state"), 0);
    backend::World world(options.folder, false, false);
    // Takes a turn among those who load seasons and keeps it, as a slow request from elsewhere
    // would. GetSchedule is then called directly on the same World, because only there does the
    // test hold the turn.
    std::optional<backend::FairLock::Turn> stranger(std::in_place, world.readers, "203.0.113.7");
    auto ask = [&](int known) {
        return std::async(std::launch::async, [&world, &ada, known] {
            Json season = {{"device_id", "ada" + std::string(32, '-')}, {"leagueId", ada.league}, {"round", known}};
            return backend::GetSchedule({world, season, "", "", "127.0.0.1"}).members.at("scheduleData") != "";
        });
    };
    // Round 2 is the latest, so the first request has nothing to load and must finish while the
    // turn is taken. The second needs the schedule and must wait. The 20 seconds only leave room
    // for a slow machine; the 50 milliseconds show that the other is held up.
    std::future<bool> hasNews = ask(2), isLoaded = ask(0);
    EXPECT_EQ(hasNews.wait_for(std::chrono::seconds(20)), std::future_status::ready);
    EXPECT_EQ(isLoaded.wait_for(std::chrono::milliseconds(50)), std::future_status::timeout);
    // The turn must be given back before the results are fetched, as the second request is waiting
    // for it.
    stranger.reset();
    EXPECT_FALSE(hasNews.get());
    EXPECT_TRUE(isLoaded.get());
}

// As when the other owners do not play the last round, or the service has lost it.
TEST_F(VersusTest, AnOwnerMayEnrolWhenHisLeagueIsOverdue) {
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    for (Player* player : {&ada, &bob}) EXPECT_EQ(player->Enroll(), 0);
    for (Player* player : {&ada, &bob}) player->Join();
    // Round 37 was due at 170 + 36 * 180 = 6'650 seconds and round 38 is due at 6'830. At 6'700
    // enrolling is answered with 0 but Ada stays where she is; at 7'000 the last round is overdue
    // and she gets a new league.
    SetTime(6'700);
    EXPECT_EQ(ada.Offer(ada.Played(37)).at("state"), 0);
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_EQ(ada.League().at("leagueId"), ada.league);
    SetTime(7'000);
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_GT(ada.League().at("leagueId"), bob.league);
    EXPECT_EQ(ada.League().at("isRookie"), false);
    EXPECT_EQ(bob.League().at("leagueId"), bob.league);
    EXPECT_EQ(bob.Offer(bob.Played(38)).at("state"), 0); // Bob plays on without Ada
    EXPECT_EQ(bob.Enroll(), 0);
}

// The service was started while the clock was a year ahead.
TEST_F(VersusTest, LeaguesGoOnAfterTheClockIsSetRight) {
    constexpr int64_t Year = 365 * 86'400;
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    // Unlike SetTime, Jump shifts the clock by an amount. The restart makes the service take the
    // wrong time as its first.
    engine::Clock::Jump(Year * 1000);
    Restart("{}");
    EXPECT_EQ(ada.Enroll(1'123'456), 0);
    SetTime(Year + 900);
    ada.Join();
    SetTime(Year + 1'300);
    EXPECT_EQ(ada.Offer(ada.Played(2)).at("state"), 0);
    EXPECT_EQ(bob.Enroll(1'123'456), 0);
    engine::Clock::Jump(-Year * 1000);
    WaitForUpkeep();
    // Right after the jump the service keeps its old time. Only when the clock has gone on from
    // 1'300 to 1'640 seconds does it accept the new one.
    EXPECT_EQ(ServiceTime(), Start + 1'300 + Year) << "the new time may be a short mistake";
    SetTime(1'640);
    WaitForUpkeep();
    EXPECT_EQ(ServiceTime(), Start + 1'640);
    EXPECT_EQ(bob.League().at("clubStatus"), 1);
    EXPECT_LE(ada.League().at("leagueCreateTime"), Start + 1'640);
    // Two rounds were played under the wrong clock. The next three-minute moment after 1'640 is at
    // 1'790, so round 3 is refused now and accepted at 1'800, while round 4 has to wait until
    // 1'970.
    EXPECT_EQ(ada.Offer(ada.Played(3)).at("state"), 101);
    SetTime(1'800);
    EXPECT_EQ(ada.Offer(ada.Played(4)).at("state"), 101);
    EXPECT_EQ(ada.Offer(ada.Played(3)).at("state"), 0);
    SetTime(2'700);
    EXPECT_EQ(bob.League().at("clubStatus"), 2);
}

TEST_F(VersusTest, AClockThatIsWrongForAMomentCostsNothing) {
    constexpr int64_t Day = 86'400;
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub();
    EXPECT_EQ(ada.Enroll(1'123'456), 0);
    SetTime(900);
    ada.Join();
    // The league began at the quarter of an hour at 890 seconds. Its rounds are due at 1'070,
    // 1'250, 1'430, 1'610 and 1'790, so five can be played at 1'800 and the sixth cannot.
    SetTime(900 + 5 * 180);
    EXPECT_EQ(ada.Offer(ada.Played(5)).at("state"), 0);
    EXPECT_EQ(bob.Enroll(1'123'456), 0);
    Json league = ada.League(), waiting = bob.League();
    // The jumps add up: the clock is off by 1 day, then by -1, then by 99, and is right again at
    // the end.
    for (int64_t wrong : {Day, -2 * Day, 100 * Day, -99 * Day}) {
        engine::Clock::Jump(wrong * 1000);
        if (wrong == Day) WaitForUpkeep();
        // The whole answers are compared, with the service's own time in them, so that time must
        // not move at all.
        EXPECT_EQ(ada.League(), league) << wrong;
        EXPECT_EQ(bob.League(), waiting) << wrong;
        EXPECT_EQ(ada.Season("getSchedule", {{"round", 5}}).at("due"), 5) << wrong;
        EXPECT_EQ(ada.Offer(ada.Played(6)).at("state"), 101) << wrong;
    }
}

// Clubs that have never played are deleted after a while, since they would fill the disk.
TEST_F(VersusTest, ClubsThatNeverPlayAreCleared) {
    Player ada = Player("ada").FoundClub(), bob = Player("bob").FoundClub(), eve = Player("eve").FoundClub();
    Player cleo = Player("cleo").FoundClub();
    EXPECT_EQ(cleo.State("UserData/save", {{"userData", "QUJD"}}), 0); // she has saved data of her own
    EXPECT_EQ(ada.Enroll(1'123'456), 0);
    SetTime(900);
    ada.Join();
    SetTime(20 * 86'400);
    // Asking is enough to keep a club. At 40 days Bob has been away for 20 and Eve for 40, and
    // only hers is deleted. Cleo's lasts longer because of her saved data, but not 460 days
    // without a request. Ada has had a league and keeps her club.
    EXPECT_EQ(bob.State("User/get"), 0);
    SetTime(40 * 86'400);
    WaitForUpkeep();
    EXPECT_EQ(ada.State("User/get"), 0);
    EXPECT_EQ(bob.State("User/get"), 0);
    EXPECT_EQ(eve.State("User/get"), 105);
    EXPECT_EQ(cleo.State("User/get"), 0);
    SetTime(500 * 86'400);
    WaitForUpkeep();
    EXPECT_EQ(ada.State("User/get"), 0);
    EXPECT_EQ(cleo.State("User/get"), 105);
}

// A device is behind when another one has saved something since. The service also says so when it has forgotten the
// device.
TEST_F(VersusTest, OldDevicesAreForgotten) {
    Player ada = Player("ada").FoundClub();
    // Asking is what registers a seat, so each call may also push out an older one.
    auto sitDown = [&](const std::string& seat) { return ada.Ask("User/get", {{"seat", seat}}).at("isBehind"); };
    EXPECT_FALSE(sitDown("laptop"));
    EXPECT_TRUE(sitDown("phone")) << "a second device is behind until it has saved something";
    EXPECT_EQ(ada.State("Legend/save", {{"seat", "phone"}, {"legendData", "QUJD"}}), 0);
    // With the laptop and the phone that makes 52 seats, of which at most 20 are kept. The laptop
    // has been overtaken by the phone's save; the phone is still known as the device that saved
    // last.
    for (int seat = 0; seat < 50; ++seat) sitDown(std::to_string(seat));
    EXPECT_TRUE(sitDown("laptop"));
    EXPECT_FALSE(sitDown("phone"));
    backend::Store store(options.folder / "versus.db", "");
    EXPECT_LE(*store.Find<int64_t>("SELECT count(*) FROM seats"), 20);
}

// Only an owner who knows the whole old key can give his club a new one. The service never reveals more of a key than
// the request contains.
TEST_F(VersusTest, OnlyTheOwnerGivesHisClubANewKey) {
    Player ada = Player("ada").FoundClub(), eve = Player("eve").FoundClub();
    std::string former = "ada" + std::string(32, '-'), present = "new" + std::string(32, '-'), question(32, '?');
    std::ranges::replace(question, '?', 'q');
    auto find = [&](const std::string& beginning) {
        Json reply = Send("/versus/User/find", {{"beginning", beginning}, {"question", question}});
        return TavoHttpService::State(reply) == 0 ? Json::parse(TavoHttpService::Message(reply)).value("proof", "")
                                                  : "";
    };
    // The proof is an HMAC of the question under the whole key. Somebody who has the key can
    // compute it and compare; the answer itself does not contain the key.
    std::string proof = Tavo::CodecUtils::Hex(Tavo::CodecUtils::HmacSha256(former, question));
    EXPECT_EQ(find("ada-----"), proof);
    // If a ninth letter changed the answer, the rest of the key could be guessed letter by letter.
    EXPECT_EQ(find("ada-----x"), proof) << "only the first 8 letters may count";
    for (const char* guess : {"", "ada", "adb-----", "bob-----"}) EXPECT_EQ(find(guess), "") << guess;

    auto move = [&](const std::string& from, const std::string& to) {
        return TavoHttpService::State(
            Send("/versus/User/move",
                 {{"device_id", to}, {"formerKey", from}, {"accountId", to}, {"seat", "new"}, {"formerSeat", "old"}}));
    };
    std::string another = "eve" + std::string(32, '-');
    EXPECT_EQ(ada.State("User/get", {{"seat", "old"}}), 0);
    // The first 8 letters are right and the rest is wrong, so what find accepts is not enough to
    // move a club.
    EXPECT_EQ(move("ada-----" + std::string(32, 'x'), present), 105);
    EXPECT_EQ(move(former, another), 105) << "another club has this key already";
    EXPECT_EQ(ada.State("User/get", {{"seat", "old"}}), 0);
    EXPECT_EQ(move(former, present), 0);
    EXPECT_EQ(ada.State("User/get"), 105);
    // This player's key is the same as `present`, and she sends no club id, so the club is found
    // by its new key alone.
    Player again("new");
    Json answer = again.Ask("User/get", {{"seat", "new"}});
    EXPECT_EQ(answer.at("clubId"), ada.club);
    EXPECT_FALSE(answer.at("isBehind")) << "the device has only changed its name, so it is not behind";
    EXPECT_EQ(eve.State("User/get"), 0);
}

// The service counts what a club adds in a day, so that nobody fills the disk.
TEST_F(VersusTest, ANewKeyGivesAClubNoNewShareOfTheDisk) {
    Restart(R"({"largest_address": 1})");
    Player("eve-0---").FoundClub();
    // Replaces a short text by a long one again and again and counts how often that works. The
    // stored data hardly grows, but each long text uses up more of the day's allowance, so the
    // loop ends with a refusal. The limit of 100 keeps it from running on if none comes.
    auto addUntilRefused = [](const Player& owner) {
        int count = 0;
        while (count < 100 && owner.State("UserData/save", {{"userData", "QUJD"}}) == 0 &&
               owner.State("UserData/save", {{"userData", std::string(60'000, 'A')}}) == 0)
            ++count;
        return count;
    };
    EXPECT_GT(addUntilRefused(Player("eve-0---")), 10);
    std::string former = "eve-0---" + std::string(32, '-'), present = "eve-1---" + std::string(32, '-');
    EXPECT_EQ(TavoHttpService::State(Send("/versus/User/move", {{"device_id", present},
                                                                {"formerKey", former},
                                                                {"accountId", present},
                                                                {"seat", "new"},
                                                                {"formerSeat", "old"}})),
              0);
    // The former key has used up the allowance, and the club takes that along to its new key.
    // Otherwise it could add as much as before.
    EXPECT_LT(addUntilRefused(Player("eve-1---")), 2);
}

// Eve has a club, knows the ids of others, and signs her requests correctly.
TEST_F(VersusTest, AnOwnerCannotReadOrChangeTheDataOfOthers) {
    Player ada = Player("ada").FoundClub(), eve = Player("eve").FoundClub(), bob = Player("bob").FoundClub();
    EXPECT_EQ(ada.Enroll(), 0);
    EXPECT_EQ(bob.Enroll(1'123'456), 0); // so that Eve's league is another one
    SetTime(200);
    ada.Join();
    EXPECT_EQ(eve.Enroll(), 0);
    SetTime(1'000);
    eve.Join();
    EXPECT_NE(eve.league, ada.league);
    // Collects what Ada can see of her data, and Eve's season too, to compare before and after.
    // The service's time is taken out because it may change without any request.
    auto state = [&] {
        Json known = ada.League();
        known.erase("sysTime");
        return known.dump() + ada.Season("get").dump() + ada.Ask("Legend/get").dump() + eve.Season("get").dump();
    };
    std::string before = state(), blob(2'000'000, 'A');
    struct {
        const char *path, *members;
        int state;
    } lies[] = {
        {"UserData/get", R"({"clubId": ADA})", 100},
        {"UserData/save", R"({"clubId": ADA, "userData": "QUJD"})", 100},
        {"Club/save", R"({"clubId": ADA, "clubGrade": 1, "clubData": "QUJD"})", 100},
        {"Legend/get", R"({"clubId": ADA})", 100},
        {"Legend/save", R"({"clubId": ADA, "legendData": "QUJD"})", 100},
        {"Enroll/enroll", R"({"clubId": ADA, "version": "99.0.0", "pswd": 0})", 100},
        {"Enroll/withdraw", R"({"clubId": ADA})", 100},
        {"Season/get", R"({"clubId": ADA, "leagueId": HERS})", 100},
        {"Season/get", R"({"leagueId": HERS})", 108},
        {"Season/get", R"({"leagueId": 0})", 100},
        {"Season/get", R"({"leagueId": 2147483647})", 108},
        {"Season/save", R"({"leagueId": HERS, "seasonData": "QUJD"})", 108},
        {"Season/getSchedule", R"({"leagueId": HERS, "round": 0})", 108},
        {"Season/saveSchedule", R"({"leagueId": MINE, "round": 1, "scheduleData": "QUJD"})", 100},
        {"Season/saveSchedule", R"({"leagueId": MINE, "round": 1, "scheduleData": ""})", 100},
        {"Season/saveSchedule", R"({"leagueId": MINE, "round": 1, "scheduleData": "Q<>="})", 100},
        {"Season/save", R"({"leagueId": MINE, "seasonData": "QUJ"})", 100},
        {"Season/save", R"({"leagueId": MINE, "seasonData": "===="})", 100},
        {"Club/getClubs", R"({"clubs": "1 OR 1=1"})", 100},
        {"Club/getClubs", R"({"clubs": "1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19,20,21"})", 100},
        {"Club/getClubs", R"({"clubs": "ADA,7,ADA"})", 100},
        {"Club/create", R"({"clubData": "QUJD", "clubName": "Rovers", "accountId": "me"})", 100},
        {"Enroll/enroll", R"({"version": "99.0.0", "pswd": 123456})", 100},
        {"Enroll/enroll", R"({"version": "new", "pswd": 0})", 100},
        {"Robot/addClubs", R"({"num": 1000})", -1},
        {"Robot/clear", R"({})", -1},
    };
    for (const auto& [path, text, expected] : lies) {
        std::string members = text;
        // The ids are known only when the test runs, so the table uses words for them. They must
        // be replaced before parsing, as a bare word is not valid JSON.
        for (auto [word, id] : {std::pair("ADA", ada.club), {"HERS", ada.league}, {"MINE", eve.league}})
            if (size_t place = members.find(word); place != members.npos)
                members.replace(place, std::strlen(word), std::to_string(id));
        EXPECT_EQ(eve.State(path, Json::parse(members)), expected) << path << members;
    }
    EXPECT_EQ(eve.Sync("champion", {{"ClubId", ada.club}, {"Score", 9}}).at("State"), 100);
    EXPECT_EQ(eve.Offer(ada.Played(1), {{"leagueId", ada.league}}).at("state"), 108);
    EXPECT_EQ(state(), before);
    // Two million letters are accepted for a season alone. For legends they are refused before the
    // request is looked at as such, and the club's data has a smaller limit of its own, which
    // 300'000 letters exceed.
    EXPECT_EQ(eve.State("Legend/save", {{"legendData", blob}}), -1); // only seasons may be that long
    EXPECT_EQ(eve.State("Club/save", {{"clubGrade", 1}, {"clubData", blob.substr(0, 300'000)}}), 100);
    EXPECT_EQ(eve.Season("save", {{"seasonData", blob}}).at("state"), 0);
    EXPECT_EQ(eve.Season("save", {{"seasonData", "QUJD"}}).at("state"), 0);
    EXPECT_EQ(eve.Season("get").at("seasonData"), "QUJD");
    EXPECT_EQ(Player("nobody").State("Club/save", {{"clubGrade", 1}, {"clubData", "QUJD"}}), 105);
}

} // namespace
