/*
 * Loads small layouts into the test window and checks how views, texts, toggles, inputs, buttons
 * and draggable cards behave there. Show writes a layout, loads it and hangs it into the canvas;
 * the tests then find views by their id, act on them by code or by simulated input, and compare
 * their state or what the handlers have put into the shared list. The drag tests build on the same
 * fixture with one card in a scrolling strip.
 */
#include "tests/screen/Stage.h"

#include "engine/Log.h"
#include "screen/Drag.h"
#include "screen/Globalization.h"

using namespace engine;
using testing::ElementsAre;

namespace {

class ViewTest : public StageTest {
protected:
    // The reference is good until the next call, which replaces the layout and destroys the views
    // of the former one.
    Layout& Show(const std::string& name, const std::string& text) {
        WriteLayout(name, text);
        layout.emplace(name);
        layout->SetParent(View(display.Canvas()));
        return *layout;
    }

    std::optional<Layout> layout;
    std::vector<std::string> heard;
};

TEST_F(ViewTest, OnlyTheGamesOwnTagsHaveAMeaning) {
    Text text(Show("Plain", "Text { }").Item());
    struct Case {
        const char *written, *drawn;
    };
    // A text without a known tag is passed on as it is. As soon as it has one, it becomes rich
    // text: the known tags are converted, a line break becomes <br>, and other special characters
    // are escaped, as A&B shows. A colour value with a quote in it does not count as a tag and
    // stays visible text.
    for (const Case& c : std::initializer_list<Case>{
             {"5 < 6 & 7", "5 < 6 & 7"},
             {"<img src='x'>", "<img src='x'>"},
             {"<b>A&B</b>\n<i>", "<b>A&amp;B</b><br><i>"},
             {"<color=\"#00FF00\"><script></color>", "<font color=\"#4fd98c\">&lt;script&gt;</font>"},
             {"<color=red\" onclick=\"x>a</color>", "&lt;color=red\" onclick=\"x&gt;a</font>"},
             {"3<size=20>days</size>", "3<span style=\"font-size:20px\">days</span>"},
         }) {
        text.SetText(c.written);
        // The item's property holds what is drawn, while GetText gives back what was written.
        EXPECT_EQ(text.Item()->property("text").toString().toStdString(), c.drawn);
        EXPECT_EQ(text.GetText(), c.written);
    }
    // Six letters, a space and the two characters of "<x", which stays text because its tag is not
    // closed. ß counts once although it has two bytes.
    EXPECT_EQ(CountLetters("<b>Straße</b> <x"), 9);
}

TEST_F(ViewTest, ABackdropFollowsTheWindowsSizeWithoutWarnings) {
    Show("Framed", R"(Item { anchors.fill: parent; Backdrop { framed: true; place: "locker_room" } })");
    // Listens only after the layout is loaded, so that the list holds nothing but what the changes
    // of size have logged.
    LogListener log([&](const LogEntry& entry) { heard.push_back(entry.text); });
    for (int width : {1500, 3000, 1280, 720}) {
        display.Open(width, 900);
        Pass(0.1);
    }
    EXPECT_THAT(heard, ElementsAre());
}

TEST_F(ViewTest, TogglesReportEveryChangeTheFormerOneFirst) {
    // The first toggle lies one level deeper and still belongs to the group. Only b has a size, so
    // it is the one that can be tapped; a is switched by code.
    Layout& page = Show("Toggles", R"(Choice { id: group; selected: 1
        Item { Switchable { id: a } } Switchable { id: b; width: 50; height: 50 } Switchable { id: c } })");
    ToggleGroup group(page, "group");
    Toggle toggles[] = {{page, "a"}, {page, "b"}, {page, "c"}};
    Layout::ThrowIfViewsAreMissing();
    for (int i = 0; i < 3; ++i)
        toggles[i].OnChange([this, i](bool on) { heard.push_back(std::to_string(i) + (on ? " on" : " off")); });
    group.OnSelect([this](int index) { heard.push_back("chosen " + std::to_string(index)); });

