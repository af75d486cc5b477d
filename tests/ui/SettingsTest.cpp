/*
 * Checks account deletion, the binding of third-party logins and the ranking screen. One test
 * works through real screens, pressing words and reading texts; the binding tests watch the events
 * that would open panels. There a local web server plays the service: a test queues the states of
 * the coming answers, starts an action and waits until the waiting panel has closed. Each test
 * sets its answers before the action that causes the requests, and resets what it has heard before
 * the next one.
 */
#include "data/constants/LangID.h"
#include "tests/ui/StartTest.h"

#include "career/results/ScreenProperties.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "framework/net/HttpService.h"
#include "framework/net/TavoHttpService.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/ThirdAccountManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "tests/Servers.h"
#include "ui/common/AudioManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/settings/AccountBinding.h"

#include <QClipboard>
#include <QGuiApplication>

#include <atomic>
#include <deque>
#include <future>

using namespace Kickvale;
using Json = Tavo::TavoHttpService::Json;
using Tavo::EventManager;

namespace {

class SettingsTest : public StartTest {
protected:
    // The result of the search is dereferenced at once, so the screen must already exist when this
    // is called.
    static engine::Layout& Screen(std::string_view id) { return *UIController::Instance().GetScreenById(id); }
    static void Type(std::string_view word) {
        engine::InputField(Screen(ScreenIds::DeleteAccountConfirmationUI), "deleteInput").SetText(word);
    }

    // All files but the service's databases that contain this text.
    std::vector<std::string> FilesWith(const std::string& text) const {
        // Paths are given relative to the data directory, so that a failed expectation prints
        // short names.
        std::vector<std::string> found;
        for (const auto& file : std::filesystem::recursive_directory_iterator(data)) {
            std::string path = file.path().lexically_relative(data);
            // The search for ".db" covers the whole relative path, so files beside a database
            // whose names merely continue it, such as "x.db-wal", are skipped as well.
            if (!file.is_regular_file() || path.find(".db") != path.npos) continue;
            if (engine::ReadFile(file.path()).find(text) != std::string::npos) found.push_back(path);
        }
        return found;
    }
};

// Deletes an account that has left traces in many places: a career, a bound login, diamonds and an
// uploaded copy. Afterwards the old id must be gone from the files and from the service, while a
// setting of the device keeps its value.
TEST_F(SettingsTest, ATypedWordDeletesTheAccountWithItsCopiesAndLeavesTheDeviceItsSettings) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    RecordManager& records = RecordManager::Instance();
    std::string account = records.GetAccountId();
    // Stands for the settings of the device: it is switched off here and must still be off after
    // the deletion.
    AudioManager::Instance().SetBgmSet(false);
    ThirdAccountManager::BindThirdAccount(ThirdLoginType::Google, {"g1", "Ada", {}}, account);
    DiamondServiceManager::Instance().Add(1, "gift", 5);
    // The service must hold a copy first, or its absence at the end would prove nothing.
    ASSERT_TRUE(engine::RunToEnd(records.UploadLocalRecords("")));
    records.Flush();
    // Shows that the id can be found in the files at all; without this, the empty result at the
    // end could come from a search that never matches.
    EXPECT_FALSE(FilesWith(account).empty());

    // The tutorial opens by itself some time after the registration, so the test waits for it and
    // closes it before it opens the settings.
    ASSERT_TRUE(Wait([] { return IsOpen(ScreenIds::TutorialUI); }));
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TutorialUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{.inGame = true});
    ASSERT_TRUE(PressUntil("Copy the account’s id", ScreenIds::TipsUI));
    EXPECT_EQ(QGuiApplication::clipboard()->text().toStdString(), account);
    ASSERT_TRUE(PressUntil("Delete the account", ScreenIds::DeleteAccountConfirmationUI));
    // An empty field and a word with a capital letter are both refused, so the comparison respects
    // case. Spaces around the right word, as typed below, do no harm.
    for (const char* wrong : {"", "Delete"}) {
        Type(wrong);
        ASSERT_TRUE(PressUntil("Delete", ScreenIds::SecondaryConfirmationUI));
        EXPECT_TRUE(Reads("Nothing was deleted. The word is delete."));
        ASSERT_TRUE(Press("All right"));
        // The notice must be gone before the next round, which could otherwise take it for its
        // own.
        ASSERT_TRUE(Wait([] { return !IsOpen(ScreenIds::SecondaryConfirmationUI); }));
    }
    Type(" delete ");
    ASSERT_TRUE(PressUntil("Delete", ScreenIds::LoadingUI));
    // Waits for a new account and not just for the loss of the old one, since the id may be empty
    // in between.
    ASSERT_TRUE(Wait([&] { return !records.GetAccountId().empty() && records.GetAccountId() != account; }));

    EXPECT_TRUE(records.GetRecords().empty());
    EXPECT_FALSE(GameManager::Instance().IsPlaying());
    EXPECT_TRUE(Wait([&] { return Reads("Start here"); }));
    EXPECT_FALSE(AudioManager::Instance().BgmSet());
    // Records and settings are both written out before the search, so that a value still held in
    // memory cannot escape it.
    records.Flush();
    engine::Settings::Save();
    EXPECT_THAT(FilesWith(account), testing::ElementsAre());
    AccountService& local = AccountServiceManager::Instance().Local();
    // Puts the deleted account's id back beside the present device id, so that the next request
    // asks for the copy of the old account.
    local.SaveAccountAndDeviceId(account, local.DeviceId());
    auto copy = engine::RunToEnd(RecordLogic::GetDataFromServerAsync("", "SaveConfig"));
    // A successful answer without bytes means that the service has no copy; a failed request would
    // also bring no bytes, hence both checks.
    EXPECT_TRUE(copy.ok);
    EXPECT_FALSE(copy.bytes);
}

