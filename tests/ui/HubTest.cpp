/*
 * Plays a footballer's career through its screens, with keys and with buttons found by their
 * texts, and checks what the screens say, which of them were opened and what has changed in the
 * game's data. The tests of HubTest register a new player, those of BusyHubTest start from a
 * sample career that has been saved and loaded again, and those of CupHubTest add a cup match
 * three days ahead. The game's state lives in singletons that outlast a test, so the fixture's
 * destructor logs out and deletes the storage. Tests let time pass after their actions, because
 * screens open, close and slide over time.
 */
#include "data/constants/LangID.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"
#include "tests/ui/Legible.h"

#include "career/inbox/InboxMessages.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/Lang.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/RoutineSet.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/ScreenCurtainUI.h"
#include "ui/common/UIController.h"
#include "ui/modes/SaveSlots.h"

#include <QKeyEvent>
#include <QTextBoundaryFinder>

using namespace Kickvale;
using Tavo::EventManager;

namespace {

// Plays a career through its screens: presses buttons by their texts, or keys.
class HubTest : public StageTest {
protected:
    // The listener comes last, so `opened` holds the panels asked for by event from then on, in
    // order. Tests clear it before the step that they want to judge.
    explicit HubTest(bool hasBegun = false) {
        GameTables::LoadAll();
        // Before there are screens, which would react to it
        if (hasBegun) career.emplace(SampleCareer::Stage::MidSeason);
        UIController::Instance();
        GameManager::Instance();
        events.On(EventConfig::UIOpenPanel,
                  [this](const Tavo::EventArgs& args) { opened.push_back(args.Get<std::string>(0)); });
    }
    // Logging out is run to its end first, so that it has finished with the storage when that is
    // deleted.
    ~HubTest() override {
        engine::RunToEnd(GameManager::Instance().Logout());
        RecordManager::Instance().DeleteStorage();
    }

    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // A tap: the release follows the press with no time between them.
    void Press(Qt::Key key) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier), up(QEvent::KeyRelease, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &down);
        QCoreApplication::sendEvent(display.Canvas()->window(), &up);
        Pass(0.1);
    }
    // Sends a single press and no repeats, so whatever goes on in these seconds comes from the
    // game knowing that the key is still down.
    void Hold(Qt::Key key, double seconds) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier), up(QEvent::KeyRelease, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &down);
        Pass(seconds);
        QCoreApplication::sendEvent(display.Canvas()->window(), &up);
        Pass(0.1);
    }
    // The half second passes even if the button is not there, so a failed press still lets the
    // screens move on.
    bool Press(std::string_view words) {
        bool isThere = reader.Press(words);
        Pass(0.5);
        return isThere;
    }

    // Presses Enter or Escape until `done`, and spends experience when the game asks for it.
    bool GoOnUntil(const std::function<bool()>& done) {
        // `done` is tested before each press, so nothing is pressed if it holds already, and what
        // the 200th press brings about is not seen. A round with a key takes 0.1 + 0.5 seconds, so
        // giving up takes about two minutes of the test's time.
        for (int press = 0; press < 200; ++press) {
            if (done()) return true;
            std::vector<std::string> texts = reader.Texts();
            // The text alone is not enough: it may still be on the screen when no experience is
            // left, and pressing it again and again would lead nowhere. Then a key is tapped
            // instead.
            auto choice = std::ranges::find_if(texts, [](const auto& text) { return text.starts_with("Improve "); });
            if (choice != texts.end() && User::Instance().CheckCanAssignExpOnce()) Press(*choice);
            else Press(IsOpen(ScreenIds::MainUI) ? Qt::Key_Return : Qt::Key_Escape);
            Pass(0.5);
        }
        return false;
    }

    std::optional<SampleCareer> career;
    // Declared before `events` and so destroyed after it, because the listener writes into this
    // list.
    std::vector<std::string> opened;
    Tavo::EventListeners events;
    Reader reader{display.Canvas()->window()};
};

