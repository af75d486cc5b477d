/*
 * Plays the game from its first page as a user would: a reader finds words on the screen and
 * presses them, and the tests then check which screen opened and what the managers hold. A second
 * Start() in a test acts as the next launch over the same data, which is how saving, damage and
 * restoring are tested. Begin() is used where the start itself is expected to stop early. Work
 * that runs on by itself has to be finished, by RunToEnd, Flush or Wait, before a test damages
 * files or checks results.
 */
#include "data/common/AppEventManager.h"
#include "tests/Servers.h"
#include "tests/ui/StartTest.h"

#include "career/results/ScreenProperties.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/results/CoachScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Files.h"
#include "framework/Environment.h"
#include "framework/TimeUtils.h"
#include "persistence/AccountCareers.h"
#include "persistence/AccountCopies.h"
#include "platform/Ports.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/start/SDKEvent.h"
#include "platform/start/SDKManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/turn/TimeManager.h"
#include "ui/start/StartDialogs.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

#include <QKeyEvent>
#include <QMouseEvent>
#include <QSysInfo>
#include <QUrl>

#include <csignal>
#include <fstream>
#include <set>

using namespace Kickvale;

namespace {

// Walks through each entrance of the first page and back before it creates a career, so that a
// form left behind would get in the way here. The second half launches the game again and finds
// the same career in the list.
TEST_F(StartTest, FromTheFirstStartToACareerAndBackToItTheNextDay) {
    Start();
    EXPECT_TRUE(Reads("Start here"));
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    // No retired footballer exists yet, so this entrance gives a warning in place of the form.
    ASSERT_TRUE(PressUntil("Coach", ScreenIds::WarningUI));
    ASSERT_TRUE(Press("All right"));
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(Press("Goalkeeper"));
    ASSERT_TRUE(Press("Face 2"));
    ASSERT_TRUE(Press("France"));
    ASSERT_TRUE(Press("Sign the form"));
    reader.Press("Back"); // too late, and has no effect
    ASSERT_TRUE(Wait([] { return IsOpen(ScreenIds::MainUI); }));
    // The main screen can open while the loading screen is still closing, hence a wait of its own.
    EXPECT_TRUE(Wait([] { return !IsOpen(ScreenIds::LoadingUI); }));
    EXPECT_EQ(User::Instance().Model->Position, PositionId::GK);
    EXPECT_EQ(User::Instance().Model->Icon, "2");
    std::string name = User::Instance().Name();

    Start();
    EXPECT_FALSE(Reads("Start here"));
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    EXPECT_TRUE(Wait([&] { return Reads(name); }));
    ASSERT_TRUE(Press("Play on"));
    PressRow(name); // too late, and has no effect
    reader.Press("Back");
    ASSERT_TRUE(Wait([] { return IsOpen(ScreenIds::MainUI); }));
    EXPECT_EQ(User::Instance().Name(), name);
    EXPECT_TRUE(Wait([] { return !IsOpen(ScreenIds::SaveUI) && !IsOpen(ScreenIds::LoadingUI); }));
}

// With a versus club founded and no footballer, the return key on the first page must lead to the
// club, though the page still shows where a footballer begins.
TEST_F(StartTest, EnterLeadsToWhatWasPlayedLast) {
    Start();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    EXPECT_TRUE(Wait([&] { return Reads("I know all this"); })) << "the guide must greet a new owner";
    Start();
    EXPECT_TRUE(Reads("Go on here"));
    EXPECT_TRUE(Reads("Start here")) << "an owner who never had a footballer must still read where to begin";
    // The key goes to the window and not to a button, so the page itself decides what it starts.
    QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier);
    QCoreApplication::sendEvent(display.Canvas()->window(), &enter);
    EXPECT_TRUE(Wait([] { return IsOpen(ScreenIds::VersusMainUI); }));
}

TEST_F(StartTest, AServiceThatRefusesThePlayerGivesItsCode) {
    // Declaring the object is enough to put it in the place of the service, so it has to be there
    // before the start and to live until the test ends. It refuses each question with the same
    // code.
    struct Refusal : VersusService::FakeService {
        VersusService::Answer Ask(const std::string&, const VersusService::Json&) override {
            return {VersusErrorCode::NOT_ENOUGH_RESOURCE};
        }
    } refusal;
    Start();
    ASSERT_TRUE(Press("Versus"));
    // The number in brackets is that of the refusal, and the player stays on the first page.
    EXPECT_TRUE(Wait([&] { return Reads(Lang::Get(LangID::RequireNetworkError) + "(103)"); }));
    EXPECT_TRUE(IsOpen(ScreenIds::LoadingUI));
}

