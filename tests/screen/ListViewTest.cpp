/*
 * Checks the list that keeps rows just for the part in view: which rows exist, where they stand,
 * and where the list stops when it is scrolled, resized or given new data. A row class names its
 * layout in File and fills itself in Show; the type of an item selects the row class. The fixtures
 * write the layouts before they build a page and its list, and some tests bring their own.
 * Expected positions follow from row heights, spacing and the height of the page.
 */
#include "tests/screen/Stage.h"

#include "engine/Log.h"
#include "screen/KeySteps.h"
#include "screen/ListView.h"
#include "screen/Several.h"

#include <set>

using namespace engine;

namespace {

struct Season {
    int year;
};
struct Club {
    std::string name;
};
struct Note {
    std::string text;
};

// Shared by all three kinds of row, so it counts them together.
int alive = 0;

// Counts the rows that exist.
template <class Model>
class CountedRow : public Layout {
public:
    explicit CountedRow(std::string_view file) : Layout(file) { ++alive; }
    ~CountedRow() { --alive; }

    std::set<int> shown;

protected:
    Text label{*this, "label"};
};

class SeasonRow : public CountedRow<Season> {
public:
    // Must be the name under which the fixture writes the layout.
    static constexpr std::string_view File = "SeasonRow";
    using CountedRow::CountedRow;
    void Show(const Season& season, int index) {
        shown.insert(index);
        label.SetText(season.year);
    }
};

class ClubRow : public CountedRow<Club> {
public:
    static constexpr std::string_view File = "ClubRow";
    using CountedRow::CountedRow;
    void Show(const Club& club, int index) {
        shown.insert(index);
        label.SetText(club.name);
    }
};

// As high as its text.
class NoteRow : public CountedRow<Note> {
public:
    static constexpr std::string_view File = "NoteRow";
    using CountedRow::CountedRow;
    void Show(const Note& note, int index) {
        shown.insert(index);
        label.SetText(note.text);
    }
};

class Page : public Layout {
public:
    Page() : Layout("ListPage") { SetParent(View(engine::Display::Instance().Canvas())); }
    // The order of the row classes is also the order of the kinds in an item: 0 is a season, 1 a
    // club, 2 a note.
    List<SeasonRow, ClubRow, NoteRow> list{*this, "list"};
};

class ListViewTest : public StageTest {
protected:
    ListViewTest() {
        WriteLayout("SeasonRow", "Item { height: 100; Text { id: label } }");
        WriteLayout("ClubRow", "Item { height: 50; Text { id: label } }");
        // Each line of text adds 40, so three lines make 120.
        WriteLayout("NoteRow", "Item { height: label.visible ? label.lineCount * 40 : 10; Text { id: label } }");
        WriteLayout("ListPage", R"(Item { width: 600; height: 1000
            ListArea { id: list; anchors.fill: parent; spacing: 0 } })");
        // The page can be built only now, as it needs the layouts above.
        page.emplace();
    }

    std::string TextAt(int index) {
        // The label is the first child of each of these rows. The text returned for a row out of
        // view makes a failed comparison readable.
        for (const View& row : page->list.VisibleRows())
            if (page->list.IndexOf(row) == index) return Text(row.Children().front().Item()).GetText();
        return "not visible";
    }

    // Optional, so that the page can be built after the layouts and destroyed within a test.
    std::optional<Page> page;
};