TEST_F(HubTest, ANewPlayerReachesHisFirstMatchesByTheButtonsThatHeReads) {
    // A fixed seed makes the draws of this generator the same in each run, so the long way to the
    // third match does not vary with them.
    engine::Random::Seed(3);
    RecordManager::Instance().Init();
    engine::RunToEnd(GameManager::Instance().Regist("Sam Calloway", "3", PositionId::FW, 101));
    Pass(0.5);
    const User& user = User::Instance();
    // An open hub is not enough, as it may lie under another screen or a turn may still be
    // running; a press would then not reach the hub's own button.
    auto isAtTheHub = [] {
        return IsOpen(ScreenIds::MainUI) && !UIController::Instance().IsHubCovered() &&
               !TimeManager::Instance().IsRunning();
    };
    EXPECT_THAT(reader.Said(), testing::IsEmpty()) << "the guide's greeting is read with its screen";
    EXPECT_TRUE(Press("Go on"));
    Press(Qt::Key_Escape); // leads on, too
    EXPECT_THAT(reader.Said(), testing::ElementsAre(testing::HasSubstr("Sam Calloway")));
    EXPECT_TRUE(GoOnUntil([&] { return user.ClubManager->Club && IsOpen(ScreenIds::UserClubSignUI); }));
    const auto speaksOfClub = testing::Contains(testing::HasSubstr("This is your club now"));
    EXPECT_TRUE(GoOnUntil([&] { return testing::Value(reader.Texts(), speaksOfClub); }));
    EXPECT_THAT(reader.Said(), testing::IsEmpty()) << "what the guide returns with is read with its page";
    for (int press = 0; press < 4; ++press, Pass(0.4)) Press(Qt::Key_Return);
    EXPECT_THAT(reader.Texts(), testing::Not(speaksOfClub)) << "presses that closed the page before must lead on";
    EXPECT_TRUE(GoOnUntil([&] { return isAtTheHub() && TimeManager::Instance().GetUserNextBattleInfo(); }));

    for (int match = 0; match < 3; ++match) {
        Pass(2);
        int64_t before = GameTime::NowTime;
        // Uses the reader directly, since the fixture's Press would let half a second pass before
        // the second press.
        ASSERT_TRUE(reader.Press("Play the match")) << testing::PrintToString(reader.Texts());
        // The result is ignored, as the button may be gone by now. What counts is that a match has
        // begun and that the date is at most one week later, so the second press has not played
        // another week.
        reader.Press("Play the match"); // as when the player presses twice by mistake
        Pass(0.4);
        EXPECT_TRUE(user.BattleManager->CurBattle);
        EXPECT_LE(GameTime::NowTime, before + GameConst::WEEK);
        Pass(1);
        ASSERT_TRUE(GoOnUntil([] { return !IsOpen(ScreenIds::BattleDetailUI); }));
        // The wait above stops as soon as the match's screen is closed, so the date is compared
        // before a further press can change it.
        engine::Text date(*UIController::Instance().GetScreenById(ScreenIds::MainUI), "dateText");
        EXPECT_EQ(date.GetText(), GlobalizationResource::GetDayString(GameTime::NowTime))
            << "the hub must show the new date";
        ASSERT_TRUE(GoOnUntil(isAtTheHub)) << testing::PrintToString(reader.Texts());
    }
}

TEST_F(HubTest, AnExperiencedPlayerGetsAClubAndNoTutorial) {
    RecordManager::Instance().Init();
    engine::RunToEnd(GameManager::Instance().Regist("Sam Calloway", "3", PositionId::FW, 101));
    Pass(1);
    ASSERT_TRUE(Press("I know all this")) << testing::PrintToString(reader.Texts());
    EXPECT_TRUE(GoOnUntil([&] { return IsOpen(ScreenIds::UserClubSignUI); }));
    EXPECT_TRUE(User::Instance().ClubManager->Club);
    // Forgets the screens on the way to the signing, so the check for the guide at the end covers
    // only what follows it.
    opened.clear();
    EXPECT_TRUE(GoOnUntil([] { return !IsOpen(ScreenIds::UserClubSignUI); }));
    int64_t before = GameTime::NowTime;
    for (int week = 0; week < 3; ++week) Press(Qt::Key_Return);
    // Asks that the three presses together move time on, not that each of them does.
    EXPECT_GT(GameTime::NowTime, before) << testing::PrintToString(reader.Texts());
    EXPECT_THAT(opened, testing::Not(testing::Contains(ScreenIds::TutorialUI)));
}

