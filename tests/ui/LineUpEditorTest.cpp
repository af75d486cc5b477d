/*
 * Drives a line-up editor on a small stage with simulated mouse, finger and keys, then checks
 * which man stands in which slot. The fixture loads a layout with one editor and hands it a sheet
 * made of a line-up, a card callback and ten formations. The tests read the outcome back through
 * the editor's own sheet, so they see what the gestures did to it. The callback refers to the
 * fixture, which lets a test change or count what the editor gets.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "data/constants/EventConfig.h"
#include "data/tables/GameTables.h"
#include "ui/widgets/lineup/LineUpEditor.h"

#include <QKeyEvent>
#include <QtTest/qtesttouch.h>
#include <gmock/gmock.h>

using namespace Kickvale;

namespace {

// Sixteen footballers, numbered from 1. The first eleven start in the slots of their numbers, the others are on the
// bench.
class LineUpEditorTest : public StageTest {
protected:
    // Only numbers up to 11 start, so the banned man begins on the bench.
    static constexpr int Banned = 15, Squad = 16;

    // The order matters: the layout's text must be written before it is loaded, and the editor is
    // looked up in the loaded layout by its id. SetData comes last because it fills that editor.
    LineUpEditorTest() {
        GameTables::LoadAll();
        WriteLayout("EditorStage", R"(import Screens
            Item { width: 720; height: 1080
            LineUpEditor { id: editor; anchors.fill: parent } })");
        layout.emplace("EditorStage");
        layout->SetParent(engine::View(display.Canvas()));
        editor.emplace(*layout, "editor");
        engine::Layout::ThrowIfViewsAreMissing();
        SetData();
    }

    // Builds a new line-up and gives it to the editor, so a test can call it again to start over
    // with a limit on changes or another formation.
    void SetData(int changes = LineUp::AnyNumber, int formationId = 1) {
        std::vector<LineUpMan> men;
        FormationSlots slots;
        // The scores fall from 49 for man 1 to 34 for man 16, so the men who start are also the
        // eleven with the highest scores.
        for (int id = 1; id <= Squad; ++id)
            men.push_back({.id = id, .score = 50 - id, .isBanned = id == Banned, .hasStarted = id <= 11});
        for (int id = 1; id <= 11; ++id) slots[id] = id;
        // The callback ignores its arguments and gives the same slots for each formation.
        LineUp lineUp(
            men, [=](int, const std::vector<int>&) { return slots; }, changes);
        lineUp.Restore(formationId, slots);
        // Both fields are read through the fixture when a card is requested, not when the callback
        // is made. A test that sets tired calls SetData afterwards, so that the editor gets its
        // cards anew.
        auto card = [this](int id, int) {
            ++asked;
            return FootballerCard{.name = "Man" + std::to_string(id),
                                  .score = id == 12 ? 20 : 50, // cannot play where he is put
                                  .ownScore = 50,
                                  .hp = id == tired ? 0.1 : 1,
                                  .trouble = id == Banned ? "banned" : ""};
        };
        std::vector<PlayableFormation> formations;
        // Ten are more than the editor shows at once, which the test of the arrows needs. The 3
        // appears on the buttons as "Lv 3".
        for (int id = 1; id <= 10; ++id) formations.push_back({id, 3});
        editor->SetData({.lineUp = lineUp, .card = card, .formations = formations});
        Pass(0.1);
    }

    // Goes up 20 units before it heads for the target, so the card is not moved in a single jump.
    // The half second at the end lets the editor settle before the caller looks at the slots.
    void Drag(int player, engine::Point to) {
        engine::Point from = editor->GetCard(player).Center();
        Mouse(QEvent::MouseButtonPress, from);
        Mouse(QEvent::MouseMove, {from.x, from.y - 20});
        Mouse(QEvent::MouseMove, to);
        Mouse(QEvent::MouseButtonRelease, to);
        Pass(0.5);
    }
    // The target is worked out before the press, so it is the place where the other card lay at
    // first, even if cards move during the drag.
    void Drag(int player, int onto) { Drag(player, editor->GetCard(onto).Center()); }
    // Sends the press to the window, which passes it on to the item that has the focus. A test
    // must therefore focus a card first.
    void Press(Qt::Key key) {
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &press);
        Pass(0.4);
    }
    int At(int slot) const { return editor->Sheet().lineUp.GetPlayer(slot); }

    int tired = 0; // who can hardly walk
    int asked = 0; // how often a card was requested
    // Both are optional because they can be made only after the tables are loaded and the layout
    // is written. The editor is declared second and so is destroyed before the layout it was found
    // in.
    std::optional<engine::Layout> layout;
    std::optional<LineUpEditor> editor;
};

TEST_F(LineUpEditorTest, DraggingACardMovesTheMan) {
    EXPECT_FALSE(editor->Item()->property("hasMisfits").toBool());
    Drag(12, 9);
    EXPECT_EQ(At(9), 12);
    EXPECT_TRUE(editor->Item()->property("hasMisfits").toBool()) << "a sign must explain his red strength";
    Drag(2, 3);
    EXPECT_EQ(std::pair(At(2), At(3)), std::pair(3, 2));
    // The same call as the first one now undoes it: 12 stands in slot 9 and man 9 sits on the
    // bench, and cards are found by man, not by place.
    Drag(12, 9); // from the pitch to the bench
    EXPECT_EQ(At(9), 9);

    // Three drops that hit no other man: two at points of the stage and one on his own card.
    Drag(4, engine::Point{360, 888});
    Drag(4, engine::Point{30, 20});
    Drag(4, 4);
    EXPECT_EQ(At(4), 4) << "a man who is not dropped on another must keep his place";
}

TEST_F(LineUpEditorTest, AFingerCanDragACardToo) {
    static QPointingDevice* finger = QTest::createTouchDevice();
    // Each event carries the point id 1, so the window takes them all for one finger. Cards are
    // measured in canvas units but touches arrive in pixels, hence the conversion.
    auto touch = [&](QEventPoint::State state, engine::Point onCanvas) {
        engine::Point at = display.ToPixels(onCanvas);
        qt_handleTouchEventv2(display.Canvas()->window(), finger, {QEventPoint(1, state, {at.x, at.y}, {at.x, at.y})},
                              {});
        Pass(0.05);
    };
    engine::Point from = editor->GetCard(12).Center(), to = editor->GetCard(9).Center();
    touch(QEventPoint::Pressed, from);
    touch(QEventPoint::Updated, {from.x, from.y - 40});
    touch(QEventPoint::Updated, to);
    touch(QEventPoint::Released, to);
    Pass(0.5);
    EXPECT_EQ(At(9), 12);
}

TEST_F(LineUpEditorTest, TouchingTwoMenExchangesThem) {
    Tap(editor->GetCard(13));
    EXPECT_TRUE(editor->IsDraggingPlayer());
    Tap(editor->GetCard(5));
    Pass(0.5);
    EXPECT_EQ(At(5), 13);
    EXPECT_FALSE(editor->IsDraggingPlayer());
    Tap(editor->GetCard(6));
    Tap(editor->GetCard(6));
    EXPECT_FALSE(editor->IsDraggingPlayer()) << "a second touch must put him down";
    // The touch on 14 lifts him in place of 12 instead of exchanging the two, so 7 makes way for
    // 14.
    for (int player : {12, 14, 7}) Tap(editor->GetCard(player));
    Pass(0.5);
    EXPECT_EQ(At(7), 14) << "of two men on the bench the one who was touched last must come on";

    // With this callback set, a touch reports the man instead of lifting him.
    std::vector<int> told;
    editor->onPlayer = [&](int player) { told.push_back(player); };
    Tap(editor->GetCard(6));
    EXPECT_THAT(told, testing::ElementsAre(6));
    EXPECT_FALSE(editor->IsDraggingPlayer()) << "a touch that opens a man's page must not lift him";
}

TEST_F(LineUpEditorTest, KeysExchangeMenToo) {
    engine::Liftable(editor->GetCard(13).Item()).Focus();
    // Space lifts the man, the arrows look for a target and Escape gives up. Slot 0 stands for the
    // bench.
    for (Qt::Key key : {Qt::Key_Space, Qt::Key_Right, Qt::Key_Up, Qt::Key_Escape}) Press(key);
    EXPECT_EQ(editor->Sheet().lineUp.GetSlot(13), 0);
    EXPECT_FALSE(editor->IsDraggingPlayer());
    engine::Liftable(editor->GetCard(13).Item()).Focus();
    // The second Space puts him down on the man the arrow led to. Which slot that is depends on
    // the layout, so the test asks only for one that is not 0.
    for (Qt::Key key : {Qt::Key_Space, Qt::Key_Up, Qt::Key_Space}) Press(key);
    EXPECT_NE(editor->Sheet().lineUp.GetSlot(13), 0);
    EXPECT_EQ(display.Canvas()->window()->activeFocusItem(), editor->GetCard(13).Item())
        << "the focus must stay on the man who was moved";

    engine::Liftable(editor->GetCard(1).Item()).Focus();
    for (Qt::Key key : {Qt::Key_Return, Qt::Key_Up, Qt::Key_Return}) Press(key);
    EXPECT_NE(At(1), 1) << "the goalkeeper must change places with a defender";
}

TEST_F(LineUpEditorTest, BestElevenMakesTheLineUpAnewAndNamesWhoSitsDown) {
    Reader reader(display.Canvas()->window());
    EXPECT_FALSE(reader.Press("Best eleven")) << "nothing has changed yet";
    Drag(12, 9);
    EXPECT_TRUE(reader.Press("Best eleven")) << testing::PrintToString(reader.Buttons());
    Pass(0.1);
    EXPECT_EQ(At(9), 9);
    EXPECT_THAT(reader.Texts(), testing::Contains("On the bench now: Man12"));
}

TEST_F(LineUpEditorTest, ANewFormationOfTheBestElevenHasTheBestElevenToo) {
    tired = 3;
    SetData();
    Reader reader(display.Canvas()->window());
    // The first press must leave the tired man out, and neither opening the tab nor choosing a
    // formation there may bring him back.
    for (std::string_view button : {"Best eleven", "4-4-2", "4-4-2, Lv 3"}) {
        EXPECT_TRUE(reader.Press(button)) << testing::PrintToString(reader.Buttons());
        Pass(0.2);
        EXPECT_EQ(editor->Sheet().lineUp.GetSlot(tired), 0) << button;
    }
}

TEST_F(LineUpEditorTest, TheBenchKeepsItsOrderWhileMenAreMovedAndIsSortedWithTheNextEleven) {
    // Reads the bench as it is seen: the map sorts by the centre of each card, so the men come out
    // from left to right.
    auto bench = [this] {
        std::map<double, int> seats;
        for (int man : editor->Sheet().lineUp.GetBench()) seats[editor->GetCard(man).Center().x] = man;
        std::vector<int> men;
        for (auto [x, man] : seats) men.push_back(man);
        return men;
    };
    Reader reader(display.Canvas()->window());
    for (std::string_view button : {"Best eleven", "4-4-2, Lv 3"}) {
        editor->Clear();
        SetData();
        // A man who leaves the pitch takes the seat of the one who replaces him. From 12, 13, 14,
        // 15, 16 the bench becomes 1, 13, 14, 15, 16, then 1, 13, 14, 15, 2, and at last 16, 13,
        // 14, 15, 2.
        Drag(12, 1);
        Drag(16, 2);
        Drag(1, 16);
        EXPECT_THAT(bench(), testing::ElementsAre(16, 13, 14, 15, 2));
        if (button != "Best eleven") reader.Press("4-4-2"); // the tab
        Pass(0.2);
        EXPECT_TRUE(reader.Press(button)) << testing::PrintToString(reader.Buttons());
        reader.Press("Bench");
        Pass(0.5);
        EXPECT_EQ(bench(), editor->Sheet().lineUp.GetBench()) << button;
    }
}

TEST_F(LineUpEditorTest, TheFormationThatIsPlayedIsInSightAndArrowsLeadToTheOthers) {
    SetData(LineUp::AnyNumber, 9);
    Reader reader(display.Canvas()->window());
    EXPECT_TRUE(reader.Press("4-4-1-1")); // the tab
    Pass(0.2);
    EXPECT_THAT(reader.Buttons(), testing::Contains("4-4-1-1, Lv 3"));
    EXPECT_THAT(reader.Buttons(), testing::Not(testing::Contains("4-4-2, Lv 3")));
    // The ninth formation lies on the third page, so two steps back reach the first, where
    // "Previous" can no longer be pressed. The numbers serve only to name the page in a failure.
    for (int page : {2, 1}) {
        EXPECT_TRUE(reader.Press("Previous")) << page;
        Pass(0.5);
    }
    EXPECT_THAT(reader.Buttons(), testing::Contains("4-4-2, Lv 3"));
    EXPECT_FALSE(reader.Press("Previous"));
}

// Choosing the same formation again sets the line-up anew.
TEST_F(LineUpEditorTest, ChoosingTheSameTacticKeepsTheLineUp) {
    Drag(12, 9);
    // The tabs lie 240 apart, so tab 2 is pressed at x = 600 and tab 1 at 360. Tab 2 must come
    // first: choosing there keeps man 12 in slot 9, while the formation chosen on tab 1 brings man
    // 9 back.
    for (int tab : {2, 1}) {
        engine::Point onTab{120 + 240.0 * tab, 894}, firstChoice{80, 1010};
        // The second press on the choice is the one that picks what is already chosen.
        for (auto at : {onTab, firstChoice, firstChoice}) {
            Mouse(QEvent::MouseButtonPress, at);
            Mouse(QEvent::MouseButtonRelease, at);
            Pass(0.4);
        }
        EXPECT_EQ(At(9), tab == 2 ? 12 : 9);
    }
}

// By then the match may not exist any more.
TEST_F(LineUpEditorTest, AfterClearNoCardIsRequested) {
    Tap(editor->GetCard(13));
    editor->Clear();
    // Requests made up to here are allowed, so the count starts again. Opening the display at two
    // widths then gives the editor occasions to ask.
    asked = 0;
    for (int width : {1600, 720}) {
        display.Open(width, 1080);
        Pass(0.5);
    }
    EXPECT_EQ(asked, 0);
    display.Open(720, 1280);
}

TEST_F(LineUpEditorTest, ARefusedMoveSaysWhy) {
    std::vector<std::string> tips;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) { tips.push_back(args.Get<std::string>(0)); });
    SetData(1);
    // The banned man is refused, 12 for 5 uses up the single change, and 13 for 6 is refused as
    // well. That makes two tips, one for each refusal.
    Drag(Banned, 5);
    EXPECT_EQ(At(5), 5);
    Drag(12, 5);
    Drag(13, 6);
    EXPECT_EQ(std::pair(At(5), At(6)), std::pair(12, 6)) << "only one change is allowed";
    EXPECT_EQ(tips.size(), 2u);
}

} // namespace
