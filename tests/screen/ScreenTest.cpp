/*
 * Opens small panels in a ScreenFrame, sends them keys, clicks, touches and input method events,
 * and checks what the screens do. A panel's layout must be written and its ScreenEntry made before
 * ShowScreen opens it by its id; the test then fetches it back by that id and casts it to its
 * class. Time moves on by calls of Pass, so transitions, delays and pauses between presses have
 * known lengths. Results are read from the list heard, which hooks and click handlers fill, from
 * the item that has the focus in the window, or from the panels themselves.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "engine/Log.h"
#include "screen/HeldPress.h"
#include "screen/ScreenEntry.h"

using namespace engine;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct Note {
    std::string text;
};

// Shared by the tests. The constructor of ScreenTest empties it, since a test may end with entries
// that nobody has read.
std::vector<std::string> heard;
// Hands over the entries and leaves an empty list, so an expectation sees only what came since the
// last call. Some tests call it just to drop what the opening of a screen has written.
std::vector<std::string> Heard() { return std::exchange(heard, {}); }

// Records what happens to it.
class NoteUI : public Panel<Note> {
public:
    NoteUI() : Panel("Test/NoteUI") {
        // Two listeners for one event: this one hears it only while the screen is visible, the
        // next one also while it is hidden, once the panel has been made.
        Listen("news", [](const auto&) { heard.push_back("news while visible"); });
        ListenAlways("news", [](const auto&) { heard.push_back("news"); });
        answer.OnClick([] { heard.push_back("answer"); });
    }
    Button answer{*this, "answer"};

private:
    // The text tells the showings apart, for instance "set c" from "set d".
    void OnPropertiesSet() override { heard.push_back("set " + Properties().text); }
    void OnShown() override { heard.push_back("shown"); }
    void OnHide() override { heard.push_back("hide"); }
    void OnHidden() override { heard.push_back("hidden"); }
};
const ScreenEntry<NoteUI> noteEntry{"Test/NoteUI"};

// Its opening transition calls back twice at once, and a third time a second later.
class ChattyUI : public Panel<> {
public:
    ChattyUI() : Panel("ChattyUI") {}

private:
    // The first two calls come before the caller has the tween in its hands, the third when the
    // pause of a second is over. By then the screen may have been closed and opened again, so that
    // the call belongs to a showing that is past.
    Tween AnimateEntry(std::function<void()> done) override {
        done();
        done();
        return Motion(*this).Pause(1).Call(done).Play();
    }
    void OnShown() override { heard.push_back("shown"); }
    void OnHidden() override { heard.push_back("hidden"); }
};
const ScreenEntry<ChattyUI> chattyEntry{"ChattyUI"};

// An input field with a main button.
class NameUI : public Panel<> {
public:
    NameUI() : Panel("NameUI") {
        okBtn.OnClick([] { heard.push_back("submitted"); });
    }
    InputField nameField{*this, "nameField"};
    Button okBtn{*this, "okBtn"};
};
const ScreenEntry<NameUI> nameEntry{"NameUI"};

class DrapeUI : public Panel<> {
public:
    // The fixture writes no layout for this one; the test that opens it does.
    DrapeUI() : Panel("DrapeUI") {}
};
const ScreenEntry<DrapeUI> drapeEntry{"DrapeUI"};

class BrokenUI : public Panel<> {
public:
    BrokenUI() : Panel("BrokenUI") {}
    Text title{*this, "title"};
    // Not in the layout, so that opening must fail.
    Text subtitle{*this, "subtitle"};
    // The layout has an Item of this name, which lacks what a button needs.
    Button box{*this, "box"};
};
const ScreenEntry<BrokenUI> brokenEntry{"BrokenUI"};

class ScreenTest : public StageTest {
protected:
    ScreenTest() {
        // The layout is written without the folder in the id Test/NoteUI. Because of its two
        // transitions the tests wait 0.6 seconds after opening it and 0.4 seconds or more after
        // closing it when they want it to be finished.
        WriteLayout("NoteUI", R"(
            ScreenRoot {
                anchors.fill: parent
                entry: ScaleAndFadeTransition {}
                exit: FadeOutTransition {}
                Item { anchors.fill: parent; Touchable { id: answer; enterKey: true; width: 100; height: 100 } }
            })");
        WriteLayout("ChattyUI", "ScreenRoot {}");
        // Enter typed in nameField presses okBtn because of enterKey. The picture is there for the
        // test about pictures in memory.
        WriteLayout("NameUI", R"(Overlay {
            InputBox { id: nameField; width: 400 } ActionButton { id: okBtn; y: 200; enterKey: true }
            Picture { id: face; y: 400; width: 40; height: 40; picture: "Sprites/Mark/ball" } })");
        // Two things are wrong on purpose, so that a test can see whether one error names both.
        WriteLayout("BrokenUI", "ScreenRoot { Text { id: title } Item { id: box } }");
        heard.clear();
    }

    // An inactive window has no focus.
    QQuickWindow* Activate() const {
        QQuickWindow* window = display.Canvas()->window();
        window->requestActivate();
        // The activation arrives as an event, which must be handled before anything can get the
        // focus.
        QCoreApplication::processEvents();
        return window;
    }

    // Sends the key to the window and not to an item, so a test also covers who gets it. A field
    // takes in the text, not the key, so a letter needs both arguments. No time passes here,
    // neither between press and release nor afterwards.
    void Press(int key, const char* text = "") {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, Qt::NoModifier, text);
            QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        }
    }

    ScreenFrame frame;
};

TEST_F(ScreenTest, EveryShowingRunsThroughItsHooksInOrderHoweverItIsInterrupted) {
    auto open = [&](const char* text) { frame.ShowScreen("Test/NoteUI", Note{text}); };
    auto close = [&] { frame.HideScreen("Test/NoteUI"); };

    open("a");
    Pass(0.6);
    close();
    // Closing twice must still give one hide and one hidden.
    close();
    Pass(0.4);
    EXPECT_THAT(Heard(), ElementsAre("set a", "shown", "hide", "hidden"));
    EXPECT_FALSE(frame.IsPanelShow("Test/NoteUI"));

    // Closed before it was fully open.
    open("b");
    // After 0.1 seconds the entry transition is still running. shown is expected all the same, so
    // that it and hide come as a pair.
    Pass(0.1);
    close();
    Pass(0.4);
    EXPECT_THAT(Heard(), ElementsAre("set b", "shown", "hide", "hidden"));

    // Opened again while it closes: the closing ends, and does not hide the new showing.
    open("c");
    Pass(0.6);
    close();
    Pass(0.1);
    // The closing of "c" has run for 0.1 seconds. Its hidden must come before the properties of
    // "d" are set, and the second that follows proves that no late hidden hits the new showing.
    open("d");
    Pass(1);
    EXPECT_THAT(Heard(), ElementsAre("set c", "shown", "hide", "hidden", "set d", "shown"));
    EXPECT_TRUE(frame.IsPanelShow("Test/NoteUI"));

    // Opened while it is open. Without properties it keeps the last ones.
    open("e");
    // The screen stays open, yet its hooks run once more, with "e" from the call before.
    frame.ShowScreen("Test/NoteUI");
    EXPECT_THAT(Heard(), ElementsAre("set e", "shown", "set e", "shown"));
}

TEST_F(ScreenTest, ATransitionEndsOnceHoweverOftenItCallsBack) {
    frame.ShowScreen("ChattyUI");
    // No time has passed, so the third callback of the first showing is still due. It comes a
    // second later, in the middle of the second showing, and must not bring another shown there.
    frame.HideScreen("ChattyUI");
    frame.ShowScreen("ChattyUI");
    // Longer than the pause of a second in AnimateEntry, so the late callbacks have come before
    // the list is read.
    Pass(2);
    EXPECT_THAT(Heard(), ElementsAre("shown", "hidden", "shown"));
}

TEST_F(ScreenTest, EventsAreHeardWhileVisibleOrAlways) {
    auto raise = [] {
        Tavo::EventManager::Dispatch("news");
        // Gives the dispatched event a moment to reach its listeners.
        Step(0.01);
    };
    raise();
    EXPECT_THAT(Heard(), IsEmpty()) << "a screen that was never opened must not hear events";
    // The second round shows that opening the screen again adds no second listener: each entry is
    // still expected once.
    for (int showing = 0; showing < 2; ++showing) {
        frame.ShowScreen("Test/NoteUI", Note{});
        Pass(0.6);
        Heard();
        raise();
        // The order of the two listeners is left open.
        EXPECT_THAT(Heard(), testing::UnorderedElementsAre("news", "news while visible"));
        frame.HideScreen("Test/NoteUI");
        Pass(0.4);
        Heard();
        raise();
        EXPECT_THAT(Heard(), ElementsAre("news"));
    }
}

TEST_F(ScreenTest, AClosingScreenIgnoresTouches) {
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    auto& note = static_cast<NoteUI&>(*frame.GetScreenById("Test/NoteUI"));
    Heard();
    Tap(note.answer);
    {
        // A lock loses the tap, while an InputDelay would hand it on later. So no second "answer"
        // may follow when the lock is gone.
        InputLock lock;
        Tap(note.answer);
    }
    frame.HideScreen("Test/NoteUI");
    Pass(0.1);
    // The closing has run for 0.1 seconds: hide has been called, hidden not yet, and the tap falls
    // into the time between.
    Tap(note.answer);
    EXPECT_THAT(Heard(), ElementsAre("answer", "hide"));
}

TEST_F(ScreenTest, DelayedInputIsHandledInItsOrder) {
    Activate();
    frame.ShowScreen("NameUI");
    auto& name = static_cast<NameUI&>(*frame.GetScreenById("NameUI"));
    Tap(name.nameField);
    {
        engine::InputDelay delay;
        // Held back as long as the delay lives, so the field is still empty below.
        Press(Qt::Key_A, "a");
        Pass(0.1);
        EXPECT_EQ(name.nameField.GetText(), "");
    }
    // Sent as soon as the delay has ended, before any time has passed in which the held "a" could
    // be handled. If "b" overtook it, the field would read "bac".
    Press(Qt::Key_B, "b");
    Pass(0.1);
    Press(Qt::Key_C, "c");
    EXPECT_EQ(name.nameField.GetText(), "abc");

    // The same with a click whose release is delayed.
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    Heard();
    engine::Point button = static_cast<NoteUI&>(*frame.GetScreenById("Test/NoteUI")).answer.Center();
    // The press is handled before the delay, its release only after it. Meanwhile another screen
    // opens and closes again, and the click must still belong to this button.
    Mouse(QEvent::MouseButtonPress, button);
    {
        engine::InputDelay delay;
        frame.ShowScreen("ChattyUI");
        Mouse(QEvent::MouseButtonRelease, button);
        frame.HideScreen("ChattyUI");
        Pass(0.1);
        // Drops what ChattyUI has written, so that only the click is left to be heard.
        Heard();
    }
    Pass(0.1);
    EXPECT_THAT(Heard(), ElementsAre("answer"));

    // A key that is held down clicks once, however often the keyboard repeats it.
    {
        engine::InputDelay delay;
        // The first event is the real press, the other three are marked as repeats, and no release
        // follows. They wait in the delay together, and the mark must survive that, or more than
        // one click could come out.
        for (bool isRepeated : {false, true, true, true}) {
            QKeyEvent event(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier, "\r", isRepeated);
            QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        }
        Pass(0.1);
    }
    Pass(0.1);
    EXPECT_THAT(Heard(), ElementsAre("answer"));
}

TEST_F(ScreenTest, AFingerOnTheScreenIsTreatedLikeTheMouse) {
    QWindow* window = display.Canvas()->window();
    // Away from the desktop's corner, positions in the window and on the desktop have different
    // numbers. A touch that confused them would not hit the button.
    window->setPosition(300, 200);
    // Takes a point on the canvas and turns it into pixels before the finger gets it. The action
    // is a pointer to a member, so that press and release share these lines.
    auto touch = [&](auto action, engine::Point onCanvas) {
        engine::Point at = display.ToPixels(onCanvas);
        (Finger(*window).*action)(0, QPointF(at.x, at.y).toPoint(), nullptr);
    };
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    Heard();
    engine::Point button = static_cast<NoteUI&>(*frame.GetScreenById("Test/NoteUI")).answer.Center();
    {
        engine::InputDelay delay;
        // Both halves of the tap wait in the delay and must make one click after it.
        touch(&Finger::press, button);
        touch(&Finger::release, button);
        Pass(0.1);
        EXPECT_THAT(Heard(), IsEmpty());
    }
    Pass(0.1);
    EXPECT_THAT(Heard(), ElementsAre("answer"));

    touch(&Finger::press, button);
    // Begins a held press by hand, as if by a key, while the finger is down. No release of a key
    // will come, so the lifted finger has to end it.
    HeldPress::BeginByKey();
    touch(&Finger::release, button);
    Pass(1);
    EXPECT_FALSE(HeldPress::IsOn()) << "a held press must end when the finger is lifted";
    // Undoes the move at the beginning of the test.
    window->setPosition(0, 0);
}

TEST_F(ScreenTest, AFieldUnderAnotherScreenGetsNoKeys) {
    Activate();
    frame.ShowScreen("NameUI");
    auto& name = static_cast<NameUI&>(*frame.GetScreenById("NameUI"));
    Tap(name.nameField);
    Press(Qt::Key_A, "a");
    EXPECT_EQ(name.nameField.GetText(), "a");
    // The field does not keep Enter for itself: the main button of its screen is pressed while the
    // field has the focus.
    Press(Qt::Key_Return, "\r");
    EXPECT_THAT(Heard(), ElementsAre("submitted"));

    // This screen has neither a field nor a button. So if a key has an effect, it must have gone
    // to the screen below.
    frame.ShowScreen("ChattyUI");
    Heard();
    // Each of these keys carries the text "b", even Tab and Enter, so one that leaks through would
    // show in the field.
    for (int key : {Qt::Key_B, Qt::Key_Tab, Qt::Key_Return, Qt::Key_Space}) Press(key, "b");
    EXPECT_EQ(name.nameField.GetText(), "a");
    EXPECT_THAT(Heard(), IsEmpty());
    frame.HideScreen("ChattyUI");
    Pass(0.1);
    // Nobody has tapped the field again, so "c" can get there only if the focus has come back by
    // itself.
    Press(Qt::Key_C, "c");
    EXPECT_EQ(name.nameField.GetText(), "ac") << "the field must get the focus back";
}

// Also when that is the name which he typed the last time.
TEST_F(ScreenTest, TypingReplacesANameThatThePlayerHasNotTypedNow) {
    Activate();
    frame.ShowScreen("NameUI");
    const InputField& field = static_cast<NameUI&>(*frame.GetScreenById("NameUI")).nameField;
    // This text comes from the game and not from the player, so the first letter he types must
    // replace it.
    field.SetText("Union");
    // In the second round the field still holds "a". Typing "ab" must give "ab"; if the old letter
    // stayed, it would be "aab".
    for (const char* name : {"a", "ab"}) {
        field.Focus();
        QCoreApplication::processEvents(); // selects the text
        // The first letter replaces the selected text, the next one is added to it. The key
        // follows from the letter: for "b" it is Qt::Key_A + 1, which is Qt::Key_B.
        for (const char* letter = name; *letter != 0; ++letter)
            Press(*letter - 'a' + Qt::Key_A, std::string(1, *letter).c_str());
        EXPECT_EQ(field.GetText(), name);
        frame.HideScreen("NameUI");
        Pass(1);
        frame.ShowScreen("NameUI");
        // Sets the same text again, but now it comes from the game. So it must be replaced in the
        // next round, although the text itself has not changed.
        field.SetText(field.GetText());
    }
}

// In languages with more characters than keys, an input method shows what is being typed before it is in the text.
TEST_F(ScreenTest, AnInputMethodLosesNoLetterAndNoKey) {
    const QQuickWindow* window = Activate();
    frame.ShowScreen("NameUI");
    auto& name = static_cast<NameUI&>(*frame.GetScreenById("NameUI"));
    // The expectations below contain no "submitted", so this handler takes the place of the one
    // from the constructor.
    name.okBtn.OnClick([&] { heard.push_back(name.nameField.GetText()); });
    Tap(name.nameField);
    Press(Qt::Key_A, "a");
    // Without a commit string this is only a preview: the field shows the syllable, but its text
    // is still "a".
    QInputMethodEvent syllable(QString::fromUtf8("수"), {});
    QCoreApplication::sendEvent(window->focusObject(), &syllable);
    EXPECT_EQ(name.nameField.GetText(), "a");
    // The click on the button must take the unfinished syllable into the text before the handler
    // reads it.
    Tap(name.okBtn);
    EXPECT_THAT(Heard(), ElementsAre("a수"));
    // Commits the syllable which the click has already brought into the text. If it were added
    // once more, the text would be "a수수".
    QInputMethodEvent again;
    again.setCommitString(QString::fromUtf8("수"));
    QCoreApplication::sendEvent(window->focusObject(), &again); // as many input methods do
    QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier, "\r");
    QCoreApplication::sendEvent(window->focusObject(), &enter); // not to the window, as the desktop does
    EXPECT_THAT(Heard(), ElementsAre("a수"));
}

TEST_F(ScreenTest, APriceTakesTheDigitsOfAJapaneseInputMethod) {
    class PriceUI : public Panel<> {
    public:
        PriceUI() : Panel("PriceUI") {}
        InputField price{*this, "price"};
    };
    // Layout and entry belong to this test alone, but both must be there before ShowScreen asks
    // for them. Other tests below with a panel of their own keep to the same order.
    WriteLayout("PriceUI", "Overlay { InputBox { id: price; width: 400; digits: true } }");
    const ScreenEntry<PriceUI> entry{"PriceUI"};
    const QQuickWindow* window = Activate();
    frame.ShowScreen("PriceUI");
    auto& price = static_cast<PriceUI&>(*frame.GetScreenById("PriceUI")).price;
    price.Focus();
    // Two full-width digits at once, a letter that must be dropped, and a plain digit: 12, then
    // nothing, then 3 make 123.
    for (const char* typed : {"１２", "é", "3"}) {
        QInputMethodEvent event;
        event.setCommitString(QString::fromUtf8(typed));
        QCoreApplication::sendEvent(window->focusObject(), &event);
    }
    EXPECT_EQ(price.Number(), 123);
}

TEST_F(ScreenTest, AScreenThatIsHiddenForLongKeepsNoPicturesInMemory) {
    // Asks the picture anew at each call, so that the comparisons below see its present state.
    auto source = [&] { return View(*frame.GetScreenById("NameUI"), "face").Item()->property("source").toString(); };
    frame.ShowScreen("NameUI");
    Pass(1);
    const QString shown = source();
    // If the source were empty from the start, the check for an empty one below would prove
    // nothing.
    ASSERT_FALSE(shown.isEmpty());
    frame.HideScreen("NameUI");
    Pass(60);
    EXPECT_EQ(source(), shown) << "after one minute the picture must still be in memory";
    // With the minute before, the screen has now been hidden for 160 seconds. The limit lies
    // somewhere between 60 and 160; the test does not fix it.
    Pass(100);
    EXPECT_EQ(source(), "");
    frame.ShowScreen("NameUI");
    EXPECT_EQ(source(), shown);
    // Longer than the 160 seconds after which the hidden screen had lost its picture. A visible
    // screen must keep it.
    Pass(200);
    EXPECT_EQ(source(), shown);
}

TEST_F(ScreenTest, ALongTextBeginsAtItsTopEachTime) {
    class TextUI : public Panel<> {
    public:
        TextUI() : Panel("TextUI") {}
        ScrollView area{*this, "area"};
    };
    WriteLayout("TextUI", "Overlay { ScrollArea { id: area; anchors.fill: parent; Item { width: 1; height: 5000 } } }");
    const ScreenEntry<TextUI> entry{"TextUI"};
    // The first round scrolls down, the second finds out whether that place was wrongly kept.
    for (int showing = 0; showing < 2; ++showing) {
        frame.ShowScreen("TextUI");
        Pass(0.1);
        ScrollView area = static_cast<TextUI&>(*frame.GetScreenById("TextUI")).area;
        EXPECT_EQ(area.Position().y, 0);
        // Well within the content, which is 5000 high, so the area really moves.
        area.MoveTo({0, 700});
        frame.HideScreen("TextUI");
        Pass(0.1);
    }
}

TEST_F(ScreenTest, AKeyIsAnsweredByTheUppermostScreenOnly) {
    auto press = [&] { Press(Qt::Key_Return); };
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    Heard();
    press();
    EXPECT_THAT(Heard(), ElementsAre("answer"));
    auto& note = static_cast<NoteUI&>(*frame.GetScreenById("Test/NoteUI"));
    Activate();
    // ChattyUI has no button, so Enter must lead to nothing while it is on top.
    frame.ShowScreen("ChattyUI");
    Heard();
    press();
    // Even when the covered button gets the focus by force, Enter must not press it.
    note.answer.Item()->forceActiveFocus();
    press();
    EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(ScreenTest, AHeldPressPassesReportsAndStopsAtAQuestion) {
    class LeafUI : public Panel<> {
    public:
        // The panel has no id of its own. Four entries below share this class and its layout, and
        // Id() tells which of the pages was clicked.
        LeafUI() : Panel({}, "LeafUI") {
            btn.OnClick([this] {
                heard.push_back(Id());
                Hide();
            });
        }
        Button btn{*this, "btn"};
    };
    WriteLayout("LeafUI", "ScreenRoot { Touchable { id: btn; width: 99; height: 99; enterKey: true; leads: true } }");
    const ScreenEntry<LeafUI> question{"Question"}, table{"Table"}, match{"Match"}, hub{"Hub"};
    // Sends press and release one by one, unlike Press, so that time can pass while the key is
    // down.
    auto key = [&](QEvent::Type type, bool isRepeated = false) {
        QKeyEvent event(type, Qt::Key_Return, Qt::NoModifier, "", isRepeated);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
    };
    for (bool isMouse : {false, true}) {
        // The pages are opened from the bottom up: Hub covers Match, Match covers Table, and
        // Question lies under them.
        for (const char* page : {"Question", "Table", "Match", "Hub"}) {
            frame.ShowScreen(page);
            // One side of == must be a string, because two char pointers would be compared by
            // address.
            frame.GetScreenById(page)->Set("onlyReports", page == std::string("Table") || page == std::string("Match"));
        }
        Pass(0.1);
        const Point at = static_cast<LeafUI&>(*frame.GetScreenById("Hub")).btn.Center();
        if (isMouse) Mouse(QEvent::MouseButtonPress, at);
        else key(QEvent::KeyPress);
        Pass(0.2);
        // A keyboard that repeats sends releases and presses while the key is still down. This
        // pair must neither end the held press nor click again, so one click is all that is
        // expected from the key so far.
        key(QEvent::KeyRelease, true); // as keyboards repeat a key
        key(QEvent::KeyPress, true);
        EXPECT_EQ(Heard().size(), isMouse ? 0u : 1u)
            << "a key clicks when it is pressed, the mouse when it is released";
        // Now 0.55 seconds have passed since the press, too few for Match to be passed already.
        Pass(0.35);
        EXPECT_TRUE(frame.IsPanelShow("Match")) << "each report must stay for a moment";
        // Enough time for the held press to pass both reports. Question is not marked with
        // onlyReports, so it must stop there.
        Pass(4);
        EXPECT_THAT(Heard(), testing::Contains("Table"));
        EXPECT_TRUE(frame.IsPanelShow("Question"));
        // All the pages have their button in the same place, so the mouse is let go right on the
        // button of Question.
        if (isMouse) Mouse(QEvent::MouseButtonRelease, at);
        else key(QEvent::KeyRelease);
        EXPECT_THAT(Heard(), IsEmpty()) << "letting go must not answer the question";
        // A new press does answer the question. This also closes the last page, so that the round
        // with the mouse begins with none open.
        Press(Qt::Key_Return);
        EXPECT_THAT(Heard(), ElementsAre("Question"));
        Pass(0.1);
    }
}

TEST_F(ScreenTest, AReleasedPressPassesTheResultsThatAreLeftButBeginsNoNewTurn) {
    class LeafUI : public Panel<> {
    public:
        explicit LeafUI(std::string_view layout) : Panel({}, layout) {
            btn.OnClick([this] {
                heard.push_back(Id());
                // A result closes when it is clicked. Hub stays open, so a held press can click it
                // several times, which the end of this test needs.
                if (Id() != "Hub") Hide();
            });
        }
        Button btn{*this, "btn"};
    };
    class HubUI : public LeafUI {
    public:
        HubUI() : LeafUI("HubUI") {}
    };
    class ResultUI : public LeafUI {
    public:
        ResultUI() : LeafUI("ResultUI") {}
    };
    // fmt turns the doubled braces into single ones and puts the level where the lone pair is. Hub
    // and results thus have the same button in the same place and differ only in what is filled
    // in.
    constexpr const char* Page =
        "ScreenRoot {{ {}; Touchable {{ id: btn; width: 99; height: 99; enterKey: true; repeats: true }} }}";
    WriteLayout("HubUI", fmt::format(Page, "level: 'panels'"));
    WriteLayout("ResultUI", fmt::format(Page, "level: 'results'; onlyReports: true"));
    const ScreenEntry<HubUI> hub{"Hub"};
    const ScreenEntry<ResultUI> table{"Table"}, match{"Match"};
    auto key = [&](QEvent::Type type) {
        QKeyEvent event(type, Qt::Key_Return, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
    };
    // After 0.2 seconds the release ends the press with Match. After 0.7 it was a held press,
    // which goes on to Table even when the key is up. In neither case may "Hub" be heard, although
    // four seconds are left for it.
    for (double held : {0.2, 0.7}) {
        // Match is opened last and lies on top of Table, hence the order in which they are
        // expected.
        for (const char* page : {"Hub", "Table", "Match"}) frame.ShowScreen(page);
        Pass(0.1);
        key(QEvent::KeyPress);
        Pass(held);
        key(QEvent::KeyRelease);
        Pass(4);
        if (held < 0.5) EXPECT_THAT(Heard(), ElementsAre("Match")) << "a short press must pass one result only";
        else EXPECT_THAT(Heard(), ElementsAre("Match", "Table"));
        // The short round leaves Table and Hub open, which would spoil the next one.
        frame.HideAll();
        Pass(0.5);
    }

    // With one result only, the held press gets past Match to Hub within three seconds and begins
    // turns there.
    for (const char* page : {"Hub", "Match"}) frame.ShowScreen(page);
    Pass(0.1);
    key(QEvent::KeyPress);
    Pass(3);
    EXPECT_THAT(Heard(), testing::Contains("Hub"));
    // This result arrives while the key is still down. After the release it must stay open, unlike
    // Table in the loop above, because here the press has already begun turns.
    frame.ShowScreen("Table");
    key(QEvent::KeyRelease);
    Pass(4);
    EXPECT_TRUE(frame.IsPanelShow("Table")) << "after several turns a released press must stop at once";
}

TEST_F(ScreenTest, KeysReachANewScreenBehindACurtainThatLetsThrough) {
    WriteLayout("DrapeUI", R"(ScreenRoot { level: "curtain" })");
    frame.ShowScreen("NameUI"); // stays covered
    // Covers NameUI, whose main button would write "submitted" if Enter reached it.
    frame.ShowScreen("DrapeUI");
    auto press = [&] {
        Press(Qt::Key_Return);
        return Heard();
    };
    Layout& drape = *frame.GetScreenById("DrapeUI");
    EXPECT_THAT(press(), IsEmpty());
    // From now on the curtain lets keys through, but only to what opens later: NameUI still gets
    // none, while NoteUI below does.
    drape.Set("letsThrough", true);
    EXPECT_THAT(press(), IsEmpty()) << "a screen that was covered before must not get keys";
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    Heard();
    EXPECT_THAT(press(), ElementsAre("answer"));
    // The old screen is still disabled as a whole, not merely left out when Enter is handed on.
    EXPECT_FALSE(frame.GetScreenById("NameUI")->Item()->isEnabled());
}

// With a list longer than its place and a button below it, the arrow keys reach everything.
TEST_F(ScreenTest, ArrowsReachTheHiddenRowsOfAList) {
    class GridUI : public Panel<> {
    public:
        GridUI() : Panel("GridUI") {}
        ScrollView area{*this, "area"};
        View below{*this, "below"};
    };
    // Sixty buttons in three columns make 20 rows of 100, which is 2000 in all. The area is 400
    // high and shows four rows at a time.
    WriteLayout("GridUI", R"(Overlay {
        ScrollArea { id: area; width: 600; height: 400; Grid {
            columns: 3
            Repeater { model: 60; Touchable { width: 200; height: 100; property int number: index } }
        } }
        Touchable { id: below; y: 500; width: 600; height: 100 }
    })");
    const ScreenEntry<GridUI> entry{"GridUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("GridUI");
    Pass(0.1);
    auto& grid = static_cast<GridUI&>(*frame.GetScreenById("GridUI"));
    // The number is the index which the Repeater has given to the button that has the focus now.
    auto reached = [&] { return window->activeFocusItem()->property("number").toInt(); };

    // The first Down leads to button 0, the second to 3. Left at the edge of the grid must stay
    // there and not go back to the row above, so that Right then ends at 4.
    for (int key : {Qt::Key_Down, Qt::Key_Down, Qt::Key_Left, Qt::Key_Left, Qt::Key_Right}) Press(key);
    EXPECT_EQ(reached(), 4);
    // Eighteen steps of three buttons each: 4 + 18 * 3 = 58, which is in the last row.
    for (int row = 2; row < 20; ++row) Press(Qt::Key_Down);
    EXPECT_EQ(reached(), 58);
    // The last row ends at 2000, and 2000 - 400 = 1600.
    EXPECT_EQ(grid.area.Position().y, 1600) << "the whole row with the focus must be visible";
    Press(Qt::Key_Down);
    EXPECT_EQ(window->activeFocusItem(), grid.below.Item());
    Press(Qt::Key_Up);
    // 57 is the first button of the last row. Which of its three buttons gets the focus is left
    // open.
    EXPECT_GE(reached(), 57);
    Press(Qt::Key_Home);
    EXPECT_EQ(grid.area.Position().y, 0);
}

// A card shows its details, the button beside it spends experience. The arrow keys lead from one such button to the
// next.
TEST_F(ScreenTest, FromTheButtonOfOneCardTheArrowsLeadToTheNextButton) {
    class CardsUI : public Panel<> {
    public:
        CardsUI() : Panel("CardsUI") {}
        Button first{*this, "first"}, spend{*this, "spend"}, second{*this, "second"}, spendMore{*this, "spendMore"};
    };
    WriteLayout("CardsUI", R"(Overlay {
        Touchable { id: first; width: 220; height: 144 }
        Touchable { id: spend; x: 226; y: 38; width: 92; height: 68 }
        Touchable { id: second; y: 156; width: 220; height: 144 }
        Touchable { id: spendMore; x: 226; y: 194; width: 92; height: 68 }
    })");
    const ScreenEntry<CardsUI> entry{"CardsUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("CardsUI");
    Pass(0.1);
    auto& cards = static_cast<CardsUI&>(*frame.GetScreenById("CardsUI"));
    // Of what lies lower than spend, second begins nearer, at 156 against 194. But it ends at x
    // 220, where spend begins only at 226, so Down must go to spendMore in the same column.
    cards.spend.Focus();
    // Each key starts from where the one before has led, so the four of them make a round trip
    // back to spend.
    for (auto [key, next] : {std::pair{Qt::Key_Down, &cards.spendMore},
                             {Qt::Key_Left, &cards.second},
                             {Qt::Key_Up, &cards.first},
                             {Qt::Key_Right, &cards.spend}}) {
        Press(key);
        EXPECT_EQ(window->activeFocusItem(), next->Item()) << key;
    }
}

// The switches of a list overlap with their neighbours' rows. And a button beside a card comes before anything below
// both.
TEST_F(ScreenTest, ArrowsSkipNoNeighbour) {
    class RowsUI : public Panel<> {
    public:
        RowsUI() : Panel("RowsUI") {}
        Button first{*this, "first"}, second{*this, "second"}, third{*this, "third"};
        Button card{*this, "card"}, wand{*this, "wand"}, tab{*this, "tab"};
    };
    // The first three are 88 high but only 76 apart, so second begins at 76, before first ends at
    // 88. A search for what begins below the end of first would skip it and find third at 152.
    WriteLayout("RowsUI", R"(Overlay {
        Touchable { id: first; width: 104; height: 88 }
        Touchable { id: second; y: 76; width: 104; height: 88 }
        Touchable { id: third; y: 152; width: 104; height: 88 }
        Touchable { id: card; x: 300; y: 745; width: 120; height: 147 }
        Touchable { id: wand; x: 608; y: 808; width: 88; height: 88 }
        Touchable { id: tab; x: 473; y: 908; width: 226; height: 88 }
    })");
    const ScreenEntry<RowsUI> entry{"RowsUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("RowsUI");
    Pass(0.1);
    auto& rows = static_cast<RowsUI&>(*frame.GetScreenById("RowsUI"));
    // To the right of card, tab begins nearer, at 473 against 608. But card ends at 892 and tab
    // begins below that, at 908, while wand lies beside card from 808 on. So Right must choose
    // wand.
    for (auto [from, key, next] : {std::tuple{&rows.first, Qt::Key_Down, &rows.second},
                                   {&rows.second, Qt::Key_Down, &rows.third},
                                   {&rows.third, Qt::Key_Up, &rows.second},
                                   {&rows.card, Qt::Key_Right, &rows.wand}}) {
        from->Focus();
        Press(key);
        EXPECT_EQ(window->activeFocusItem(), next->Item()) << key;
    }
}

// A screen that opens and closes by itself gives the focus back to where it was. But a page that is opened again does
// not begin with the button that closed it.
TEST_F(ScreenTest, AScreenThatClosesGivesTheFocusBack) {
    class PageUI : public Panel<> {
    public:
        PageUI() : Panel("PageUI") {}
        Button row{*this, "row"};
    };
    class TabsUI : public Panel<> {
    public:
        TabsUI() : Panel("TabsUI") {}
        Button tab{*this, "tab"};
    };
    WriteLayout("PageUI", R"(ScreenRoot { level: "tabs"; Touchable { id: row; width: 600; height: 100 } })");
    // The bar is on another level than the page, so both are open together and Down can lead from
    // row into it.
    WriteLayout("TabsUI", R"(ScreenRoot { level: "bars"; Touchable { id: tab; y: 900; width: 600; height: 100 } })");
    const ScreenEntry<PageUI> page{"PageUI"};
    const ScreenEntry<TabsUI> tabs{"TabsUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("TabsUI");
    frame.ShowScreen("PageUI");
    Pass(0.5);
    auto& row = static_cast<PageUI&>(*frame.GetScreenById("PageUI")).row;
    auto& tab = static_cast<TabsUI&>(*frame.GetScreenById("TabsUI")).tab;
    row.Focus();
    // One button on each of the two open screens, so the focus must find back to the right screen
    // as well as to the right button.
    for (const Button* last : {&tab, &row}) {
        last->Focus();
        frame.ShowScreen("Test/NoteUI", Note{});
        Pass(0.6);
        EXPECT_NE(window->activeFocusItem(), last->Item());
        frame.HideScreen("Test/NoteUI");
        Pass(0.6);
        EXPECT_EQ(window->activeFocusItem(), last->Item());
    }
    frame.ShowScreen("Test/NoteUI", Note{});
    Pass(0.6);
    frame.HideScreen("Test/NoteUI");
    // No time has passed since hiding, so NoteUI is still closing. The loop has left the focus on
    // row, and from there Down leads to tab.
    Press(Qt::Key_Down);
    EXPECT_EQ(window->activeFocusItem(), tab.Item()) << "keys must work on the page while the screen above it closes";
    // Now the page itself closes with the focus on its button, while before it was a screen above
    // the page that closed.
    row.Focus();
    frame.HideScreen("PageUI");
    Pass(0.5);
    frame.ShowScreen("PageUI");
    Pass(0.5);
    // The page as a whole has the focus, not row.
    EXPECT_EQ(window->activeFocusItem(), frame.GetScreenById("PageUI")->Item());
}

// A purchase may disable the button that has the focus.
TEST_F(ScreenTest, ArrowsGoOnFromAButtonThatWasDisabled) {
    class StairsUI : public Panel<> {
    public:
        StairsUI() : Panel("StairsUI") {}
        Button top{*this, "top"}, middle{*this, "middle"}, bottom{*this, "bottom"};
    };
    WriteLayout("StairsUI", R"(Overlay {
        Touchable { id: top; width: 600; height: 100 }
        Touchable { id: middle; y: 200; width: 600; height: 100 }
        Touchable { id: bottom; y: 400; width: 600; height: 100 }
    })");
    const ScreenEntry<StairsUI> entry{"StairsUI"};
    std::vector<std::string> complaints;
    // Collects warnings and errors but no plain messages, as moving on from a disabled button must
    // cause none. The list is declared before the listener and so outlives it.
    LogListener log([&](const LogEntry& said) {
        if (said.type != LogType::Log) complaints.push_back(said.text);
    });
    QQuickWindow* window = Activate();
    frame.ShowScreen("StairsUI");
    Pass(0.1);
    auto& stairs = static_cast<StairsUI&>(*frame.GetScreenById("StairsUI"));
    stairs.middle.Focus();
    stairs.middle.SetInteractable(false);
    // The way goes on from the place of middle, at 200, although that button can no longer be
    // pressed: up from there is top.
    Press(Qt::Key_Up);
    EXPECT_EQ(window->activeFocusItem(), stairs.top.Item());
    // From top the nearest is middle, which is disabled, so the focus must go past it to bottom.
    Press(Qt::Key_Down);
    EXPECT_EQ(window->activeFocusItem(), stairs.bottom.Item());
    EXPECT_THAT(complaints, IsEmpty());
}

// A form above the bar: the arrow keys do not skip its narrow field, typed letters go into it, and the bar begins at
// the open page and keeps the focus when it opens another one.
TEST_F(ScreenTest, KeysFindANarrowFieldAndTheOpenPageOfTheBar) {
    class FormUI : public Panel<> {
    public:
        FormUI() : Panel("FormUI") {}
        Button back{*this, "back"}, flag{*this, "flag"};
    };
    class PlacesUI : public Panel<> {
    public:
        PlacesUI() : Panel("PlacesUI") {}
        Button open{*this, "open"};
    };
    // Both buttons end at x 100 and the field begins at 200, so nothing of it lies straight above
    // or below them. Still, it lies between them in height and must not be skipped.
    WriteLayout("FormUI", R"(ScreenRoot { level: "tabs"; width: 720; height: 1280
        Touchable { id: back; width: 100; height: 100 }
        InputBox { x: 200; y: 120; width: 400 }
        Touchable { id: flag; y: 240; width: 100; height: 100 }
    })");
    // The button without an id lies at the left, straight below those of the form. keysBegin names
    // the other one, which must win.
    WriteLayout("PlacesUI", R"(ScreenRoot { level: "bars"; keysBegin: open; width: 720; height: 1280
        Touchable { y: 1100; width: 300; height: 100 }
        Touchable { id: open; x: 400; y: 1100; width: 300; height: 100 }
    })");
    const ScreenEntry<FormUI> form{"FormUI"};
    const ScreenEntry<PlacesUI> places{"PlacesUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("PlacesUI");
    frame.ShowScreen("FormUI");
    Pass(0.5);
    auto& page = static_cast<FormUI&>(*frame.GetScreenById("FormUI"));
    auto& bar = static_cast<PlacesUI&>(*frame.GetScreenById("PlacesUI"));
    // Nothing has been given the focus by the test, so the letter has to find the field by itself.
    Press(Qt::Key_A, "a");
    // The InputBox has no id. The item that took the letter is remembered here and compared with
    // the focus below.
    const QQuickItem* field = window->activeFocusItem();
    EXPECT_EQ(field->property("text").toString(), "a");
    page.back.Focus();
    Press(Qt::Key_Down);
    EXPECT_EQ(window->activeFocusItem(), field);
    page.flag.Focus();
    Press(Qt::Key_Up);
    EXPECT_EQ(window->activeFocusItem(), field);
    page.flag.Focus();
    Press(Qt::Key_Down);
    EXPECT_EQ(window->activeFocusItem(), bar.open.Item());
    // Closes and opens a page while the focus is in the bar, as happens when the bar changes
    // pages. The new page must not take the focus away.
    frame.HideScreen("FormUI");
    frame.ShowScreen("FormUI");
    Pass(0.5);
    EXPECT_EQ(window->activeFocusItem(), bar.open.Item());
}

// After scrolling, the rows are no longer in the order in which they are shown.
TEST_F(ScreenTest, TabGoesAlongTheRowsAsTheyAreRead) {
    class ShuffledUI : public Panel<> {
    public:
        ShuffledUI() : Panel("ShuffledUI") {}
    };
    // The model gives the order in which the buttons are made, number gives the place: 0 and 1 in
    // the first row, 2 and 3 in the one 120 below. By the order of making, Tab would begin at 4.
    WriteLayout("ShuffledUI", R"(Overlay {
        Repeater { model: [4, 1, 5, 0, 3, 2]
            Touchable { property int number: modelData; x: number % 2 * 300; y: Math.floor(number / 2) * 120; width: 280; height: 100 } }
    })");
    const ScreenEntry<ShuffledUI> entry{"ShuffledUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("ShuffledUI");
    Pass(0.1);
    auto step = [&](int key) {
        Press(key);
        return window->activeFocusItem()->property("number").toInt();
    };
    // The seventh step goes round from the last button to the first.
    for (int next : {0, 1, 2, 3, 4, 5, 0}) EXPECT_EQ(step(Qt::Key_Tab), next);
    // Backwards from 0 it goes round the other way, so 5 comes first.
    for (int next : {5, 4, 3, 2, 1, 0}) EXPECT_EQ(step(Qt::Key_Backtab), next);
}

// Two main buttons lie in the same place, and only one of them is visible. And before a binding decision the first
// Enter only moves the focus to the button.
TEST_F(ScreenTest, EnterPressesWhatIsSeen) {
    class StagesUI : public Panel<> {
    public:
        StagesUI() : Panel("StagesUI") {
            first.OnClick([] { heard.push_back("first"); });
            next.OnClick([] { heard.push_back("next"); });
            sign.OnClick([] { heard.push_back("sign"); });
            row.OnClick([] { heard.push_back("row"); });
        }
        Button first{*this, "first"}, next{*this, "next"}, sign{*this, "sign"}, row{*this, "row"};
        ScrollView list{*this, "list"};
    };
    WriteLayout("StagesUI", R"(Overlay {
        Touchable { id: first; width: 600; height: 100; enterKey: true }
        Touchable { id: next; width: 600; height: 100; enterKey: true; visible: !first.visible }
        Touchable { id: sign; y: 200; width: 600; height: 100; enterKey: true; binding: true; visible: false }
        ScrollArea { id: list; y: 400; width: 600; height: 300
            Touchable { id: row; width: 600; height: 100 } Item { width: 1; height: 1000 } }
    })");
    const ScreenEntry<StagesUI> entry{"StagesUI"};
    Activate();
    frame.ShowScreen("StagesUI");
    Pass(0.1);
    auto& stages = static_cast<StagesUI&>(*frame.GetScreenById("StagesUI"));
    auto press = [&] {
        Pass(0.7); // or it would be meant for what was there before
        Press(Qt::Key_Return);
        return Heard();
    };
    stages.first.Focus();
    EXPECT_THAT(press(), ElementsAre("first"));
    // next appears through its binding, while the focus was on the button that is now gone. Enter
    // must press next at once, without a step that only moves the focus.
    stages.first.SetActive(false);
    EXPECT_THAT(press(), ElementsAre("next"));
    stages.next.SetActive(false);
    // Hidden until now, so that it did not compete with the other two for Enter.
    stages.sign.SetActive(true);
    EXPECT_THAT(press(), IsEmpty());
    EXPECT_THAT(press(), ElementsAre("sign"));
    stages.row.Focus();
    // Scrolls row, which ends at 100, out of sight while it keeps the focus. The first Enter only
    // brings the list back to 0, the second presses the button that can now be seen.
    stages.list.MoveTo({0, 500});
    EXPECT_THAT(press(), IsEmpty());
    EXPECT_EQ(stages.list.Position().y, 0);
    EXPECT_THAT(press(), ElementsAre("row"));
}

// Enter on a tab that is open already must not start the match.
TEST_F(ScreenTest, FromAnotherButtonEnterOnlyLeadsToTheMainOne) {
    class KickOffUI : public Panel<> {
    public:
        KickOffUI() : Panel("KickOffUI") {
            kickOff.OnClick([] { heard.push_back("kick off"); });
        }
        Button tab{*this, "tab"}, sold{*this, "sold"}, kickOff{*this, "kickOff"};
    };
    WriteLayout("KickOffUI", R"(Overlay {
        Tabs { width: 600; Tab { id: tab; on: true } Tab {} }
        Touchable { id: sold; y: 200; width: 600; height: 100 }
        Touchable { id: kickOff; y: 400; width: 600; height: 100; enterKey: true }
    })");
    const ScreenEntry<KickOffUI> entry{"KickOffUI"};
    Activate();
    frame.ShowScreen("KickOffUI");
    Pass(0.1);
    auto& match = static_cast<KickOffUI&>(*frame.GetScreenById("KickOffUI"));
    auto press = [&] {
        Press(Qt::Key_Return);
        return Heard();
    };
    Press(Qt::Key_Space);
    EXPECT_THAT(Heard(), ElementsAre("kick off")) << "without a focus a key must press the main button";
    // From the open tab and from a button that cannot be pressed, it takes one Enter to get to
    // kickOff and another one to press it.
    for (const Button* there : {&match.tab, &match.sold}) {
        there->Focus();
        // Comes after Focus, so that in the second round the button is disabled while it has the
        // focus.
        match.sold.SetInteractable(false);
        EXPECT_THAT(press(), IsEmpty());
        EXPECT_THAT(press(), ElementsAre("kick off"));
        // Needed for the next round, which begins by giving the focus to this button.
        match.sold.SetInteractable(true);
    }
}

// Pressing Enter twice on the open tab must not choose the nearest card.
TEST_F(ScreenTest, FromItsTabEnterLeadsToWhatIsChosenOnAPage) {
    class TacticsUI : public Panel<> {
    public:
        TacticsUI() : Panel("TacticsUI") {}
        Button tab{*this, "tab"}, first{*this, "first"}, second{*this, "second"};
    };
    // Card is a type declared within the layout, with a property that the test sets from outside.
    // second lies at 400, away from first at the beginning of the list, so that choosing and being
    // near are different things.
    WriteLayout("TacticsUI", R"(Overlay {
        component Card: Touchable { property bool chosen: false; width: 100; height: 100 }
        Tabs { width: 600; Tab { id: tab; on: true } Tab {} }
        ListArea { y: 200; width: 600; height: 100; sideways: true
            Card { id: first } Card { id: second; x: 400 } }
    })");
    const ScreenEntry<TacticsUI> entry{"TacticsUI"};
    frame.ShowScreen("TacticsUI");
    Pass(0.1);
    auto& page = static_cast<TacticsUI&>(*frame.GetScreenById("TacticsUI"));
    // Starts from the tab each time, so that the result does not depend on where the focus was
    // left.
    auto enter = [&] {
        page.tab.Focus();
        Press(Qt::Key_Return);
        return display.Canvas()->window()->activeFocusItem();
    };
    EXPECT_EQ(enter(), page.tab.Item()) << "without a visible choice the focus must stay on the tab";
    // Now Enter has a target, and it must pass over first to get there.
    page.second.Set("chosen", true);
    EXPECT_EQ(enter(), page.second.Item());
    // The way back from second at 400. The other tab has no id and is there as the wrong answer.
    Press(Qt::Key_Up);
    EXPECT_EQ(display.Canvas()->window()->activeFocusItem(), page.tab.Item())
        << "Up must lead to the open tab, not to the nearest one";
}

// The close button comes first on the screen. An answer that binds the player gets the focus only when a key reaches
// it.
TEST_F(ScreenTest, TheFirstArrowSkipsTheCloseButton) {
    class AnswersUI : public Panel<> {
    public:
        AnswersUI() : Panel("AnswersUI") {}
        Button closeBtn{*this, "closeBtn"}, first{*this, "first"}, last{*this, "last"};
    };
    // closeBtn lies above the answers, yet Down and Tab must begin with first. Up comes from the
    // other end and begins with last.
    WriteLayout("AnswersUI", R"(Overlay {
        Item { width: 720; height: 88; CloseButton { id: closeBtn } }
        Touchable { id: first; y: 200; width: 600; height: 100; enterKey: true; binding: true }
        Touchable { id: last; y: 400; width: 600; height: 100 }
    })");
    const ScreenEntry<AnswersUI> entry{"AnswersUI"};
    QQuickWindow* window = Activate();
    // Pointers to members, because the panel is fetched anew in each round.
    for (auto [key, place] : {std::pair{Qt::Key_Down, &AnswersUI::first},
                              {Qt::Key_Tab, &AnswersUI::first},
                              {Qt::Key_Up, &AnswersUI::last}}) {
        // Opens the screen again for each key, so that each is the first one pressed there.
        frame.ShowScreen("AnswersUI");
        Pass(0.1);
        auto& answers = static_cast<AnswersUI&>(*frame.GetScreenById("AnswersUI"));
        Press(key);
        EXPECT_EQ(window->activeFocusItem(), (answers.*place).Item()) << key;
        frame.HideScreen("AnswersUI");
        Pass(0.1);
    }
}

// When keys have been used, the main button is marked as if it had the focus.
TEST_F(ScreenTest, TheFirstArrowMovesOnFromTheMarkedMainButton) {
    class GateUI : public Panel<> {
    public:
        GateUI() : Panel("GateUI") {}
        Button play{*this, "play"}, versus{*this, "versus"};
    };
    WriteLayout("GateUI", R"(Overlay { keysBegin: play
        Touchable { id: play; width: 600; height: 100; enterKey: true }
        Touchable { id: versus; y: 200; width: 600; height: 100 }
    })");
    const ScreenEntry<GateUI> entry{"GateUI"};
    QQuickWindow* window = Activate();
    // A click at 900, far below the buttons, which end at 300. After it the mouse was used last,
    // so the main button is not marked when the screen opens.
    for (QEvent::Type type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) Mouse(type, {300, 900});
    // In the first round Down gives the focus to play. That was a key, so in the second round play
    // is marked from the beginning and Down moves on to versus.
    for (auto place : {&GateUI::play, &GateUI::versus}) {
        frame.ShowScreen("GateUI");
        Pass(0.1);
        Press(Qt::Key_Down);
        EXPECT_EQ(window->activeFocusItem(), (static_cast<GateUI&>(*frame.GetScreenById("GateUI")).*place).Item());
        frame.HideScreen("GateUI");
        Pass(0.1);
    }
}

// A strip scrolls sideways, a price is far to the side, and a long text contains one button.
TEST_F(ScreenTest, KeysReachBothEndsOfAStripAndSkipNoRow) {
    class StripUI : public Panel<> {
    public:
        StripUI() : Panel("StripUI") {}
        ScrollView strip{*this, "strip"}, text{*this, "text"};
        Button first{*this, "first"}, last{*this, "last"}, price{*this, "price"}, tab{*this, "tab"},
            more{*this, "more"};
    };
    // The strip shows 600 of its 2000, so last, at 1900, is out of sight until End leads there.
    // price begins at 500, which is 400 to the right of the end of first.
    WriteLayout("StripUI", R"(Overlay {
        Flickable { id: strip; width: 600; height: 100; contentWidth: 2000
            Touchable { id: first; width: 100; height: 100 }
            Touchable { id: last; x: 1900; width: 100; height: 100 }
        }
        Touchable { id: price; x: 500; y: 200; width: 200; height: 100 }
        ScrollArea { id: text; y: 400; width: 600; height: 400
            Item { width: 1; height: 300 } Touchable { id: more; width: 600; height: 88 } Item { width: 1; height: 336 } }
        Touchable { id: tab; y: 900; width: 100; height: 100 }
    })");
    const ScreenEntry<StripUI> entry{"StripUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("StripUI");
    Pass(0.1);
    auto& page = static_cast<StripUI&>(*frame.GetScreenById("StripUI"));
    page.first.Focus();
    // Each key goes on from the button before. Down from first must not skip price because it is
    // so far to the side, and from there it must find the button within the text before tab. Page
    // Down leaves the text, and Up leads back into it.
    for (auto [key, next] : {std::pair{Qt::Key_End, &page.last},
                             {Qt::Key_Home, &page.first},
                             {Qt::Key_Down, &page.price},
                             {Qt::Key_Down, &page.more},
                             {Qt::Key_PageDown, &page.tab},
                             {Qt::Key_Up, &page.more}}) {
        Press(key);
        EXPECT_EQ(window->activeFocusItem(), next->Item()) << key;
    }
}

TEST_F(ScreenTest, HomeAndEndLeadThroughAListThatNeedNotScroll) {
    class AuctionsUI : public Panel<> {
    public:
        AuctionsUI() : Panel("AuctionsUI") {}
        Button tab{*this, "tab"}, first{*this, "first"}, second{*this, "second"}, last{*this, "last"};
    };
    // The last button ends at 240 + 100 = 340 in a list that is 400 high. So nothing can scroll,
    // and the keys must move the focus instead.
    WriteLayout("AuctionsUI", R"(Overlay {
        Touchable { id: tab; width: 600; height: 100 }
        ListArea { y: 200; width: 600; height: 400
            Touchable { id: first; width: 600; height: 100 }
            Touchable { id: second; y: 120; width: 600; height: 100 }
            Touchable { id: last; y: 240; width: 600; height: 100 } }
    })");
    const ScreenEntry<AuctionsUI> entry{"AuctionsUI"};
    frame.ShowScreen("AuctionsUI");
    Pass(0.1);
    auto& page = static_cast<AuctionsUI&>(*frame.GetScreenById("AuctionsUI"));
    // Starts in the middle, so that End has a step to make.
    page.second.Focus();
    // As the whole list is in sight, Page Up and Page Down lead to its ends just as Home and End
    // do. Up from the first row leaves the list.
    for (auto [key, next] : {std::pair{Qt::Key_End, &page.last},
                             {Qt::Key_PageUp, &page.first},
                             {Qt::Key_PageDown, &page.last},
                             {Qt::Key_Home, &page.first},
                             {Qt::Key_Up, &page.tab}}) {
        Press(key);
        EXPECT_EQ(display.Canvas()->window()->activeFocusItem(), next->Item()) << key;
    }
}

// At both ends of a strip are arrow buttons for the mouse, which would cover half of such a card.
TEST_F(ScreenTest, NoCardOfAStripIsLeftHalfOutOfSight) {
    class StripOfCardsUI : public Panel<> {
    public:
        StripOfCardsUI() : Panel("StripOfCardsUI") {}
        ScrollView strip{*this, "strip"};
        Button first{*this, "first"};
    };
    // Cards of 250 with gaps of 8 begin every 258, and the last one ends at 1032 + 250 = 1282.
    WriteLayout("StripOfCardsUI", R"(Overlay {
        component Card: Touchable { width: 250; height: 100 }
        ListArea { id: strip; width: 600; height: 100; sideways: true; contentWidth: 1282
            Card { id: first } Card { x: 258 } Card { x: 516 } Card { x: 774 } Card { x: 1032 } }
    })");
    const ScreenEntry<StripOfCardsUI> entry{"StripOfCardsUI"};
    frame.ShowScreen("StripOfCardsUI");
    Pass(0.1);
    auto& page = static_cast<StripOfCardsUI&>(*frame.GetScreenById("StripOfCardsUI"));
    page.first.Focus();
    // The second card ends at 508 and fits into 600, so the strip stays at 0. The third ends at
    // 766: moving by the missing 166 would cut through the first card, so the strip goes on to
    // 258, where a card begins. On the way back the second card begins right there and nothing
    // moves, and the first brings the strip back to 0.
    for (auto [key, start] :
         {std::pair{Qt::Key_Right, 0}, {Qt::Key_Right, 258}, {Qt::Key_Left, 258}, {Qt::Key_Left, 0}}) {
        Press(key);
        EXPECT_EQ(page.strip.Position().x, start) << key;
    }
}

TEST_F(ScreenTest, AnOpenSelectBoxKeepsTheKeysUntilSomethingIsChosen) {
    class WishUI : public Panel<> {
    public:
        WishUI() : Panel("WishUI") {}
        Dropdown wish{*this, "wish"};
        Button closeBtn{*this, "closeBtn"};
    };
    WriteLayout("WishUI", R"(Overlay {
        Item { width: 720; height: 88; CloseButton { id: closeBtn } }
        SelectBox { id: wish; y: 100 } Touchable { y: 200; width: 600; height: 100 } })");
    const ScreenEntry<WishUI> entry{"WishUI"};
    QQuickWindow* window = Activate();
    frame.ShowScreen("WishUI");
    Pass(0.1);
    auto& screen = static_cast<WishUI&>(*frame.GetScreenById("WishUI"));
    screen.wish.SetOptions({{"any"}, {"some"}, {"all"}});
    screen.wish.Item()->forceActiveFocus();
    // Numbers of the options, counted from 0. Three times Down ends at 2, the last one, without
    // going round. Up and Escape leave the 2 as it was, while Up and Enter choose 1.
    for (auto [keys, chosen] : {std::pair{std::vector{Qt::Key_Down, Qt::Key_Down, Qt::Key_Down, Qt::Key_Return}, 2},
                                {std::vector{Qt::Key_Up, Qt::Key_Escape}, 2},
                                {std::vector{Qt::Key_Up, Qt::Key_Return}, 1}}) {
        // Without this pause, Enter could be taken for one more of the quick presses in the round
        // before.
        Pass(0.7);
        // Opens the box, so that the keys which follow move within it and not across the screen.
        Press(Qt::Key_Return);
        for (int key : keys) Press(key);
        EXPECT_EQ(screen.wish.Value(), chosen);
        EXPECT_EQ(window->activeFocusItem(), screen.wish.Item());
        // Escape must close the box only, not the screen around it.
        EXPECT_TRUE(frame.IsPanelShow("WishUI"));
    }
}

TEST_F(ScreenTest, EachOptionOfASelectBoxIsInTheWindowAlsoInALowOne) {
    class FilterUI : public Panel<> {
    public:
        FilterUI() : Panel("FilterUI") {}
        Dropdown least{*this, "least"};
    };
    WriteLayout("FilterUI", "Overlay { SelectBox { id: least; y: 460 } }");
    const ScreenEntry<FilterUI> entry{"FilterUI"};
    // Lower than the 1280 which FormUI and PlacesUI are laid out for, and opened before the screen
    // is shown in it.
    display.Open(720, 1080);
    frame.ShowScreen("FilterUI");
    Pass(0.1);
    auto& screen = static_cast<FilterUI&>(*frame.GetScreenById("FilterUI"));
    const std::vector<std::string> options = {"any", "50", "55", "60", "65", "70"};
    screen.least.SetOptions({options.begin(), options.end()});
    // Chooses the last option, "70", so that the closed box has this name and the reader can press
    // it by that.
    screen.least.SetValue(5);
    // The panel has no members for the single options, so they are found by the names which a
    // screen reader gets.
    Reader reader(display.Canvas()->window());
    reader.Press("70");
    Pass(0.1);
    // value() throws when there is no such button that can be pressed, so a missing option fails
    // the test as well as one whose centre is outside the window.
    for (const std::string& option : options)
        EXPECT_TRUE(QRect({}, display.Canvas()->window()->size()).contains(reader.PlaceOf(option).value())) << option;
}

TEST_F(ScreenTest, TheErrorForAnIncompleteLayoutNamesAllThatIsMissing) {
    // One exception must name both things: the search goes on after the first one that is missing.
    try {
        frame.ShowScreen("BrokenUI");
        // Reached only when ShowScreen has thrown nothing.
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_THAT(error.what(), HasSubstr("BrokenUI.qml has no \"subtitle\""));
        EXPECT_THAT(error.what(), HasSubstr("BrokenUI.qml: \"box\" has no \"interactable\""));
    }
    // The screen that could not be finished must not stay behind in the frame.
    EXPECT_EQ(frame.GetScreenById("BrokenUI"), nullptr);
}

TEST_F(ScreenTest, WhatCannotBeOpenedIsLoggedAndChangesNothing) {
    std::vector<std::string> errors;
    // Takes in entries of every type, so a count of two also means that nothing else was logged.
    LogListener log([&](const LogEntry& entry) { errors.push_back(entry.text); });
    frame.ShowScreen("NoSuchUI");
    // This screen exists, but its properties are a Note, not a string.
    frame.ShowScreen("Test/NoteUI", std::string("no note"));
    // Hiding an unknown screen is no error, hence two entries for three calls.
    frame.HideScreen("NoSuchUI");
    EXPECT_EQ(errors.size(), 2u);
    // Not even OnPropertiesSet may have run for the wrong properties.
    EXPECT_THAT(Heard(), IsEmpty());
    EXPECT_FALSE(frame.IsPanelShow("Test/NoteUI"));
}

} // namespace