TEST_F(StartTest, AMailToTheDevelopersSaysWhichGameOnWhichSystemWroteItAndWhen) {
    // Takes the place of the desktop and keeps the link that the game wants to open. The link is
    // decoded, since spaces in the name of the system are escaped in it.
    struct Desktop : DesktopPort {
        void ShowNotice(const std::string&, const std::string&) override {}
        void OpenUrl(const std::string& url) override { mail = QUrl::fromPercentEncoding(QByteArray(url.c_str())); }
        QString mail;
    } desktop;
    Start();
    // The address is set for this one press and emptied afterwards, because the environment
    // outlasts the test.
    Tavo::Environment::SetValue("support_email", "jobs@example.org");
    UIController::Instance().OpenPanel(ScreenIds::RecruitUI, RecruitProperties{"We need a translator."});
    ASSERT_TRUE(Press("Write to us"));
    Tavo::Environment::SetValue("support_email", "");
    // The pattern ends in a space, so the date must be followed by one in the mail.
    std::string day = Tavo::TimeUtils::ToTimeStr(Tavo::TimeUtils::Now(), "yyyy-MM-dd ");
    for (const std::string& part :
         {std::string(engine::Application::Version), QSysInfo::prettyProductName().toStdString(), day})
        EXPECT_THAT(desktop.mail.toStdString(), testing::HasSubstr(part));
}

// Notes who comes and goes.
struct Witness : AppEventDispatcher {
    std::string_view getDispatcherName() const override { return "Witness"; }
    void Dispatch(const AppEventRecord& record) override {
        // Expects an "event" entry that holds a text; a missing entry or another type throws here
        // and so does not go unnoticed.
        std::string event = std::get<std::string>(record.at("event"));
        // Keeps names that contain "LOG" or end in "_GAME", such as "VERSUS_LOGIN" and
        // "ENTER_GAME", so that other events do not disturb the exact lists compared below.
        if (event.find("LOG") != event.npos || event.ends_with("_GAME")) heard.push_back(event);
    }
    // Static, because the object itself is given away to the manager. It therefore survives the
    // test and is cleared before use.
    static inline std::vector<std::string> heard;
};

TEST_F(StartTest, TheAnalyticsHearWhoPlaysWhichMode) {
    Start();
    AppEventManager::Instance().AddDispatcher(std::make_unique<Witness>());
    std::vector<std::string>& heard = Witness::heard;
    heard.clear();
    // Leaves the mode and waits until "LOGOUT" is the last thing heard. The list must not end with
    // an older "LOGOUT" when this is called, or the wait would be over at once.
    auto leave = [&] {
        GameManager::Instance().LeaveTo(ScreenIds::LoadingUI);
        return Wait([&] { return !heard.empty() && heard.back() == "LOGOUT"; });
    };
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    ASSERT_TRUE(leave());
    EXPECT_THAT(heard, testing::ElementsAre("LOGIN", "ENTER_GAME", "LEAVE_GAME", "LOGOUT"));
    heard.clear();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    ASSERT_TRUE(leave());
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusMainUI));
    // The list was cleared before the club was founded, and founding it adds no entry: the first
    // two come from leaving the club, the last from entering it again.
    EXPECT_THAT(heard, testing::ElementsAre("LEAVE_GAME", "LOGOUT", "VERSUS_LOGIN"));
}

