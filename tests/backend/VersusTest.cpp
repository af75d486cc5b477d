#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "tests/backend/ServiceTest.h"

#include <set>
#include <sstream>

using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::SizeIs;

namespace {

constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour

class VersusTest : public ServiceTest {
protected:
    // At once: while frames pass, so would the time.
    static Json Send(const std::string& path, const Json& request) {
        std::string text = request.dump(), answer;
        Json body = {{"json", text}, {"sign", TavoHttpService::Sign(text)}};
        bool ok = Tavo::HttpService::Post(Url::Backend(path), body.dump(), answer, 5);
        return ok ? Json::parse(answer) : Json::object();
    }

    // Somebody with a device. What he is answered comes with its state.
    class Player {
    public:
        explicit Player(const std::string& name) : _device(name + std::string(32, '-')) {}

        Json Ask(const std::string& path, Json members = Json::object()) const {
            members["device_id"] = _device;
            if (club != 0 && !members.contains("clubId")) members["clubId"] = club;
            Json reply = Send("/versus/" + path, members);
            Json answer = Json::parse(TavoHttpService::Message(reply), nullptr, false);
            if (!answer.is_object()) answer = Json::object();
            answer["state"] = TavoHttpService::State(reply);
            return answer;
        }
        int State(const std::string& path, Json members = Json::object()) const {
            return Ask(path, members).at("state");
        }

        Json Sync(const char* board, Json members) const {
            members.update({{"device_id", _device}, {"Name", "Rovers"}, {"Icon", 111101}});
            if (!members.contains("ClubId")) members["ClubId"] = club;
            return Send(std::string("/football/rank/versus_") + board + "/Sync", members);
        }

        Player& Found() {
            club =
                Ask("Club/create", {{"clubData", "QUJD"}, {"clubName", "Rovers"}, {"accountId", _device}}).at("clubId");
            return *this;
        }
        int Enroll(int code = 0) const {
            return State("Enroll/enroll", {{"isRookie", true}, {"version", "1.0.0"}, {"pswd", code}});
        }

        // What he hears of his league, and what he says of its rounds.
        Json League() const { return Ask("User/get"); }
        Json Season(const char* what, Json members = Json::object()) const {
            members.update({{"leagueId", league}, {"seasonId", league}});
            return Ask(std::string("Season/") + what, members);
        }
        Json Offer(int round, const char* schedule) const {
            return Season("saveSchedule", {{"round", round}, {"scheduleData", schedule}});
        }

        int club = 0, league = 0;

    private:
        std::string _device;
    };

    VersusTest() { SetTime(0); }
    ~VersusTest() override { engine::Clock::UseDevice(); }

    // Seconds after the start.
    static void SetTime(int64_t seconds) { engine::Clock::SetByHand((Start + seconds) * 1000); }

    void Restart(const char* settings, bool isTest = false) {
        engine::WriteFile(options.folder / "settings.json", settings);
        backend::ServiceOptions changed = options;
        changed.isTest = isTest;
        service.reset();
        service = std::make_unique<backend::Service>(changed);
        Url::SetBackend(service->Address());
    }

    static std::vector<int> ClubsOf(const Json& league) {
        std::vector<int> clubs;
        std::istringstream ids(league.value("leagueClubIds", ""));
        for (std::string id; std::getline(ids, id, '|');) clubs.push_back(std::stoi(id));
        return clubs;
    }
};

TEST_F(VersusTest, AClubPlaysOneLeagueAfterAnother) {
    EXPECT_EQ(Get("/versus/GetSysTime/"), std::to_string(Start));
    Player ada("ada");
    EXPECT_EQ(ada.State("User/get"), 105);
    ada.Found();
    EXPECT_GT(ada.club, 100);
    EXPECT_EQ(ada.Found().club, ada.club); // the answer was lost
    EXPECT_EQ(ada.League().at("seasonId"), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}}), 0);
    EXPECT_EQ(ada.State("Club/create", {{"clubData", "QUJD"}, {"clubName", ""}, {"accountId", "a"}}), 100);

    // Nobody else is there to wait for.
    EXPECT_EQ(ada.Enroll(), 0);
    Json league = ada.Ask("UserData/get");
    EXPECT_EQ(league.at("clubStatus"), 2);
    EXPECT_EQ(league.at("userData"), "VXNlcg==");
    EXPECT_EQ(league.at("isRookie"), true);
    EXPECT_EQ(league.at("leagueCreateTime"), Start);
    EXPECT_EQ(league.at("RookieTime").get<std::string>().substr(0, 9), "0|180|360");
    std::vector<int> clubs = ClubsOf(league);
    EXPECT_THAT(std::set(clubs.begin(), clubs.end()), SizeIs(20));
    EXPECT_EQ(std::ranges::count(clubs, ada.club), 1);
    EXPECT_EQ(std::ranges::count_if(clubs, [](int club) { return club >= 1 && club <= 20; }), 19);
    EXPECT_EQ(ada.Enroll(), 0); // once more, as the answer was lost
    EXPECT_EQ(ada.State("Enroll/withdraw"), 109);
    ada.league = league.at("leagueId");
    EXPECT_EQ(ada.League().at("leagueId"), ada.league);

    // The first round is due after three minutes less ten seconds.
    EXPECT_EQ(ada.Season("get").at("seasonData"), "");
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 0}}), Json({{"isNew", 1}, {"scheduleData", ""}, {"state", 0}}));
    SetTime(100);
    EXPECT_EQ(ada.Offer(1, "MQ==").at("state"), 101);
    SetTime(171);
    EXPECT_EQ(ada.Offer(1, "MQ==").at("state"), 0);
    EXPECT_EQ(ada.Offer(1, "MQ==").at("state"), 0); // the answer was lost
    EXPECT_EQ(ada.Offer(1, "Mi4="), Json({{"isNew", 1}, {"scheduleData", "MQ=="}, {"state", 111}}));
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 1}}).at("scheduleData"), "");
    EXPECT_EQ(ada.Season("getSchedule", {{"round", 0}}).at("scheduleData"), "MQ==");

    // A month later he has missed all others.
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 2}, {"clubData", "QUJE"}}), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}, {"clubStatus", 3}}), 0);
    EXPECT_EQ(ada.League().at("clubStatus"), 2);
    EXPECT_EQ(ada.League().at("clubGrade"), 1);
    SetTime(30 * 86'400);
    EXPECT_EQ(ada.Offer(38, "Mzg=").at("state"), 0);
    EXPECT_EQ(ada.Season("save", {{"seasonData", "U2Vhc29u"}}).at("state"), 0);
    EXPECT_EQ(ada.State("UserData/save", {{"userData", "VXNlcg=="}, {"clubStatus", 3}}), 0);
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 3}, {"clubData", "QUJE"}}), 0); // two grades in one season
    EXPECT_EQ(ada.League().at("clubGrade"), 1);
    EXPECT_EQ(ada.State("Club/save", {{"clubGrade", 2}, {"clubData", "QUJE"}}), 0);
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
    EXPECT_EQ(ada.Season("get").at("seasonData"), "U2Vhc29u");
    EXPECT_EQ(ada.Season("get").at("scheduleData"), ""); // nobody plays there any more
}

} // namespace
