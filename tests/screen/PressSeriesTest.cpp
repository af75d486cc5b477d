/*
 * Checks how the game judges quick series of presses: a press that comes too soon after the last
 * one must not hit a button that has just appeared. Small panels write their clicks to the shared
 * list heard, which Heard() empties, so an expectation sees only what came since the one before.
 * The fixture puts buttons on top of each other, Press clicks four times a second by key, mouse or
 * finger, and Desktop stamps input events with the game's clock. The expectations thus rest on
 * sums of the times given to Pass and the quarter second after each press.
 */
#include "tests/screen/Stage.h"

#include "screen/ScreenEntry.h"

#include <QGuiApplication>
#include <QStyleHints>

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Global, so it outlives a test; the fixture's constructor empties it.
std::vector<std::string> heard;
std::vector<std::string> Heard() { return std::exchange(heard, {}); }

// Each click on one of its buttons shows the next one in the same place.
class ClubUI : public Panel<> {
public:
    ClubUI() : Panel("ClubUI") {
        // The lambda copies the pointer, as the loop variable is gone when a click comes.
        for (Button* button : {&withdraw, &enrol}) button->OnClick([this, button] { Show(*button); });
        other.OnClick([] { heard.push_back("other"); });
    }
    void Show(const Button& clicked) {
        heard.push_back(&clicked == &withdraw ? "withdraw" : "enrol");
        // enrol needs no call here: its layout binds its visibility to the opposite of withdraw's.
        withdraw.SetActive(&clicked != &withdraw);
    }
    Button withdraw{*this, "withdraw"}, enrol{*this, "enrol"}, other{*this, "other"};
};
const ScreenEntry<ClubUI> clubEntry{"ClubUI"};

class QuestionUI : public Panel<std::string> {
public:
    QuestionUI() : Panel("QuestionUI") {
        yes.OnClick([this] {
            // The question itself is written down, so that a test sees which showing was answered.
            heard.push_back(Properties());
            Hide();
        });
    }
    Button yes{*this, "yes"};
};
const ScreenEntry<QuestionUI> questionEntry{"QuestionUI"};

// A hub, which plays a turn, and the results of that turn.
class TurnUI : public Panel<> {
public:
    TurnUI() : Panel("TurnUI") {
        next.OnClick([] { heard.push_back("turn"); });
    }
    Button next{*this, "next"};
};
const ScreenEntry<TurnUI> turnEntry{"TurnUI"};

class SheetUI : public Panel<> {
public:
    SheetUI() : Panel("SheetUI") {
        // Neither button writes to heard, so beside this sheet the list holds only turns and
        // answered questions.
        for (Button* button : {&next, &closeBtn}) button->OnClick([this] { Hide(); });
    }
    Button next{*this, "next"}, closeBtn{*this, "closeBtn"};
};
const ScreenEntry<SheetUI> sheetEntry{"SheetUI"};

enum class Means { Key, Mouse, Finger };

// Writes on each event when it came, as a desktop does.
struct Desktop : QObject {
    // The game's clock counts seconds, a Qt timestamp milliseconds: at 12.5 with late at 0.25 the
    // event gets 12250.
    bool eventFilter(QObject*, QEvent* event) override {
        if (event->isInputEvent())
            static_cast<QInputEvent*>(event)->setTimestamp(quint64(1000 * (engine::Clock::Time() - late)));
        // False lets the event go on to the window.
        return false;
    }
    double late = 0; // seconds until the game hears of an event
};

