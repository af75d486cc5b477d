/*
 * Follows events of the game from the calls of AppEventManager to the dispatchers that receive
 * them as records of named fields. Extra dispatchers write down the names, the order and the
 * values of the fields, and one fails on purpose. A local web server takes the place of the
 * backend, and Sent unpacks what arrived there. The tests rely on state that the manager keeps
 * between calls, such as who is logged in, so the order of the calls matters.
 */
#include "data/common/AppEventManager.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "tests/platform/PlatformTest.h"

using namespace Kickvale;
using Events = AppEventManager;
using engine::Settings;
using Json = nlohmann::ordered_json;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Lists the names of the fields of each event.
struct Witness : AppEventDispatcher {
    explicit Witness(std::vector<std::string>& heard) : heard(heard) {}
    std::string_view getDispatcherName() const override { return "Witness"; }
    void Dispatch(const AppEventRecord& record) override {
        std::string fields = std::get<std::string>(record.at("event"));
        // Starts with the event's name and adds the others in the record's own order, so the
        // expected texts check the order as well.
        for (const auto& [field, value] : record)
            if (field != "event") fields += " " + field;
        heard.push_back(fields);
    }
    std::vector<std::string>& heard;
};

// Keeps each event as a text, with its values.
struct Reader : AppEventDispatcher {
    explicit Reader(std::vector<std::string>& heard) : heard(heard) {}
    std::string_view getDispatcherName() const override { return "Reader"; }
    void Dispatch(const AppEventRecord& record) override {
        // This kind of JSON keeps the order in which fields are added; a sorting one would hide
        // the order under test.
        Json event;
        for (const auto& [field, value] : record)
            event[field] = std::visit([](const auto& held) { return Json(held); }, value);
        heard.push_back(event.dump());
    }
    std::vector<std::string>& heard;
};

struct Broken : AppEventDispatcher {
    std::string_view getDispatcherName() const override { return "Broken"; }
    // Throws for whatever event it gets. The others must still be served, and the failure must be
    // listed among the run's problems.
    void Dispatch(const AppEventRecord&) override { throw std::runtime_error("no connection"); }
};

class AnalyticsTest : public PlatformTest {
protected:
    AnalyticsTest() {
        host.Answer([](const auto&) { return "{}"; });
        // The address and the player's consent are stored before Begin, so the run has them from
        // its first frame.
        Settings::SetText("backend", host.Url(""));
        Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
        Begin();
    }
    // Ends the run while the web server still exists, since `host` is destroyed before the base
    // class gets its turn.
    ~AnalyticsTest() override { End(); }

    // What the backend has received since the last call, without what every event has.
    std::vector<std::string> Sent() {
        // Requests are sent in the background, so the list is complete only when none is under
        // way.
        Wait([] { return !Tavo::HttpService::IsBusy(); });
        std::vector<std::string> events;
        auto requests = host.Requests();
        // `_seen` stays behind the last request read, so that a second call returns just the newer
        // events.
        for (; _seen < requests.size(); ++_seen) {
            // The body is JSON with a field "json" that holds the event as text, hence the two
            // parses.
            Json event = Json::parse(Json::parse(requests[_seen].body).at("json").get<std::string>());
            EXPECT_EQ(requests[_seen].path, "/api/appevent");
            EXPECT_EQ(event.at("did"), Tavo::Platform::GetDeviceId());
            EXPECT_EQ(event.back(), Tavo::Platform::GetPackageName());
            // These two fields are checked above and then removed, so the tests can spell out the
            // rest.
            for (const char* common : {"did", "package_name"}) event.erase(common);
            events.push_back(event.dump());
        }
        return events;
    }

    WebServer host;

private:
    size_t _seen = 0;
};

TEST_F(AnalyticsTest, EveryEventTellsWhoPlays) {
    std::vector<std::string> heard;
    // Added before Witness, so an exception that ended the round would leave Witness with nothing
    // to hear.
    Events::Instance().AddDispatcher(std::make_unique<Broken>());
    Events::Instance().AddDispatcher(std::make_unique<Witness>(heard));
    Events::Login("account", Events::STAND_ALONE, "device");
    // The two extra properties end up behind the event's own fields and the account's id.
    Events::EnterGame("7", "Robin", 3, 0, {{"country", 1}, {"portrait", 2}});
    Events::EarthCupJoin(4);
    Events::StagePass(1, 0, 2, {{"rank", 3}}); // has two ranks, so nobody hears of it
    // Still carries the user's id and profession. After it the custom event has just the account's
    // id, so leaving the game forgets the user but not the account.
    Events::LeaveGame(0);
    Events::CustomEvent({{"event", std::string("GOAL")}, {"minute", 90}});
    Events::Logout();
    // The first logout still names the account and then forgets it, so the second has no field
    // beside its name.
    Events::Logout();
    // A dispatcher is switched off by the name it gives itself. The EarthCupJoin that follows is
    // therefore absent from the expected list.
    Tavo::Environment::SetValue("Witness", false);
    Events::EarthCupJoin(4);
    EXPECT_THAT(heard, ElementsAre("LOGIN account_id login_type device_id",
                                   "ENTER_GAME user_id rolename profession level account_id country portrait",
                                   "EARTHCUPJOIN season_round account_id user_id profession_id",
                                   "LEAVE_GAME online_time account_id user_id profession_id", "GOAL account_id minute",
                                   "LOGOUT account_id", "LOGOUT"));
    EXPECT_THAT(run.problems, testing::Contains(HasSubstr("Broken failed: no connection")));
}

