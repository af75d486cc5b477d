/*
 * Checks what held keys and mouse buttons do on a screen. Two small panels write the names of
 * their clicked buttons into one shared list, which the tests read and empty through Heard(). The
 * fixture shows AskingUI, where a choice must be made by a new press; some tests lay ReportUI over
 * it, where a held press goes on clicking. Hold sends a press, its repeats and the release, and
 * lets time pass between them.
 */
#include "tests/screen/Stage.h"

#include "screen/HeldPress.h"
#include "screen/ScreenEntry.h"

#include <QTimer>
#include <thread>

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> heard;
// Reading also empties the list, so each check sees just the clicks since the last one.
std::vector<std::string> Heard() { return std::exchange(heard, {}); }

// An event that asks for an answer, with a note to write and a long text to read.
class AskingUI : public Panel<> {
public:
    AskingUI() : Panel("AskingUI") {
        answer.OnClick([] { heard.push_back("answer"); });
        other.OnClick([] { heard.push_back("other"); });
        leave.OnClick([] { heard.push_back("leave"); });
    }
    // The names must match the ids in the layout that the fixture writes.
    Button answer{*this, "answer"}, other{*this, "other"}, leave{*this, "leave"};
    InputField note{*this, "note"};
    ScrollView rows{*this, "rows"};
    Button row{*this, "row"};
};
const ScreenEntry<AskingUI> askingEntry{"AskingUI"};

// A report, whose button a held press clicks.
class ReportUI : public Panel<> {
public:
    ReportUI() : Panel("ReportUI") {
        // The click does not close the page, so one page can stand for a whole row of reports.
        next.OnClick([] { heard.push_back("next"); });
    }
    Button next{*this, "next"};
};
const ScreenEntry<ReportUI> reportEntry{"ReportUI"};

class HeldKeysTest : public StageTest {
protected:
    HeldKeysTest() {
        WriteLayout("AskingUI", R"(Overlay { level: "results"
            Touchable { id: answer; width: 600; height: 100; enterKey: true; binding: true; leads: true }
            Touchable { id: other; y: 120; width: 600; height: 100; leads: true }
            Touchable { id: leave; y: 240; width: 600; height: 100; escapeKey: true }
            InputBox { id: note; y: 360; width: 600 }
            ScrollArea { id: rows; y: 500; width: 600; height: 300
                Touchable { id: row; width: 600; height: 100 }
                Repeater { model: 40; Touchable { y: 100 + 100 * index; width: 600; height: 100 } } }
        })");
        WriteLayout("ReportUI", R"(ScreenRoot { level: "results"; onlyReports: true
            Touchable { id: next; width: 600; height: 100; enterKey: true; escapeKey: true } })");
        // The list is global and may still hold clicks from an earlier test.
        heard.clear();
        display.Canvas()->window()->requestActivate(); // an inactive window has no focus
        QCoreApplication::processEvents();
        frame.ShowScreen("AskingUI");
        Pass(0.1);
    }

    // Valid only while AskingUI is shown, as the screen is looked up on each call.
    AskingUI& Asking() { return static_cast<AskingUI&>(*frame.GetScreenById("AskingUI")); }

    // Holds a key down, with twenty repeats a second.
    void Hold(int key, double seconds, const char* text = "") {
        // The stamps rise with every press: the first is 1,001,000 and its release 1,001,001, the
        // next press 1,002,001.
        SendKey(QEvent::KeyPress, key, _time += 1000, text);
        // The 0.5 rounds to the nearest count: 0.5 seconds give 10 repeats, and 0 seconds give
        // none, which makes a Tip.
        for (int repeats = int(seconds * 20 + 0.5); repeats > 0; --repeats) {
            Pass(0.05);
            RepeatKey(key, text);
        }
        SendKey(QEvent::KeyRelease, key, ++_time, text);
    }
    void Tip(int key) { Hold(key, 0); }

    ScreenFrame frame;

private:
    quint64 _time = 1'000'000;
};

TEST_F(HeldKeysTest, AHeldKeyPressesOnceAndEachNewPressCounts) {
    for (int key : {Qt::Key_Return, Qt::Key_Enter, Qt::Key_Space}) {
        // Hiding and showing the screen gives each key the same start.
        frame.HideScreen("AskingUI");
        Pass(0.1);
        frame.ShowScreen("AskingUI");
        Hold(key, 3);
        EXPECT_THAT(Heard(), IsEmpty()) << "holding a key must lead to the answer, but not give it: " << key;
        for (int press = 0; press < 3; ++press) Tip(key);
        EXPECT_THAT(Heard(), ElementsAre("answer", "answer", "answer")) << "quick presses are no repeats: " << key;
        Asking().other.Focus();
        Pass(0.7);
        // The focus is set by hand here, so the press itself clicks once and its sixty repeats add
        // nothing.
        Hold(key, 3);
        EXPECT_THAT(Heard(), ElementsAre("other")) << key;
    }
    Hold(Qt::Key_Escape, 3);
    EXPECT_THAT(Heard(), ElementsAre("leave"));
}

