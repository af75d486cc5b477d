/*
 * Tests the versus mode from the first visit to the service up to single pages in the middle of a
 * season. The first group starts the game, joins a real service and presses its way through the
 * screens, while services stop, move, answer late or lose their data. The second group has a ready
 * career: it changes the user's data or the clock directly, dispatches the event that tells the
 * pages of it, and reads them after a Pass. Many of these tests first stop the requests for the
 * service's time, so that nothing but the test moves the season on.
 */
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "tests/Servers.h"
#include "tests/ui/StartTest.h"
#include "tests/versus/FaultyConnection.h"

#include "backend/Service.h"
#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "engine/Files.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/records/GameData.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/SampleVersusService.h"
#include "ui/versus/VersusLines.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusScreenProperties.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

#include <QKeyEvent>
#include <set>
#include <gmock/gmock.h>

using namespace Kickvale;

namespace {

VersusUser& Me() { return VersusUser::Instance(); }

// The versus mode as a new player sees it, with the game's own service.
class VersusTest : public StartTest {
protected:
    // Listens to the guide until he shows this button.
    bool Listen(std::string_view button) {
        // The wanted button is tried first in each round. If it is not there, "Go on" is pressed,
        // but the comma drops that result, so only the wanted button ends the wait.
        return Wait([&] { return reader.Press(button) || (reader.Press("Go on"), false); });
    }
    // He knows the guide already.
    void FoundClubAt(const std::string& service) {
        // The service must be joined before "Versus" is pressed, since that press already goes to
        // it. A failed step ends this helper, not the test that has called it.
        Start();
        Tavo::ServiceChoice::JoinService(service);
        ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
        ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
        using Step = VersusTutorialManager::TutorialId;
        // Marks the first steps of the guide as done, so that he does not come back. He may be on
        // the screen already, so his panel is closed afterwards.
        for (Step step : {Step::VersusStart, Step::VersusEnroll, Step::VersusOperateTip, Step::VersusOperate})
            VersusTutorialManager::Instance().Save(step);
        Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TutorialUI);
        Pass(1);
        display.Draw(); // puts the buttons of the bar into their places
    }
    // Goes through the badges until one accepts the press. If none does yet, the result is false
    // and Wait tries again with a fresh list.
    bool PressBadge() {
        return Wait([this] {
            std::vector<std::string> buttons = reader.Buttons();
            return std::ranges::any_of(buttons,
                                       [this](auto& name) { return name.starts_with("Badge") && reader.Press(name); });
        });
    }
};

// Covers the whole way of a beginner, with two interruptions: he goes back before the club is
// founded, and he starts the game again after he has enrolled.
TEST_F(VersusTest, ANewPlayerFoundsAClubAndComesBackToIt) {
    Start();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressBadge());
    engine::InputField(*UIController::Instance().GetScreenById(ScreenIds::VersusCreateUI), "nameInputField")
        .SetText("Second Thoughts FC");
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    const std::string name = Me().ClubName();
    EXPECT_EQ(name, "Second Thoughts FC") << "the typed name must be kept when he goes back";
    EXPECT_TRUE(Wait([&] { return Reads(name); }));
    EXPECT_TRUE(Listen("Enrol your club")) << testing::PrintToString(reader.Texts());
    // The enrolment must have arrived before the game starts again, otherwise the last check would
    // look for something that was never stored.
    ASSERT_TRUE(Wait([] { return Me().UserGameStatus() != VersusUserStatus::IDLE; }));
    Start();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusMainUI));
    EXPECT_EQ(Me().ClubName(), name);
    EXPECT_NE(Me().UserGameStatus(), VersusUserStatus::IDLE);
}

TEST_F(VersusTest, AServiceThatDoesNotStartIsNoShortBreak) {
    // A file lies where the service needs its folder, so it cannot start. Once the file is gone,
    // the next start must succeed.
    engine::WriteFile(data / "service", "no folder");
    Start();
    ASSERT_TRUE(Press("Versus"));
    EXPECT_TRUE(Wait([this] { return Reads("The service does not start. Is the disk full?"); }));
    std::filesystem::remove(data / "service");
    Start();
    EXPECT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
}