TEST_F(HubTest, APlayerWhoLeavesTheTutorialAfterSigningCanPlayOn) {
    RecordManager::Instance().Init();
    engine::RunToEnd(GameManager::Instance().Regist("Sam Calloway", "3", PositionId::FW, 101));
    Pass(1);
    ASSERT_TRUE(GoOnUntil([] { return IsOpen(ScreenIds::UserClubSignUI); }));
    // Waits for the guide to be on the screen once the club is signed, so that it is left later
    // than in the test before, where it was left at its greeting.
    ASSERT_TRUE(GoOnUntil([] { return IsOpen(ScreenIds::TutorialUI); }));
    ASSERT_TRUE(Press("I know all this")) << testing::PrintToString(reader.Texts());
    Pass(1);
    EXPECT_TRUE(Press("On to next week")) << testing::PrintToString(reader.Texts());
}

// When he comes back, the experience of his first match still waits to be spent. Only who has left the match before has
// heard the guide explain it.
TEST_F(HubTest, AfterARestartTheGuideWaitsForTheResults) {
    RecordManager::Instance().Init();
    // The first pass leaves the game during the match, the second one after it, while the
    // experience is waiting. Both must come back to the same place.
    for (std::string_view last : {ScreenIds::BattleDetailUI, ScreenIds::PropertyUI}) {
        engine::RunToEnd(GameManager::Instance().Regist("Sam Calloway", "3", PositionId::FW, 101));
        Pass(0.5);
        ASSERT_TRUE(GoOnUntil([last] { return IsOpen(last); }));
        // Noted before logging out, because Login needs the number. It hides the fixture's sample
        // career of the same name.
        const int career = RecordManager::Instance().RecordId;
        engine::RunToEnd(GameManager::Instance().Logout());
        // Whatever is still to be written must be in the storage before the career is loaded from
        // it.
        RecordManager::Instance().Flush();
        opened.clear();
        engine::RunToEnd(GameManager::Instance().Login(career));
        Pass(3);
        EXPECT_TRUE(IsOpen(ScreenIds::PropertyUI) && !IsOpen(ScreenIds::TutorialUI)) << last;
        ASSERT_TRUE(GoOnUntil([] { return IsOpen(ScreenIds::TutorialUI); })) << last;
        EXPECT_FALSE(IsOpen(ScreenIds::PropertyUI));
        // Counted since before the login, so the guide has not opened and closed unnoticed while
        // the results were waiting, either.
        EXPECT_EQ(std::ranges::count(opened, ScreenIds::TutorialUI), 1);
        engine::RunToEnd(GameManager::Instance().Logout());
    }
}

// A footballer in his second winter, after loading his save.
class BusyHubTest : public HubTest {
protected:
    // Passing true makes the base class set up the sample career before the screens exist.
    BusyHubTest() : HubTest(true) {
        // Spends all the waiting experience on the first ability. Some of it left over could bring
        // up PropertyUI after loading, as in the restart test above, and the tests need the bare
        // hub.
        User& user = User::Instance();
        while (user.CheckCanAssignExpOnce()) user.AssignExpOnce(user.GetAbilitys().front());
        RecordManager::Instance().Flush();
        engine::RunToEnd(GameManager::Instance().Login(RecordManager::Instance().RecordId));
        Pass(0.5);
        // The panels opened by loading are not part of any test.
        opened.clear();
    }
};

TEST_F(BusyHubTest, AnOfferLeadsFromTheInboxToTheNewClub) {
    const UserClubManager& clubs = *User::Instance().ClubManager;
    std::vector<Contract> offers;
    // Copies, taken before an answer changes the originals. The test relies on the screen showing
    // the offers in this order: the first \"Open\" leads to offers[0] and, once that is declined,
    // the next one to offers[1].
    for (const auto& [id, offer] : clubs.ContractDic) offers.push_back(offer);
    ASSERT_GE(offers.size(), 2);

    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
    Pass(0.5);
    ASSERT_TRUE(Press("Open"));
    ASSERT_TRUE(Press("Decline")); // goes back to the other offers
    EXPECT_EQ(clubs.GetContract(offers[0].Id)->State, ContractState::REFUSE);
    ASSERT_TRUE(Press("Open"));
    ASSERT_TRUE(Press("Sign, for 2 years"));
    EXPECT_NE(clubs.GetClubId(), offers[1].ClubId) << "he must be asked before he leaves his club";
    ASSERT_TRUE(Press("Yes"));
    EXPECT_EQ(clubs.GetClubId(), offers[1].ClubId);
    EXPECT_TRUE(IsOpen(ScreenIds::UserClubSignUI));
    ASSERT_TRUE(Press("Continue"));
    EXPECT_FALSE(UIController::Instance().IsHubCovered());
    EXPECT_THAT(reader.Texts(), testing::Contains(clubs.Club->Name));
}