TEST_F(HeldKeysTest, AHeldKeyGoesOnFromReportToReport) {
    frame.ShowScreen("ReportUI");
    Pass(0.1);
    Hold(Qt::Key_Return, 3);
    // Six clicks in three seconds mean half a second for each page.
    EXPECT_THAT(Heard().size(), testing::AllOf(testing::Ge(4u), testing::Le(6u))) << "each must stay for a moment";
    Hold(Qt::Key_Escape, 3);
    EXPECT_THAT(Heard(), ElementsAre("next")) << "Escape leaves only one page";
}

TEST_F(HeldKeysTest, ArrowsAndLettersRepeat) {
    Asking().row.Focus();
    Hold(Qt::Key_Down, 1);
    EXPECT_GT(Asking().rows.Position().y, 1500);
    Hold(Qt::Key_PageUp, 1);
    EXPECT_EQ(Asking().rows.Position().y, 0);
    Tap(Asking().note);
    Hold(Qt::Key_L, 0.5, "l");
    // One press and ten repeats make eleven letters.
    EXPECT_EQ(Asking().note.GetText(), "lllllllllll");
}

// A key can go down or up while another window has the keys.
TEST_F(HeldKeysTest, AKeyThatIsHeldWhileTheWindowChangesIsNoNewPress) {
    auto comeBack = [&] {
        for (QEvent::Type type : {QEvent::FocusOut, QEvent::FocusIn}) {
            QFocusEvent event(type);
            QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        }
    };
    Asking().other.Focus();
    comeBack();
    // Repeats without a press before them come from a key that went down in another window, so
    // they must click nothing.
    for (int repeats = 0; repeats < 4; ++repeats) RepeatKey(Qt::Key_Return);
    EXPECT_THAT(Heard(), IsEmpty());

    comeBack(); // the key has been released meanwhile, which Qt has not noticed
    SendKey(QEvent::KeyPress, Qt::Key_Return, 5000, "", true);
    EXPECT_THAT(Heard(), ElementsAre("other"));
}

TEST_F(HeldKeysTest, AMouseButtonHoldsOnlyWhatItWasPressedOn) {
    // Presses on the button, runs `meanwhile` with the mouse button still down, waits, and
    // releases at the same point. The last wait would reveal clicks that go on after the release.
    auto hold = [&](const std::function<void()>& meanwhile) {
        HeldPress::End(); // of the last one
        frame.ShowScreen("ReportUI");
        Pass(0.1);
        Point at = static_cast<ReportUI&>(*frame.GetScreenById("ReportUI")).next.Center();
        Mouse(QEvent::MouseButtonPress, at);
        Pass(0.2);
        meanwhile();
        Pass(2);
        Mouse(QEvent::MouseButtonRelease, at);
        Pass(2);
        return Heard();
    };
    EXPECT_THAT(hold([] {}), testing::Contains("next"));
    EXPECT_THAT(hold([&] {
                    // The point lies far below the button, which is 100 high.
                    Mouse(QEvent::MouseMove, {300, 900});
                }),
                ElementsAre("next"))
        << "away from the button, the mouse must hold nothing; back on it, the release clicks";
    EXPECT_THAT(hold([&] {
                    frame.ShowScreen("AskingUI");
                    Pass(0.1);
                    frame.HideScreen("AskingUI");
                }),
                IsEmpty())
        << "another screen has come between";
}

// A slow machine handles the release some frames after the press.
TEST_F(HeldKeysTest, AClickIsNoHeldPressHoweverLateTheFramesAre) {
    frame.ShowScreen("ReportUI");
    QTimer drawing;
    int frames = 0;
    QObject::connect(&drawing, &QTimer::timeout, [&] {
        // Frames take at least 260 ms, so about 780 ms pass between the press in frame 1 and the
        // release in frame 4, while their stamps are just 100 ms apart. The stamps must decide.
        std::this_thread::sleep_for(std::chrono::milliseconds(260));
        ++frames;
        if (frames == 1) SendKey(QEvent::KeyPress, Qt::Key_Return, 1000);
        if (frames == 4) SendKey(QEvent::KeyRelease, Qt::Key_Return, 1100);
        if (frames == 4) QCoreApplication::quit();
    });
    drawing.start(0);
    display.Run();
    // A hold that was wrongly begun would click again in this time.
    Pass(2);
    EXPECT_THAT(Heard(), ElementsAre("next"));
}

// A window that rests computes few frames, but a press counts from its own moment.
TEST_F(HeldKeysTest, TimeGoesOnBetweenTwoFrames) {
    double passed = 0;
    // Both readings are taken inside one callback, so no frame can come between them.
    QTimer::singleShot(0, [&] {
        double before = engine::Display::Now();
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        passed = engine::Display::Now() - before;
        QCoreApplication::quit();
    });
    display.Run();
    EXPECT_GT(passed, 0);
}

} // namespace
