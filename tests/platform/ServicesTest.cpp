/*
 * Runs the platform's services through whole stories: notices, copies of the saves, logs,
 * accounts, the device's secret, age checks and the review of names. Most tests store an address
 * and the player's consent, begin a run, and then move the clock or wait for a local web server.
 * They judge by the requests that arrived, the events that were sent and what Surroundings was
 * told. Several end the run and begin another to see what outlives it. The server answers on
 * threads of its own, so flags shared with it are atomic.
 */
#include "data/common/PlatformPorts.h"
#include "framework/Environment.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveFolder.h"
#include "platform/LocalNotificationManager.h"
#include "platform/Ports.h"
#include "platform/SaveCopies.h"
#include "platform/TTContentVerify.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/GameAccount.h"
#include "platform/account/ThirdAccountManager.h"
#include "platform/start/SDKAntiAddiction.h"
#include "platform/start/SDKConfigUploadLog.h"
#include "platform/start/SDKEvent.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "tests/platform/PlatformTest.h"

#include <atomic>

using namespace Kickvale;
using engine::Clock;
using engine::Settings;
using testing::AnyOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// The desktop and the game, as the platform sees them.
struct Surroundings : DesktopPort, GamePort {
    // Notices, opened addresses and achievements share one list, so a test sees them in the order
    // in which they came.
    void ShowNotice(const std::string& title, const std::string& text) override { told.push_back(title + ": " + text); }
    void OpenUrl(const std::string& url) override { told.push_back(url); }
    void OnDiamondsSpent(int) override {}
    void CheckAchievement(int id) override { told.push_back(std::to_string(id)); }
    void ReportAchievements() override {}
    void ClearAchievements() override {}
    void LoadRecords() override {
        RecordManager::Instance().Init();
        Account::Instance().Load();
    }
    std::vector<std::string> told;
};

class ServicesTest : public PlatformTest {
protected:
    Surroundings around;
};

