/*
 * Runs the game's start-up against four kinds of backend: its own service, a service that cannot
 * start, one on another machine, and a web host scripted by the test. Each test calls Begin, then
 * StartUp, which yields true when the game may go on and no value when a question or a failure
 * holds it up. What the player would see gathers in opened, and troubles gather in run.problems.
 * With the scripted host, Spoil chooses the one path that gets a bad answer, while the host notes
 * each request so that tests can check what was sent.
 */
#include "data/common/AppEventManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/Tips.h"
#include "framework/Environment.h"
#include "framework/TimeUtils.h"
#include "platform/Ports.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/start/SDKEvent.h"
#include "tests/platform/PlatformTest.h"

using namespace Kickvale;
using engine::Clock;
using engine::Settings;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

using StartUpTest = PlatformTest;

TEST_F(StartUpTest, WithItsOwnServiceTheGameStartsWithoutQuestions) {
    engine::Resources::SetDirectory({}); // the shipped settings
    Begin();
    EXPECT_EQ(StartUp(), true);
    LoadRecords();
    Tavo::EventManager::Dispatch(EventConfig::GameManagerInitOK);
    for (int frame = 0; frame < 10; ++frame) engine::Step(0.01);
    EXPECT_THAT(opened, IsEmpty());
    EXPECT_EQ(SDKManager::Instance()->GetProgress(), 1);
    EXPECT_THAT(run.problems, IsEmpty());
    EXPECT_NEAR(TrustedTimePort::Now(), Tavo::TimeUtils::Now(), 2);

    // The id is copied into a string, so the check after End and Begin compares the restarted game
    // with the first run: a restart must find the same account and not make a new one.
    std::string account = AccountServiceManager::Instance().Local().AccountId();
    EXPECT_EQ(account.size(), 36u);
    End();
    Begin();
    EXPECT_EQ(StartUp(), true);
    EXPECT_EQ(AccountServiceManager::Instance().Local().AccountId(), account);
}

TEST_F(StartUpTest, WithoutItsServiceTheGameStillStartsAndTriesItAgain) {
    const std::filesystem::path folder = run.directory / "data/service";
    engine::Resources::SetDirectory({}); // a service needs the shipped tables
    // A plain file takes the place of the service's data folder, so nothing can be created beneath
    // that path until the file is removed further down.
    engine::WriteFile(folder, "no folder");
    Clock::SetByHand(1'760'000'000'000);
    Begin();
    EXPECT_EQ(StartUp(), true);
    EXPECT_TRUE(Wait([] { return ServicePort::Find()->HasFailed(); }));
    EXPECT_THAT(run.problems, Contains(HasSubstr(folder.native()))); // the service says why
    LoadRecords();
    // Dropping the earlier reports makes the next check speak only of the time that passes after
    // the records were loaded.
    run.problems.clear();
    Pass(25);
    EXPECT_THAT(run.problems, Not(Contains(HasSubstr("/diamond/")))) << "there is nobody to ask";
    // Removing the file is the only change here. StartUp is not called again, so the running game
    // has to try the service again by itself.
    std::filesystem::remove(folder);
    EXPECT_TRUE(Wait([] { return !Tavo::ServiceChoice::Backend("").empty(); }));
    EXPECT_FALSE(ServicePort::Find()->HasFailed());
}

TEST_F(StartUpTest, WhoJoinsAServiceOnAnotherMachineIsAskedOnce) {
    EXPECT_TRUE(Tavo::ServiceChoice::IsHere("http://127.0.0.2:8127"));
    // This is a host name that merely begins like a loopback address, so a comparison of the first
    // digits would wrongly take it for this machine.
    EXPECT_FALSE(Tavo::ServiceChoice::IsHere("http://127.example.org:8127"));
    Tavo::ServiceChoice::JoinService("192.0.2.1");
    Begin();
    EXPECT_EQ(StartUp(), std::nullopt);
    EXPECT_THAT(opened, ElementsAre("UserPrivacyUI"));
    agree();
    EXPECT_TRUE(Wait([this] { return result == true; }));
    // The second start must run through without a dialog, which shows that the agreement given
    // above was kept.
    EXPECT_EQ(StartUp(), true);
    EXPECT_THAT(opened, IsEmpty());
}

// Another host that gives a wrong answer to one request.
class OtherHostTest : public StartUpTest {
protected:
    OtherHostTest() {
        Clock::SetByHand(1'760'000'000'000);
        host.Answer([this](const httplib::Request& request) -> std::string {
            // Spoil may change the path and the answer while the host is answering, so both sides
            // take the lock and a request never sees a new path with an old answer.
            std::lock_guard guard(_lock);
            if (request.path == _wrongPath) return _wrongAnswer;
            if (request.path == "/time.php") return R"({"now": 1770000002500})";
            if (request.path == "/is_chinese_ip.php") return R"({"ip": "::1", "is_chinese_ip": false})";
            return "{}";
        });
        run.AddAsset("Environment", Tavo::Environment::Pack(R"({"channel_id": "google_play"})"));
        Settings::SetText("backend", host.Url(""));
        // Stores the agreement in advance, so these tests begin after the privacy question. A test
        // that needs the question deletes this key.
        Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
        Begin();
        for (std::string_view tip : {SDKEvent::ShowGetEnviromentFailedTip, SDKEvent::ShowGetVersionInfoFailedTip,
                                     SDKEvent::CheckChineseFailed, SDKEvent::ChineseIp})
            listeners.On(tip, [=, this] { opened.emplace_back(tip); }); // the loading screen opens a dialog
    }
    // The body of a destructor runs before the members are destroyed, so the game has ended before
    // its host goes away.
    ~OtherHostTest() override { End(); }