TEST_F(BusyHubTest, ALetterWithoutAButtonIsSaidAndReachedByTab) {
    EXPECT_THAT(reader.Said(), testing::IsEmpty()) << "older letters are read with the page";
    UserMessage letter = StopPTMessage("Old Fenwick");
    User::Instance().MessageManager->AddMessage(letter);
    EventManager::Dispatch(EventConfig::NewMessageAnimation);
    Pass(0.5);
    EXPECT_THAT(reader.Said(), testing::Contains(testing::HasSubstr(letter.Message)));
    // Compares the whole accessible name with the letter's text. Without a focused item there is
    // no interface, and the answer is false.
    auto isRead = [&] {
        QAccessibleInterface* focus =
            QAccessible::queryAccessibleInterface(display.Canvas()->window()->activeFocusItem());
        return focus && focus->text(QAccessible::Name).toStdString() == letter.Message;
    };
    // How many items come before the letter does not matter, as long as it is reached within 30
    // steps; the walk stops on it.
    for (int step = 0; step < 30 && !isRead(); ++step) Press(Qt::Key_Tab);
    EXPECT_TRUE(isRead());
}

TEST_F(BusyHubTest, ANewLetterSlidesInOnceHeSeesTheInbox) {
    // A screen laid over the hub, what it is opened with, and whether the inbox can still be seen
    // while it is open.
    struct Cover {
        std::string_view screen;
        std::any properties;
        bool showsMail = false;
    };
    const engine::View feed(*UIController::Instance().GetScreenById(ScreenIds::MainUI), "feed");
    // Takes a plain function pointer, so the conditions passed to it must be lambdas that capture
    // nothing.
    auto has = [&](bool (*isSo)(const engine::View& row)) {
        // The rows are children of the list's content item and not of the list itself.
        for (QQuickItem* row : feed.Item()->property("contentItem").value<QQuickItem*>()->childItems())
            if (row->isVisible() && isSo(engine::View(row))) return true;
        return false;
    };
    // A waiting row is in the list but fully transparent; a sliding one is still to the right of
    // its place.
    auto isWaiting = [](const engine::View& row) { return row.Alpha() == 0; };
    auto isSliding = [](const engine::View& row) { return row.Offset().x > 0; };
    for (const Cover& cover : std::initializer_list<Cover>{
             {ScreenIds::UserTalksUI},
             {ScreenIds::ScreenCurtainUI, ScreenCurtainProperties{}},
             {ScreenIds::TutorialUI, TutorialProperties{TutorialId::ClubEnter}},
             {ScreenIds::TutorialUI, TutorialProperties{TutorialId::TrainMessage}, true}}) { // lights the inbox up
        UIController::Instance().OpenPanel(cover.screen, cover.properties);
        User::Instance().MessageManager->AddMessage(StopPTMessage("Old Fenwick"));
        EventManager::Dispatch(EventConfig::NewMessageAnimation);
        Pass(0.2);
        EXPECT_EQ(has(isSliding), cover.showsMail) << cover.screen;
        // Exactly the opposite of the line before: 0.2 seconds after the letter's arrival it
        // either slides, where the inbox shows, or waits unseen.
        EXPECT_NE(has(isWaiting), cover.showsMail) << cover.screen;
        EventManager::Dispatch(EventConfig::UIClosePanel, cover.screen);
        Pass(0.35);
        // Now the roles are exchanged. A letter that was hidden slides in after the cover has
        // gone, while one that was seen began 0.2 + 0.35 seconds ago and has come to rest.
        EXPECT_NE(has(isSliding), cover.showsMail) << cover.screen;
        Pass(1);
        // The next cover is tried in the same feed, so no row may still be moving.
        EXPECT_FALSE(has(isWaiting) || has(isSliding)) << cover.screen;
    }
}