// One service goes through three states: silent when the game starts, silent while a page is open,
// and back without the club. Each must give the player a sentence that helps him and a way on.
TEST_F(VersusTest, ASilentServiceLeavesTheWayToTheOwnClubsAndBackOpenAndALostClubIsNamed) {
    backend::ServiceOptions options{.folder = data / "elsewhere"};
    std::optional<backend::Service> service(std::in_place, options);
    const std::string address = service->Address();
    // The service comes back several times and must have the same address each time, so its port
    // is read from behind the last colon and fixed.
    options.port = std::stoi(address.substr(address.rfind(':') + 1));
    Start();
    Tavo::ServiceChoice::JoinService(address);
    const std::string friends = Tavo::ServiceChoice::SharedService();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    const std::string name = Me().ClubName();

    service.reset();
    Start();
    ASSERT_TRUE(Press("Versus"));
    EXPECT_TRUE(Wait([&] { return Reads(friends + " does not answer. Wait: it opens by itself."); }));
    ASSERT_TRUE(PressUntil("Versus on this computer", ScreenIds::VersusCreateUI));
    EXPECT_TRUE(Wait([&] {
        return testing::Value(reader.Texts(),
                              testing::Contains(testing::HasSubstr("If you have a club at " + friends)));
    }));
    // Same folder and same port, so the club that was founded above must be found again.
    service.emplace(options);
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Versus at " + friends, ScreenIds::VersusMainUI));
    EXPECT_EQ(Me().ClubName(), name);

    // This time the service falls silent while the game is in the club. The rankings must still
    // open.
    service.reset();
    ASSERT_TRUE(PressUntil("Rankings", ScreenIds::VersusRankListUI));
    EXPECT_TRUE(Wait([&] { return Reads("Titles: "); })) << "nobody knows now how many titles the club has";
    ASSERT_TRUE(PressUntil("Today", ScreenIds::VersusMainUI));
    // The folder is deleted while no service runs. The new one answers at the old address but does
    // not know the club, which is not the same as silence.
    std::filesystem::remove_all(options.folder);
    service.emplace(options);
    Tavo::EventManager::Dispatch(EventConfig::VersusEnroll);
    EXPECT_TRUE(Wait([&] { return Reads(Lang::Get(LangID::VersusClubIsLost)); }));
    // The general error text with its number must not be shown in place of the sentence about the
    // lost club.
    EXPECT_FALSE(Reads(fmt::format("{} ({})", Lang::GetSystemError(), VersusErrorCode::CLUB_NOT_EXISTS)));
    // The message may ignore early presses, so the button is pressed again and again until the
    // first screen is open. The comma makes the screen alone decide.
    EXPECT_TRUE(Wait([&] { return reader.Press("All right"), IsOpen(ScreenIds::LoadingUI); })); // not too hastily
}

// The service answers late. What he has pressed meanwhile happens afterwards.
TEST_F(VersusTest, WhoeverEnrolsAndChangesThePageIsEnrolled) {
    backend::Service service({.folder = data / "elsewhere"});
    FaultyConnection connection(service.Address());
    // The handler sleeps while the test goes on, so it runs on another thread, and the flag has to
    // be atomic.
    std::atomic<bool> isHeld = true;
    // Holds back the enrolment alone. Founding the club uses other requests, which must pass.
    connection.onRequest = [&](const std::string& path) {
        while (isHeld && path == "/versus/Enroll/enroll") std::this_thread::sleep_for(std::chrono::milliseconds(1));
    };
    FoundClubAt(connection.Address());
    Tavo::EventManager::Dispatch(EventConfig::VersusEnroll, int64_t{471'108});
    Pass(0.1);
    // The press comes while the enrolment is still on its way. The market may not open yet, but
    // the press must not be lost either.
    Tap(engine::View(*UIController::Instance().GetScreenById(ScreenIds::VersusNavigationUI), "marketBtn"));
    Pass(0.5);
    EXPECT_FALSE(IsOpen(ScreenIds::VersusMarketUI));
    isHeld = false;
    EXPECT_TRUE(Wait([] { return IsOpen(ScreenIds::VersusMarketUI); }));
    EXPECT_TRUE(Me().IsInEnrollStatus());
}

// He may be typing when the service refuses.
TEST_F(VersusTest, ANoticeThatTheGameIsTooOldIgnoresTheFirstKeys) {
    // Written before the service is built, into the folder that it gets. No game reaches this
    // version, so the service refuses the enrolment.
    engine::WriteFile(data / "elsewhere/settings.json", R"({"versus_oldest_game": "99.0.0"})");
    backend::Service service({.folder = data / "elsewhere"});
    FoundClubAt(service.Address());
    Tavo::EventManager::Dispatch(EventConfig::VersusEnroll);
    ASSERT_TRUE(Wait([] { return IsOpen(ScreenIds::SecondaryConfirmationUI); }));
    // The first Enter comes as soon as the notice opens and must leave it open. The second comes a
    // second later and must close it. Both passes send the same keys; only the time differs.
    for (bool isAnswered : {false, true}) {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) SendKey(type, Qt::Key_Return, 0);
        Pass(1);
        EXPECT_NE(IsOpen(ScreenIds::SecondaryConfirmationUI), isAnswered);
    }
}

// Only the owner can know whether the service at a new address is the one that had the club.
TEST_F(VersusTest, AClubFollowsItsServiceToANewAddressWhenItsOwnerSaysSo) {
    // No port is given, so the service is not bound to its old address when it is built again. The
    // folder stays the same, and with it the clubs.
    const backend::ServiceOptions options{.folder = data / "elsewhere"};
    std::optional<backend::Service> service(std::in_place, options);
    Start();
    // Stands for a service that has moved: same data, another address, and the player joins it
    // there.
    auto move = [&] {
        service.reset();
        service.emplace(options);
        Tavo::ServiceChoice::JoinService(service->Address());
    };
    auto answer = [&](std::string_view button, std::string_view screen) { // the question ignores hasty presses
        return Wait([&] { return reader.Press(button), IsOpen(screen); });
    };
    move();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    const std::string name = Me().ClubName();
    // Goes back to the first screen without a new start of the game, so that "Versus" can be
    // pressed again.
    Leave();
    UIController::Instance().OpenPanel(ScreenIds::LoadingUI);

    // First move: he says no and reaches the page for a new club. He founds none, so his old club
    // is still the only one.
    move();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(answer("No", ScreenIds::VersusCreateUI));
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI)) << "he is asked only once";
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));

    // Second move: the earlier "No" was meant for another address, so he is asked again. "Yes"
    // must lead straight into his club, without founding one.
    move();
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(answer("Yes", ScreenIds::VersusMainUI));
    EXPECT_EQ(Me().ClubName(), name);
}