// Clicks into the corner of the window first, so that the arrow key has to find its first button
// by itself.
TEST_F(StartTest, TheFirstArrowLeadsToACareerAndNotToTheShelfOfCups) {
    Start();
    QQuickWindow* window = display.Canvas()->window();
    // An item can have the active focus only in an active window.
    window->requestActivate();
    for (QEvent::Type type :
         {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) { // keys mark "Play" from the start
        QMouseEvent click(type, QPointF(), QPointF(), Qt::LeftButton, {}, Qt::NoModifier);
        QCoreApplication::sendEvent(window, &click);
    }
    QCoreApplication::processEvents();
    // A step of no duration lets the game take in the click before the key arrives.
    engine::Step(0);
    QKeyEvent down(QEvent::KeyPress, Qt::Key_Down, Qt::NoModifier);
    QCoreApplication::sendEvent(window, &down);
    EXPECT_EQ(window->activeFocusItem()->property("words").toString(), "Play");
}

// Checks by its neighbours where the list opens. A name is readable only while it is in view, so
// "Jamaica" shows that the list stands near Italy.
TEST_F(StartTest, CountriesWithoutAButtonAreOnTheList) {
    constexpr int Afghanistan = 1000005, Albania = 1000008;
    Start();
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    Tavo::EventManager::Dispatch(EventConfig::SelectOtherCountry,
                                 Afghanistan); // Italy may be the country of this device
    ASSERT_TRUE(Press("Italy"));
    ASSERT_TRUE(PressUntil("Other countries", ScreenIds::SelectCountryUI));
    EXPECT_TRUE(Wait([&] { return Reads("Jamaica"); })) << "the list must open at the chosen country";
    ASSERT_TRUE(Press("Close"));
    // Puts the choice back to the first country, so that "Albania" is in view and can be pressed.
    Tavo::EventManager::Dispatch(EventConfig::SelectOtherCountry, Afghanistan);
    ASSERT_TRUE(PressUntil("Other countries", ScreenIds::SelectCountryUI));
    ASSERT_TRUE(Press("Albania"));
    ASSERT_TRUE(Wait([] { return !IsOpen(ScreenIds::SelectCountryUI); }));
    ASSERT_TRUE(PressUntil("Other countries", ScreenIds::SelectCountryUI));
    EXPECT_TRUE(Wait([&] { return Reads("Algeria"); }));
    // Afghanistan comes before Albania and was in view a moment ago; its absence shows that the
    // list moved to the new choice and does not just begin at the top.
    EXPECT_FALSE(Reads("Afghanistan")) << "the list must open at the chosen country";
    ASSERT_TRUE(Press("Close"));
    ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    // The choice must survive both the closing of the list without a new one and the signing of
    // the form.
    EXPECT_EQ(User::Instance().Model->Country(), Albania);
}

// Name and country are chosen apart from each other, so a change of one must leave the other
// alone.
TEST_F(StartTest, ANewNameKeepsTheChosenCountryAndANewCountryTheName) {
    constexpr int Albania = 1000008;
    Start();
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    engine::InputField field(*UIController::Instance().GetScreenById(ScreenIds::CreateUI), "nameInputField");
    std::string name = field.GetText();
    EXPECT_FALSE(name.empty());
    Tavo::EventManager::Dispatch(EventConfig::SelectOtherCountry, Albania);
    ASSERT_TRUE(Wait([&] { return Reads("Albania"); }));
    EXPECT_EQ(field.GetText(), name);
    std::set<std::string> names;
    for (int i = 0; i < 5; ++i) {
        ASSERT_TRUE(Press("Another name"));
        names.insert(field.GetText());
    }
    // Five presses must give at least three different names; a random name may repeat, so five are
    // not demanded.
    EXPECT_GT(names.size(), 2u);
    EXPECT_TRUE(Reads("Albania"));
}

// Opens the form for an heir, goes back and then begins an ordinary career. Neither the generation
// nor the source name of the heir may be found in it.
TEST_F(StartTest, ACancelledHeirLeavesNothingToTheNextCareer) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    engine::RunToEnd(GameManager::Instance().Logout());
    Tavo::EventListeners events;
    // Stays in force until the test ends, so a repeated loading fails the test at whatever step it
    // happens.
    events.On(EventConfig::GameManagerInitOK, [] { ADD_FAILURE() << "the game must not load everything again"; });
    UIController::Instance().OpenPanel(ScreenIds::CreateUI,
                                       CreateProperties{PlayerRebornData{.portrait = "1",
                                                                         .position = PositionId::GK,
                                                                         .name = "Ada Brook",
                                                                         .sourceName = "Ada Brook",
                                                                         .abilities = {}}});
    // The form of an heir leads back to the list of careers, and that list to the first page.
    ASSERT_TRUE(PressUntil("Back", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("New career", ScreenIds::CreateUI));
    ASSERT_TRUE(Wait([] { return !IsOpen(ScreenIds::SaveUI); }));
    engine::InputField name(*UIController::Instance().GetScreenById(ScreenIds::CreateUI), "nameInputField");
    // An ideographic space and a zero-width joiner: cutting off ordinary spaces would leave a name
    // that looks empty.
    name.SetText(" \u3000\u200D "); // contains no visible character
    ASSERT_TRUE(Press("Sign the form"));
    ASSERT_TRUE(Wait([&] { return Reads("Please enter a name."); }));
    // Holds a sign that turns the writing direction, markup, a double space and spaces at both
    // ends. The expected name has one space in the middle, none outside and no direction sign, and
    // its markup is whatever Plain makes of it.
    name.SetText(" \u202E<b>Cy</b>  Denholm ");
    ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Model->Reborn, 0);
    EXPECT_EQ(User::Instance().Model->SourceName, StringUtil::Plain("<b>Cy</b> Denholm"));
}