    EXPECT_EQ(group.Selected(), 1);
    Tap(toggles[1]);
    toggles[1].SetOn(true);
    EXPECT_THAT(heard, ElementsAre()) << "a toggle that is on already must not report anything";
    toggles[0].SetOn(true);
    // Taking the list out empties it, so that the next check sees only its own reports.
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("1 off", "0 on", "chosen 0"));
    Tap(toggles[1]);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("0 off", "1 on", "chosen 1"));
    // With nothing chosen the index is -1, and no toggle reports that it is on.
    group.SetAllOff();
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("1 off", "chosen -1"));
}

TEST_F(ViewTest, InputThatIsNoNumberIsAbsent) {
    InputField field(Show("Input", "InputBox { id: field }").Item());
    // Absent are the empty text, digits followed by a letter, and a number too large for 64 bits.
    // The first number needs more than 32 bits.
    for (auto [typed, number] : std::initializer_list<std::pair<const char*, std::optional<int64_t>>>{
             {"1500000000000", 1500000000000}, {"-3", -3}, {"", {}}, {"12a", {}}, {"99999999999999999999", {}}}) {
        field.SetText(typed);
        EXPECT_EQ(field.Number(), number) << typed;
    }
}

TEST_F(ViewTest, ANewHandlerReplacesTheOldOneAndItsErrorIsCaught) {
    Button button(Show("Single", "Touchable { width: 100; height: 100 }").Item());
    // Each handler takes the place of the one before, so that only the last, with i = 2, may be
    // heard.
    for (int i = 0; i < 3; ++i)
        button.OnClick([this, i] {
            heard.push_back(std::to_string(i));
            // Thrown after the word is stored: the list shows that the handler ran, and the test
            // goes on only if the error does not leave Tap.
            throw std::runtime_error("no");
        });
    Tap(button);
    // Neither a tap nor a click by code may now reach the handler, so the list keeps its one
    // entry.
    button.SetInteractable(false);
    Tap(button);
    button.Click();
    EXPECT_THAT(heard, ElementsAre("2"));
}

TEST_F(ViewTest, ViewsCanBeMovedToAnotherParent) {
    Layout& page = Show("Places", R"(Item { width: 720; height: 1280
        Item { id: left; x: 100; y: 100; width: 100; height: 100; Item { id: child; width: 20; height: 20 } }
        Item { id: right; x: 400; y: 300; width: 100; height: 100; scale: 0.5 }
        Row { Item { width: 50; height: 50 } Item { id: second; width: 50; height: 50 } } })");
    View left(page, "left"), right(page, "right"), child(page, "child"), second(page, "second");
    // Center and MoveTo do not count from the parent: the child still belongs to the left item at
    // 100, 100 and yet lands on the right one's centre, 400 + 50 and 300 + 50.
    child.MoveTo(right.Center());
    EXPECT_EQ(child.Center(), (Point{450, 350}));
    child.SetParent(right);
    // The new parent is drawn at half size, so the same target needs another offset inside it. The
    // conversion may leave a tiny rounding error.
    child.MoveTo({450, 350});
    EXPECT_NEAR(child.Center().x, 450, 1e-6);
    child.SetParent(left);
    // A new parent also ends the earlier move: the child is back at its place in the layout, 100 +
    // 20 / 2.
    EXPECT_EQ(child.Center(), (Point{110, 110}));
    // A Row places its children just before a frame is drawn. Until then the second item would not
    // stand at 50.
    display.Draw();
    ASSERT_EQ(second.Center(), (Point{75, 25}));
    second.SetParent(left);
    // 100 + 50 / 2 is 125; with the offset from the row it would be 175.
    EXPECT_EQ(second.Center(), (Point{125, 125})) << "a view that leaves a row must lose its offset in it";
}