TEST_F(ServicesTest, NoticesComeInTimeAlsoInALaterRun) {
    Clock::SetByHand(1'760'000'000'000);
    Begin();
    auto send = [](const char* identifier, const char* text, int seconds) {
        // The service takes a point in time, not a delay, so the seconds are added to the trusted
        // time of now.
        EXPECT_TRUE(
            NotificationPort::Find()->SendNotifications(identifier, "Rest", text, TrustedTimePort::Now() + seconds));
    };
    send("Player_Cd", "over", 100);
    send("Player_Cd", "over", 200); // replaces the first one
    send("Coach_Cd", "cancelled", 100);
    send("Versus_SeasonRound_1", "a match begins", 200);
    send("Versus_SeasonEnd", "tomorrow", 86'400);
    NotificationPort::Find()->Cancel("Coach_Cd");
    // After 150 seconds the replaced and the cancelled notice would both have been due at 100. At
    // 210 the two set for 200 have appeared.
    Pass(150);
    EXPECT_THAT(around.told, IsEmpty());
    Pass(60);
    EXPECT_THAT(around.told, ElementsAre("Rest: over", "Rest: a match begins"));
    around.told.clear();

    // Notices that were due while the game was closed are shown at the next start, each text only once. It is too late to
    // say that something begins.
    send("1", "over again", 100);
    // Has another identifier but the same text as the notice before, so both fall due and one is
    // shown.
    send("2", "over again", 200);
    send("Versus_SeasonStart", "a league begins", 100);
    send("Versus_SeasonRound_2", "a match begins", 200);
    run.End();
    // Five minutes pass while the game is closed. That is beyond the notices set for 100 and 200
    // seconds, but not beyond the one for the next day.
    Clock::SetByHand(Clock::UnixMilliseconds() + 300'000);
    Begin();
    Pass(2);
    EXPECT_THAT(around.told, ElementsAre("Rest: over again"));
    // The notice for the next day was sent before the restart and still comes, so waiting notices
    // are kept between runs.
    Pass(86'400);
    EXPECT_THAT(around.told, ElementsAre("Rest: over again", "Rest: tomorrow"));
}

TEST_F(ServicesTest, SavesAreCopiedWhenTheyChangedAndSoonAfterABigMatch) {
    Clock::SetByHand(1'760'000'000'000);
    WebServer host;
    Settings::SetText("backend", host.Url(""));
    Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    Begin();
    AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
    RecordManager::Instance().Init();
    auto count = [&] { return std::ranges::count(host.Requests(), "/storage/save", &httplib::Request::path); };
    // The first copies go out after about five minutes: nothing has been sent after 299 seconds,
    // and three more are enough.
    Pass(299);
    EXPECT_EQ(count(), 0);
    Pass(3);
    // The configuration, the achievements and the names of the careers
    EXPECT_TRUE(Wait([&] { return count() == 3; }, 0));
    // Nothing changes in these 1000 seconds, so nothing is sent; the total of 4 further down would
    // show it.
    Pass(1000);
    RecordManager::Instance().UnlockByVideo();
    // Asks for a quick copy. The changed file leaves within 3 seconds instead of waiting for the
    // next regular time.
    Tavo::EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    Pass(3);
    // Waits with frames of length 0, so the clock stands still while the server answers and no
    // later copy falls due.
    EXPECT_TRUE(Wait([&] { return count() > 3; }, 0));
    EXPECT_EQ(count(), 4);

    // The last change goes out when the game closes, or soon after its next start.
    auto close = [&](bool isKilled) {
        // Changes a save, and the frame after it gives the game a chance to notice.
        RecordManager::Instance().UnlockByVideo();
        engine::Step(0);
        // An orderly end sends the last change, with the clock handed back to the device first. A
        // killed game skips this and leaves the change for the next start.
        if (!isKilled) Clock::UseDevice(), SaveCopies::Instance()->SendLast();
        run.End();
    };
    close(false);
    EXPECT_EQ(count(), 5);
    Begin();
    AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
    RecordManager::Instance().Init();
    // This run is killed with a change not yet copied, so the count stays at 5.
    close(true);
    EXPECT_EQ(count(), 5);
    // The clock is set by hand again, so that the 3 seconds below are the game's and not the
    // machine's.
    Clock::SetByHand(1'760'000'000'000);
    Begin();
    AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
    RecordManager::Instance().Init();
    // Tells that the game is ready, upon which the change left by the killed run is sent within
    // seconds. One file had changed, so one request is added.
    Tavo::EventManager::Dispatch(EventConfig::GameManagerInitOK);
    Pass(3);
    EXPECT_TRUE(Wait([&] { return count() > 5; }, 0));
    EXPECT_EQ(count(), 6);
}

// A copy that is sent while the service deletes the account would stay there for ever.
TEST_F(ServicesTest, NoCopyFollowsADeletedAccount) {
    std::atomic<bool> isDeleting = false;
    WebServer host;
    host.Answer([&](const httplib::Request& request) {
        if (request.path != "/Account/Delete") return "{}";
        isDeleting = true;
        // Keeps the deletion open for a tenth of a second, so that the first upload below falls
        // into it.
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
        return R"({"State": 0})";
    });
    Settings::SetText("backend", host.Url(""));
    Begin();
    AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
    RecordManager::Instance().Init();
    std::optional<int> state;
    // The lambda has no captures and gets `state` as a parameter. A routine keeps its parameters
    // while it is suspended, but captures would vanish with the temporary lambda.
    engine::Start(
        [](std::optional<int>& state) -> engine::Routine<> { state = co_await GameAccount::DeleteAtBackend(); }(state));
    EXPECT_TRUE(Wait([&] { return isDeleting.load(); }));
    // Asks for an upload while the deletion is under way, and again below when it is done. The
    // single request at the end is the deletion itself.
    RecordLogic::UploadFiles();
    EXPECT_TRUE(Wait([&] { return state == 0; }));
    RecordLogic::UploadFiles();
    Pass(1);
    EXPECT_EQ(host.Requests().size(), 1u);
}

TEST_F(ServicesTest, AWantedLogIsSentUntilItArrives) {
    Clock::SetByHand(1'760'000'000'000);
    std::atomic<bool> isFull = true;
    WebServer host;
    // The return type is spelled out because the branches give literals of different lengths. The
    // text "HTTP 500" makes the upload fail, and the index 1 is what the game takes over as the
    // number of the wanted log.
    host.Answer([&](const httplib::Request& request) -> std::string {
        if (request.path == "/api/upload.php" && isFull) return "HTTP 500";
        return request.path == "/is_chinese_ip.php" ? R"({"is_chinese_ip": false})" : R"({"state": 0, "index": 1})";
    });
    Settings::SetText("backend", host.Url(""));
    Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    Begin();
    ASSERT_EQ(StartUp(), true);
    LoadRecords();
    // The index comes with an answer of the server, so it may arrive some frames after the
    // start-up has ended.
    ASSERT_TRUE(Wait([] { return SDKConfigUploadLog::Index == 1; }));
    auto count = [&](const char* path) { return std::ranges::count(host.Requests(), path, &httplib::Request::path); };
    SDKConfigUploadLog::SendIfWanted();
    // The failed upload shows as a problem that names its path, which tells the test that the
    // attempt is over.
    EXPECT_TRUE(Wait([&] { return testing::Value(run.problems, Contains(HasSubstr("/api/upload.php"))); }));
    Pass(10);
    // A failure leaves the index as it was, so the log is still wanted and the next call tries
    // again.
    EXPECT_EQ(SDKConfigUploadLog::Index, 1);
    isFull = false;
    SDKConfigUploadLog::SendIfWanted();
    // Once the upload succeeds, the game reports the log as complete, one time.
    EXPECT_TRUE(Wait([&] { return count("/api/config/upload_log/complete") == 1; }));
    SDKConfigUploadLog::SendIfWanted();
    Pass(1);
    // One failed and one successful upload; the third call found nothing left to send.
    EXPECT_EQ(count("/api/upload.php"), 2);
}

TEST_F(ServicesTest, AnAccountMovesToAnotherDeviceAndIsForgotten) {
    Begin();
    ASSERT_EQ(StartUp(), true);
    LoadRecords();
    AccountService& account = AccountServiceManager::Instance().Local();
    // A copy of the id, needed to recognise the account after it has been replaced further down.
    std::string first = account.AccountId();
    ThirdUser user{"user-7", "Robin", {{"url", "https://example.org/robin"}}};
    auto type = ThirdLoginType::Google;
    auto login = [&](const std::string& own) {
        // Runs the routine to its end, so the calls to the service can be written one after the
        // other.
        return engine::RunToEnd(ThirdAccountManager::RemoteLogin(type, user.userId, own));
    };
    // Nobody has bound this user yet, so the service refuses the login with a state other than 0.
    EXPECT_NE(login(first).state, 0);
    EXPECT_EQ(
        engine::RunToEnd(ThirdAccountManager::RemoteBind(type, user.userId, user.name, first, account.DeviceId())), 0);
    // RemoteBind told the service; this call notes the binding on the device, where the port then
    // finds it.
    ThirdAccountManager::BindThirdAccount(type, user, first);
    EXPECT_EQ(PlatformPort::Find()->GetBoundAccount()->info, user.info);

    // Logs in without an account of its own, as a new device would, and gets the first one back
    // with a session that the service accepts.
    ThirdAccountManager::LoginReply reply = login("");
    EXPECT_EQ(reply.accountId, first);
    EXPECT_EQ(engine::RunToEnd(ThirdAccountManager::RemoteCheckSession(first, reply.session)), 0);
    EXPECT_EQ(engine::RunToEnd(ThirdAccountManager::RemoteUnbind(type, user.userId, first)), 0);
    // The binding is removed at both ends: by the service above, on the device here.
    ThirdAccountManager::UnbindThirdAccount(type);
    EXPECT_EQ(ThirdAccountManager::GetLastBindThirdType(), ThirdLoginType::None);

    // Forgetting the device's data leads to a new account, and the records must follow to the same
    // id. The new account's 100 diamonds arrive later, hence the wait.
    GameAccount::DeleteLocalStorage();
    EXPECT_NE(account.AccountId(), first);
    EXPECT_EQ(RecordManager::Instance().GetAccountId(), account.AccountId());
    EXPECT_TRUE(Wait([] { return DiamondServiceManager::Instance().Diamond() == 100; }));
}

// The keys to the player's versus clubs are made from the secret of his device.
TEST_F(ServicesTest, ADamagedSecretComesBackFromTheSaves) {
    // The secret is stored twice, in a file of its own and as a copy among the saves. Either one
    // can restore the other.
    const std::filesystem::path data = run.directory / "data", file = data / "Storage/deviceId.txt",
                                copy = data / "GameSave/DeviceId.json";
    // Restarts the game with little more than the login. End removes the listeners, so the one
    // that notes opened screens is added again each time. `opened` is not cleared and therefore
    // covers all restarts.
    auto login = [&] {
        End();
        run.Start();
        listeners.On(EventConfig::UIOpenPanel,
                     [this](const Tavo::EventArgs& args) { opened.push_back(args.Get<std::string>(0)); });
        AccountService& account = AccountServiceManager::Instance().Local();
        account.SilentLogin([](bool) {});
        // Writes the waiting saves to disk, so that the copy can be read or damaged as soon as
        // this returns.
        EXPECT_TRUE(SaveFolder::Instance().Flush());
        engine::Step(0);
        return account.DeviceId();
    };
    // The order counts: the login creates both files, and only then is the copy read.
    const std::string secret = login(), copied = engine::ReadFile(copy);
    auto changed = [](std::string text) {
        // Changes the last character and keeps the length, so the damage cannot be found by
        // counting.
        text.back() = text.back() == '0' ? '1' : '0';
        return text;
    };
    // Tries an empty file, one cut to 32 characters, one of full length with other content, and
    // one with a single character changed. Each time the copy supplies the secret and the file is
    // repaired.
    for (const std::string& damage : {std::string(), secret.substr(0, 32), std::string(64, '\0'), changed(secret)}) {
        engine::WriteFile(file, damage);
        EXPECT_EQ(login(), secret);
        EXPECT_EQ(engine::ReadFile(file), secret);
    }
    // The other way round: the copy is damaged, and the file restores it to the same bytes.
    for (const std::string& damage : {std::string(), copied.substr(0, 30), changed(copied)}) {
        engine::WriteFile(copy, damage);
        EXPECT_EQ(login(), secret);
        EXPECT_EQ(engine::ReadFile(copy), copied);
    }
    std::filesystem::remove_all(data / "Storage"); // the saves alone were brought to another computer
    EXPECT_EQ(login(), secret);

    // With both of them the clubs are lost, and the player is told.
    engine::WriteFile(file, secret.substr(0, 40));
    std::filesystem::remove(copy);
    // The repairs so far went without a word to the player; only the loss of both files opens a
    // screen.
    EXPECT_THAT(opened, IsEmpty());
    // With nothing to restore from, the game makes a new secret of 64 characters instead of using
    // the 40 that are left.
    EXPECT_THAT(login(), testing::AllOf(testing::SizeIs(64), testing::Ne(secret)));
    EXPECT_THAT(opened, testing::SizeIs(1));
    // The damaged file is kept under another name, with its content unchanged.
    EXPECT_EQ(engine::ReadFile(data / "Storage/deviceId.damaged.txt"), secret.substr(0, 40));
}

TEST_F(ServicesTest, ALoginThatThisEditionDoesNotOfferFails) {
    Begin();
    int failure = 0;
    // The refusal comes before Login returns, so the code can be read without computing a frame.
    ThirdLoginManager::Instance().Login(ThirdLoginType::Apple, {}, [&](int code, const auto&) { failure = code; });
    EXPECT_EQ(failure, ThirdLoginErrCode::NoLoginType);
    std::optional<bool> logined;
    // This service also answers during the call, here with false.
    AccountServiceManager::Instance().Get(AccountServiceType::GooglePlayGame).Login([&](bool ok) { logined = ok; });
    EXPECT_EQ(logined, false);
}

TEST_F(ServicesTest, YoungPlayersAreAskedWhoTheyAreAndThenEveryHour) {
    Clock::SetByHand(1'760'000'000'000);
    std::atomic<bool> pass = true;
    WebServer host;
    host.Answer([&](const httplib::Request& request) -> std::string {
        // The name decides the answer: one makes the server fail, one is valid but under age, and
        // any other is invalid. The valid one contains "&", so it is recognised only if the
        // request encodes it.
        if (request.get_param_value("name") == "Zoe") return "HTTP 500";
        if (request.path == "/realname_verify.php")
            return fmt::format(R"({{"valid": {}, "is_adult": false}})", request.get_param_value("name") == "Li & Co");
        // Integer division cuts 1,760,000,000 down to the full hour 1,759,996,800, and 59 minutes
        // more give 1,760,000,340. The server's time is thus 60 seconds before the next hour,
        // whenever it is asked.
        if (request.path == "/anti_addiction.php")
            return fmt::format(R"({{"pass": {}, "now": {}}})", pass.load(), 1'760'000'000 / 3600 * 3600 + 59 * 60);
        return request.path == "/is_chinese_ip.php" ? R"({"is_chinese_ip": false})" : "{}";
    });
    Settings::SetText("backend", host.Url(""));
    Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    Begin();
    std::vector<std::string_view> heard;
    for (std::string_view event : {SDKEvent::ShowRealnameVerifyPanel, SDKEvent::AntiAddiction})
        listeners.On(event, [&, event] { heard.push_back(event); });
    ASSERT_EQ(StartUp(), true);
    EXPECT_THAT(heard, ElementsAre(SDKEvent::ShowRealnameVerifyPanel));

    std::vector<int> results;
    listeners.On(SDKEvent::RealnameVerifyResult,
                 [&](const auto& args) { results.push_back(args.template Get<int>(0)); });
    for (const char* name : {"Zoe", "Nobody", "Li & Co"}) {
        // Each name waits for its own result before the next is sent, so the results keep the
        // order of the names.
        size_t count = results.size();
        Tavo::EventManager::Dispatch(SDKEvent::RealnameVerify, name, "11010519491231002X");
        EXPECT_TRUE(Wait([&] { return results.size() > count; }));
    }
    using Code = RealnameVerifyErrorCode;
    // The result tells a failing server from a refused name. A minor with a valid name still
    // counts as success, and the checks of playing time follow.
    EXPECT_THAT(results, ElementsAre(Code::NetworkError, Code::InputInvalid, Code::Succ));
    EXPECT_THAT(run.problems, Contains(HasSubstr("/realname_verify.php")));
    // A failed request is listed with its path, but the player's name and number must not get into
    // that list.
    EXPECT_THAT(run.problems, Not(Contains(AnyOf(HasSubstr("Zoe"), HasSubstr("1101")))));
    auto checks = [&] { return std::ranges::count(host.Requests(), "/anti_addiction.php", &httplib::Request::path); };
    EXPECT_TRUE(Wait([&] { return checks() == 1; }));
    // The second check needs the clock to move, so these frames last half a second; 120 of them
    // make the missing minute.
    EXPECT_TRUE(Wait([&] { return checks() == 2; }, 0.5)); // a minute before the full hour
    // The server again says that a minute is left, so the next check comes soon and is now
    // refused, which sends the AntiAddiction event.
    pass = false;
    EXPECT_TRUE(Wait([&] { return heard.size() == 2; }, 0.5));
    EXPECT_EQ(heard.back(), SDKEvent::AntiAddiction);
}

TEST_F(ServicesTest, AReviewedNameFailsOnlyWhenTheServiceObjects) {
    using Result = TTContentVerify::Result;
    Begin();
    auto verify = [] { return engine::RunToEnd(TTContentVerify::VerifyUsername("Robin")); };
    // Nothing is set up yet. An unanswered question gives Error, which is not the same as a
    // refused name.
    EXPECT_EQ(verify(), Result::Error);
    WebServer service;
    // Each setting gets its own name as its value, which is how the header at the end can be
    // recognised.
    for (const char* key : {"app_id", "access_key", "secret_key"})
        Tavo::Environment::SetValue(std::string("content_verify_") + key, key);
    Tavo::Environment::SetValue("content_verify_url", service.Url("/gcs/api/v1/review_client"));
    Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    EXPECT_EQ(verify(), Result::Error) << "with the game's own service nothing leaves this machine";
    Tavo::ServiceChoice::JoinService("192.0.2.1");
    Settings::Delete(SDKRequestPrivacy::UserPrefKey);
    EXPECT_EQ(verify(), Result::Error) << "the player has not agreed";
    // None of the attempts so far has reached the service.
    EXPECT_THAT(service.Requests(), IsEmpty());
    Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    // A name is valid if there is a review with an empty list of words. A word in the list or the
    // suggestion code 3 refuses it. Missing reviews, an error code or a failed request decide
    // nothing and give Error.
    std::pair<const char*, Result> cases[] = {
        {R"({"err_code": 0, "data": {"result": {"suggestion": {}, "review_details": [{"word_match_list": []}]}}})",
         Result::Valid},
        {R"({"err_code": 0, "data": {"result": {"suggestion": {}, "review_details": [{"word_match_list": ["x"]}]}}})",
         Result::Invalid},
        {R"({"err_code": 0, "data": {"result": {"suggestion": {"suggestion_code": 3}}}})", Result::Invalid},
        {R"({"err_code": 0, "data": {"result": {"suggestion": {}, "review_details": []}}})", Result::Error},
        {R"({"err_code": 7})", Result::Error},
        {"HTTP 500", Result::Error},
    };
    for (const auto& [answer, result] : cases) {
        service.Answer([=](const auto&) { return answer; });
        EXPECT_EQ(verify(), result) << answer;
        // Refuses is true for Invalid alone, so a service that fails does not stand in the
        // player's way.
        EXPECT_EQ(engine::RunToEnd(TTContentVerify::Refuses("Robin")), result == Result::Invalid) << answer;
    }
    // The header names its scheme and then the access key, which is the text "access_key" set
    // above.
    EXPECT_TRUE(service.Requests()[0].get_header_value("Agw-Auth").starts_with("auth-v1/access_key/"));
}

} // namespace