// Follows a footballer into retirement, then into a coach's career, and at last to the form for
// that coach's successor. Face, country, position and family name have to be carried along at each
// step.
TEST_F(StartTest, ARetiredFootballerBecomesACoachWithHisFaceHisPositionsSkillsAndHisPlaceInTheFamily) {
    Start();
    // The family name stands without a number here, while the career itself is registered as the
    // second of that name.
    PlayerRebornData former{.sourceName = "Ada Featherstonehaugh", .abilities = {}};
    engine::RunToEnd(GameManager::Instance().Regist("Ada Featherstonehaugh II", "4", PositionId::GK, 103, former));
    // He retires before the saves and the logout, so that the next launch finds him as a retired
    // footballer.
    User::Instance().Retire();
    RecordManager::Instance().SavePlayerSeasonFinished();
    RecordManager::Instance().SaveRecordImpl();
    engine::RunToEnd(GameManager::Instance().Logout());
    Start();
    ASSERT_TRUE(PressUntil("Coach", ScreenIds::CoachCreateUI));
    EXPECT_TRUE(Wait([&] { return Reads("Tactics"); }));
    const engine::Layout& form = *UIController::Instance().GetScreenById(ScreenIds::CoachCreateUI);
    engine::View title(form, "titleText"), choice(form, "footballerBtn");
    // The right edge of the title, its centre plus half its width, must lie left of the button's
    // left edge, or the two would overlap.
    EXPECT_LT(title.Center().x + title.Size().x / 2, choice.Center().x - choice.Size().x / 2);
    ASSERT_TRUE(PressUntil("One of your retired footballers", "Coach/CoachTemplateUI"));
    ASSERT_TRUE(Press("Give him the whistle"));
    ASSERT_TRUE(Wait([] { return !IsOpen("Coach/CoachTemplateUI"); }));
    ASSERT_TRUE(PressUntil("Become a coach", ScreenIds::CoachMainUI));
    const CoachUser& coach = CoachUser::Instance();
    EXPECT_EQ(coach.GetName(), "Ada Featherstonehaugh II");
    // Face 4 of the footballer has the number 104 among the coaches.
    EXPECT_EQ(coach.CreateModel->Icon, "104");
    EXPECT_EQ(coach.CreateModel->Country, 103);
    EXPECT_EQ(coach.CreateModel->PlayerPosition, PositionId::GK);
    const auto* keeper = FindConfig<PositionConfigTable>(PositionId::GK);
    // The levels are compared with the table of positions, so a change to the table does not break
    // the test.
    for (auto [ability, level] : keeper->coachAbility) EXPECT_EQ(coach.GetAbilityLevel(ability), level) << ability;
    for (auto [formation, level] : keeper->coachFormation) EXPECT_EQ(coach.GetFormationLevel(formation), level);

    // The id is kept now, since the form below needs it after the logout.
    const int record = coach.Id;
    engine::RunToEnd(GameManager::Instance().Logout());
    UIController::Instance().OpenPanel(ScreenIds::LoadingUI);
    EXPECT_EQ(UIController::Instance().GetScreenById(ScreenIds::LoadingUI)->Item()->property("coachFace"), "104");
    UIController::Instance().OpenPanel(ScreenIds::CoachCreateUI, CoachCreateProperties{record, true});
    engine::InputField name(*UIController::Instance().GetScreenById(ScreenIds::CoachCreateUI), "nameInputField");
    // The second is followed by the third. With " III" the full name would have 25 characters; one
    // letter of the family name is dropped, which leaves 24, as long as the name before it.
    EXPECT_EQ(name.GetText(), "Ada Featherstonehaug III") << "a long name must be shortened, and not its number";

    // Writes what is pending first; a later write could otherwise replace the damaged file with a
    // good one.
    RecordManager::Instance().Flush();
    engine::WriteFile(RecordLogic::MakeFileDir(std::to_string(record), "UserAbility"), "not a save");
    UIController::Instance().OpenPanel(ScreenIds::CoachCreateUI, CoachCreateProperties{record, true});
    EXPECT_TRUE(Wait([&] { return Reads("This career cannot be read"); }));
}

// The results open a moment after the turn.
TEST_F(StartTest, NoResultsOpenAfterTheCareerWasLeft) {
    Start();
    // Time now moves only by the steps of the test, so the number of frames between the turn and
    // the logout is exact.
    engine::Clock::SetByHand(0);
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    User::Instance().ClubManager->FirstGiveClub();
    const int career = RecordManager::Instance().RecordId;
    // Runs exactly the given number of frames, and none for 0.
    auto pass = [](int frames) {
        while (frames-- > 0) engine::Step(1.0 / 60);
    };
    // Tries each delay from 0 to 23 frames, about 0.38 seconds, so that the logout falls at
    // different moments before the results would open.
    for (int frames = 0; frames < 24; ++frames) {
        pass(2);
        TimeManager::Instance().Next();
        pass(frames);
        engine::RunToEnd(GameManager::Instance().Logout());
        // Leaves three frames for results that were already on their way; they must not appear
        // without a career.
        pass(3);
        ASSERT_FALSE(IsOpen(ScreenIds::BattleDetailUI)) << "after " << frames << " frames";
        ASSERT_TRUE(engine::RunToEnd(GameManager::Instance().Login(career)));
    }
}