// A login that answers within the call itself: code 0 reports the user "u1", any other code
// reports a failure with that code.
struct Platform : ThirdLogin {
    void Login(Success success, Failure failure) override {
        code == 0 ? success({"u1", "Ada", {}}) : failure(code, "no");
    }
    void Logout() override {}
    // Static, because the manager takes ownership of the object while the tests still have to
    // choose the next result.
    static inline int code = 0;
};

// Runs without screens, and listens to the events that would open them.
class AccountBindingTest : public StartTest {
protected:
    AccountBindingTest() {
        server.Answer([this](const httplib::Request& request) -> std::string {
            // Requests for other paths are answered without taking a state from the queue, so they
            // cannot shift the answers meant for the account.
            if (!request.path.starts_with("/Account/")) return canCopy ? "{}" : "HTTP 500";
            if (states.empty()) return "HTTP 500";
            int state = states.front();
            states.pop_front();
            const std::string secret(64, '2');
            return Json{{"State", state}, {"AccountId", "a2"}, {"DeviceId", secret}, {"Session", "s2"}}.dump();
        });
        // The address is stored before the platform starts, so that its requests go to this
        // server.
        engine::Settings::SetText("backend", server.Url(""));
        engine::RunToEnd(GameTables::LoadCommon());
        StartPlatform();
        ThirdLoginManager::Instance().AddThirdLogin(ThirdLoginType::Google, std::make_unique<Platform>());
        // Takes the place of the screens: it notes that the waiting panel is open, keeps the
        // latest message and confirms a question at once, within the event, so that an action
        // which asks first runs on unattended.
        events.On(EventConfig::UIOpenPanel, [this](const Tavo::EventArgs& args) {
            std::string id = args.Get<std::string>(0);
            if (id == ScreenIds::NetworkDelayUI) isWaiting = true;
            if (id == ScreenIds::TipsUI) told = std::any_cast<TipProperties>(args.At(1))->message1;
            if (id == ScreenIds::SecondaryConfirmationUI)
                std::any_cast<SecondaryConfirmationProperties>(args.At(1))->confirmAction();
        });
        events.On(EventConfig::UIClosePanel, [this](const Tavo::EventArgs& args) {
            if (args.Get<std::string>(0) == ScreenIds::NetworkDelayUI) isWaiting = false, ++ended;
        });
    }

    // The server ends with the fixture, so its address must not remain in the settings for later
    // tests.
    ~AccountBindingTest() override { engine::Settings::Delete("backend"); }

    WebServer server;
    Tavo::EventListeners events;
    std::deque<int> states; // the states of the next answers; after them requests fail
    bool canCopy = true, isWaiting = false;
    // Counts how often the waiting panel was closed. Set to 0 before an action, it reads 1 when
    // that action has ended exactly once.
    int ended = 0;
    std::string told;
};