TEST_F(ViewTest, LayoutsSpeakThePlayersLanguage) {
    static const std::map<std::string, std::string> translations = {
        {"Squad", "Équipe"}, {"Bench", "Banc"},   {"%1 of %2", "%1 sur %2"}, {"%n man|%n men", "%n homme|%n hommes"},
        {"Score", "Note"},   {"Note", "Remarque"}}; // one is spelt like another English word
    // Set before the page is loaded, so that its first texts already pass through it. An empty
    // answer means that there is no translation.
    GlobalizationTextFiller::Translate = [](const std::string& english) {
        auto found = translations.find(english);
        return found == translations.end() ? "" : found->second;
    };
    Layout& page = Show("Words", R"(Item {
        property alias title: score.text
        Caption { id: score; text: "Score" } Caption { id: asked; text: qsTr("Score") } Caption { id: copied; text: score.text }
        Caption { id: known; text: "Squad" } Caption { id: unknown; text: "Coach" }
        Caption { id: changing; property bool rests; text: rests ? qsTr("Bench") : qsTr("Squad") }
        Caption { id: broken; text: "a<br/>b" } Figure { id: figure; label: "Squad" }
        Caption { id: whole; property int done: 3; text: qsTr("%1 of %2").arg(done).arg(5) }
        Caption { id: lacking; text: qsTr("%1 left").arg(2) }
        Caption { id: counted; property int men: 1; text: qsTr("%n man|%n men", "", men) }
        Caption { id: countedInEnglish; property int men: 1; text: qsTr("%n goal|%n goals", "", men) }
        Item { id: choice; Item { id: title_fr } Item { id: title_en } Item { id: title_kr } } })");
    EXPECT_EQ(Text(page, "known").GetText(), "Équipe");
    // "Note" is itself a key of the table, so a text translated twice would read "Remarque". That
    // must not happen to a text that asks for its translation or copies one already translated.
    for (const char* id : {"score", "asked", "copied"}) EXPECT_EQ(Text(page, id).GetText(), "Note") << id;
    EXPECT_EQ(Text(page, "unknown").GetText(), "Coach");
    EXPECT_EQ(Text(page, "changing").GetText(), "Équipe");
    View(page, "changing").Set("rests", true);
    EXPECT_EQ(Text(page, "changing").GetText(), "Banc");
    Text(page, "changing").SetText("Squad");
    EXPECT_EQ(Text(page, "changing").GetText(), "Squad") << "a text that was set by code must not be translated";
    // The pattern is translated before the numbers are put in; "3 of 5" would not be found in the
    // table. The binding stays alive, so a new number gives a new text.
    EXPECT_EQ(Text(page, "whole").GetText(), "3 sur 5");
    View(page, "whole").Set("done", 4);
    EXPECT_EQ(Text(page, "whole").GetText(), "4 sur 5");
    // The part before the bar is for one, the part after it for more. The choice must also be made
    // for the goals, which have no translation.
    for (auto [men, french, english] : {std::tuple(1, "1 homme", "1 goal"), {3, "3 hommes", "3 goals"}}) {
        View(page, "counted").Set("men", men);
        View(page, "countedInEnglish").Set("men", men);
        EXPECT_EQ(Text(page, "counted").GetText(), french);
        EXPECT_EQ(Text(page, "countedInEnglish").GetText(), english);
    }
    EXPECT_EQ(Text(page, "lacking").GetText(), "2 left") << "a text without a translation must stay English";
    EXPECT_EQ(Text(page, "broken").GetText(), "a\nb");
    EXPECT_EQ(View(page, "figure").Item()->property("label").toString(), "Équipe");
    // The choice does not follow Translate: the texts are French, and still title_en is taken and
    // title_fr hidden.
    GlobalizationUISelector selector(page, "choice");
    EXPECT_EQ(selector.GetUICompoment<View>(), View(page, "title_en"));
    EXPECT_FALSE(View(page, "title_fr").IsActive());
    // The function is shared by the whole process and would translate the texts of later tests
    // too.
    GlobalizationTextFiller::Translate = {};
}