TEST_F(BusyHubTest, NoLineOfALetterEndsWithinAChineseName) {
    UserMessage letter =
        UserMessage::Make(MessageType::BATTLE, "看台上喊着{names}，一直喊到最后。", {{"names", "欧阳浩然、佐々木"}});
    QString words = QString::fromStdString(letter.Message);
    QStringList pieces; // between two places where a line may end
    QTextBoundaryFinder ends(QTextBoundaryFinder::Line, words);
    // toNextBoundary() gives -1 past the end, which ends the loop. The word joiner U+2060 is taken
    // out of each piece so that it can be compared with plain text.
    for (qsizetype from = 0, to; (to = ends.toNextBoundary()) > 0; from = to)
        pieces << words.mid(from, to - from).remove(QChar(0x2060));
    // Chinese text may normally break after almost any character, so an unprotected 欧阳浩然、 would
    // fall into 欧, 阳, 浩 and 然、. One whole piece proves that the name holds together, with the mark
    // that follows it.
    EXPECT_THAT(pieces, testing::IsSupersetOf({QString("欧阳浩然、"), QString("佐々木，")}));
}

TEST_F(BusyHubTest, TheGuideLightsTheInboxUpInEveryWindow) {
    UIController::Instance().OpenPanel(ScreenIds::TutorialUI, TutorialProperties{TutorialId::TrainMessage});
    const engine::View mail(*UIController::Instance().GetScreenById(ScreenIds::MainUI), "mail"),
        light(*UIController::Instance().GetScreenById(ScreenIds::TutorialUI), "background");
    for (int height : {1280, 1080}) {
        display.Open(720, height);
        Pass(0.1);
        // The lit strip must have the same middle and the same height as the inbox, to within one
        // unit. The second window height shows that it moves with the inbox.
        double from = light.Item()->property("litFrom").toDouble(), to = light.Item()->property("litTo").toDouble();
        EXPECT_NEAR((from + to) / 2, mail.Center().y, 1) << height;
        EXPECT_NEAR(to - from, mail.Size().y, 1) << height;
    }
}

TEST_F(BusyHubTest, EachOfHisTroublesHasItsOwnPlace) {
    UserModel& body = *User::Instance().Model;
    // Exhausted, injured for three more weeks without treatment, and banned for two matches:
    // everything that can claim room on the hub is there at once.
    body.HP = 1;
    body.InjuredType = InjuryType::SERIOUS_INJURY;
    body.InjuredEndTime = GameTime::NowTime + 3 * GameConst::WEEK;
    body.TreatedType = 0;
    body.IsTreatedEnd = false;
    body.RedCardBanCount = 2;
    constexpr double Plate = 64; // the visible part of a round button
    const engine::Layout& hub = *UIController::Instance().GetScreenById(ScreenIds::MainUI);
    const engine::View rest(hub, "powerBtn"), doctor(hub, "treatBtn"), ban(hub, "matchText"), card(hub, "condition");
    for (int height : {1080, 1280}) {
        display.Open(720, height);
        // The values were written straight into the model, so the hub is told to read them again.
        EventManager::Dispatch(EventConfig::TimeChange);
        Pass(0.1);
        EXPECT_GE(doctor.Center().y - rest.Center().y, Legible::LeastTouch) << height;
        // Measures the width of the words and not of their item, which may be wider. They must end
        // left of the doctor's plate, that is 32 before its centre.
        for (const QQuickItem* text : ban.Item()->childItems())
            EXPECT_LT(text->mapRectToScene({0, 0, text->property("contentWidth").toDouble(), 0}).right(),
                      doctor.Center().x - Plate / 2)
                << height;
        EXPECT_LT(ban.Center().y + ban.Size().y / 2, card.Center().y + card.Size().y / 2) << height;
    }
}

// Neither hasty nor held presses may cost him his club, nor may a restart.
TEST_F(BusyHubTest, BeforeAContractEndsTheGameAsksUntilHeSaysYes) {
    const int64_t today = GameTime::NowTime;
    User::Instance().ClubManager->CurContractEndTime = today + 3 * GameConst::DAY; // other clubs have made him offers
    User::Instance().SaveData();
    // The second round repeats everything after loading the save, so a restart must not count as
    // an answer.
    for (int start = 0; start < 2; ++start) {
        for (int press = 0; press < 7; ++press) {
            Press(Qt::Key_Return);
            // Pauses of 0, 1, 2, 0, 1, 2 and 0 seconds let the presses meet the question at
            // different moments, from just opened to long in view.
            Pass(press % 3);
        }
        Hold(Qt::Key_Return, 4);
        Press(Qt::Key_Escape);
        EXPECT_EQ(GameTime::NowTime, today);
        Pass(0.1);
        RecordManager::Instance().Flush();
        engine::RunToEnd(GameManager::Instance().Login(RecordManager::Instance().RecordId));
        Pass(1);
    }
    Press(Qt::Key_Return);
    Pass(0.5);
    ASSERT_TRUE(Press("Yes")) << testing::PrintToString(reader.Texts());
    // GoOnUntil mostly taps Enter or Escape, and the rounds above have shown that these do not get
    // past the question. If the club is gone, the question has not come back.
    EXPECT_TRUE(GoOnUntil([] { return !User::Instance().ClubManager->Club; })) << "he must not be asked again";
}