TEST_F(StartTest, NobodyPlaysWithoutAnAccountForNothingWouldBeSaved) {
    Start();
    // Done after the start, so the game is already on its first page when the account disappears.
    AccountServiceManager::Instance().Local().DeleteAccount(); // as when the account cannot be read
    ASSERT_TRUE(PressUntil("Play", ScreenIds::TipsUI));
    EXPECT_FALSE(IsOpen(ScreenIds::CreateUI));
}

// Lets the start run into its time limit and counts the uploads that reach the server: none while
// the message is merely shown, one after the button.
TEST_F(StartTest, AFailedStartSendsItsLogOnlyWhenThePlayerPressesTheButton) {
    WebServer host;
    engine::Settings::SetText("backend", host.Url(""));
    // The consent is stored beforehand, so that the start does not stop to ask for it.
    engine::Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
    Begin();
    // A limit of a thousandth of a second, which the start cannot keep, brings on the failure
    // without a long wait.
    SDKManager::Instance()->timeout = 0.001f;
    auto logs = [&] { return std::ranges::count(host.Requests(), "/api/upload.php", &httplib::Request::path); };
    EXPECT_TRUE(Wait([this] { return Reads(Lang::Get(LangID::RequireNetworkError) + " [110]"); }));
    EXPECT_EQ(logs(), 0);
    ASSERT_TRUE(Press("All right"));
    EXPECT_TRUE(Wait([&] { return logs() == 1; }));
    EXPECT_FALSE(Reads("Play"));
}

TEST_F(StartTest, TheFirstScreenSaysWhyTheGameCannotStartAndAsksMinorsWhoTheyAre) {
    using Answers = std::map<std::string, std::string>; // of the backend, by their paths
    constexpr const char *Region = "/is_chinese_ip.php", *Settings = "/online/football/environment.php";
    const std::string open = R"({"is_chinese_ip": false})", shut = R"({"is_chinese_ip": true})";
    // Each case pairs the answers of the backend with what the player must then see. The second
    // answer lacks the expected field and counts as an error, not as permission; the third passes
    // the region check and loads the game, and then asks for the real name.
    const std::pair<Answers, std::function<bool()>> cases[] = {
        {{{Region, shut}}, [this] { return Reads(Lang::Get(LangID::ChineseIp)); }},
        {{{Region, "{}"}}, [this] { return Reads(Lang::Get(LangID::RequireNetworkError) + " [111]"); }},
        {{{Region, open}, {Settings, R"({"enable_anti_addiction": true})"}},
         [] { return GameManager::Instance().isLoadCompleted && IsOpen(ScreenIds::RealnameVerifyUI); }}};
    for (const auto& [answers, isTold] : cases) {
        WebServer host;
        host.Answer([&answers](const httplib::Request& request) {
            auto answer = answers.find(request.path);
            // A path without an answer gets an empty object, so a case lists just what matters to
            // it.
            return answer == answers.end() ? "{}" : answer->second;
        });
        // Each round has a server of its own, whose address must be stored before the start asks
        // for it.
        engine::Settings::SetText("backend", host.Url(""));
        engine::Settings::SetInt(SDKRequestPrivacy::UserPrefKey, 1);
        Begin();
        EXPECT_TRUE(Wait(isTold)) << testing::PrintToString(reader.Texts());
    }
    Tavo::EventManager::Dispatch(SDKEvent::AntiAddiction);
    EXPECT_TRUE(Wait([] { return IsOpen(ScreenIds::AntiAddictionUI); }));
}

// An installation in which one table is missing.
class AssetsWithout {
public:
    // Builds a directory of links to the shipped files, so the installation itself is not touched.
    // The path is made inside the test's data.
    AssetsWithout(std::string_view table, const std::filesystem::path& data) {
        namespace fs = std::filesystem;
        const fs::path assets = data / "assets";
        fs::create_directories(assets / "config");
        // The top level and "config" are linked file by file. The entry "config" is skipped at the
        // top, because it exists here as a real folder, and a link of that name would collide with
        // it.
        for (const fs::path folder : {"", "config"})
            for (const auto& file : fs::directory_iterator(_shipped / folder))
                if (auto name = file.path().filename(); name != "config" && name != table)
                    fs::create_symlink(file.path(), assets / folder / name);
        engine::Resources::SetDirectory(assets);
    }
    // The directory is set for the whole process, so it must be put back, also when a test leaves
    // early.
    ~AssetsWithout() { engine::Resources::SetDirectory(_shipped); }

private:
    // Initialized before the constructor's body runs, and so still holds the shipped directory
    // when the body replaces it.
    const std::filesystem::path _shipped = engine::Resources::Directory();
};