// The key to the club is made from the address that he has joined first.
TEST_F(VersusTest, WhoeverJoinsAServiceByAnotherNameIsToldWhereHisClubIs) {
    backend::Service service({.folder = data / "elsewhere"});
    // Passes requests on to the same service, which thereby has two addresses. The club is founded
    // at the direct one.
    FaultyConnection otherName(service.Address());
    FoundClubAt(service.Address());
    Leave();
    UIController::Instance().OpenPanel(ScreenIds::LoadingUI);
    Tavo::ServiceChoice::JoinService(otherName.Address());
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
    // The command must name the address at which the club was founded. The closing quotation mark
    // and the full stop belong to the check, so nothing may follow the address.
    const std::string way = "./play --service " + Tavo::ServiceChoice::AsTyped(service.Address());
    EXPECT_TRUE(Wait([&] { return testing::Value(reader.Texts(), testing::Contains(testing::HasSubstr(way + "”."))); }))
        << testing::PrintToString(reader.Texts());
}

TEST_F(VersusTest, AServiceOnAnotherMachineHearsNothingBeforeThePlayerHasAgreed) {
    // Keeps the requests that reach it, so the test can prove that there were none.
    WebServer other;
    std::string address = other.Url("");
    address.replace(address.find("127.0.0.1"), 9, "0.0.0.0"); // leads here, too, but is no name of this machine
    // The service has to be remembered before the game starts, because the button on the first
    // screen carries its address.
    Tavo::ServiceChoice::JoinService(address);
    Tavo::ServiceChoice::RememberService();
    Tavo::ServiceChoice::JoinService("");
    Start();
    ASSERT_TRUE(PressUntil("Versus at " + address.substr(7), ScreenIds::UserPrivacyUI));
    // Gives the game 30 steps of 0.1 seconds, three seconds in all, in which a request sent too
    // early would show up.
    for (int frame = 0; frame < 30; ++frame) engine::Step(0.1);
    EXPECT_THAT(other.Requests(), testing::IsEmpty());
    ASSERT_TRUE(Press("I agree"));
    EXPECT_TRUE(Wait([&] { return !other.Requests().empty(); }));
    EXPECT_TRUE(SDKRequestPrivacy::HasAgreed());
}

// Begins in the middle of a season with a ready club, so a test can bring about a rare state by
// writing to the user's data, without playing up to it.
class VersusSampleTest : public StageTest {
protected:
    ~VersusSampleTest() override { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    // Sends press and release, since some items act on one and some on the other. Fields insert
    // the event's text and not its key code, so typing needs the text as well.
    void PressKey(int which, const QString& text = {}, double pause = 0.5) {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent key(type, which, Qt::NoModifier, text);
            QCoreApplication::sendEvent(display.Canvas()->window(), &key);
        }
        Pass(pause);
    }
    void PressEnter() { PressKey(Qt::Key_Return); }

    SampleCareer career{SampleCareer::Stage::MidSeason, PlayModelType::Versus};
    Reader reader{display.Canvas()->window()};
};

// The page at the end of the season may announce the next grade, but opening it must not change
// the user's grade. The grade is therefore read just before and compared at the end.
TEST_F(VersusSampleTest, TheNextGradeIsToldAndNotGivenAgain) {
    VersusClub& club = *Me().GetCurrentSeason()->GetVersusClub(Me().ClubId());
    club.Rank = 1;
    int grade = Me().ClubGrade();
    UIController::Instance().OpenPanel(ScreenIds::VersusSeasonEndUI);
    Pass(4);
    std::string next = VersusFunctionHelper::GetLeagueGradeInShow(club.Grade + 1, false);
    EXPECT_THAT(reader.Texts(), testing::Contains(testing::HasSubstr(
                                    Lang::Get(LangID::VersusSeasonEndUpGrade, {{"LeagueGrade", next}}))));
    EXPECT_EQ(Me().ClubGrade(), grade);
}

TEST_F(VersusSampleTest, MoneyThatHasOverflownBecomesTheMaximum) {
    // A negative amount counts as an overflow and becomes 20'000'000. Zero is an honest amount and
    // must stay zero. Opening the main page does the correction.
    for (auto [before, after] : {std::pair(-1, 20'000'000), {0, 0}}) {
        Me().UserSaveData.VersusMoney = before;
        UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
        EXPECT_EQ(Me().VersusMoney(), after);
    }
}

TEST_F(VersusSampleTest, TheHubSaysWhenTheTitleIsCertain) {
    // Only the requests for the service's time stop. The game's time itself still runs on with
    // Pass.
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    const std::string champions = Lang::Get(LangID::TitleIsCertain);
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains(champions)));
    VersusSeason& season = *Me().GetCurrentSeason();
    // As many points as a club has after winning every round: three for each. The table has to be
    // sorted afterwards, since writing a score does not change the order.
    season.GetVersusClub(Me().ClubId())->Score = 3 * VersusConst::LEAGUE_ROUNDS;
    season.SortLeagueClub();
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.1);
    EXPECT_THAT(reader.Texts(), testing::Contains(champions));
}