// Runs the same button through its outcomes. The brackets around the code tell at which step it
// failed: with the states 10002 and 7, the second request fails and the message ends in "[7]";
// with 10002, 0 and 7 it is the third, and the message ends in "(7)". With no state left the
// server answers HTTP 500, which is told as "<-1>".
TEST_F(AccountBindingTest, BindingAnAccountAlwaysEndsAndSaysWhatWentWrong) {
    std::string network = Lang::Get(LangID::ErrorNetWork), system = Lang::GetSystemError(),
                elsewhere = Lang::Get(LangID::AlreadyBind);
    // New has no career on the device, Played has one, and Bound has one whose account is already
    // tied to the login.
    enum Start { New, Played, Bound };
    struct {
        Start start;
        int loginCode;
        std::deque<int> states;
        std::string told;
        bool isBound;
    } cases[] = {
        {New, -1, {}, network + " {-1}", false},
        {New, ThirdLoginErrCode::UserCanceled, {}, "", false},
        {New, 0, {0}, "", true}, // the service knows an account for this login, and the game goes on with it
        {New, 0, {}, network + " <-1>", false},
        {New, 0, {7}, network + " <7>", false},
        {New, 0, {10003}, elsewhere, false},
        {New, 0, {10002, 10001}, elsewhere, false},
        {New, 0, {10002, 7}, network + " [7]", false},
        {New, 0, {10002, 0, 7}, network + " (7)", false},
        {New, 0, {10002, 0, 0}, "", true},
        {Played, 0, {0}, "", true},
        {Played, 0, {10001}, elsewhere, false},
        {Played, 0, {7}, network + " [-7-]", false},
        {Bound, 0, {7}, network + " <-7->", true},
        {Bound, 0, {1003}, "", false},
        {Bound, 0, {10002}, "", false},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(testing::Message() << "row " << &row - cases);
        // Every row starts from the same ground: no records, no bound logins and a fresh silent
        // login. Otherwise a binding made by one row would turn the next press into an unbinding.
        RecordManager::Instance().DeleteStorage();
        RecordManager::Instance().Init();
        ThirdAccountManager::UnbindAllAThirdAccount();
        AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
        if (row.start != New) RecordManager::Instance().CreateNewChar();
        // A second login is bound too, so that removing Google does not leave the account without
        // any.
        if (row.start == Bound)
            for (ThirdLoginType type : {ThirdLoginType::Google, ThirdLoginType::QQ})
                ThirdAccountManager::BindThirdAccount(type, {"u1", "Ada", {}}, "a1");
        Platform::code = row.loginCode;
        states = row.states;
        told.clear();
        ended = 0;
        // The same button binds and unbinds: in the Bound rows it removes the login, which is why
        // their failure leaves isBound true.
        AccountBinding::Instance().OnThirdBtnImpl(ThirdLoginType::Google);
        EXPECT_TRUE(Wait([&] { return ended == 1; }));
        // Gives a waiting panel that wrongly opens again the time to show itself.
        Pass(0.1);
        EXPECT_FALSE(isWaiting);
        EXPECT_EQ(told, row.told);
        EXPECT_EQ(ThirdAccountManager::IsBinded(ThirdLoginType::Google), row.isBound);
    }
}

// The first row fails at the first request, the second at the next one, and the third finds no
// state left and gets HTTP 500. In each case the account id and the single career must remain.
TEST_F(AccountBindingTest, AnAccountThatTheServiceDoesNotDeleteStaysOnTheDevice) {
    RecordManager& records = RecordManager::Instance();
    AccountServiceManager::Instance().Local().SilentLogin([](bool) {});
    records.Init();
    records.CreateNewChar();
    std::string account = AccountServiceManager::Instance().Local().AccountId();
    struct {
        std::deque<int> states;
        std::string told;
    } cases[] = {{{7}, Lang::Get(LangID::ErrorNetWork) + " <-7->"},
                 {{0, 7}, Lang::Get(LangID::AccountNotDeleted)},
                 {{0}, Lang::Get(LangID::AccountNotDeleted)}};
    for (const auto& row : cases) {
        ThirdAccountManager::UnbindAllAThirdAccount();
        // The binding is renewed for each row, because an accepted first request may already have
        // removed it.
        ThirdAccountManager::BindThirdAccount(ThirdLoginType::Google, {"u1", "Ada", {}}, account);
        states = row.states;
        ended = 0;
        told.clear();
        AccountBinding::Instance().DeleteAccount();
        // The message and the closing of the panel may come in either order, so the wait asks for
        // both.
        EXPECT_TRUE(Wait([&] { return ended == 1 && !told.empty(); }));
        EXPECT_EQ(told, row.told);
        EXPECT_EQ(AccountServiceManager::Instance().Local().AccountId(), account);
        EXPECT_EQ(records.GetRecords().size(), 1u);
    }
}