TEST_F(ListViewTest, FiveThousandItemsOfThreeKindsNeedOnlyAFewRows) {
    std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> items;
    for (int i = 0; i < 5000; ++i) {
        // Seasons are tested first, so an index such as 350, which both 50 and 7 divide, is a
        // season.
        if (i % 50 == 0) items.push_back(Season{i});
        else if (i % 7 == 0) items.push_back(Note{"n" + std::to_string(i)});
        else items.push_back(Club{"c" + std::to_string(i)});
    }
    page->list.SetData(items);
    std::set<int> seen;
    // A step of 333 is well below the page height of 1000, so no row can be passed over. The
    // content height is read again in each round, as it can change while notes come into view.
    for (double y = 0; y < page->list.ContentSize().y; y += 333) {
        page->list.MoveTo({0, y});
        // Both values belong to the row above; -1 marks that there is none yet.
        double end = -1;
        int before = -1;
        for (const View& row : page->list.VisibleRows()) {
            int index = page->list.IndexOf(row);
            // The kind of the item selects its letter: 0 gives s, 1 gives c, 2 gives n. A season's
            // text has no letter in front, hence the two cases below.
            std::string kind(1, "scn"[size_t(items[size_t(index)].index())]);
            std::string text = Text(row.Children().front().Item()).GetText();
            ASSERT_EQ(text, kind == "s" ? std::to_string(index) : kind + std::to_string(index));
            if (before >= 0) {
                ASSERT_EQ(index, before + 1);
                ASSERT_NEAR(row.Center().y - row.Size().y / 2, end, 0.01) << "there must be no gap between two rows";
            }
            before = index;
            end = row.Center().y + row.Size().y / 2;
            seen.insert(index);
        }
        ASSERT_GE(end, 1000) << "the rows must reach the lower edge, scrolled to " << y;
    }
    EXPECT_EQ(seen.size(), 5000u);
    // Clubs of 50 fill the page with about 20 rows, so the limit leaves room for spare ones but
    // not for a row per item.
    EXPECT_LT(alive, 40);
    page.reset();
    EXPECT_EQ(alive, 0);
}

TEST_F(ListViewTest, NewDataBeginsAtTheTopAndAChangeKeepsThePlace) {
    auto clubs = [](int count) {
        std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> items;
        for (int i = 0; i < count; ++i) items.push_back(Club{"c" + std::to_string(i)});
        return items;
    };
    page->list.SetData(clubs(100));
    page->list.ScrollTo(40);
    EXPECT_EQ(page->list.Position().y, 40 * 50);
    EXPECT_EQ(TextAt(40), "c40");
    // With 90 rows the place is still valid: 4500 - 1000 = 3500 is the furthest position.
    page->list.UpdateData(clubs(90));
    EXPECT_EQ(page->list.Position().y, 40 * 50);
    page->list.ScrollTo(89);
    EXPECT_EQ(page->list.Position().y, 90 * 50 - 1000) << "the list must not scroll beyond its last row";
    // Thirty rows are 1500 high, so the furthest position is 500 and the old place of 3500 must
    // give way.
    page->list.UpdateData(clubs(30));
    EXPECT_EQ(page->list.Position().y, 500);
    EXPECT_EQ(TextAt(29), "c29");
    page->list.SetData(clubs(80));
    EXPECT_EQ(page->list.Position().y, 0);
    // Row 17 ends at 18 * 50 = 900, inside the page.
    page->list.Reveal(17);
    EXPECT_EQ(page->list.Position().y, 0) << "the list must not move for a row that is visible";
    page->list.Reveal(50);
    EXPECT_EQ(page->list.Position().y, 51 * 50 - 1000) << "the list must scroll only until the row is visible";
    page->Item()->setSize({600, 980});
    // Row 60 ends at 3050, so 3050 - 980 = 2070 would just show it, and 2100 is the next position
    // with a whole first row. The list goes one row further, to 2150, where row 60 ends 80 above
    // the lower edge.
    page->list.Reveal(60);
    EXPECT_EQ(page->list.Position().y, 2150) << "the first row must be whole, and row 60 above the part that fades out";
    page->Item()->setSize({600, 1000});
    page->list.SetData(clubs(0));
    EXPECT_EQ(page->list.Position().y, 0);
    EXPECT_TRUE(page->list.VisibleRows().empty());
    // Scrolling an empty list must simply do nothing harmful.
    page->list.ScrollTo(3);
}