TEST_F(StartTest, WithoutItsTextsTheGameSaysWhatIsMissing) {
    // Must exist before the game begins to load its tables, and stays until the end of the test.
    AssetsWithout assets("cfg_globalization_en", data);
    Begin();
    EXPECT_TRUE(Wait([this] {
        return Reads("The table cfg_globalization_en is missing or damaged. Install the game again.");
    })) << testing::PrintToString(reader.Texts());
    EXPECT_FALSE(Reads("Play"));
}

// The career on the device is sound and newer than its copy; what is missing is a table of the
// game. Restoring the copy would lose progress, so the game may only name the table.
TEST_F(StartTest, AMissingTableIsNotTakenForADamagedCareerAndLeadsBackToNoCopy) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    Pass(0.1);
    RecordLogic::UploadFiles();
    // The upload has to be complete before the money changes, or the copy might contain it.
    engine::RunToEnd(AccountCopies::WaitForAll());
    User::Instance().AddMoney(5); // the copy lacks it
    RecordManager::Instance().SaveRecord();
    {
        // Lives just within this block, so the start after it finds the table again.
        AssetsWithout assets(GameTables::VersionedName("cfg_player", GameConst::NEW_CONFIG_VER), data);
        Start();
        int questions = 0;
        Tavo::EventListeners events;
        events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
            // Adds 1 for each confirmation panel and 0 for other panels. The message about the
            // table uses this panel too, so 1 is the expected count.
            questions += args.Get<std::string>(0) == ScreenIds::SecondaryConfirmationUI;
        });
        ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", ScreenIds::SecondaryConfirmationUI));
        EXPECT_TRUE(Wait([&] { return Reads(Lang::Get(LangID::TableDamaged, {{"Table", "cfg_player"}})); }));
        // A second question would come after the first, so the test allows it a second to appear.
        Pass(1);
        EXPECT_EQ(questions, 1) << "an older copy must not be offered";
    }
    Start();
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    // The 5 were added after the upload, so they prove that the device's own save was opened.
    EXPECT_EQ(User::Instance().GetMoney(), 5);
}

// The career registered last is the one damaged, since "Play on" goes to it first. The other must
// still open from the same list.
TEST_F(StartTest, ADamagedCareerIsReportedAndTheOthersCanBePlayed) {
    Start();
    for (const char* name : {"Ada Brook", "Cy Denholm"}) {
        engine::RunToEnd(GameManager::Instance().Regist(name, "1", PositionId::FW, 101));
        engine::RunToEnd(GameManager::Instance().Logout());
    }
    // Pending writes are finished first, or one of them could repair the file again.
    RecordManager::Instance().Flush();
    int last = RecordManager::Instance().GetLastPlayerId();
    engine::WriteFile(RecordLogic::MakeFileDir("Player", "Save" + std::to_string(last)), "not a save");

    Start();
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::TipsUI));
    EXPECT_TRUE(Reads("This career cannot be read"));
    EXPECT_TRUE(IsOpen(ScreenIds::SaveUI));
    EXPECT_FALSE(GameManager::Instance().IsPlaying());
    ASSERT_TRUE(Wait([&] { return PressRow("Ada Brook"); })); // once the service has said that it has no copy either
    Pass(0.1);
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Name(), "Ada Brook");
}