// A club has a line-up since its first match, so the guide does not interrupt just before kick-off.
TEST_F(VersusSampleTest, TheGuideSkipsAKnownMarketAndIsSilentBeforeKickOff) {
    using Step = VersusTutorialManager::TutorialId;
    Me().IsRookie = true;
    // The order matters. The second pass ends with a guide who still has something to tell, and
    // the check before kick-off below needs him.
    for (bool knowsMarket : {true, false}) {
        VersusTutorialManager::Instance().Clear();
        for (Step step : {Step::VersusStart, Step::VersusEnroll}) VersusTutorialManager::Instance().Save(step);
        if (knowsMarket) VersusTutorialManager::Instance().Save(Step::VersusOperate);
        UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
        Pass(0.5);
        EXPECT_NE(UIController::Instance().IsPanelShow(ScreenIds::TutorialUI), knowsMarket);
    }
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    int64_t kickOff = VersusRounds::GetNextBattle(Me().GetCurrentSeason()->RoundSchedule, Me().ClubId())->Time;
    // At 20 seconds before kick-off the guide must be silent, at 60 seconds he must speak. His
    // panel is closed first each time, so that what is seen afterwards was opened by the new time.
    for (auto [seconds, isTold] : {std::pair(20, false), {60, true}}) {
        Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TutorialUI);
        VersusTimeManager::Instance().ServerGameTime = kickOff - seconds;
        Pass(1);
        EXPECT_EQ(UIController::Instance().IsPanelShow(ScreenIds::TutorialUI), isTold) << seconds;
    }
}

// The service says only half a minute later what it has drawn.
TEST_F(VersusSampleTest, NoTimeIsShownWhileLeaguesAreDrawn) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    Me().UserSaveData.GameStatus = VersusUserStatus::ENEROLL;
    int64_t& now = VersusTimeManager::Instance().ServerGameTime;
    // The draw is five seconds away. After one second the page counts 00:04; after six the time is
    // over, and a sentence must replace it instead of 00:00.
    Me().GroupTime = now + 5;
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    const std::string drawn = "Clubs are drawn into leagues";
    auto shows = [this](const std::string& text) { return testing::Value(reader.Texts(), testing::Contains(text)); };
    Pass(1);
    EXPECT_TRUE(shows("00:04") && !shows(drawn)) << testing::PrintToString(reader.Texts());
    Pass(5);
    EXPECT_TRUE(shows(drawn) && !shows("00:00")) << testing::PrintToString(reader.Texts());
    // Plays the service's late answer. The present is set to the old time of the draw and the new
    // one lies 60 seconds behind it, so the page must count again from 01:00.
    now = Me().GroupTime;
    Me().GroupTime += 60;
    Tavo::EventManager::Dispatch(EventConfig::VersusTimeChange);
    Pass(0.1);
    EXPECT_TRUE(shows("01:00") && !shows(drawn)) << testing::PrintToString(reader.Texts());
}

TEST_F(VersusSampleTest, AllMatchesBeginWithTheRoundThatComesNext) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine(); // otherwise the rounds that are due would be played
    // With no round played the list must begin with round 1, with five played it must begin with
    // round 6. Rounds up to the number count as played, the later ones as pending.
    for (int played : {0, 5}) {
        for (VersusCourseRound& round : Me().GetCurrentSeason()->RoundSchedule)
            round.RoundStatus = round.RoundId <= played ? VersusRoundStatus::Played : VersusRoundStatus::Pending;
        UIController::Instance().OpenPanel(ScreenIds::VersusScheduleUI);
        Pass(0.5);
        EXPECT_TRUE(reader.Press("All clubs"));
        Pass(0.5);
        EXPECT_THAT(reader.Texts(), testing::Contains(fmt::format("Round {}", played + 1)));
    }
}

TEST_F(VersusSampleTest, AListStaysWhereHeReadsItWhenARoundIsPlayed) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    // One page with a list: the buttons that lead to it, in this order, and the list's name in the
    // layout.
    struct Page {
        std::string_view screen;
        std::vector<std::string_view> way;
        const char* list;
    };
    const Page pages[] = {{ScreenIds::VersusClubUI, {"Previous", "Matches"}, "fixtures"},
                          {ScreenIds::VersusLeagueRankUI, {"Goals"}, "playerRankList"}};
    for (const auto& [screen, way, list] : pages) {
        UIController::Instance().OpenPanel(screen);
        Pass(0.5);
        for (std::string_view button : way) {
            EXPECT_TRUE(reader.Press(button)) << button;
            Pass(0.5);
        }
        const engine::ScrollView shown(*UIController::Instance().GetScreenById(screen), list);
        // The list is moved away from its beginning, because a refresh that builds it anew would
        // go back to 0. At 0 the difference could not be seen.
        shown.MoveTo({0, 150});
        Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
        Pass(0.5);
        EXPECT_EQ(shown.Position().y, 150) << screen;
    }
}

