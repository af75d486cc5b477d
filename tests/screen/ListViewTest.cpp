#include "tests/screen/Stage.h"

#include "engine/screen/ListView.h"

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

int alive = 0;

// A row that must never show anything of another kind.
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
    Page() : Layout("ListPage") { SetParent(View(Display::Instance().Canvas())); }
    List<SeasonRow, ClubRow, NoteRow> list{*this, "list"};
};

class ListViewTest : public StageTest {
protected:
    ListViewTest() {
        WriteLayout("SeasonRow", "Item { height: 100; Text { id: label } }");
        WriteLayout("ClubRow", "Item { height: 50; Text { id: label } }");
        WriteLayout("NoteRow", "Item { height: label.lineCount * 40; Text { id: label } }");
        WriteLayout("ListPage", R"(Item { width: 600; height: 1000
            ListArea { id: list; anchors.fill: parent; spacing: 0 } })");
        page.emplace();
    }

    std::string TextAt(int index) {
        for (const View& row : page->list.VisibleRows())
            if (page->list.IndexOf(row) == index) return Text(row.Children().front().Item()).GetText();
        return "not visible";
    }

    std::optional<Page> page;
};

TEST_F(ListViewTest, FiveThousandRowsOfThreeKindsLiveInAFew) {
    std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> items;
    for (int i = 0; i < 5000; ++i) {
        if (i % 50 == 0) items.push_back(Season{i});
        else if (i % 7 == 0) items.push_back(Note{"n" + std::to_string(i)});
        else items.push_back(Club{"c" + std::to_string(i)});
    }
    page->list.SetData(items);
    std::set<int> seen;
    for (double y = 0; y < page->list.ContentSize().y; y += 333) {
        page->list.MoveTo({0, y});
        double end = -1;
        int before = -1;
        for (const View& row : page->list.VisibleRows()) {
            int index = page->list.IndexOf(row);
            std::string kind(1, "scn"[size_t(items[size_t(index)].index())]);
            std::string text = Text(row.Children().front().Item()).GetText();
            ASSERT_EQ(text, kind == "s" ? std::to_string(index) : kind + std::to_string(index));
            if (before >= 0) {
                ASSERT_EQ(index, before + 1);
                ASSERT_NEAR(row.Center().y - row.Size().y / 2, end, 0.01) << "without a hole";
            }
            before = index;
            end = row.Center().y + row.Size().y / 2;
            seen.insert(index);
        }
        ASSERT_GE(end, 1000) << "filled to the lower edge at " << y;
    }
    EXPECT_EQ(seen.size(), 5000u);
    EXPECT_LT(alive, 40);
    page.reset();
    EXPECT_EQ(alive, 0);
}

TEST_F(ListViewTest, ItKeepsItsPlaceAsFarAsThereAreRows) {
    auto fill = [&](int count) {
        std::vector<List<SeasonRow, ClubRow, NoteRow>::Item> items;
        for (int i = 0; i < count; ++i) items.push_back(Club{"c" + std::to_string(i)});
        page->list.SetData(items);
    };
    fill(100);
    page->list.ScrollTo(40);
    EXPECT_EQ(page->list.Position().y, 40 * 50);
    EXPECT_EQ(TextAt(40), "c40");
    fill(90);
    EXPECT_EQ(page->list.Position().y, 40 * 50);
    page->list.ScrollTo(89);
    EXPECT_EQ(page->list.Position().y, 90 * 50 - 1000) << "the last row stays at the lower edge";
    fill(30);
    EXPECT_EQ(page->list.Position().y, 500);
    EXPECT_EQ(TextAt(29), "c29");
    fill(0);
    EXPECT_EQ(page->list.Position().y, 0);
    EXPECT_TRUE(page->list.VisibleRows().empty());
    page->list.ScrollTo(3);
}

TEST_F(ListViewTest, ARowThatGrowsMovesTheRowsBelow) {
    page->list.SetData({Note{"one"}, Note{"one\ntwo\nthree"}, Club{"below"}});
    std::vector<View> rows = page->list.VisibleRows();
    ASSERT_EQ(rows.size(), 3u);
    EXPECT_EQ(rows[1].Size().y, 120);
    EXPECT_EQ(rows[2].Center().y, 40 + 120 + 25);
    EXPECT_EQ(page->list.ContentSize().y, 40 + 120 + 50);
}

// Messages: most are shorter than their layout expects.
class MessageRow : public Layout {
public:
    static constexpr std::string_view File = "MessageRow";
    using Layout::Layout;
    void Show(const std::string* message, int) { label.SetText(*message); }

private:
    Text label{*this, "label"};
};

TEST_F(ListViewTest, RowsThatTurnOutLowOrWereLeftFlatFillTheListAllTheSame) {
    WriteLayout("MessageRow", "Item { height: label.text ? 50 : 300; Text { id: label } }");
    WriteLayout("MessagePage",
                "Item { width: 600; height: 1000; ListArea { id: list; anchors.fill: parent; spacing: 0 } }");
    Layout messages("MessagePage");
    List<MessageRow> list(messages, "list");
    std::vector<std::string> texts(100, "news");
    std::vector<const std::string*> shown;
    for (const std::string& text : texts) shown.push_back(&text);
    list.SetData(shown);
    EXPECT_GE(list.VisibleRows().size(), 20u);

    for (const View& row : list.VisibleRows()) row.SetScale({1, 0}); // a reveal that was cut short
    list.SetData(shown);
    for (const View& row : list.VisibleRows()) EXPECT_EQ(row.ScaleFactor(), (Point{1, 1}));
}

// Its button takes it away, with all others.
class OfferRow : public Layout {
public:
    static constexpr std::string_view File = "OfferRow";
    using Layout::Layout;
    void Show(const std::function<void()>& decline, int) { button.OnClick(decline); }
    Button button{*this, "button"};
};

TEST_F(ListViewTest, ATouchMayEndWhatItTouched) {
    WriteLayout("OfferRow", "Item { width: 100; height: 100; Touchable { id: button; anchors.fill: parent } }");
    WriteLayout("OfferPage", "Item { width: 600; height: 1000; Item { id: offers } }");
    Layout place("OfferPage");
    place.SetParent(View(display.Canvas()));
    Several<OfferRow> offers(place, "offers");
    auto decline = [&] { offers.SetData(std::vector<std::function<void()>>()); };
    offers.SetData(std::vector<std::function<void()>>{decline});
    View button = offers[0].button;
    Tap(button);
    EXPECT_EQ(offers.Count(), 0u);
    EXPECT_FALSE(button);
}

} // namespace
