/*
 * Plays seasons against a local host and checks which reports reach it with the player's consent
 * and without. The fixture puts its own web server into the settings, notes the names of the
 * events that arrive there and forwards all other requests to a real service. Each test plays
 * first with consent, then withdraws it and plays again. Reports empties the notes whenever it is
 * called, so one part must be collected before the next begins.
 */
#include "tests/Servers.h"
#include "tests/ui/StartTest.h"

#include "backend/Service.h"
#include "data/constants/EventConfig.h"
#include "engine/Settings.h"
#include "framework/ForeignJson.h"
#include "framework/net/HttpService.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusUser.h"

#include <set>

using namespace Kickvale;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The game with a host that the setting "backend" names. This host notes the reports and passes everything else on to a
// real service, so that all modes can be played.
class ReportsTest : public StartTest {
protected:
    // The host and the consent are set before a test calls Start, so the game finds both from the
    // beginning.
    ReportsTest() {
        _host.Answer([this](const httplib::Request& request) { return Answer(request); });
        engine::Settings::SetText("backend", _host.Url(""));
        Agree(true);
    }
    // Leaves the game while the host and the service still exist, since members are destroyed only
    // after this body.
    ~ReportsTest() override { Leave(); }

    static void Agree(bool agrees) { engine::Settings::SetInt(SDKRequestPrivacy::UserPrefKey, agrees); }

    // The names of the reports that came since the last call.
    std::set<std::string> Reports() {
        // A report still on its way would be missed here and turn up in the next part, so the
        // requests must end first. Names are kept in a set: a repeated report counts once, and the
        // names come out in alphabetical order.
        Wait([] { return !Tavo::HttpService::IsBusy(); });
        std::lock_guard guard(_lock);
        return std::exchange(_reports, {});
    }

    // Plays without the screens of the turns until the league's season is over.
    void PlaySeason() {
        User& me = User::Instance();
        me.ClubManager->FirstGiveClub();
        const auto& results = BattleResultUIManager::Instance().GetQueue();
        // Ends when the page for the season's end has been found, or after 100 turns at the
        // latest.
        for (int turn = 0; turn < 100 && _seasonEnd.ScreenId.empty(); ++turn) {
            // Before each turn the test clears what could hold it up: the wait, low stamina, an
            // open event and the results of the turn before.
            me.ForceClearSeasonCd();
            me.Model->HP = me.GetMaxHP();
            GameEventManager::Instance().UserGameEvent.reset();
            BattleResultUIManager::Instance().Clear();
            TimeManager::Instance().Next();
            engine::StepUntil([&] { return !results.empty() || !TimeManager::Instance().IsRunning(); });
            // The result is copied because the queue is cleared before the next turn and at the
            // end.
            for (const BattleResultUIItem& result : results)
                if (result.ScreenId == ScreenIds::LeagueSeasonEndUI) _seasonEnd = result;
        }
        BattleResultUIManager::Instance().Clear();
    }

    // Opens the page about the season's end, asks for a video, and plays on until the next report of the hours played.
    void DoWhatIsReported() {
        // Needs the page that PlaySeason has stored, so that must have run before.
        ASSERT_TRUE(UIController::Instance().OpenPanel(_seasonEnd.ScreenId, _seasonEnd.Data));
        RewardVideoAdManager::VideoBtn(VideoId::PowerRecovery, {})();
        // 70 steps of 5 seconds make 350 seconds, enough for the next report of the time played.
        for (int frame = 0; frame < 70; ++frame) engine::Step(5);
    }

    // Lets the month pass in which a league is formed and plays all its rounds.
    static void PlayVersusSeason() {
        constexpr int64_t QuarterOfAnHour = 900, Month = 30 * 86'400;
        ASSERT_EQ(engine::RunToEnd(VersusSession::Instance().Enroll()), VersusErrorCode::OK);
        // The clock jumps twice, and each time the session must finish its work before the test
        // goes on. The first jump forms the league, and the month after it plays the rounds. The
        // clock counts milliseconds, the time manager seconds.
        for (int64_t seconds : {QuarterOfAnHour, Month}) {
            engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + seconds * 1000);
            VersusTimeManager::Instance().UpdateSysTime(engine::Clock::UnixMilliseconds() / 1000);
            ASSERT_TRUE(Wait([] { return !VersusSession::Instance().IsProcessing(); }));
        }
    }

private:
    std::string Answer(const httplib::Request& request) {
        if (request.path == "/api/appevent") {
            // The event is JSON inside JSON: the field "json" of the body holds a text that must
            // be read a second time to get at the name.
            auto event = Tavo::ReadForeignJson(Tavo::ReadForeignJson(request.body).at("json").get<std::string>());
            // Reports may empty the set from the test's thread while an answer is being given.
            std::lock_guard guard(_lock);
            _reports.insert(event.at("event_name").get<std::string>());
            return "{}";
        }
        return PassOn(request, _service.Address());
    }

    std::mutex _lock;
    std::set<std::string> _reports;
    // Its screen id stays empty until PlaySeason has found the page, which is also how that loop
    // knows when to stop.
    BattleResultUIItem _seasonEnd;
    backend::Service _service{backend::ServiceOptions{.folder = data / "elsewhere"}};
    WebServer _host; // ends before the members that its answers use
};

TEST_F(ReportsTest, ACareerIsReportedOnlyWithThePlayersConsent) {
    Start();
    engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    PlaySeason();
    DoWhatIsReported();
    EXPECT_THAT(Reports(), ElementsAre("ad_opened", "ad_prepare_succ", "ad_rewarded", "login", "stage_pass",
                                       "update_online_time"));
    // Consent is withdrawn on the loading screen, before the same career is opened again, so not
    // even the login may be reported this time.
    GameManager::Instance().LeaveTo(ScreenIds::LoadingUI);
    Agree(false);
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    DoWhatIsReported();
    EXPECT_THAT(Reports(), IsEmpty());
}

TEST_F(ReportsTest, AVersusSeasonIsReportedOnlyWithThePlayersConsent) {
    Start();
    engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    // Reports has not been called yet, so the first round also collects what founding the club
    // reported. The second round starts with an empty set.
    for (bool agrees : {true, false}) {
        Agree(agrees);
        // Returning to the loading screen makes the player enter the mode again under the new
        // choice, so the login is tested in both rounds.
        GameManager::Instance().LeaveTo(ScreenIds::LoadingUI);
        ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusMainUI));
        const int money = VersusUser::Instance().VersusMoney();
        PlayVersusSeason();
        // The money must change in both rounds; otherwise the missing report in the second would
        // prove nothing.
        EXPECT_NE(VersusUser::Instance().VersusMoney(), money);
        if (agrees) EXPECT_THAT(Reports(), ElementsAre("money_changed", "versus_login"));
        else EXPECT_THAT(Reports(), IsEmpty());
    }
}

} // namespace