// Enter is tried first on the offer that opens by itself, then in the full shop reached from it.
// The check for the potion at the end covers both visits.
TEST_F(BusyHubTest, EnterLeadsPastTheShopAndOutOfItWithoutBuying) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::HotShopUI);
    Pass(1);
    Press(Qt::Key_Return);
    Pass(1);
    EXPECT_FALSE(IsOpen(ScreenIds::HotShopUI) || IsOpen(ScreenIds::ShopUI));
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::HotShopUI);
    Pass(1);
    ASSERT_TRUE(Press("Shop"));
    Pass(1);
    EXPECT_TRUE(IsOpen(ScreenIds::ShopUI));
    Press(Qt::Key_Return);
    Pass(1);
    EXPECT_FALSE(IsOpen(ScreenIds::ShopUI));
    EXPECT_FALSE(User::Instance().HasExpBuff()) << "pressing Enter must not buy a potion";
}

// In three days his club plays in the continental cup.
class CupHubTest : public BusyHubTest {
protected:
    // Changes the live season through references, after the base class has loaded the career; a
    // later load would replace these objects.
    CupHubTest() {
        CupSeason& cup = *LeagueManager::Instance().GetChampionsLeague()->NowSeason;
        ClubBase& club = *User::Instance().ClubManager->Club;
        // Adds the club only if it is not among the teams yet, so that it does not take part
        // twice.
        if (!cup.FindClub(club.Id)) cup.AddTeam(club);
        cup.State = CLSeasonState::GROUP_STAGE;
        CupRound& round = cup.GetNowStage().Courses.begin().value();
        round.State = CourseRoundState::INIT;
        round.Time = GameTime::NowTime + 3 * GameConst::DAY;
        BattleMiniData& match = round.BattleDic.begin().value();
        match.State = BattleState::INIT;
        match.HomeId = club.Id;
        // Compares addresses: the next match must be this very one, or the tests would judge by
        // another. ASSERT cannot be used in a constructor, so a failure here does not stop the
        // test.
        EXPECT_EQ(TimeManager::Instance().GetUserNextBattleInfo(), &match);
    }
};

TEST_F(BusyHubTest, HisAgeIsReadAfterALongPosition) {
    const engine::Layout& hub = *UIController::Instance().GetScreenById(ScreenIds::MainUI);
    engine::Text(hub, "roleText").SetText("Mediocentro defensivo y capitán");
    display.Draw(); // puts the row in order
    engine::View age(hub, "ageText"), date(hub, "dateText");
    // Compares the right edge of the age with the left edge of the date, each found as the centre
    // plus or minus half the width.
    EXPECT_LT(age.Center().x + age.Size().x / 2, date.Center().x - date.Size().x / 2);
}

TEST_F(CupHubTest, ABanIsShownWhenItCountsInTheNextMatch) {
    UserModel& body = *User::Instance().Model;
    // Tells the hub to read the model again before looking for the words, as the test writes to
    // the model directly.
    auto reads = [this](const std::string& words) {
        EventManager::Dispatch(EventConfig::TimeChange);
        Pass(0.1);
        return testing::Value(reader.Texts(), testing::Contains(words));
    };
    body.InjuredType = InjuryType::NORMAL;
    body.RedCardBanCount = 1;
    body.HP = 100;
    EXPECT_TRUE(reads("Fit to play")) << "he is banned in the league only";
    body.HP = 1;
    EXPECT_TRUE(reads("Exhausted"));
    // His HP is still 1, so this also shows that retirement is named before exhaustion.
    body.IsRetire = true;
    EXPECT_TRUE(reads("Retired"));
    body.IsRetire = false;
    // Moves the ban of one match from the league's count to the cup's. With HP still at 1, the ban
    // must now be named instead of the exhaustion.
    std::swap(body.RedCardBanCount, body.CLRedCardBanCount);
    EXPECT_TRUE(reads("Banned: 1\u00A0match")) << testing::PrintToString(reader.Texts());
}