TEST_F(AnalyticsTest, FieldsHaveTheirOwnOrder) {
    std::vector<std::string> heard;
    Events::Instance().AddDispatcher(std::make_unique<Reader>(heard));
    // Nobody has logged in here, so the records hold no fields about an account. The fractions 0.5
    // and 0.25 are exact in binary and print without rounding.
    Events::StagePass(3, 0.5, 1);
    Events::RewardVideoAdRewarded("Treatment", 12);
    Events::RewardVideoAdPaied("Treatment", 0.25);
    Events::RewardVideoAdPaied001("Treatment", 0.25);
    Events::RewardVideoAdError("Treatment", 5, "no video");
    Events::AppOpenAdPaid("splash", "EUR", 12);
    EXPECT_THAT(heard,
                ElementsAre(R"({"event":"STAGE_PASS","stageId":3,"rank":1,"battleTime":0.5})",
                            R"({"event":"REWARD_VIDEO_AD_REWARDED","ad_watched_count":12,"from":"Treatment"})",
                            R"({"event":"REWARD_VIDEO_AD_PAIED","revenue":0.25,"from":"Treatment"})",
                            R"({"event":"REWARD_VIDEO_AD_PAIED_001","revenue":0.25,"from":"Treatment"})",
                            R"({"event":"REWARD_VIDEO_AD_ERROR","from":"Treatment","error_id":5,"desc":"no video"})",
                            R"({"event":"APP_OPEN_AD_PAID","currencyCode":"EUR","value":12,"from":"splash"})"));
}

TEST_F(AnalyticsTest, TheBackendGetsItsEventsInItsOwnForm) {
    Events::ChangeMoney("VERSUS_COIN", 30, 20, 10, "status");
    Events::UpdateOnlineTime(299);
    Events::StagePass(3, 0, 1);
    Events::RewardVideoAdPrepareSucc();
    Events::RewardVideoAdPrepareFiled(5, "no video");
    Events::RewardVideoAdOpened("Treatment");
    Events::RewardVideoAdPaied("Treatment", 0.25);
    Events::BannerAdOpened();
    Events::AppOpenAdPaid("splash", "EUR", 12);
    // The country depends on the machine that runs the test, so it is put into the expected text.
    std::string country = Tavo::Platform::GetCountryCode();
    // Requests may overtake one another, so their order is left open. The backend's form is
    // narrower than the record: a passed stage loses its rank and time, and the payment for a
    // full-screen advert arrives as "ad_rewarded" without amount or currency. The ad_type tells
    // videos (1), banners (2) and full-screen adverts (3) apart.
    EXPECT_THAT(
        Sent(),
        testing::UnorderedElementsAre(
            R"({"event_name":"money_changed","money_type":"VERSUS_COIN","old":30,"delta":20,"current":10,"reason":"status"})",
            R"({"event_name":"update_online_time","online_time":299})", R"({"event_name":"stage_pass","stage_id":3})",
            R"({"event_name":"ad_prepare_succ","ad_type":1})",
            R"({"event_name":"ad_prepare_failed","error_id":5,"ad_type":1})",
            R"({"event_name":"ad_opened","from":"Treatment","ad_type":1})",
            R"({"event_name":"ad_paied","revenue":0.25,"country":")" + country + R"(","network":"unset"})",
            R"({"event_name":"ad_opened","from":"","ad_type":2})",
            R"({"event_name":"ad_rewarded","from":"splash","ad_type":3})"));

    Events::Login("account", Events::STAND_ALONE, Tavo::Platform::GetDeviceId());
    // Compares the text up to "idfa" and leaves the value behind it open.
    EXPECT_THAT(Sent(),
                ElementsAre(HasSubstr(R"("event_name":"login","account_id":"account","login_type":0,"idfa":)")));

    // The backend does not want these.
    Events::EnterGame("7", "Robin", 3, 0);
    Events::LeaveGame(0);
    Events::CompleteGuide("GameStart");
    Events::AddUserProperties({{"total_session_time", 180}});
    Events::OnlineStatistic(1, 180);
    // Switches off the dispatcher to the backend, so a passed stage, which was sent before, now
    // stays here as well.
    Tavo::Environment::SetValue("AppEventDispatcherTavo", false);
    Events::StagePass(3, 0, 1);
    EXPECT_THAT(Sent(), IsEmpty());
}

} // namespace