    std::vector<std::string> Asked() {
        std::vector<std::string> paths;
        for (const auto& request : host.Requests()) paths.push_back(request.path);
        return paths;
    }

    // Only one path is spoiled at a time: a new call replaces the former one, whose path then gets
    // its normal answer again.
    void Spoil(const std::string& path, const std::string& answer) {
        std::lock_guard guard(_lock);
        _wrongPath = path;
        _wrongAnswer = answer;
    }

private:
    std::mutex _lock;
    std::string _wrongPath, _wrongAnswer;

protected:
    WebServer host; // ends before the members that its answers use
};

TEST_F(OtherHostTest, EveryFailureStopsTheStartAndShowsItsReason) {
    struct {
        const char *path, *answer, *reason;
        std::string_view tip;
    } cases[] = {
        {"/is_chinese_ip.php", R"({"ip": "::1", "is_chinese_ip": true})", "", SDKEvent::ChineseIp},
        {"/online/football/environment.php", "HTTP 500", "101", SDKEvent::ShowGetEnviromentFailedTip},
        {"/online/football/environment.php", "<html>", "102-1", SDKEvent::ShowGetEnviromentFailedTip},
        {"/online/football/environment.php", "[]", "102-2", SDKEvent::ShowGetEnviromentFailedTip},
        {"/online/football/environment.php", R"({"force_update_version": "soon"})", "100",
         SDKEvent::ShowGetVersionInfoFailedTip},
        {"/is_chinese_ip.php", "{}", "111", SDKEvent::CheckChineseFailed},
    };
    // The first case expects an empty reason, because a refused region is an outcome of its own
    // and carries no error number, so nothing may be left from before.
    ErrorTips::NetwordErrorReason.clear();
    for (const auto& [path, answer, reason, tip] : cases) {
        Spoil(path, answer);
        EXPECT_EQ(StartUp(), std::nullopt) << reason;
        EXPECT_EQ(ErrorTips::NetwordErrorReason, reason);
        EXPECT_THAT(opened, ElementsAre(tip));
        Pass(10);
        // Puts back a readable version after the case that sends "soon", so that the next case is
        // judged by its own answer alone.
        Tavo::Environment::SetValue("force_update_version", "0.0.0");
    }
    Spoil("/time.php", "{}"); // the device's clock is used instead
    EXPECT_EQ(StartUp(), true);
    // Six cases ran above, but a repeated kind of failure adds no further log, hence fewer logs
    // than cases.
    EXPECT_EQ(std::ranges::count(Asked(), "/api/upload.php"), 4); // one log for each kind of failure
}

TEST_F(OtherHostTest, TheTimeLimitPausesWhileThePlayerIsAsked) {
    Spoil("/online/football/environment.php",
          R"({"ask_update_version": "9.0.0", "ask_update_url": "https://example.org/new"})");
    struct Desktop : DesktopPort {
        void ShowNotice(const std::string&, const std::string&) override {}
        void OpenUrl(const std::string& url) override { urls.push_back(url); }
        std::vector<std::string> urls;
    } desktop;
    std::vector<std::string> offers;
    listeners.On(SDKEvent::ShowAskUpdateTip, [&] { offers.push_back("a newer version"); });
    for (bool wanted : {false, true}) {
        // Init is called directly, since the test has to act while the start is still under way.
        SDKManager::Instance()->Init([this] { result = true; }, [this] { result = false; });
        ASSERT_TRUE(Wait([&] { return offers.size() == 1; }));
        Pass(10'000);
        EXPECT_EQ(result, std::nullopt);
        // Both answers let the start succeed, but only true opens the address, which is why two
        // rounds leave a single entry in desktop.urls.
        Tavo::EventManager::Dispatch(SDKEvent::AskUpdate, wanted);
        EXPECT_TRUE(Wait([this] { return result == true; }));
        offers.clear();
        // A result left from the first round would satisfy the next Wait at once.
        result.reset();
    }
    EXPECT_THAT(desktop.urls, ElementsAre("https://example.org/new"));

    RawServer silent("");
    Settings::SetText("backend", "http://127.0.0.1:" + std::to_string(silent.port));
    SDKManager::Instance()->Init([this] { result = true; }, [this] { result = false; });
    // With no question open, 130 is enough to end the start with reason 110, although 10'000
    // changed nothing while the player was being asked.
    Pass(130);
    EXPECT_EQ(result, false);
    EXPECT_EQ(ErrorTips::NetwordErrorReason, "110");
}

TEST_F(OtherHostTest, NothingLeavesTheMachineBeforeThePlayerHasAgreed) {
    Settings::Delete(SDKRequestPrivacy::UserPrefKey);
    EXPECT_EQ(StartUp(), std::nullopt);
    EXPECT_THAT(opened, ElementsAre("UserPrivacyUI"));
    LoadRecords();
    AppEventManager::UpdateOnlineTime(60);
    Pass(1000); // long enough for copies of the saves
    // Requests travel in real time, so a short real pause lets a forbidden one reach the host
    // before the list is checked.
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    EXPECT_THAT(Asked(), IsEmpty());

    agree();
    EXPECT_TRUE(Wait([this] { return result == true; }));
    // The same call as before the agreement now has to produce exactly one request.
    AppEventManager::UpdateOnlineTime(60);
    EXPECT_TRUE(Wait([this] { return std::ranges::count(Asked(), "/api/appevent") == 1; }));
    EXPECT_EQ(StartUp(), true);
}

} // namespace