TEST_F(VersusSampleTest, AnOpenCardFollowsTheSeason) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    // A reference, so each assignment in the loop changes the season that the open card looks at.
    int& played = Me().GetCurrentSeason()->CurrentRoundPlayed;
    UIController::Instance().OpenPanel(
        ScreenIds::VersusPlayerDetailInfoUI,
        VersusPlayerDetailInfoProperties{Me().MyClubBase->defaultPlayerDict.begin()->first});
    // The card stays open through all three states: in mid-season, after the last round, and
    // before the first round of a new one. The first pair copies the number before the loop
    // overwrites it.
    for (auto [round, rests] : {std::pair(played, false), {VersusConst::LEAGUE_ROUNDS, true}, {0, false}}) {
        played = round;
        Tavo::EventManager::Dispatch(EventConfig::VersusTimeChange);
        Pass(0.5);
        EXPECT_EQ(testing::Value(reader.Texts(), testing::Contains("Between two seasons everybody recovers.")), rests);
    }
}

// A league often begins at night, and he reads of it in the morning.
TEST_F(VersusSampleTest, EverybodyHasNoPointsOnlyUntilARoundIsPlayed) {
    // The page stays open while the first round is played. Its sentence is right for round 0 and
    // wrong from round 1 on, so the event must make it disappear.
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    int& played = Me().GetCurrentSeason()->CurrentRoundPlayed;
    played = 0;
    UIController::Instance().OpenPanel(ScreenIds::SeasonBeginUI, SeasonBeginProperties{SeasonBeginType::Normal});
    for (int round : {0, 1}) {
        played = round;
        Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
        Pass(1);
        EXPECT_EQ(testing::Value(reader.Texts(), testing::Contains(testing::HasSubstr("Everybody has 0 points"))),
                  round == 0);
    }
}

// A league may begin while the page about the last one still waits.
TEST_F(VersusSampleTest, NewsOfANewLeagueReplaceThoseOfTheLastOne) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    VersusBattleResultUIManager& pages = VersusBattleResultUIManager::Instance();
    pages.Init();
    int played = Me().GetCurrentSeason()->CurrentRoundPlayed;
    // The first page opens at once and tells of 3 rounds, the difference between those played and
    // those seen. The second, with 2 rounds, has to wait. The third has seen just one round, and
    // must take the waiting one's place.
    for (int seen : {played - 3, played - 2, 1}) pages.ShowNews({seen, 1});
    // Only two pages may come: the one that was open already, and the newest. A third would be the
    // old news that should have been replaced.
    for (int rounds : {3, played - 1}) {
        Pass(1);
        EXPECT_THAT(reader.Texts(), testing::Contains(fmt::format("{} rounds were played", rounds)));
        EXPECT_TRUE(reader.Press("What comes next?"));
    }
    Pass(1);
    EXPECT_FALSE(UIController::Instance().IsPanelShow(ScreenIds::VersusNewsUI));
}

// Before the first round the clubs are in the order of the alphabet.
TEST_F(VersusSampleTest, ANewSeasonsFirstPlaceIsNoClimb) {
    // Both pages are told that the club was two places lower before. If a round had been seen,
    // that is a climb of 2; if none had, the old place means nothing and the climb is 0.
    int place = Me().GetCurrentSeason()->GetClubLeagueRank(Me().ClubId());
    for (int seen : {0, 1}) {
        UIController::Instance().OpenPanel(ScreenIds::VersusNewsUI, VersusNewsProperties{seen, place + 2});
        Pass(1);
        const QQuickItem* page = UIController::Instance().GetScreenById(ScreenIds::VersusNewsUI)->Item();
        EXPECT_EQ(page->property("climbed"), seen == 0 ? 0 : 2);
    }
}

TEST_F(VersusSampleTest, HonoursJumpWhenTheirTabIsOpened) {
    // Searches the page and everything in it for an honour that is drawn larger than 1.1 times its
    // size. It is a std::function because it has to call itself.
    std::function<bool(QQuickItem*)> jumps = [&](QQuickItem* item) {
        bool isHonor = item->property("picture").toString().startsWith("Sprites/HonorIcon");
        return (isHonor && engine::View(item).ScaleFactor().x > 1.1) || std::ranges::any_of(item->childItems(), jumps);
    };
    UIController::Instance().OpenPanel(ScreenIds::VersusClubUI);
    // Two seconds let the page come to rest. The jump is then looked for a quarter of a second
    // after the press, while it is still going on.
    Pass(2);
    ASSERT_TRUE(reader.Press("Honours"));
    Pass(0.25);
    EXPECT_TRUE(jumps(UIController::Instance().GetScreenById(ScreenIds::VersusClubUI)->Item()));
}

TEST_F(VersusSampleTest, ALostSeasonDoesNotHideTheOthers) {
    constexpr int Lost = 9'001;
    std::vector<int>& seasons = Me().UserSaveData.SeasonIdList;
    // The id stands just before the last season and has no data behind it. "Previous" therefore
    // leads to the lost season, and "Next" must lead out of it again.
    seasons.insert(seasons.end() - 1, Lost);
    const std::string season = Me().GetCurrentSeason()->GetSeasonName();
    UIController::Instance().OpenPanel(ScreenIds::VersusClubUI);
    Pass(0.5);
    EXPECT_TRUE(reader.Press("Previous"));
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains("Lost season"));
    EXPECT_FALSE(reader.Press("All matches"));
    EXPECT_TRUE(reader.Press("Next"));
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains(season));

    // The oldest season is forgotten while the page shows it.
    seasons = {Lost};
    // The current season is no longer in the list, so the search for its neighbour must fall back
    // on a season that is.
    EXPECT_EQ(Me().UserSaveData.GetNextLeagueId(Me().UserSaveData.CurLeagueId), Lost);
    // The data go while the page still shows them. After the refresh the page must still have a
    // season to show.
    VersusStorageHelper::Instance().DeleteSeason(Me().UserSaveData.CurLeagueId);
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains(season));
}