// Two kinds of loss: first a single damaged file, which the game offers to replace, then the whole
// folder of saves. In the second case a new career is begun before the old ones return, and they
// must not displace each other.
TEST_F(StartTest, ADamagedCareerAndALostFolderComeBackFromTheirCopies) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    engine::RunToEnd(GameManager::Instance().RegistCoach({.name = "Cy Denholm", .icon = "1", .country = 101}));
    Leave();
    RecordLogic::UploadFiles();
    engine::RunToEnd(AccountCopies::WaitForAll());
    int footballer = RecordManager::Instance().GetLastPlayerId(),
        coach = RecordManager::Instance().GetLastPlayedCoachId();
    // Only the footballer's save is damaged; the coach's career is needed again at the end.
    engine::WriteFile(RecordLogic::MakeFileDir("Player", "Save" + std::to_string(footballer)), "not a save");

    Start();
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(PressUntil("Yes", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Name(), "Ada Brook");
    Leave();
    std::string saves = RecordLogic::MakeDir("");
    // The path is taken while the services still run; they are ended before the folder goes, so
    // that nothing writes into it afterwards.
    Tavo::EndServices();
    std::filesystem::remove_all(saves);

    // The player begins a new career first, and restores the old ones later.
    Start();
    ASSERT_TRUE(Wait([] { return IsOpen(ScreenIds::SecondaryConfirmationUI); }));
    SendKey(QEvent::KeyPress, Qt::Key_Return, 0, "\r"); // was meant for the page below
    engine::Step(0);
    // A key pressed just as the question opens must not answer it.
    EXPECT_FALSE(UIController::Instance().GetScreenById(ScreenIds::SecondaryConfirmationUI)->IsLeaving());
    // Pressed again and again, because the button ignores presses at first and the length of that
    // pause is not fixed here.
    ASSERT_TRUE(Wait([&] {
        reader.Press("Not now"); // works after a pause
        return !IsOpen(ScreenIds::SecondaryConfirmationUI);
    }));
    engine::RunToEnd(GameManager::Instance().Regist("Bo Finch", "1", PositionId::FW, 101));
    int newcomer = RecordManager::Instance().GetLastPlayerId();
    Leave();
    RecordLogic::UploadFiles();
    // The newcomer's upload happens while the old careers are missing from the device, and must
    // not remove their copies from the service.
    engine::RunToEnd(AccountCopies::WaitForAll());

    Start();
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{.inGame = false});
    ASSERT_TRUE(Wait([this] { return Press("Bring back careers from their copies"); }));
    EXPECT_TRUE(Wait([] { return RecordManager::Instance().HadCoach(); }));
    // Each id must open its own career: the restored one has to be back, and the new one must not
    // have been replaced by it.
    for (int id : {footballer, newcomer}) EXPECT_TRUE(engine::RunToEnd(GameManager::Instance().Login(id))) << id;
    EXPECT_TRUE(engine::RunToEnd(GameManager::Instance().LoginCoach(coach)));
}

// The service learns that a career exists but never receives its contents. The offer to restore it
// must then be reported as hopeless once, and not be made again.
TEST_F(StartTest, ACareerWithoutACopyIsForgotten) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    Leave();
    std::string saves = RecordLogic::MakeDir("");
    // Removed before the upload, so that there is no save to send.
    std::filesystem::remove_all(saves + "/Player");
    EXPECT_TRUE(engine::RunToEnd(AccountCareers::MergeCopies())); // only the list of careers reaches the service
    RecordLogic::UploadFiles();
    engine::RunToEnd(AccountCopies::WaitForAll());
    Tavo::EndServices();
    std::filesystem::remove_all(saves);

    // The list is merged before the settings open, because the button is there only when the list
    // names a career that the device lacks.
    auto openSettings = [this] {
        Start();
        engine::RunToEnd(AccountCareers::MergeCopies());
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI,
                                     UserSetProperties{.inGame = false});
        EXPECT_TRUE(Wait([] { return IsOpen(ScreenIds::UserSetUI); }));
    };
    openSettings();
    ASSERT_TRUE(Press("Bring back careers from their copies"));
    EXPECT_TRUE(Wait([this] { return Reads(Lang::Count(LangID::CareersWithoutCopy, 1)); }));
    openSettings();
    EXPECT_FALSE(Reads("Bring back careers from their copies"));
}

// The service answers only after the player has left the career and entered it again.
TEST_F(StartTest, WhatWasPaidWhenACareerWasLeftIsGivenBackWhenTheNextOneOpens) {
    // The service's process is halted while a purchase is under way, and goes on when the career
    // has been left and entered again. The late answer must neither deliver the goods nor cost the
    // player anything.
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    // The balance can be compared only after the service has told it.
    ASSERT_TRUE(Wait([&] { return wallet.IsKnown(); }));
    int diamonds = wallet.Diamond(), delivered = 0;
    auto buy = [&] { User::Instance().Buy(IAPOperation::TREATMENT, 30, [&] { ++delivered; }, {}); };
    // Finds the children of the main thread, whose thread id on Linux equals the process id, and
    // sends each of them the signal. The service runs as such a child.
    auto signal = [](int number) {
        std::ifstream children(fmt::format("/proc/self/task/{}/children", getpid()));
        for (int child; children >> child;) ::kill(child, number);
    };
    // A halted process keeps its connections but does not answer, so the request stays open and
    // does not fail.
    signal(SIGSTOP);
    buy();
    EXPECT_TRUE(Wait([] { return IsOpen(ScreenIds::NetworkDelayUI); }));
    engine::RunToEnd(GameManager::Instance().Logout());
    ASSERT_TRUE(engine::RunToEnd(GameManager::Instance().Login(RecordManager::Instance().GetLastPlayerId())));
    signal(SIGCONT);
    Pass(1);
    EXPECT_FALSE(IsOpen(ScreenIds::NetworkDelayUI));
    // The first purchase belonged to the visit that has ended, so its callback must not run in the
    // new one.
    EXPECT_EQ(delivered, 0);
    buy();
    EXPECT_TRUE(Wait([&] { return delivered == 1; }));
    // Two purchases of 30 were sent, but the balance may fall by 30 and not by 60.
    EXPECT_EQ(wallet.Diamond(), diamonds - 30);
}