TEST_F(ListViewTest, TheRowInTheMiddleStaysThereWhenTheListChangesItsHeight) {
    page->Item()->setHeight(0); // not laid out yet
    page->list.SetData(std::vector<Club>(100));
    // The wish to have row 50 in the middle must be kept until the list has a height.
    page->list.Centre(50);
    // The middle of row 50 lies at 2525. Half the height less gives 2025, 2375 and 2475, or rows
    // 40.5, 47.5 and 49.5, and the list begins at the next whole row. The first height comes again
    // at the end to show that the changes do not add up.
    for (auto [height, top] : {std::pair(1000, 41), {300, 48}, {100, 50}, {1000, 41}}) {
        page->Item()->setHeight(height);
        EXPECT_EQ(page->list.Position().y, top * 50) << height;
    }
    // Row 2 is too near the top to be centred, and row 99 too near the end: 5000 - 1000 = 4000 is
    // the furthest position.
    page->list.Centre(2);
    EXPECT_EQ(page->list.Position().y, 0);
    page->list.Centre(99);
    EXPECT_EQ(page->list.Position().y, 80 * 50);
}

TEST_F(ListViewTest, ARowThatGrowsMovesTheRowsBelow) {
    page->list.SetData({Note{"one"}, Note{"one\ntwo\nthree"}, Club{"below"}});
    std::vector<View> rows = page->list.VisibleRows();
    ASSERT_EQ(rows.size(), 3u);
    EXPECT_EQ(rows[1].Size().y, 120);
    // The third row begins at 40 + 120 = 160, and half of its own 50 leads to its middle.
    EXPECT_EQ(rows[2].Center().y, 40 + 120 + 25);
    EXPECT_EQ(page->list.ContentSize().y, 40 + 120 + 50);
}

// Rows as high as their texts. Without a text their height is quite different.
class MessageRow : public Layout {
public:
    static constexpr std::string_view File = "MessageRow";
    using Layout::Layout;
    void Show(const std::string* message, int) {
        // Stands for a row that cannot be filled.
        if (*message == "broken") throw std::runtime_error("no such club");
        label.SetText(*message);
    }

private:
    Text label{*this, "label"};
};

class MessagesTest : public ListViewTest {
protected:
    MessagesTest() {
        WriteLayout("MessagePage", R"(Item { width: 600; height: 1000
            ListArea { id: list; anchors.fill: parent; spacing: 0 } })");
        // A text is 40 high per character, but an empty row is 300. A list that judged the height
        // by an unfilled row would be far off.
        WriteLayout("MessageRow", R"(Item { height: column.height; property alias words: label.text
            Column { id: column; Item { width: 1; height: label.text ? 0 : 300 }
                     Item { width: 1; height: 40 * label.text.length; Text { id: label } } } })");
        messages.emplace("MessagePage");
        messages->SetParent(View(display.Canvas()));
        list = std::make_unique<List<MessageRow>>(*messages, "list");
    }

    void Write(int count, const std::function<std::string(int)>& text) {
        texts.clear();
        for (int i = 0; i < count; ++i) texts.push_back(text(i));
        // The items point into `texts`, so it must be complete first: adding a string could move
        // the others. It also lets a test change a text in place and call Refresh.
        std::vector<const std::string*> shown;
        for (const std::string& text : texts) shown.push_back(&text);
        list->SetData(shown);
    }

    // Where an item begins on the page; empty when it is not visible. Checks that the rows fill the page without gaps.
    std::optional<double> StartOf(int index) {
        // Some tests call this for its checks alone and ignore the result.
        std::optional<double> start, end;
        for (const View& row : list->VisibleRows()) {
            double top = row.Center().y - row.Size().y / 2;
            if (end) EXPECT_NEAR(top, *end, 0.1);
            else EXPECT_LE(top, 0.1);
            if (list->IndexOf(row) == index) start = top;
            end = top + row.Size().y;
        }
        // A list without visible rows counts as 0 here and fails.
        EXPECT_GE(end.value_or(0), 999.9);
        return start;
    }

    // The order matters at the end: members are destroyed from the last to the first, so the list
    // goes before its layout, and the strings its items point to go last.
    std::vector<std::string> texts;
    std::optional<Layout> messages;
    std::unique_ptr<List<MessageRow>> list;
};