class PressSeriesTest : public StageTest, public testing::WithParamInterface<Means> {
protected:
    PressSeriesTest() {
        // Qt measures the time between two taps by the device's clock, which hardly moves in these tests.
        QGuiApplication::styleHints()->setMouseDoubleClickInterval(0);
        // Away from the desktop's corner, a point in the window and the same point on the desktop
        // differ, so mixing them up would miss the button.
        display.Canvas()->window()->setPosition(300, 200);
        display.Canvas()->window()->installEventFilter(&desktop);
        // withdraw and enrol share one place, and the binding shows one of them at a time.
        WriteLayout("ClubUI", R"(Overlay {
            Touchable { id: withdraw; width: 600; height: 100; enterKey: true }
            Touchable { id: enrol; width: 600; height: 100; enterKey: true; visible: !withdraw.visible }
            Touchable { id: other; y: 200; width: 600; height: 100; ownKey: Qt.Key_1 } })");
        WriteLayout("QuestionUI", R"(Overlay { Touchable { id: yes; width: 600; height: 100; enterKey: true } })");
        WriteLayout("TurnUI", R"(Overlay {
            Touchable { id: next; width: 600; height: 100; enterKey: true; repeats: true } })");
        // closeBtn takes the place of next when a test hides next.
        WriteLayout("SheetUI", R"(ScreenRoot { level: "results"
            Touchable { id: next; width: 600; height: 100; enterKey: true }
            Touchable { id: closeBtn; width: 600; height: 100; closes: true; visible: !next.visible; ownKey: Qt.Key_Return } })");
        heard.clear();
        display.Canvas()->window()->requestActivate(); // an inactive window has no focus
        QCoreApplication::processEvents();
    }

    // Screen must be the class that is registered under id, as the cast is not checked.
    template <class Screen>
    Screen& Open(std::string_view id) {
        frame.ShowScreen(id);
        Pass(0.1);
        return static_cast<Screen&>(*frame.GetScreenById(id));
    }

    ~PressSeriesTest() override { display.Canvas()->window()->setPosition(0, 0); }

    // Four times a second.
    void Press(const Button& button, int times = 1, int key = Qt::Key_Return) {
        // The pause follows the last press too, so the next call of Press comes a quarter of a
        // second later.
        for (; times > 0; --times, Pass(0.25)) {
            engine::Point at = display.ToPixels(button.Center());
            // Mouse and finger hit whatever lies at the button's centre now, a key goes to
            // whatever answers it. The argument key matters for Means::Key only.
            if (GetParam() == Means::Mouse) Tap(button);
            else if (GetParam() == Means::Finger)
                for (auto action : {&Finger::press, &Finger::release})
                    (Finger(*display.Canvas()->window()).*action)(0, QPointF(at.x, at.y).toPoint(), nullptr);
            else
                for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) SendKey(type, key, 0);
        }
    }

    ScreenFrame frame;
    Desktop desktop;
};

TEST_P(PressSeriesTest, OneTooManyIsNotMeantForWhatHasJustAppeared) {
    auto& club = Open<ClubUI>("ClubUI");
    // Ten of these come after enrol has taken the place, the last one after 2.5 seconds.
    Press(club.withdraw, 11);
    EXPECT_THAT(Heard(), ElementsAre("withdraw"));
    Press(club.other, 1, Qt::Key_1);
    Press(club.enrol);
    EXPECT_THAT(Heard(), ElementsAre("other", "enrol")) << "what he presses elsewhere meanwhile ends the series";
    // With the quarter second in Press this makes half a second.
    Pass(0.25);
    Press(club.withdraw);
    EXPECT_THAT(Heard(), ElementsAre("withdraw")) << "two presses a second are the pace of somebody who looks first";
    // The thirteenth comes three seconds after the first. One of them counts, and then enrol gives
    // its place to withdraw again.
    Press(club.enrol, 13);
    EXPECT_THAT(Heard(), ElementsAre("enrol")) << "who presses for three seconds means it";
}

// Two clicks within half a second select a word in a text field on most desktops.
TEST_P(PressSeriesTest, ASlowDoubleClickAlsoPressesWhatHasAppearedMeanwhile) {
    QGuiApplication::styleHints()->setMouseDoubleClickInterval(500);
    auto& club = Open<ClubUI>("ClubUI");
    Press(club.withdraw);
    // 0.25 + 0.2 = 0.45 seconds, just within the double-click time of 0.5.
    Pass(0.2);
    Press(club.enrol);
    EXPECT_THAT(Heard(), ElementsAre("withdraw", "enrol"));
}