// The window draws only what has changed.
TEST_F(ViewTest, WhatIsDrawnInPiecesLooksAsIfDrawnAtOnce) {
    Layout& page = Show("Pieces", R"(Item { width: 720; height: 1280
        Card { x: 10; y: 10; width: 600; height: 600
            Plate { id: below; x: 20; y: 20; width: 300; height: 100; radius: 30; color: "red"
                Caption { id: words; x: 30; text: "before" } }
            Caption { x: 20; y: 300; text: "stays" } }
        Caption { x: 100; y: 550; text: "over the edge" } })");
    auto draw = [&] { return display.Canvas()->window()->grabWindow(); };
    // Each grab draws a frame, so the new text and the new place reach the window as two separate
    // changes.
    draw();
    Text(page, "words").SetText("after");
    draw();
    View(page, "below").SetOffset({40, 7});
    QImage inPieces = draw();
    // A frame without the page lies between, so that the next one has to draw all of it anew. Both
    // pictures must then agree in every pixel.
    page.SetActive(false);
    draw();
    page.SetActive(true);
    QImage atOnce = draw();
    EXPECT_EQ(inPieces, atOnce);
}

class DragTest : public ViewTest {
protected:
    DragTest() {
        Show("Pitch", R"(Item { width: 720; height: 1280
            Flickable { id: strip; y: 1000; width: 720; height: 100; contentWidth: 2000
                Liftable { id: card; x: 100; width: 100; height: 100 } } })");
        card = Liftable(*layout, "card");
        // The answer decides who gets the movement: true lets the card follow the pointer, false
        // leaves it to the strip. Here the card wants only ways that are steeper than they are
        // wide.
        card.OnLift([this](Point way) {
            heard.push_back("lift");
            return std::abs(way.y) > std::abs(way.x);
        });
        card.OnDrag([this](Point pointer) { card.MoveTo(pointer); });
        card.OnDrop([this](std::optional<Point> at) {
            heard.push_back(at ? fmt::format("drop {} {}", at->x, at->y) : "lost");
        });
        card.OnTap([this] { heard.push_back("tap"); });
        // False hands the key on, so Enter is heard here and still goes further.
        card.OnKey([this](Key key) {
            heard.push_back("key");
            return key != Key::Enter;
        });
    }

    // Needs at least one point. The first move repeats the place of the press, so the way begins
    // with no distance.
    void Drag(std::vector<Point> way) {
        Mouse(QEvent::MouseButtonPress, way.front());
        for (Point at : way) Mouse(QEvent::MouseMove, at);
        Mouse(QEvent::MouseButtonRelease, way.back());
    }

    Liftable card;
};

TEST_F(DragTest, WhatIsLiftedFollowsThePointerUntilItIsDropped) {
    // The first real move goes 30 up and 0 sideways, so the card is lifted. It is asked once,
    // however often the pointer moves.
    Drag({{150, 1050}, {150, 1020}, {550, 550}, {300, 300}, {550, 550}});
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("lift", "drop 550 550"));
    EXPECT_EQ(card.Center(), (Point{550, 550}));
    card.SetOffset({});
    // Two to the side and one down is too short for a lift and counts as a tap.
    Drag({{150, 1050}, {152, 1051}});
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("tap"));
}

// Enter still presses the screen's main button.
TEST_F(DragTest, KeysReachWhatHasTheFocus) {
    int left = 0;
    display.OnKey([&](int, bool) { ++left; });
    card.Focus();
    for (int key : {Qt::Key_Space, Qt::Key_Left, Qt::Key_Return, Qt::Key_A}) {
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &press);
    }
    EXPECT_THAT(heard, ElementsAre("key", "key", "key"));
    // Return, which the card refuses, and A, which does not reach its handler, are left for the
    // display.
    EXPECT_EQ(left, 2);
    // The handler writes to a local variable and must be gone before that is.
    display.OnKey({});
}

TEST_F(DragTest, AMovementThatTheCardDoesNotWantScrollsTheListAroundIt) {
    // The way is level, so the card declines and is not asked again. The strip scrolls instead; 20
    // is far below the 130 pulled, as part of the way may pass before scrolling begins.
    Drag({{150, 1050}, {130, 1050}, {100, 1050}, {50, 1050}, {20, 1050}});
    EXPECT_THAT(heard, ElementsAre("lift"));
    EXPECT_GT(ScrollView(*layout, "strip").Position().x, 20);
}

} // namespace