TEST_F(MessagesTest, EveryRowIsFoundHoweverLongTheOthersTurnOut) {
    struct Case {
        const char* name;
        std::function<std::string(int)> text;
    };
    // The rows are 40 high in the first case, grow from 40 to 400 in the second and shrink from
    // 480 to 120 in the third, so a height guessed from the rows seen so far is too small or too
    // large.
    for (const Case& c : std::initializer_list<Case>{
             {"all short", [](int) { return "n"; }},
             {"longer towards the end", [](int i) { return std::string(1 + size_t(i) / 10, 'n'); }},
             {"shorter towards the end", [](int i) { return std::string(12 - size_t(i) / 10, 'n'); }}}) {
        SCOPED_TRACE(c.name);
        Write(100, c.text);
        EXPECT_EQ(StartOf(0), 0);
        // The jumps are long, so most rows between have not been shown and their heights are not
        // yet known.
        for (int index : {60, 99, 3, 97, 0}) {
            list->ScrollTo(index);
            std::optional<double> start = StartOf(index);
            ASSERT_TRUE(start) << index;
            // A row near the end cannot reach the top edge. It may begin lower, but only if the
            // list has come to its end.
            bool endIsSeen = list->Part().y > 0.9999;
            EXPECT_TRUE(std::abs(*start) < 0.1 || (*start > 0 && endIsSeen)) << index << " begins at " << *start;
        }
        list->ScrollTo(50);
        for (double y = list->Position().y; y > 0; y -= 170) { // rows further up are shown for the first time
            list->MoveTo({0, y});
            StartOf(0);
        }
        list->MoveTo({});
        EXPECT_NEAR(StartOf(0).value_or(-1), 0, 0.1);
        // New data puts the list back to the top, so the End key has the whole way to go.
        Write(100, c.text);
        MoveFocus({messages->Item()}, Qt::Key_End);
        EXPECT_TRUE(StartOf(99)) << "the End key must lead to the last row";
        EXPECT_GT(list->Part().y, 0.9999);
        MoveFocus({messages->Item()}, Qt::Key_Home);
        EXPECT_NEAR(StartOf(0).value_or(-1), 0, 0.1);
    }
}

TEST_F(MessagesTest, ARowThatFailsLeavesOnlyItsOwnPlaceEmpty) {
    std::vector<std::string> errors;
    LogListener log([&](const LogEntry& entry) { errors.push_back(entry.text); });
    Write(30, [](int i) { return i == 2 ? "broken" : "n"; });
    std::vector<View> rows = list->VisibleRows();
    EXPECT_GT(rows.size(), 10u);
    // The failed row keeps its place among the visible rows, but is not drawn itself.
    for (size_t i = 0; i < rows.size(); ++i) EXPECT_EQ(rows[i].IsOnScreen(), i != 2) << i;
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_THAT(errors[0], testing::HasSubstr("no such club"));
    // The list still points to this string, so Refresh can fill the row now.
    texts[2] = "n";
    list->Refresh();
    EXPECT_TRUE(list->VisibleRows()[2].IsOnScreen());

    for (const View& row : list->VisibleRows()) row.SetScale({1, 0}); // as after an interrupted animation
    // The rows must get their full size back when they show new items.
    Write(30, [](int) { return "n"; });
    for (const View& row : list->VisibleRows()) EXPECT_EQ(row.ScaleFactor(), (Point{1, 1}));
}

TEST_F(MessagesTest, ARowThatGrowsByItselfMovesTheRowsBelow) {
    Write(30, [](int) { return "n"; });
    // The text is set past the list, which must notice the new height of 4 * 40 = 160 when the
    // page is drawn.
    list->VisibleRows()[1].Set("words", "nnnn");
    display.Draw();
    EXPECT_EQ(StartOf(2), 40 + 160);
}

TEST_F(MessagesTest, RowsThatGrowWhenTheyAreShownAgainPushOthersOut) {
    for (double place : {0.0, 400.0}) {
        Write(60, [](int) { return "n"; });
        list->MoveTo({0, place});
        // Twenty characters make a row 800 high, so at most three rows touch the page. One
        // character makes 40, and then 1000 / 40 = 25 are needed.
        for (std::string& text : texts) text = std::string(20, 'n');
        list->Refresh();
        EXPECT_LE(list->VisibleRows().size(), 3u);
        StartOf(0);
        for (std::string& text : texts) text = "n";
        list->Refresh();
        EXPECT_GE(list->VisibleRows().size(), 25u);
        StartOf(0);
    }
}

