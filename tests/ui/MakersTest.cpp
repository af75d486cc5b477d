/*
 * Presses the buttons of the developer panels and checks what they change in a footballer's, a
 * coach's and a versus career. A command goes through Do, which opens the panel if needed, types
 * the input and presses the button. The tests then mostly read the game's own objects, and the
 * screen only where a text, a panel or a button is what matters. Commands within a test build on
 * each other, so their order counts.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/tutorial/TutorialManager.h"
#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlatformPorts.h"
#include "data/common/TimeStamp.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "player/CareerSession.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "versus/VersusSession.h"
#include "versus/user/VersusUser.h"
#include "world/CareerPort.h"

#include <thread>

using namespace Kickvale;
using testing::Contains;
using testing::Not;

namespace {

// The panels for developers. The tests press buttons by their texts.
class MakersTest : public StageTest {
protected:
    // The career is a member and is therefore ready before the controller is asked for here.
    explicit MakersTest(int mode = PlayModelType::Player, std::string_view panel = ScreenIds::DevUI)
        : career(SampleCareer::Stage::MidSeason, mode), panel(panel) {
        UIController::Instance();
    }

    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // Some commands close the panel, so it is opened again when it is gone and looked up anew each
    // time. The pauses let the panel appear before the typing and the command work before the
    // caller checks it.
    void Do(const std::string& typed, const std::string& button) {
        if (!IsOpen(panel)) UIController::Instance().OpenPanel(panel);
        Pass(0.3);
        engine::InputField(*UIController::Instance().GetScreenById(panel), "inputText").SetText(typed);
        EXPECT_TRUE(reader.Press(button))
            << button << " cannot be pressed; on the screen: " << testing::PrintToString(reader.Texts());
        Pass(0.3);
    }
    // Whether the last command was answered with a notice.
    static bool Toasted() {
        // The answer is taken before the time passes. The three seconds then let the notice go, so
        // that it is not mistaken for the answer to a later command.
        bool open = IsOpen(ScreenIds::TipsUI);
        Pass(3);
        return open;
    }

    SampleCareer career;
    std::string_view panel;
    Reader reader{display.Canvas()->window()};
};

TEST_F(MakersTest, AFootballersLifeIsChangedByWhatIsTyped) {
    User& me = User::Instance();
    double money = me.GetMoney(), hp = me.GetHP();
    // Text that is not a number leaves the button its own amount of 20. A number replaces that
    // amount, so -5 afterwards gives 20 - 5 = 15 above the start, and a huge loss stops at 0.
    Do("no number", "Money + 20");
    EXPECT_EQ(me.GetMoney(), money + 20);
    Do("-5", "Money + 20");
    EXPECT_EQ(me.GetMoney(), money + 15);
    Do("-2000000000", "Money + 20");
    EXPECT_EQ(me.GetMoney(), 0);
    // "nan" must not count as a number either, so the 180 of the button is added.
    Do("nan", "Stamina + 180");
    EXPECT_NEAR(me.GetHP(), hp + 180, 0.01) << "this button must also exceed the maximum";
    // Fractions are cut towards zero: 12.9 gives 12, and -3.7 gives -3 rather than -4.
    Do("12.9", "Win this many");
    EXPECT_EQ(CareerPort::Current().KaiguaBuffCount, 12);
    EXPECT_FALSE(IsOpen(ScreenIds::DevUI));
    Do("-3.7", "Win this many");
    EXPECT_EQ(CareerPort::Current().KaiguaBuffCount, -3);

    // After both commands each ability is expected at 149, so the typed 100 must not pull one
    // down.
    Do("", "Abilities up");
    Do("1:100", "Abilities up");
    for (const auto& [id, ability] : me.AbilityManager->AbilityDic) EXPECT_EQ(ability.Level(), 149);
    // Joining comes first so that leaving has an effect; club number 0 means that he has no club.
    Do("105310", "Join club number");
    EXPECT_EQ(me.ClubManager->GetClubId(), 105310);
    Do("", "Leave the club");
    EXPECT_EQ(me.ClubManager->GetClubId(), 0);
    Do("20280214", "Go to date");
    EXPECT_EQ(GameTime::NowTime, TimeStamp::GetUnixTime("20280214"));
}

TEST_F(MakersTest, InvalidInputChangesNothing) {
    engine::SetTerminalLog({});
    int64_t today = GameTime::NowTime;
    int club = User::Instance().ClubManager->GetClubId();
    // Called only for the time it lets pass: a notice still open from before would look like an
    // answer to the input below.
    Toasted();
    // Each input is wrong in its own way: a list with a part that is no number, a date in words,
    // and a number that must not become his club.
    Do("1,2,x", "Honours 3,7");
    Do("yesterday", "Go to date");
    Do("7", "Join club number");
    EXPECT_FALSE(Toasted());
    EXPECT_FALSE(IsOpen(ScreenIds::HonorGetUI));
    EXPECT_EQ(GameTime::NowTime, today);
    EXPECT_EQ(User::Instance().ClubManager->GetClubId(), club);
    engine::SetTerminalLog(engine::LogType::Warning);
}

TEST_F(MakersTest, TheSeasonIsPlayedWhileThePanelIsGone) {
    int64_t today = GameTime::NowTime;
    User::Instance().ForceClearSeasonCd();
    Do("", "Play the season");
    EXPECT_FALSE(IsOpen(ScreenIds::DevUI));
    // The command closes the panel at once and the season goes on as time passes. More than 30
    // days of the game must go by in these five seconds.
    Pass(5);
    EXPECT_GT(GameTime::NowTime, today + 30 * GameConst::DAY);
}

// Takes the place of the platform's notices and notes how many seconds ahead each one is due, so
// that a test can compare fixed numbers. Making the object is all a test does to use it, so it
// must live as long as the commands. Cancelling removes nothing from the list.
struct Notices : NotificationPort {
    bool SendNotifications(const std::string&, const std::string&, const std::string&, int64_t time) override {
        times.push_back(time - TrustedTimePort::Now());
        return true;
    }
    void Cancel(const std::string&) override {}
    std::vector<int64_t> times;
};

TEST_F(MakersTest, NoticesAreSentWithAPauseBetween) {
    Notices notices;
    Do("", "Notice in 10 seconds");
    Do("", "Notice in 5 minutes");
    EXPECT_THAT(notices.times, testing::ElementsAre(10)) << "the second notice comes too soon after the first";
    // After this pause a notice is accepted again. It adds 300, which is five minutes in seconds,
    // and the refused one is not sent later.
    Pass(3);
    Do("", "Notice in 5 minutes");
    EXPECT_THAT(notices.times, testing::ElementsAre(10, 300));
}

TEST_F(MakersTest, ACoachHasHisOwnButtonsAndNoFansToCount) {
    // The fixture starts with a footballer, so his career is left and the coach's tables are
    // loaded before a coach signs on.
    CareerSession::Instance().Logout();
    GameTables::LoadAll(PlayModelType::Coach);
    CoachSession::Instance().Regist({.name = "Ada Brook", .icon = "1", .country = 101});
    TutorialManager::Instance().Save(TutorialId::CoachStart); // ends the tutorial
    CoachUser& coach = CoachUser::Instance();
    double money = coach.GetMoney();
    Do("30", "Money + 20");
    EXPECT_EQ(coach.GetMoney(), money + 30);
    Do("2:77", "Abilities up");
    EXPECT_EQ(coach.AbilityManager->GetAbilityLevel(2), 77);
    Do("105310", "Join club number");
    ASSERT_EQ(coach.GetClubId(), 105310);
    int64_t asset = coach.ClubManager->GetClubAsset();
    Do("", "Club money + 100M");
    EXPECT_EQ(coach.ClubManager->GetClubAsset(), asset + 100'000'000);
    UIController::Instance().OpenPanel(ScreenIds::DevUI);
    Pass(0.3);
    // The text must be on the screen, so the failed press below means that the button is disabled,
    // not that it is missing.
    EXPECT_THAT(reader.Texts(), Contains("Fans + 20"));
    EXPECT_FALSE(reader.Press("Fans + 20")) << "a coach has no fans";
    CoachSession::Instance().Logout();
}

// Runs the same helpers in a versus career, with that mode's own panel.
struct VersusMakersTest : MakersTest {
    VersusMakersTest() : MakersTest(PlayModelType::Versus, ScreenIds::VersusDevUI) {}
};

TEST_F(VersusMakersTest, AClubAndItsLeagueAreChangedToo) {
    VersusUser& me = VersusUser::Instance();
    VersusSeason& season = *me.GetCurrentSeason();
    Do("", "Always win");
    EXPECT_EQ(me.AlwaysWinStatus, 1);
    // With the status at 1 each round has to be won, so three rounds raise both counts by 3.
    int rounds = season.CurrentRoundPlayed, wins = season.GetVersusClub(me.ClubId())->WinCount;
    Do("3", "Play this many");
    // The sleep gives real time to work outside this thread, and Pass moves the stage on. The
    // counts may be compared only when the session is no longer busy.
    while (VersusSession::Instance().IsProcessing()) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Pass(0.1);
    }
    EXPECT_EQ(season.CurrentRoundPlayed, rounds + 3);
    EXPECT_EQ(season.GetVersusClub(me.ClubId())->WinCount, wins + 3);
    Pass(1);
    EXPECT_THAT(reader.Texts(), Contains("3 rounds were played"));
    EXPECT_TRUE(reader.Press("What comes next?"));
    Pass(1);
    // The button is a switch: the first press turns winning (1) into losing (2), the second goes
    // back to 0, where neither is forced.
    Do("", "Always lose");
    EXPECT_EQ(me.AlwaysWinStatus, 2);
    Do("", "Always lose");
    EXPECT_EQ(me.AlwaysWinStatus, 0);

    Do("", "Rest the league");
    for (VersusClub* club : season.GetClubs())
        for (const VersusPlayer* player : club->GetVersusPlayers()) EXPECT_EQ(player->_hp, 200);
    // The typed 2 replaces the 1 on the button, so the highest age in the club must rise by 2.
    auto oldest = [&] {
        int age = 0;
        for (const auto& [id, member] : me.MyClubBase->defaultPlayerDict) age = std::max(age, member.Age);
        return age;
    };
    int age = oldest();
    Do("2", "Years + 1");
    EXPECT_EQ(oldest(), age + 2);
    Do("-999999", "Coins");
    EXPECT_EQ(me.VersusCoin(), 0);
    Do("4", "Grade");
    EXPECT_EQ(me.ClubGrade(), 4);
}

TEST_F(MakersTest, TheDiagnosticsTellWhatIsSetNow) {
    UIController::Instance().OpenPanel(ScreenIds::DebugUI);
    // This stays bound to the screen's text, so it also shows what the panel writes when it is
    // opened again below.
    engine::Text text(*UIController::Instance().GetScreenById(ScreenIds::DebugUI), "descText");
    EXPECT_THAT(text.GetText(), testing::StartsWith(fmt::format("Major Version: {}\nMinor Version: \n", engine::Application::Version)));
    EXPECT_THAT(text.GetText(), testing::HasSubstr("\nSDKs: \n"));
    // The panel collects its values when it opens, so it must be opened once more to show these.
    // Each name appears in the list of SDKs and again in a line with its value, where true is
    // written as "True".
    Tavo::Environment::SetValue("sdk_a", true);
    Tavo::Environment::SetValue("sdk_b", 2);
    UIController::Instance().OpenPanel(ScreenIds::DebugUI);
    EXPECT_THAT(text.GetText(), testing::HasSubstr("\nSDKs: sdk_a,sdk_b\n"));
    EXPECT_THAT(text.GetText(), testing::EndsWith("\nsdk_a:True\nsdk_b:2\n"));
}

} // namespace