// One board fails while the others answer, then answers are kept, discarded, cut down to one row
// and delayed. The own row has to stay right throughout.
TEST_F(AccountBindingTest, AFailedRankingDoesNotAffectOthersAndTheOwnPlaceIsAlwaysShown) {
    // The fixture has loaded just the common tables, and a career needs the others.
    GameTables::LoadAll();
    SampleCareer career(SampleCareer::Stage::MidSeason);
    const UserModel& ada = *User::Instance().Model;
    // Matches the account that the server puts at place 40.
    RecordManager::Instance().SetAccountId("a1");
    std::atomic<int> questions = 0;
    // Atomic, since the server's handler reads and writes these on another thread than the test.
    std::atomic<bool> isWell = false, isSlow = false, isAlone = false;
    std::promise<void> answer; // slow answers wait for it
    server.Answer([&, mayAnswer = answer.get_future().share()](const httplib::Request& request) -> std::string {
        if (!request.path.starts_with("/football/rank/")) return "{}";
        // The wait comes before the count, so a delayed request is counted only when its answer is
        // released.
        if (isSlow) mayAnswer.wait();
        ++questions;
        if (request.path == "/football/rank/cl/Get" && !isWell) return "HTTP 500";
        Json list = Json::array();
        for (int place = 1; place <= 50; ++place) {
            if (isAlone && place != 40) continue;
            // The goals fall with the place: place 1 has 99 and place 40 has 60, the same number
            // as in the own data. The first icon is a number and the others are texts, so both
            // forms reach the reader of the list.
            list.push_back({{"Name", "P" + std::to_string(place)},
                            {"Icon", place == 1 ? Json(7) : Json("https://127.0.0.1:1/x.png")},
                            {"AccountId", place == 40 ? "a1" : ""},
                            {"RoleId", ada.Id},
                            {"ShootInCount", 100 - place}});
        }
        // The own data names no place, so 40 has to come from the list. "many" is not a number and
        // must be shown as 0, which gives "3 60 0" below.
        Json own = {{"ChampionCount", 3}, {"ShootInCount", 60}, {"AssistantCount", "many"}};
        return Json{{"State", 0}, {"MyRankInfo", own}, {"RankList", list}}.dump();
    });
    UIController::Instance();
    // The counter is reset before the opening, so that it holds the requests of this opening.
    auto open = [&] {
        questions = 0;
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RankingListUI);
        Pass(0.5);
    };
    auto own = [](const char* text) {
        return engine::Text(*UIController::Instance().GetScreenById(ScreenIds::RankingListUI),
                            std::string("myRankItem/") + text)
            .GetText();
    };
    open();
    EXPECT_TRUE(Wait([&] { return Reads("Footballer: P1"); }));
    EXPECT_TRUE(Reads("#: 1")) << "its medal must be read, too";
    EXPECT_EQ(own("rankTxt"), "40");
    EXPECT_EQ(own("valueTxt1") + " " + own("valueTxt2") + " " + own("valueTxt3"), "3 60 0");
    ASSERT_TRUE(Press("Continental Cup"));
    Pass(0.1);
    EXPECT_FALSE(Reads("Footballer: P1"));
    EXPECT_TRUE(Reads("This ranking does not answer at the moment. Open it again in a while."));
    EXPECT_TRUE(Reads("Footballer: " + ada.Name()));

    // Only the board that has failed is requested again; after new results all of them are.
    isWell = true;
    // The rounds expect 1 request, as just the failed board is missing, then 0, as the three
    // answers are kept, then 3, as the event makes them outdated.
    for (int expected : {1, 0, 3}) {
        if (expected == 3) EventManager::Dispatch(EventConfig::RankDataChanged);
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RankingListUI);
        Pass(0.5);
        open();
        for (std::string board : {"Continental Cup", "England"}) { // the boards are requested one after another
            ASSERT_TRUE(Press(board));
            EXPECT_TRUE(Wait([&] { return Reads("Footballer: P1"); }));
        }
        // Counted after both boards were shown, because a later board may not have been requested
        // when the first one appears.
        EXPECT_EQ(questions.load(), expected);
    }

    isAlone = true;
    EventManager::Dispatch(EventConfig::RankDataChanged);
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RankingListUI);
    Pass(0.5);
    open();
    EXPECT_TRUE(Wait([&] { return Reads("Footballer: P40"); }))
        << "a ranking that he has for himself must show his row";
    isAlone = false;

    // Opened again before the first answer arrives: no entry may appear twice.
    isSlow = true;
    EventManager::Dispatch(EventConfig::RankDataChanged);
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RankingListUI);
    Pass(0.5);
    open();
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RankingListUI);
    Pass(0.5);
    open();
    answer.set_value();
    // Two openings of three boards make 6. The second opening resets the counter while the first
    // requests still wait uncounted, so none of them is lost.
    EXPECT_TRUE(Wait([&] { return questions >= 6 && !Tavo::HttpService::IsBusy(); }));
    Pass(0.5);
    // Were the second list added to the first, this account would stand at 40 and again at 90.
    EXPECT_EQ(own("rankTxt"), "40");

    // His country's ranking may count places instead of titles.
    User::Instance().Model->NationTeamId = RecordManager::CHINA_TEAM_ID;
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::RankingListUI);
    Pass(0.5);
    open();
    ASSERT_TRUE(Press("England"));
    // The server's own data has no such places, so a dash has to stand in for each.
    EXPECT_TRUE(Wait([&] { return Reads("Best: –") && Reads("Second: –"); }));
}

} // namespace