TEST_F(VersusSampleTest, RankingsShowTheClubsNewNameAndBadge) {
    VersusSeason& season = *Me().GetCurrentSeason();
    const VersusClub& club = *season.GetVersusClub(Me().ClubId());
    const VersusPlayer& star = *club.GetTopClubPlayer(1).front();
    constexpr int Types[] = {StatisticsType::Goal, StatisticsType::Assists, StatisticsType::StealsStls};
    // With 99 more in each of the three statistics, a man of the own club is sure to appear in
    // each ranking.
    for (int type : Types) season.StatisticsHelper.Add(type, club.ClubId, star.id, star.Name(), star.Position, 99);
    // The name changes after the figures were added, so a ranking that kept the club's name with
    // them would still show the old one.
    ASSERT_TRUE(VersusSession::Instance().ChangeName("Night Owls", 101102));
    int found = 0;
    for (int type : Types)
        for (const RankingLine& line : RankingOf(season, type))
            if (line.own) {
                ++found;
                EXPECT_EQ(line.team, "Night Owls");
                EXPECT_TRUE(line.icon.ends_with("/101102")) << line.icon;
            }
    // At least one own line for each of the three types. Without this, empty rankings would pass
    // as well.
    EXPECT_GE(found, 3);
}

// News about other clubs refreshes every page, also while the player chooses something there.
TEST_F(VersusSampleTest, ARefreshedPageKeepsTheFocus) {
    display.Canvas()->window()->requestActivate();
    for (std::string_view page : {ScreenIds::VersusMainUI, ScreenIds::VersusFormationSettingUI}) {
        UIController::Instance().OpenPanel(page);
        Pass(1);
        // Collects the different items that had the focus. More than two prove that the keys
        // really moved it, otherwise a focus that is stuck would pass the test.
        std::set<const QQuickItem*> seen;
        for (int key :
             {Qt::Key_Down, Qt::Key_Down, Qt::Key_Down, Qt::Key_Right, Qt::Key_Up, Qt::Key_Up, Qt::Key_Left}) {
            PressKey(key);
            Pass(0.1);
            const QQuickItem* before = display.Canvas()->window()->activeFocusItem();
            // The refresh comes right after each key. A page that builds its items anew would lose
            // the focus here, or leave it on an item that is no longer visible.
            Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
            Pass(0.1);
            EXPECT_EQ(display.Canvas()->window()->activeFocusItem(), before) << page << seen.size();
            EXPECT_TRUE(before->isVisible());
            seen.insert(before);
        }
        EXPECT_GT(seen.size(), 2U) << page;
        // Walks a fixed way with the keys and notes each item with the focus, with or without a
        // notice before each key.
        auto walk = [this](bool isTold) {
            std::vector<const QQuickItem*> path;
            for (int key : {Qt::Key_Up, Qt::Key_Up, Qt::Key_Down, Qt::Key_Right, Qt::Key_Left}) {
                if (isTold) ErrorTips::Show("Somebody has bid more");
                Pass(0.1);
                PressKey(key);
                path.push_back(display.Canvas()->window()->activeFocusItem());
            }
            return path;
        };
        const QQuickItem* start = display.Canvas()->window()->activeFocusItem();
        auto quiet = walk(false);
        // Both walks must begin at the same item, otherwise their paths could not be compared.
        const_cast<QQuickItem*>(start)->forceActiveFocus(Qt::TabFocusReason);
        EXPECT_EQ(walk(true), quiet) << page; // a notice does not take the focus
    }
}

TEST_F(VersusSampleTest, TheFocusInTheBarFollowsThePageThatTheGameOpens) {
    display.Canvas()->window()->requestActivate();
    for (std::string_view screen : {ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI})
        UIController::Instance().OpenPanel(screen);
    Pass(1);
    const engine::ScreenBase& bar = *UIController::Instance().GetScreenById(ScreenIds::VersusNavigationUI);
    // The focus lies on the button of the page that is left. It must move to the market's button
    // although nobody has pressed that one.
    engine::View(bar, "mainBtn").Item()->forceActiveFocus();
    Tavo::EventManager::Dispatch(EventConfig::VersusMarket);
    Pass(0.5);
    EXPECT_EQ(display.Canvas()->window()->activeFocusItem(), engine::View(bar, "marketBtn").Item());
}

