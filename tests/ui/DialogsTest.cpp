/*
 * Opens dialogs, toasts, the waiting screen, the curtain and result screens through UIController
 * and checks what they show, when they close and which callbacks they run. Raise dispatches an
 * event and lets a step of zero seconds deliver it; Pass then moves the clock on, so the seconds
 * given to it pick a point within an animation or a delay. Callbacks made by Say collect words in
 * `heard`, and Heard() empties that list, so a check sees only what came since the one before.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/results/ResultQueue.h"
#include "data/tables/GameTables.h"
#include "engine/Log.h"
#include "persistence/RecordManager.h"
#include "ui/common/NetworkDelayUI.h"
#include "ui/common/QueuePanel.h"
#include "ui/common/ScreenCurtainUI.h"
#include "ui/common/SecondaryConfirmationUI.h"
#include "ui/common/UIController.h"

using namespace Kickvale;
using testing::ElementsAre;

namespace {

class DialogsTest : public StageTest {
protected:
    DialogsTest() {
        GameTables::LoadStart();
        // Created here because Raise reaches the controller by events alone and does not call
        // Instance() itself.
        UIController::Instance();
        engine::Step(0);
    }

    // Raises an event and waits until it has arrived.
    template <class... Args>
    void Raise(std::string_view event, Args&&... args) {
        Tavo::EventManager::Dispatch(event, std::forward<Args>(args)...);
        engine::Step(0);
    }
    bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // GetScreenById gives null for a screen that does not exist, so Screen, Press and Read need a
    // panel that has been opened before.
    engine::Layout& Screen(std::string_view id) { return *UIController::Instance().GetScreenById(id); }
    void Press(std::string_view id, std::string_view button) { engine::Button(Screen(id), button).Click(); }
    std::string Read(std::string_view id, std::string_view text) { return engine::Text(Screen(id), text).GetText(); }

    std::vector<std::string> heard;
    // The callback holds its own copy of the word but points to the fixture, so it must not run
    // after the test has ended.
    std::function<void()> Say(std::string word) {
        return [this, word] { heard.push_back(word); };
    }
    std::vector<std::string> Heard() { return std::exchange(heard, {}); }
};

TEST_F(DialogsTest, AQuickNoCancelsAYes) {
    constexpr std::string_view id = ScreenIds::SecondaryConfirmationUI;
    SecondaryConfirmationProperties question;
    question.title = "A";
    question.description = "<b>b</b>";
    question.confirmAction = Say("yes");
    question.cancelAction = Say("no");
    auto ask = [&] {
        Raise(EventConfig::UIOpenPanel, id, question);
        Pass(0.5);
    };

    ask();
    EXPECT_EQ(Read(id, "desText"), "<b>b</b>");
    Press(id, "confirmBtn");
    // A yes is not carried out at the press but within the next half second, which leaves time to
    // take it back.
    EXPECT_THAT(Heard(), ElementsAre());
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("yes"));

    ask();
    Press(id, "confirmBtn");
    // After 0.05 seconds the yes is still pending, so the close button turns it into a no, and
    // `yes` must not be heard at all.
    Pass(0.05);
    Press(id, "closeBtn");
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("no"));

    ask();
    Press(id, "cancelBtn");
    Pass(0.05);
    Press(id, "confirmBtn"); // a hasty Enter changes nothing
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("no"));

    ask();
    Raise(EventConfig::UICloseAll);
    Pass(0.5);
    EXPECT_FALSE(IsOpen(id));
    EXPECT_THAT(Heard(), ElementsAre()) << "closing all screens must not answer the question";

    // A second question replaces one that is not answered yet, and waits for the end of one that is.
    ask();
    SecondaryConfirmationProperties second = question;
    second.confirmAction = Say("second");
    Raise(EventConfig::UIOpenPanel, id, second);
    Press(id, "confirmBtn");
    Pass(0.05);
    Raise(EventConfig::UIOpenPanel, id, question);
    // Only 0.05 seconds have passed since the press, yet `second` must be heard by now, although
    // another question has already been asked. `yes` is missing because the first question was
    // replaced without an answer.
    EXPECT_THAT(Heard(), ElementsAre("second"));
    Pass(0.5);
    EXPECT_TRUE(IsOpen(id));
}

TEST_F(DialogsTest, AConfirmationMayAskAgainAndANoticeHasOneWayOut) {
    constexpr std::string_view id = ScreenIds::SecondaryConfirmationUI;
    SecondaryConfirmationProperties notice;
    notice.type = SecondaryConfirmationProperties::Type::NoCancel;
    notice.confirmAction = Say("understood");
    SecondaryConfirmationProperties question;
    // This answer opens the very screen that is about to close. The new request must survive that
    // closing, so the test allows a full second before it looks for the notice.
    question.confirmAction = [=] { UIController::Instance().OpenPanel(ScreenIds::SecondaryConfirmationUI, notice); };

    Raise(EventConfig::UIOpenPanel, id, question);
    Pass(0.5);
    Press(id, "confirmBtn");
    Pass(1);
    ASSERT_TRUE(IsOpen(id));
    // A notice of type NoCancel has a button of its own, confirmBtn2; the three buttons of an
    // ordinary question are off.
    for (const char* button : {"confirmBtn", "cancelBtn", "closeBtn"})
        EXPECT_FALSE(engine::View(Screen(id), button).IsActive());
    Press(id, "confirmBtn2");
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("understood"));
}

TEST_F(DialogsTest, ALaterQuestionOfTheSameTopicTakesThePlaceOfTheOlderOne) {
    constexpr std::string_view id = ScreenIds::SecondaryConfirmationUI;
    for (std::string name : {"one", "two", "three"}) {
        SecondaryConfirmationProperties question{.description = name, .confirmAction = Say(name)};
        // `one` and `three` share a topic while `two` keeps the default. So `three` takes the
        // first place from `one`, `two` waits behind it, and the two presses below give `three`,
        // then `two`.
        if (name != "two") question.topic = "outbid";
        Raise(EventConfig::UIOpenPanel, id, question);
    }
    Pass(0.5);
    Press(id, "confirmBtn");
    Pass(1);
    ASSERT_TRUE(IsOpen(id)) << "the question of another topic must still be asked";
    Press(id, "confirmBtn");
    Pass(1);
    EXPECT_FALSE(IsOpen(id));
    EXPECT_THAT(Heard(), ElementsAre("three", "two"));
}

TEST_F(DialogsTest, AScreenReaderSaysWhatThereIsAndPressesIt) {
    Reader reader(display.Canvas()->window());
    SecondaryConfirmationProperties question;
    question.title = "New contract";
    question.description = "Sign with <b>Harbour Rovers</b>?";
    question.confirmAction = Say("signed");
    Raise(EventConfig::UIOpenPanel, "GalleryUI");
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains("Play next match"));
    EXPECT_THAT(reader.Texts(), testing::Contains("Club: Harbour Rovers"));
    // The first text that begins with `Points: ` shows which way the list is sorted: 62 leads
    // before the first press and 20 after it. The second press turns the list back.
    for (const char* first : {"Points: 62", "Points: 20"}) {
        std::vector<std::string> texts = reader.Texts();
        auto points = std::ranges::find_if(texts, [](auto& text) { return text.starts_with("Points: "); });
        EXPECT_EQ(*points, first);
        EXPECT_TRUE(reader.Press("Points")); // reverses the order
    }
    Raise(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, question);
    Pass(0.5);
    // The reader must get the description without its markup, though the question was given with
    // bold tags.
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"New contract", "Sign with Harbour Rovers?", "Close", "Yes"}));
    EXPECT_FALSE(reader.Press("Play next match")) << "a button below a question must not react";
    EXPECT_TRUE(reader.Press("Yes"));
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("signed"));
    EXPECT_TRUE(reader.Press("Parts"));
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains("Play next match")));

    question.title.clear();
    Raise(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, question);
    Pass(0.5);
    // An empty title is replaced by a general word on the screen, so the page has to be announced
    // by its description instead.
    EXPECT_EQ(Read(ScreenIds::SecondaryConfirmationUI, "titleText"), "Notice");
    EXPECT_THAT(reader.Pages(), testing::Contains("Sign with Harbour Rovers?")) << "the title says nothing of its own";
}

TEST_F(DialogsTest, AToastStaysOneAndAHalfSecondsFromItsLastShowing) {
    auto fades = [&](std::string_view part) { return engine::View(Screen(ScreenIds::TipsUI), part).Alpha(); };
    Raise(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties("one"));
    // Of the toast's 1.5 seconds 1.3 are over, so it is already fading when the second one
    // arrives.
    Pass(1.3);
    EXPECT_LT(fades("messageText"), 1);
    Raise(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties("two", -5));
    // A tip with a number is written to messageText2, and messageText is switched off. The new
    // showing must also bring the background back to full opacity.
    EXPECT_EQ(Read(ScreenIds::TipsUI, "messageText2"), "-5");
    EXPECT_FALSE(engine::View(Screen(ScreenIds::TipsUI), "messageText").IsActive());
    EXPECT_EQ(fades("background"), 1);
    // This is 2.75 seconds after the first toast but only 1.45 after the second. The toast is
    // therefore faint but still open, and the next 0.1 seconds take it past its end.
    Pass(1.45);
    EXPECT_TRUE(IsOpen(ScreenIds::TipsUI)) << "the end of the first toast must not close the second";
    EXPECT_NEAR(fades("tipObject"), 0.3, 0.1);
    Pass(0.1);
    EXPECT_FALSE(IsOpen(ScreenIds::TipsUI));
}

TEST_F(DialogsTest, AToastStaysUntilItIsReadInEachScript) {
    // The Chinese and Japanese sentences have far fewer characters than the English one and no
    // spaces between words. A time reckoned from words or from a plain count of characters would
    // come out shorter for them, yet they need the same three seconds at full opacity.
    for (const char* words :
         {"Too early to ask: another club has only just signed you, and twelve weeks must pass first.",
          "现在提还太早：你刚签下另一家俱乐部，要先过十二周才能再提。",
          "まだ早い。別のクラブと契約したばかりなので、あと十二週は待つこと。"}) {
        Raise(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(words));
        Pass(3);
        EXPECT_EQ(engine::View(Screen(ScreenIds::TipsUI), "messageText").Alpha(), 1) << words;
        Pass(2.5);
        EXPECT_FALSE(IsOpen(ScreenIds::TipsUI)) << words;
    }
}

TEST_F(DialogsTest, AToastDoesNotCoverThePictureOfAnAnnouncement) {
    Raise(EventConfig::UIOpenPanel, ScreenIds::EliminationBeginUI);
    Pass(1);
    Raise(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties("Somebody has bid more than you"));
    Pass(0.1);
    engine::View toast(Screen(ScreenIds::TipsUI), "toast"), picture(Screen(ScreenIds::EliminationBeginUI), "stage");
    // Centre and half the height give the edges: the toast must begin inside the window and end
    // before the picture begins.
    EXPECT_GT(toast.Center().y - toast.Size().y / 2, 0);
    EXPECT_LT(toast.Center().y + toast.Size().y / 2, picture.Center().y - picture.Size().y / 2);
}

TEST_F(DialogsTest, TheWaitingScreenCanBeClosedAfterTenSecondsIfAllowed) {
    constexpr std::string_view id = ScreenIds::NetworkDelayUI;
    // The first round leaves the screen open, so the second also checks that showing it again
    // takes over the new permission and starts the ten seconds afresh. The presses come at 9.9
    // seconds, too early in both rounds, and at 10.4.
    for (bool canClose : {false, true}) {
        Raise(EventConfig::UIOpenPanel, id, NetworkDelayProperties{false, canClose});
        Pass(9.9);
        Press(id, "btn");
        EXPECT_TRUE(IsOpen(id));
        Pass(0.5);
        Press(id, "btn");
        Pass(0.5);
        EXPECT_EQ(IsOpen(id), !canClose);
    }
    // A short wait is invisible for a second. Clicks and keys of that second are handled after the wait, later ones
    // are lost.
    Raise(EventConfig::UIOpenPanel, id, NetworkDelayProperties{.isBrief = true});
    Pass(0.8);
    EXPECT_TRUE(engine::InputDelay::IsOn());
    EXPECT_FALSE(Screen(id).Is("isSeen"));
    EXPECT_FALSE(engine::InputLock::IsOn());
    // At 0.8 seconds input was only delayed. At 1.6 the first second is over, so the lock must
    // have joined the delay and the screen must be visible.
    Pass(0.8);
    EXPECT_TRUE(engine::InputDelay::IsOn());
    EXPECT_TRUE(engine::InputLock::IsOn());
    EXPECT_TRUE(Screen(id).Is("isSeen"));

    // Shown again, it cannot be closed early again.
    Raise(EventConfig::UIOpenPanel, id);
    Pass(5);
    Press(id, "btn");
    Pass(0.5);
    EXPECT_TRUE(IsOpen(id));
    EXPECT_FALSE(engine::View(Screen(id), "processingText").IsActive());
    // The progress text stays hidden until an event brings something to show; that event both
    // fills it and switches it on.
    Raise(RecordManager::ProgressEvent, std::string("33%"));
    EXPECT_EQ(Read(id, "processingText"), "33%");
    EXPECT_TRUE(engine::View(Screen(id), "processingText").IsActive());
}

TEST_F(DialogsTest, TheCurtainCallsWhileItCoversAndBeforeItGoes) {
    double start = engine::Clock::Time();
    // The returned callback copies the word and the start time, so it stays valid after `at` has
    // returned. One decimal is enough to tell the three moments apart and hides the length of a
    // single frame.
    auto at = [&](std::string word) {
        return [this, word, start] { heard.push_back(fmt::format("{} {:.1f}", word, engine::Clock::Time() - start)); };
    };
    UIController::Instance().OpenPanel(ScreenIds::ScreenCurtainUI,
                                       ScreenCurtainProperties{at("start"), at("covered"), at("end")});
    Pass(1.5);
    EXPECT_THAT(Heard(), ElementsAre("start 0.0", "covered 0.5", "end 1.4"));
    EXPECT_FALSE(IsOpen(ScreenIds::ScreenCurtainUI));
    // A curtain without callbacks must run through and close in the same way, since calling an
    // empty std::function would throw.
    UIController::Instance().OpenPanel(ScreenIds::ScreenCurtainUI, ScreenCurtainProperties{});
    Pass(1.5);
    EXPECT_FALSE(IsOpen(ScreenIds::ScreenCurtainUI));
}

// The smallest possible result screen. It makes Finish public so that the test can end the screen
// without its button.
class ResultUI : public QueuePanel<> {
public:
    ResultUI() : QueuePanel("ResultUI") {}
    using QueuePanel::Finish;
};

TEST_F(DialogsTest, AResultScreenAsksForTheNextOneOnceEachTimeItIsShown) {
    WriteLayout("ResultUI", "ResultSheet {}");
    const ScreenEntry<ResultUI> entry{"ResultUI"};
    int next = 0;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::ShowNextBattleEndUI, [&] { ++next; });
    // Each showing is finished four times: by two presses, by a direct call and by another one
    // after the screen has closed. Only one event may come of it. The second round shows that the
    // guard against repeats is lifted when the panel opens again.
    for (int showing = 1; showing <= 2; ++showing) {
        UIController::Instance().OpenPanel("ResultUI");
        Pass(0.1);
        Press("ResultUI", "nextBtn");
        Press("ResultUI", "nextBtn");
        static_cast<ResultUI&>(Screen("ResultUI")).Finish();
        Pass(0.5);
        static_cast<ResultUI&>(Screen("ResultUI")).Finish();
        Pass(0.1);
        EXPECT_EQ(next, showing);
    }
}

// Its layout has no view `table`, so it cannot be created.
class BrokenUI : public QueuePanel<> {
public:
    BrokenUI() : QueuePanel("BrokenUI") {}
    View table{*this, "table"};
};

TEST_F(DialogsTest, AResultThatCannotBeShownIsSkipped) {
    WriteLayout("ResultUI", "ResultSheet {}");
    WriteLayout("BrokenUI", "ResultSheet {}");
    const ScreenEntry<ResultUI> result{"ResultUI"};
    const ScreenEntry<BrokenUI> broken{"BrokenUI"};
    // Queues a name without an entry, a screen whose creation fails and a good one. The single
    // event below must pass over both failures to reach ResultUI, and leave nothing in the queue.
    struct Results : ResultQueue {
        void AddBattle() override {
            for (const char* screen : {"NoSuchUI", "BrokenUI", "ResultUI"}) Add(screen, {}, true);
        }
    } queue;
    queue.Init();
    queue.MakeBattleResultUIList();
    // Both failures are expected, so the terminal log is silent while they happen and goes back to
    // warnings before the checks.
    engine::SetTerminalLog({});
    Raise(EventConfig::ShowNextBattleEndUI);
    Pass(0.2);
    engine::SetTerminalLog(engine::LogType::Warning);
    EXPECT_TRUE(IsOpen("ResultUI"));
    EXPECT_TRUE(queue.GetQueue().empty());
}

// Opens another screen when it is opened, and a last one when it closes.
class FirstUI : public Panel<> {
public:
    FirstUI() : Panel("FirstUI") {}

private:
    void OnPropertiesSet() override { EventManager::Dispatch(EventConfig::UIOpenPanel, "ResultUI"); }
    // Runs while the screens are being closed, so CloseScreens also meets a request for a new
    // screen in the middle of its work. The test expects ResultUI to be gone in the end all the
    // same.
    void OnHidden() override { EventManager::Dispatch(EventConfig::UIOpenPanel, "ResultUI"); }
};

TEST_F(DialogsTest, LeavingACareerClosesAndForgetsItsScreensAndLosesNoEvent) {
    // The fade on exit gives the closing a length, so there is a moment at 0.2 seconds when
    // CloseScreens must still be waiting.
    WriteLayout("FirstUI", "Overlay { exit: FadeOutTransition {} }");
    WriteLayout("ResultUI", "ResultSheet {}");
    const ScreenEntry<ResultUI> result{"ResultUI"};
    const ScreenEntry<FirstUI> first{"FirstUI"};
    Tavo::EndServices(); // as at the start of the program, before the first screen
    Tavo::StartServices();
    UIController& screens = UIController::Instance();
    screens.OpenPanel("FirstUI");
    Pass(0.1);
    EXPECT_TRUE(IsOpen("ResultUI"));
    screens.OpenPanel(ScreenIds::TipsUI, TipProperties("Saved"));

    bool isClosed = false;
    // A coroutine made from a lambda reads its captures through the lambda object. `leave` must
    // therefore live until the routine has ended; a temporary would be gone when the routine
    // resumes.
    auto leave = [&]() -> engine::Routine<> {
        co_await ScreenPort::Find()->CloseScreens();
        isClosed = true;
    };
    screens.Start(leave());
    Pass(0.2);
    EXPECT_FALSE(isClosed) << "it must wait for the screen that still fades out";
    Pass(0.8);
    EXPECT_TRUE(isClosed);
    EXPECT_EQ(screens.GetScreenById("FirstUI"), nullptr);
    EXPECT_EQ(screens.GetScreenById("ResultUI"), nullptr);
    // The toast is not a screen of the career, so it stays and the player can still read it.
    EXPECT_TRUE(IsOpen(ScreenIds::TipsUI));
}

TEST_F(DialogsTest, AnEventTellsWhetherAScreenCoversTheHub) {
    Tavo::EventListeners listeners;
    // Argument 0 is true when the hub lies free again and false when a panel covers it.
    listeners.On(EventConfig::CheckBanner,
                 [&](const Tavo::EventArgs& args) { heard.push_back(args.Get<bool>(0) ? "alone" : "covered"); });
    Pass(0.1);
    // Drops what the start may have sent, so that the lists below hold only what this test causes.
    Heard();
    Raise(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties("a window is no panel"));
    Pass(2);
    EXPECT_THAT(Heard(), ElementsAre());
    Raise(EventConfig::UIOpenPanel, ScreenIds::HelpTipsUI);
    Pass(0.5);
    Raise(EventConfig::UIClosePanel, ScreenIds::HelpTipsUI);
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre("covered", "alone"));
    display.Open(720, 1080);
    Raise(EventConfig::UIOpenPanel, ScreenIds::HelpTipsUI);
    Pass(0.5);
    EXPECT_THAT(Heard(), ElementsAre()) << "on a short window this event must not be sent";
}

} // namespace