TEST_F(CupHubTest, TheContinentalCupIsIntroducedBeforeItsFirstMatch) {
    CupStage& groups = LeagueManager::Instance().GetChampionsLeague()->NowSeason->GetNowStage();
    std::string speech = Lang::Get(LangID::ChampionsLeagueBeginContent);
    // The group stage that has already begun comes first, as the speech must be missing there and
    // would still be on the screen after the other pass.
    for (int played : {3, 0}) {
        groups.NowRoundId = played;
        EventManager::Dispatch(EventConfig::RefreshMatchInfo);
        EventManager::Dispatch(EventConfig::EnterMainUI);
        Pass(3);
        EXPECT_EQ(std::ranges::count(reader.Texts(), speech) > 0, played == 0) << played;
    }
}

TEST_F(BusyHubTest, KeysChangeThePagesAndLeadBackToTheHub) {
    // Key 3 is not in the list because it stands for the hub itself, which is tried at the end.
    const std::pair<Qt::Key, std::string> pages[] = {
        {Qt::Key_1, "UserUI"}, {Qt::Key_2, "TrainUI"}, {Qt::Key_4, "ClubUI"}, {Qt::Key_5, "HonorUI"}};
    for (const auto& [key, page] : pages) {
        opened.clear();
        Press(key);
        EXPECT_EQ(opened.front(), page);
        // Escape is needed only for a page that has taken the hub's place. If the hub still counts
        // as open, the next key is pressed from where he is.
        if (!IsOpen(ScreenIds::MainUI)) Press(Qt::Key_Escape);
        EXPECT_TRUE(IsOpen(ScreenIds::MainUI));
    }
    opened.clear();
    Press(Qt::Key_3); // this page is open already
    EXPECT_THAT(opened, testing::IsEmpty());
    Press(Qt::Key_Escape); // on the hub it does nothing
    EXPECT_THAT(opened, testing::IsEmpty());
}

// Around Christmas there are no matches. The held key passes these weeks, but makes no decision.
TEST_F(BusyHubTest, AHeldKeyPassesTheEmptyWeeksAndMatches) {
    const int64_t before = GameTime::NowTime;
    const int matches = User::Instance().BattleManager->TotalPlayTimes;
    // Up to 60 holds of six seconds each. Letting go and pressing again gets past the places where
    // a held key stops, and the loop ends once two more matches are played.
    for (int presses = 0; presses < 60 && User::Instance().BattleManager->TotalPlayTimes < matches + 2; ++presses)
        Hold(Qt::Key_Return, 6);
    EXPECT_GE(GameTime::NowTime, before + 2 * GameConst::WEEK);
    EXPECT_GE(User::Instance().BattleManager->TotalPlayTimes, matches + 2);
}

TEST_F(BusyHubTest, ARetiredFootballersHeirBeginsTheNextCareer) {
    User::Instance().ForceClearSeasonCd();
    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    EventManager::Dispatch(EventConfig::TimeChange);
    // The date was set directly; the event and this moment let the hub notice that he can retire.
    Pass(0.1);
    Press(Qt::Key_1);
    ASSERT_TRUE(Press("Pay rise"));
    EXPECT_THAT(reader.Texts(), testing::Contains(Lang::Get(LangID::ErrorRetired))) << "there is no later round";
    Press(Qt::Key_3);
    ASSERT_TRUE(Press("Retire"));
    ASSERT_TRUE(Press("Close"));
    EXPECT_FALSE(User::Instance().Model->IsRetire) << "he has not seen his life in figures yet";
    // The first press led to a page that could be closed without consequences. Only this second
    // one goes on to the speech and ends his career.
    ASSERT_TRUE(Press("Retire"));
    ASSERT_TRUE(Press("Skip the speech"));
    EXPECT_TRUE(User::Instance().Model->IsRetire);
    EXPECT_TRUE(RecordManager::Instance().IsUnlockCoach());
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Sam Calloway", "2025 – 2045"}));
    Pass(1.5); // the figures are counted
    ASSERT_TRUE(Press("Close the book"));
    EXPECT_THAT(reader.Buttons(), testing::Not(testing::Contains("Adverts")));
    Press(Qt::Key_1);
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains(testing::StartsWith("Pay on"))));
    opened.clear();
    ASSERT_TRUE(Press("Transfer"));
    ASSERT_TRUE(Press("Pay rise"));
    // ElementsAre allows nothing else in the list, so there is exactly one hint for each of the
    // two requests.
    EXPECT_THAT(opened, testing::ElementsAre("TipsUI", "TipsUI")) << "each refused request must say why";
    Press(Qt::Key_3);
    opened.clear();
    ASSERT_TRUE(Press("Start a new footballer"));
    EXPECT_THAT(opened, testing::Contains("CreateUI"));
    engine::InputField name(*UIController::Instance().GetScreenById(ScreenIds::CreateUI), "nameInputField");
    EXPECT_EQ(name.GetText(), "Sam Calloway II");
    EXPECT_FALSE(User::Instance().IsPlayed());
    EXPECT_FALSE(IsOpen(ScreenIds::MainUI));
}