TEST_P(PressSeriesTest, AfterScrollingHeMeansWhatIsThereNow) {
    auto& club = Open<ClubUI>("ClubUI");
    // Pressed on one button and released on another, this is a drag and not a click.
    Mouse(QEvent::MouseButtonPress, club.withdraw.Center());
    Mouse(QEvent::MouseButtonRelease, club.other.Center());
    club.withdraw.SetActive(false); // as in a list that he has pulled there
    Press(club.enrol);
    // One notch of the wheel. It lets the next press count, although that comes 0.25 seconds after
    // the last and hits a button that has just appeared.
    QWheelEvent wheel({20, 20}, {20, 20}, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(display.Canvas()->window(), &wheel);
    Press(club.withdraw);
    EXPECT_THAT(Heard(), ElementsAre("enrol", "withdraw"));
}

// What he presses while the game waits for an answer happens afterwards, but is meant for what he saw then.
TEST_P(PressSeriesTest, ADelayedPressStillBelongsToItsSeries) {
    auto& club = Open<ClubUI>("ClubUI");
    auto pressInDelay = [this](std::initializer_list<std::pair<const Button&, int>> presses) {
        {
            InputDelay delay;
            for (auto [button, key] : presses) Press(button, 1, key);
            Pass(1);
        }
        Pass(0.1);
        return Heard();
    };
    Press(club.withdraw);
    // enrol is pressed 0.25 seconds after withdraw but handled 1.5 seconds after it. The time of
    // the press decides, so it does not count.
    EXPECT_THAT(pressInDelay({{club.enrol, Qt::Key_Return}}), ElementsAre("withdraw"));
    EXPECT_THAT(pressInDelay({{club.other, Qt::Key_1}, {club.enrol, Qt::Key_Return}}), ElementsAre("other", "enrol"));
}

TEST_P(PressSeriesTest, APressWhileHeWaitsForAnAnswerIsNotMeantForWhatItBrings) {
    auto& club = Open<ClubUI>("ClubUI");
    Press(club.withdraw);
    {
        InputDelay answer;
        // These presses come 1, 2, 3 and 4 seconds after the one on withdraw. The pauses do not
        // help, as he has not yet seen what the answer brings.
        for (int press = 0; press < 4; ++press) {
            Pass(0.75);
            Press(club.enrol);
        }
    }
    Press(club.enrol, 2);
    EXPECT_THAT(Heard(), ElementsAre("withdraw"));
    // The next press comes 0.95 seconds after the last one.
    Pass(0.7);
    {
        InputDelay other;
        Press(club.enrol);
    }
    Pass(0.1);
    EXPECT_THAT(Heard(), ElementsAre("enrol")) << "he has paused before this delay";
}

TEST_P(PressSeriesTest, ANewQuestionIsNotAnsweredByAPressForTheLastOne) {
    for (const char* question : {"sell", "sign"}) {
        frame.ShowScreen("QuestionUI", std::string(question));
        Pass(0.1);
        // The first press answers "sell" and hides the screen. The first one for "sign" comes 0.25
        // + 0.1 seconds after the last for "sell", which is too soon.
        Press(static_cast<QuestionUI&>(*frame.GetScreenById("QuestionUI")).yes, 2);
    }
    EXPECT_THAT(Heard(), ElementsAre("sell"));
}

TEST_P(PressSeriesTest, ResultsAndTheNextTurnStayQuickButAClosedPageBeginsNoTurn) {
    auto& hub = Open<TurnUI>("TurnUI");
    for (int turn = 0; turn < 3; ++turn) {
        Press(hub.next);
        // The results are pressed 0.35 seconds after the press before, the hub 0.25 seconds after
        // it, and still three turns are expected.
        for (int result = 0; result < 2; ++result) Press(Open<SheetUI>("SheetUI").next);
    }
    EXPECT_THAT(Heard(), ElementsAre("turn", "turn", "turn"));
    auto& sheet = Open<SheetUI>("SheetUI");
    // Brings up closeBtn, which closes the page instead of leading on.
    sheet.next.SetActive(false);
    Press(sheet.closeBtn);
    EXPECT_FALSE(frame.IsPanelShow("SheetUI"));
    Press(hub.next, 2);
    EXPECT_THAT(Heard(), IsEmpty());
    // The sheet that is opened again below needs its next button.
    sheet.next.SetActive(true);
    Pass(0.7);
    frame.ShowScreen("QuestionUI", std::string("sign"));
    Pass(0.1);
    Press(static_cast<QuestionUI&>(*frame.GetScreenById("QuestionUI")).yes);
    Press(Open<SheetUI>("SheetUI").next);
    Press(hub.next, 2);
    EXPECT_THAT(Heard(), ElementsAre("sign")) << "no turn has brought this page";
}

TEST_P(PressSeriesTest, WhoGlancesAtAButtonThatLeadsOnMayPressIt) {
    auto& hub = Open<TurnUI>("TurnUI");
    auto pressAfterQuestion = [&](double glance, double late) { // and a quarter of a second after the press before it
        Pass(1);
        frame.ShowScreen("QuestionUI", std::string("sign"));
        Pass(0.1);
        Press(static_cast<QuestionUI&>(*frame.GetScreenById("QuestionUI")).yes);
        // The gap between the two presses is 0.25 + glance: 0.25 is too short, 0.33 is enough.
        Pass(glance);
        // With late at 0.08 the event is stamped 0.25 seconds after the other press, though 0.33
        // have passed.
        desktop.late = late;
        Press(hub.next);
        desktop.late = 0;
        return Heard();
    };
    EXPECT_THAT(pressAfterQuestion(0, 0), ElementsAre("sign"));
    EXPECT_THAT(pressAfterQuestion(0.08, 0), ElementsAre("sign", "turn"));
    EXPECT_THAT(pressAfterQuestion(0.08, 0.08), ElementsAre("sign")) << "a busy computer has heard of the press late";
    hub.next.Set("binding", true); // as the answers to an event are
    EXPECT_THAT(pressAfterQuestion(0.08, 0), ElementsAre("sign"));
}

INSTANTIATE_TEST_SUITE_P(By, PressSeriesTest, testing::Values(Means::Key, Means::Mouse, Means::Finger),
                         [](const auto& by) {
                             // Becomes the end of a test's name, which GoogleTest wants to be
                             // unique within the suite.
                             return by.param == Means::Key ? "Key" : by.param == Means::Mouse ? "Mouse" : "Finger";
                         });

} // namespace