// The player may be typing or clicking when a page opens by itself, so such a page takes no answer
// until he has paused. This is checked for a question, a message and a page with two footballers.
TEST_F(VersusSampleTest, AScreenThatOpensByItselfIgnoresTheFirstKeys) {
    display.Canvas()->window()->requestActivate();
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    VersusBattleResultUIManager::Instance().Init();
    bool hasAgreed = false;
    auto ask = [&] {
        SecondaryConfirmationProperties question{.description = "Somebody has bid more. To the market?"};
        question.confirmAction = [&] { hasAgreed = true; };
        // Marks a question that the player has not asked for, and so makes the first keys
        // harmless.
        question.interrupts = true;
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, question);
    };
    auto tell = [] { VersusBattleResultUIManager::Instance().ShowRetired({"Kofi Mensah"}); };
    // The type is written out because the two lambdas have different types and need a common one.
    for (auto [screen, come] :
         {std::pair<std::string_view, std::function<void()>>(ScreenIds::SecondaryConfirmationUI, ask),
          {ScreenIds::VersusScrollTextTipUI, tell}}) {
        come();
        // Four keys, 0.4 seconds apart, must not close the page, not even Enter. Then 0.6 seconds
        // without a key pass, the last 0.4 and the 0.2 below, and Enter must work.
        for (int key : {Qt::Key_Return, Qt::Key_Right, Qt::Key_Right, Qt::Key_Return})
            PressKey(key, {}, 0.4); // as when the player goes on typing
        EXPECT_TRUE(UIController::Instance().IsPanelShow(screen)) << screen;
        Pass(0.2);
        PressEnter();
        EXPECT_FALSE(UIController::Instance().IsPanelShow(screen)) << screen;
    }

    // Reads the answer and takes it back at once, since the last check of this test needs it to be
    // false.
    EXPECT_TRUE(std::exchange(hasAgreed, false)) << "Enter means what the golden button says";

    // Two footballers whom the owner has won: a hasty double click must not close either page before the name can be
    // read.
    for (size_t man : {1, 2}) {
        VersusMarketPlayer won(Me().MyClubBase->defaultPlayerDict.nth(man)->first, 20, 0);
        // Makes the own club the winner of the auction.
        won.AuctionClubId = Me().ClubId();
        VersusBattleResultUIManager::Instance().ShowTradePlayer(won);
    }
    Pass(0.1);
    const engine::ScreenBase& welcome = *UIController::Instance().GetScreenById(ScreenIds::VersusTradeSuccUI);
    // For each man the first double click must leave the page open. The second may go on: after
    // the first man to the next one, after the second man out of the page.
    for (int man = 0; man < 2; ++man) {
        Pass(0.6);
        DoubleClick(engine::View(welcome, "btn"));
        EXPECT_TRUE(welcome.IsVisible() && !welcome.IsLeaving());
        Pass(0.6);
        DoubleClick(engine::View(welcome, "btn"));
    }
    EXPECT_TRUE(welcome.IsLeaving());
    Pass(0.5);
    ask();
    // 31 keys, 0.1 seconds apart, last about three seconds without the pause that usually ends the
    // lock. It must have a limit, or steady typing would shut the player out.
    for (int i = 0; i < 31; ++i) PressKey(Qt::Key_Tab, {}, 0.1);
    EXPECT_FALSE(engine::InputLock::IsOn()) << "the lock must end although keys are still pressed";
    EXPECT_FALSE(hasAgreed);
}

// 332 badges lie between the name and the button.
TEST_F(VersusSampleTest, EnterLeadsPastTheBadgesAndPaysOnlyOnTheButton) {
    int coins = Me().VersusCoin(), icon = Me().ClubIconAsInt();
    UIController::Instance().OpenPanel(ScreenIds::VersusChangeNameUI);
    Pass(1);
    // A badge that is not the chosen one, for choosing the present badge again would change
    // nothing.
    auto isOnOtherBadge = [this] {
        const QQuickItem* focus = display.Canvas()->window()->activeFocusItem();
        return focus->property("label").toString().startsWith("Badge") && !focus->property("on").toBool();
    };
    for (int steps = 0; steps < 9 && !isOnOtherBadge(); ++steps) PressKey(Qt::Key_Down);
    ASSERT_TRUE(isOnOtherBadge());
    // The first Enter chooses the badge. The second follows half a second later, as from a hasty
    // player, and must not pay yet.
    PressEnter();
    PressEnter();
    EXPECT_EQ(Me().VersusCoin(), coins);
    // After a longer pause the same key pays the price, once, and the new badge is the club's.
    Pass(0.7);
    PressEnter();
    EXPECT_EQ(Me().VersusCoin(), coins - VersusSession::ChangeNamePrice);
    EXPECT_NE(Me().ClubIconAsInt(), icon);
}

// The name is stored with an invisible sign behind "<", and is then longer than the field.
TEST_F(VersusSampleTest, ANameThatNobodyHasTypedCostsNothing) {
    const std::string name = StringUtil::Plain("Hearts <3 of Cobblestone");
    Me().MyClubBase->Name = name;
    int coins = Me().VersusCoin();
    UIController::Instance().OpenPanel(ScreenIds::VersusChangeNameUI);
    Pass(1);
    // Tells whether the button could be pressed. It shows the price, so its text is built from the
    // constant.
    auto press = [this] { return reader.Press(fmt::format("Change for {}", VersusSession::ChangeNamePrice)); };
    // Neither name nor badge has been changed, so there is nothing to pay for, even though the
    // stored name differs from what the field can hold.
    EXPECT_FALSE(press());
    // If the badge is the one that the club has already, the button for paying refuses, the result
    // is false, and the next badge is tried.
    auto choosesAnother = [&](const std::string& button) {
        return button.starts_with("Badge") && reader.Press(button) && press();
    };
    std::vector<std::string> buttons = reader.Buttons();
    EXPECT_TRUE(std::ranges::any_of(buttons, choosesAnother));
    Pass(1);
    // The badge was paid once, and the name must have survived although it is longer than the
    // field.
    EXPECT_EQ(Me().VersusCoin(), coins - VersusSession::ChangeNamePrice);
    EXPECT_EQ(Me().ClubName(), name);
}