TEST_F(BusyHubTest, HisProfileLeadsBackToTheSaves) {
    // The chart that he sees on the hub, and again among the saved careers.
    std::vector<float> chart;
    // Taken now, because the career is no longer loaded once he has gone to the saves.
    for (int type : UserModel::ChartAttributes) chart.push_back(User::Instance().Model->GetAttributePercent(type));
    Press(Qt::Key_1);
    ASSERT_TRUE(Press("Careers"));
    // Refusing comes first and must leave him on his profile; then the same button is pressed
    // again and confirmed.
    ASSERT_TRUE(Press("Not now"));
    EXPECT_TRUE(IsOpen(ScreenIds::UserUI));
    ASSERT_TRUE(Press("Careers"));
    ASSERT_TRUE(Press("Yes"));
    EXPECT_TRUE(IsOpen(ScreenIds::SaveUI));
    EXPECT_FALSE(IsOpen(ScreenIds::UserUI));
    EXPECT_FALSE(IsOpen(ScreenIds::NavigationUI));
    EXPECT_FALSE(User::Instance().IsPlayed());
    const SaveSlots& slots = SaveSlots::OfFootballers();
    // Pointwise also asks for the same number of values, each within 0.03 of the one on the hub.
    EXPECT_THAT(slots.RadarOf(slots.LastPlayed()), testing::Pointwise(testing::FloatNear(0.03f), chart));
}

TEST_F(BusyHubTest, HisRecordTellsEverySeasonClubByClub) {
    User& user = User::Instance();
    StatisticsSaveData record;
    GameDataManager& league = record.NormalLeagueGameDataManager;
    // The numbers differ in all three records, so a figure read on the page tells which record, or
    // which sum, it comes from.
    league.AddRecord(2025, 101101, {.PlayingCount = 12, .GoalCount = 7, .BlockCount = 41});
    league.AddRecord(2025, 101102, {.PlayingCount = 5, .GoalCount = 3, .BlockCount = 42}, 1012);
    league.AddRecord(2026, 101102, {.PlayingCount = 21, .GoalCount = 19, .BlockCount = 43});
    user.StatisticsManager->LoadData(record);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::PersonalSummaryUI);
    Pass(0.5);
    std::string bothClubs =
        StringUtil::List({FindConfig<ClubConfigTable>(101101)->name(), FindConfig<ClubConfigTable>(101102)->name()});
    // The summary has one entry for each season: 19 goals in 2026, and 7 + 3 = 10 in 2025, when he
    // played for both clubs.
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({std::string("Goals: 19"), std::string("Goals: 10"), bothClubs}));
    ASSERT_TRUE(Press("League"));
    // By competition the clubs are kept apart, so the 10 goals of 2025 appear as 3 and 7.
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Goals: 19", "Goals: 3", "Goals: 7"}));
    EXPECT_THAT(reader.Texts(), testing::Contains(testing::HasSubstr("Shield · Bellhaven")))
        << "the league of that season";
    ASSERT_TRUE(Press("World Cup"));
    // The record has league figures only, so this page may not list a season.
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains(testing::HasSubstr("season"))));

    // For a goalkeeper the same three rows must show BlockCount as saves, and no goals. Pressing
    // \"League\" again builds the page with the new position.
    user.Model->Position = PositionId::GK;
    ASSERT_TRUE(Press("League"));
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Saves: 43", "Saves: 42", "Saves: 41"}));
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains(testing::StartsWith("Goals"))));
}

} // namespace