class BadgesRow : public Layout {
public:
    static constexpr std::string_view File = "BadgesRow";
    using Layout::Layout;
    void Show(const int&, int) {}
};

TEST_F(ListViewTest, RowsOfPicturesGrowWithTheirList) {
    // The height follows the width: 60 wide gives 10 high and 90 rows in 900, while 600 wide gives
    // 100 high and 9 rows.
    WriteLayout("BadgesRow", "Item { width: parent ? parent.width : 600; height: width / 6 }");
    WriteLayout("WallPage", R"(Item { width: 60; height: 900
        ListArea { id: list; anchors.fill: parent; spacing: 0 } })");
    Layout place("WallPage");
    place.SetParent(View(display.Canvas()));
    List<BadgesRow> wall(place, "list");
    wall.SetData(std::vector<int>(100));
    EXPECT_EQ(wall.VisibleRows().size(), 90u);
    place.Item()->setSize({600, 900});
    ASSERT_EQ(wall.VisibleRows().size(), 9u);
    EXPECT_EQ(wall.VisibleRows()[8].Center().y, 850);
}

TEST_F(ListViewTest, AFlickEndsAtTheNextWholeRow) {
    std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> clubs(100, Club{"c"});
    page->list.SetData(clubs);
    // Imitates a flick: the two signals enclose the movement, and the list has 0.3 seconds to come
    // to rest. Each call starts where the last one ended.
    auto flick = [&](double to) {
        QMetaObject::invokeMethod(page->Find("list"), "movementStarted");
        page->list.MoveTo({0, to});
        QMetaObject::invokeMethod(page->Find("list"), "movementEnded");
        Pass(0.3);
        return page->list.Position().y;
    };
    EXPECT_EQ(flick(512), 550) << "the list must go on to the next row, not back to the nearest";
    // From 550 up to 490 the next whole row in the direction of the movement is 450, though 500 is
    // nearer.
    EXPECT_EQ(flick(490), 450);
    // One pixel is too little to go on to the next row, so the list returns.
    EXPECT_EQ(flick(451), 450);
    // This is the furthest position, 5000 - 1000.
    EXPECT_EQ(flick(4000), 4000);
    EXPECT_EQ(flick(0), 0);

    page->list.GlideTo(50);
    Pass(0.1);
    QWheelEvent wheel({280, 70}, {280, 70}, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
    wheel.setTimestamp(1000);
    QCoreApplication::sendEvent(display.Canvas()->window(), &wheel);
    Pass(0.1);
    EXPECT_TRUE(page->Find("list")->property("moving").toBool()) << "the wheel must move the list while it glides";
}

TEST_F(ListViewTest, ScrollingToTheTopEndsAFlick) {
    std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> clubs(100, Club{"c"});
    page->list.SetData(clubs);
    page->list.MoveTo({0, 500});
    QMetaObject::invokeMethod(page->Find("list"), "flick", Q_ARG(double, 0), Q_ARG(double, -2000));
    Pass(0.1);
    // The flick is still running here. If it went on, the list would have left the top again after
    // the wait.
    page->list.ScrollTo(0);
    Pass(0.5);
    EXPECT_EQ(page->list.Position().y, 0);
}

class BenchCard : public Layout {
public:
    static constexpr std::string_view File = "BenchCard";
    using Layout::Layout;
    void Show(const int& number, int) { label.SetText(number); }

private:
    Text label{*this, "label"};
};

TEST_F(ListViewTest, ASidewaysListGlidesFromPageToPage) {
    WriteLayout("BenchCard", "Item { width: 108; Text { id: label } }");
    WriteLayout("BenchPage", R"(Item { width: 560; height: 153
        ListArea { id: list; anchors.fill: parent; spacing: 5; sideways: true } })");
    Layout place("BenchPage");
    place.SetParent(View(display.Canvas()));
    List<BenchCard> bench(place, "list");
    bench.SetData(std::vector<int>(14));
    // A card and its gap take 108 + 5 = 113. Five cards with four gaps are 540 + 20 = 560, exactly
    // the width of the page.
    EXPECT_EQ(bench.RowsThatFit(), 5);
    EXPECT_EQ(bench.VisibleRows().size(), 5u);
    EXPECT_EQ(bench.VisibleRows()[1].Center(), (Point{113 + 54, 76.5}));
    bench.GlideTo(5, 0.3);
    // Half of the gliding time, so the list must be on its way and not yet at 5 * 113 = 565.
    Pass(0.15);
    EXPECT_GT(bench.Position().x, 100);
    EXPECT_LT(bench.Position().x, 565);
    Pass(0.2);
    EXPECT_EQ(bench.Position().x, 565);
    bench.GlideTo(13, 0.3);
    Pass(0.35);
    // Card 13 begins at 1469, but the cards end at 14 * 113 - 5 = 1577, as no gap follows the last
    // one. That leaves 1577 - 560 = 1017.
    EXPECT_EQ(bench.Position().x, 14 * 113 - 5 - 560) << "the list must not scroll beyond its last card";
    EXPECT_EQ(bench.IndexOf(bench.VisibleRows().back()), 13);

    // The wheel turns up and down, yet it must move a list that lies sideways.
    QWheelEvent wheel({280, 70}, {280, 70}, {}, {0, 120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(display.Canvas()->window(), &wheel);
    EXPECT_TRUE(place.Find("list")->property("flicking").toBool());
}

// Its button removes all rows, itself included.
class OfferRow : public Layout {
public:
    static constexpr std::string_view File = "OfferRow";
    using Layout::Layout;
    void Show(const std::function<void()>& decline, int) { button.OnClick(decline); }
    Button button{*this, "button"};
};

TEST_F(ListViewTest, AButtonMayDestroyItself) {
    WriteLayout("OfferRow", "Item { width: 100; height: 100; Touchable { id: button; anchors.fill: parent } }");
    WriteLayout("OfferPage", "Item { width: 600; height: 1000; Item { id: offers } }");
    Layout place("OfferPage");
    place.SetParent(View(display.Canvas()));
    Several<OfferRow> offers(place, "offers");
    // Runs inside the click of the very button that it removes.
    auto decline = [&] { offers.SetData(std::vector<std::function<void()>>()); };
    offers.SetData(std::vector<std::function<void()>>{decline});
    // A handle of its own, which must turn false once the button is gone.
    View button = offers[0].button;
    Tap(button);
    EXPECT_EQ(offers.Count(), 0u);
    EXPECT_FALSE(button);
}

// A row whose height is set by the list.
class RoomyRow : public Layout {
public:
    static constexpr std::string_view File = "RoomyRow";
    using Layout::Layout;
    void Show(const int&, int) {}
};

TEST_F(ListViewTest, FewRowsGrowToFillTheList) {
    WriteLayout("RoomyRow", "Item { id: row; height: Theme.rowHeight(row, 50) }");
    WriteLayout("RoomyPage", R"(Item { width: 600; height: 1000
        ListArea { id: list; anchors.fill: parent; spacing: 0; most: 1.6 } })");
    Layout place("RoomyPage");
    place.SetParent(View(display.Canvas()));
    List<RoomyRow> list(place, "list");
    auto height = [&](size_t rows) {
        list.SetData(std::vector<int>(rows));
        return list.VisibleRows().back().Size().y;
    };
    // Four rows could have 250 each, but 1.6 * 50 = 80 is the limit.
    EXPECT_EQ(height(4), 80) << "a row may grow only to 1.6 times its height";
    EXPECT_EQ(height(100), 50);
    // Sixteen rows could have 62.5 each; with 62 all of them still fit.
    EXPECT_EQ(height(16), 62);
    EXPECT_EQ(list.VisibleRows().size(), 16u);
    place.Item()->setHeight(500);
    EXPECT_EQ(list.VisibleRows().front().Size().y, 50) << "in a smaller window the rows must shrink again";

    // 730 / 50 = 14.6, so 14 whole rows share the height. Repeated updates must not shift the list
    // by a fraction of a row.
    place.Item()->setHeight(730);
    list.SetData(std::vector<int>(100));
    list.ScrollTo(40);
    for (int change = 0; change < 3; ++change) {
        list.UpdateData(std::vector<int>(100));
        EXPECT_EQ(list.IndexOf(list.VisibleRows().front()), 40);
        EXPECT_EQ(list.VisibleRows().size(), 14u) << "only whole rows may be visible";
    }
    // Now 13 rows share the height. Row 40 must remain the first and begin exactly at the upper
    // edge.
    place.Item()->setHeight(680); // the rows get another height
    EXPECT_EQ(list.IndexOf(list.VisibleRows().front()), 40);
    EXPECT_NEAR(list.VisibleRows().front().Item()->y(), list.Position().y, 0.01);
    list.ScrollTo(99);
    place.Item()->setHeight(500);
    EXPECT_EQ(list.IndexOf(list.VisibleRows().back()), 99) << "the list must still end with the last item";
    list.Centre(50);
    for (int height : {733, 977, 341, 733, 153}) {
        place.Item()->setHeight(height);
        Pass(0.1); // the list comes to rest at a whole pixel
        std::vector<View> rows = list.VisibleRows();
        // If row 50 is in the middle, the first and last index add up to about 100. An even number
        // of rows has no middle one: rows 43 to 56 give 99.
        EXPECT_NEAR(list.IndexOf(rows.front()) + list.IndexOf(rows.back()), 2 * 50, 2) << height;
    }

    Layout seasonPlace("RoomyPage");
    seasonPlace.SetParent(View(display.Canvas()));
    seasonPlace.Item()->setHeight(730);
    List<SeasonRow, RoomyRow> season(seasonPlace, "list");
    // The 0 makes every item one for a RoomyRow; the first is then replaced by a season.
    std::vector<List<SeasonRow, RoomyRow>::Item> rounds(101, 0);
    rounds.front() = Season{2026};
    season.SetData(rounds);
    // The season takes 100 of the 730, and 630 / 50 = 12.6 leaves 12 whole rows.
    EXPECT_NEAR(season.VisibleRows().back().Size().y, 630.0 / 12, 0.01)
        << "the rows share the height below the season's row";
    season.ScrollTo(40);
    EXPECT_NEAR(season.VisibleRows().back().Size().y, 730.0 / 14, 0.01)
        << "the season's row is out of sight, so the rows share the whole height";
}

// The first row is twice as high as the others.
class LeaderRow : public Layout {
public:
    static constexpr std::string_view File = "LeaderRow";
    using Layout::Layout;
    // Set for every item, so a row that once led loses its double height when it shows another
    // one.
    void Show(const int&, int index) { Set("leads", index == 0); }
};

TEST_F(ListViewTest, RowsKeepTheirOwnHeightsWhenTheWindowChanges) {
    WriteLayout("LeaderRow", R"(Item { id: row; property bool leads
        readonly property real usual: Theme.rowHeight(row, 50); height: leads ? 2 * usual : usual })");
    WriteLayout("LeaderPage", R"(Item { width: 600; height: 1000
        ListArea { id: list; anchors.fill: parent; spacing: 2; most: 1.6 } })");
    Layout place("LeaderPage");
    place.SetParent(View(display.Canvas()));
    List<LeaderRow> list(place, "list");
    list.SetData(std::vector<int>(20));
    // The leader is at least 100 high, so these positions lie around the place where it leaves the
    // view. In 310, six rows of 50 with five gaps of 2 just fit; in 300 only five do and can grow.
    // The usual height thus changes while the leader comes and goes, and no other row may take
    // over its double height.
    for (int from = 105; from < 150; from += 5)
        for (int height : {300, 310}) {
            // Moves the list past its own methods, so it may stand in the middle of a row when the
            // height changes.
            place.Find("list")->setProperty("contentY", from);
            place.Item()->setHeight(height);
            for (const View& row : list.VisibleRows())
                EXPECT_NEAR(row.Size().y, row.Item()->property("usual").toDouble() * (list.IndexOf(row) == 0 ? 2 : 1),
                            0.01)
                    << "row " << list.IndexOf(row) << " of a list that is " << height << " high";
        }
}

} // namespace