TEST_F(VersusSampleTest, ANewNameCanBePressedOnceHeCanPayIt) {
    std::string change = fmt::format("Change for {}", VersusSession::ChangeNamePrice);
    // Leaves him exactly one coin short. If the price were 100 and he had 30, he would get 69 and
    // so have 99.
    Me().UserSaveData.VersusCoin += VersusSession::ChangeNamePrice - 1 - Me().ShowCoin();
    UIController::Instance().OpenPanel(ScreenIds::VersusChangeNameUI);
    Pass(1);
    EXPECT_TRUE(reader.Press("Another name"));
    EXPECT_FALSE(reader.Press(change));
    // The missing coin arrives while the page is open, so the button must notice it without being
    // opened again.
    Me().AddCoin(1, "somebody has bid more than he");
    Pass(1);
    EXPECT_TRUE(reader.Press(change));
}

TEST_F(VersusSampleTest, TheCodeOfFriendsIsTypedAtOnceAndStaysInSight) {
    Me().UserSaveData.GameStatus = VersusUserStatus::IDLE;
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    // Types without choosing a field first, so the page itself must give the focus to it. A
    // digit's character has the same number as its key in Qt.
    auto open = [this](const std::string& digits) {
        UIController::Instance().OpenPanel(ScreenIds::VersusEnrollPswdUI);
        Pass(1);
        for (char digit : digits) PressKey(digit, QString(QChar(digit)));
    };
    // This code is typed but never sent. It must be gone when the page opens again, or the next
    // digits would be added to it.
    open("123456");
    Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusEnrollPswdUI);
    Pass(1);
    open("471108"); // other friends
    PressEnter();
    Pass(4);
    EXPECT_TRUE(Me().IsInEnrollStatus());
    EXPECT_THAT(reader.Texts(), testing::Contains("471108"));
    EXPECT_THAT(reader.Texts(), testing::Contains("A round begins every 15 min.")) << "he is no beginner";
}

// They have typed them in time, and play already.
TEST_F(VersusSampleTest, WhoeverTypesTheCodeOfFriendsTooLateIsAskedFirst) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    int64_t& now = VersusTimeManager::Instance().ServerGameTime;
    // A fixed beginning, so that the hours expected below are known. From here on the test moves
    // the time in steps of 15 minutes, which is one league each.
    now = SampleVersusService::FirstDay();
    Me().UserSaveData.GameStatus = VersusUserStatus::IDLE;
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    UIController::Instance().OpenPanel(ScreenIds::VersusEnrollPswdUI);
    Pass(1);
    auto reads = [this](const std::string& words) {
        return testing::Value(reader.Texts(), testing::Contains(testing::HasSubstr(words)));
    };
    EXPECT_TRUE(reader.Press("Hide")) << "the steps to a service";
    EXPECT_TRUE(reads("The league begins at 16:45"));
    for (char digit : std::string("471108")) PressKey(digit, QString(QChar(digit)));
    // The digits were typed for the league at 16:45, but it has begun meanwhile. The page must
    // name the next one, and Enter must ask before it enrols him there.
    now += 15 * 60;
    Pass(0.5);
    EXPECT_TRUE(reads("The league begins at 17:00"));
    PressEnter();
    EXPECT_TRUE(reads("Enrol for the next league, at 17:00?"));
    // The question itself grows old now. "Yes" was meant for 17:00, so he must be asked again for
    // 17:15 and not be enrolled yet.
    now += 15 * 60;
    Pass(1);
    EXPECT_TRUE(reader.Press("Yes"));
    Pass(1);
    EXPECT_TRUE(reads("Enrol for the next league, at 17:15?"));
    EXPECT_FALSE(Me().IsInEnrollStatus());
    // This answer comes in time, so he is enrolled without another question.
    EXPECT_TRUE(reader.Press("Yes"));
    Pass(4);
    EXPECT_TRUE(Me().IsInEnrollStatus());
}

// With one round a day a wrong day would be seen.
TEST_F(VersusSampleTest, WhoeverPlaysAloneBeginsWithTheNextRound) {
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    int64_t& now = VersusTimeManager::Instance().ServerGameTime;
    now = SampleVersusService::FirstDay();
    // 72000 seconds are 20 hours after midnight. On the first day that is still to come, so the
    // matches must be announced for that day and not for the next.
    VersusScheduleHelper::ParseRoundSchedule("72000", "72000", "72000"); // at eight in the evening
    Me().UserSaveData.GameStatus = VersusUserStatus::IDLE;
    UIController::Instance().OpenPanel(ScreenIds::VersusMainUI);
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains(testing::HasSubstr("Matches: " + DayOf(now))));
}

} // namespace