// With no career left there is nothing to list, so the deletion leads straight to the form, and
// the last player's id becomes 0.
TEST_F(StartTest, TheLastCareerThatIsDeletedLeadsToANewOne) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    Start();
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Delete this career", ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(PressUntil("Yes", ScreenIds::CreateUI));
    EXPECT_EQ(RecordManager::Instance().GetLastPlayerId(), 0);
}

TEST_F(StartTest, ACodeIsWorthDiamondsOnceAndAWrongOneStaysInItsField) {
    Start();
    // The program of the service is looked for beside the running test program, so the working
    // directory does not matter.
    std::string service = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "kickvale-service";
    auto data = engine::Application::DataDirectory() / "service";
    // Registers the code in the service's data with a call of its own. The paths are quoted, as
    // they may contain spaces, and an exit code other than 0 ends the test.
    ASSERT_EQ(std::system(fmt::format(R"("{}" --data "{}" --code KICKOFF=250)", service, data.string()).c_str()), 0);
    UIController::Instance().OpenPanel(ScreenIds::RedeemUI);
    engine::InputField field(*UIController::Instance().GetScreenById(ScreenIds::RedeemUI), "redeemCodeText");
    // A failed ASSERT leaves just this lambda and not the test around it.
    auto redeem = [&](const char* code) {
        field.SetText(code);
        ASSERT_TRUE(Press("Redeem")) << code;
    };
    // Sends a key with its character to the window, so the text goes wherever the focus is;
    // SetText would not show whether the field still has it.
    auto type = [&](int key, const char* letter) {
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier, letter);
        QCoreApplication::sendEvent(display.Canvas()->window(), &press);
        Pass(0.05);
    };
    redeem("  ");
    field.SetText("");
    for (char letter : std::string("KICKOF")) type(letter, std::string(1, letter).c_str());
    type(Qt::Key_Return, "\r");
    ASSERT_TRUE(Wait([&] { return Reads("This code is not valid.[100]"); }));
    EXPECT_EQ(field.GetText(), "KICKOF");
    // The notice takes no key right after it opens, so the test waits before it closes it with
    // Return.
    Pass(0.7);
    type(Qt::Key_Return, "\r");
    type('X', "X");
    EXPECT_EQ(field.GetText(), "KICKOFX") << "typing goes on in the field while the notice closes";
    // Spaces around the code are ignored, and the page closes when the code is accepted. The same
    // code is refused the second time, with another number.
    redeem(" KICKOFF ");
    ASSERT_TRUE(Wait([&] { return !IsOpen(ScreenIds::RedeemUI); }));
    UIController::Instance().OpenPanel(ScreenIds::RedeemUI);
    redeem("KICKOFF");
    EXPECT_TRUE(Wait([&] { return Reads("This code has been used.[122]"); }));
}

TEST_F(StartTest, AReviewerGetsARetiredFootballerAndTheCoachsCareerForHisCode) {
    Start();
    // The page is hidden behind repeated touches of the title. The loop stops as soon as it opens,
    // and after 21 touches at the latest.
    auto touchName = [this] {
        for (int touch = 0; touch < 21 && !IsOpen(ScreenIds::GMReviewUI); ++touch) {
            EXPECT_TRUE(Press("Kickvale"));
            engine::Step(0);
        }
    };
    touchName();
    EXPECT_FALSE(IsOpen(ScreenIds::GMReviewUI)) << "the page must not open in a build without an access code";
    GameManager::AccessCode = "abcd123";
    // The check at the head of each round judges the entry before it: neither the empty text nor
    // the code with a space after it may open the coach's mode. The exact code comes last and is
    // checked after the loop.
    for (const char* typed : {"", "abcd123 ", "abcd123"}) {
        EXPECT_FALSE(RecordManager::Instance().IsCoachModeOpened()) << typed;
        touchName();
        ASSERT_TRUE(IsOpen(ScreenIds::GMReviewUI));
        engine::InputField(*UIController::Instance().GetScreenById(ScreenIds::GMReviewUI), "inputText").SetText(typed);
        ASSERT_TRUE(Press("Go on"));
        ASSERT_TRUE(Wait([] { return !IsOpen(ScreenIds::GMReviewUI); }));
    }
    // The code is static and would otherwise stay in force for later tests.
    GameManager::AccessCode.clear();
    EXPECT_TRUE(RecordManager::Instance().IsCoachModeOpened());

    Start();
    ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    // The footballer that came with the code must have been saved, since he is read back after a
    // new launch.
    EXPECT_TRUE(User::Instance().Model->IsRetire);
}

} // namespace
