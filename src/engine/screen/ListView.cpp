/*
 * Shows a long list with layouts for only the rows around what is in view. Where each row begins
 * is reckoned from one measured row of its kind, and put right when a filled row turns out to have
 * another height. Changes of place or size arrive as signals and lead to Arrange, which returns
 * rows that went out of view to a pool and fills those that came in. Kinds have to be added before
 * Reset, which measures with them.
 */
#include "engine/screen/ListView.h"

#include "engine/screen/Node.h"

#include <QPointer>

#include <deque>

namespace engine {

struct ListView::Rows {
    struct Kind {
        std::function<std::unique_ptr<Layout>()> make;
        std::function<void(Layout&, int)> show;
        std::vector<std::unique_ptr<Layout>> free;
        // Zero until HeightOf has measured one row; from then on at least 1.
        double height = 0;
    };
    struct Row {
        int index, kind;
        std::unique_ptr<Layout> layout;
    };

    explicit Rows(QQuickItem* list) : list(list), content(list->property("contentItem").value<QQuickItem*>()) {}

    // A pooled layout is already hidden and a child of the content; a new one is made so here, and
    // stays hidden until Fill has placed it.
    std::unique_ptr<Layout> Take(int kind) {
        auto& free = kinds[size_t(kind)].free;
        if (!free.empty()) {
            auto row = std::move(free.back());
            free.pop_back();
            return row;
        }
        auto row = kinds[size_t(kind)].make();
        Layout::Demand();
        row->Item()->setVisible(false);
        row->Item()->setParentItem(content);
        return row;
    }

    // Moves the layout out, so the row is an empty shell afterwards and must be taken out of the
    // visible ones.
    void Leave(Row& row) {
        row.layout->Item()->setVisible(false);
        kinds[size_t(row.kind)].free.push_back(std::move(row.layout));
    }

    // Measured once, on a row that has not been shown for any item; that row then waits in the
    // pool. The lower bound of 1 also keeps the measuring from being repeated.
    double HeightOf(int kind) {
        double& height = kinds[size_t(kind)].height;
        if (height <= 0) {
            auto row = Take(kind);
            height = std::max(row->Item()->height(), 1.0);
            kinds[size_t(kind)].free.push_back(std::move(row));
        }
        return height;
    }

    // Three rows of 40 with a spacing of 10 start at 0, 50 and 100, and the end is 150; the
    // content is 140 high, as no gap follows the last.
    void Measure(int count, const std::function<int(int)>& kindOf) {
        double spacing = list->property("spacing").toDouble();
        kindOfRow.resize(size_t(count));
        starts.assign(1, 0);
        for (int i = 0; i < count; ++i) {
            kindOfRow[size_t(i)] = kindOf ? kindOf(i) : 0;
            starts.push_back(starts.back() + HeightOf(kindOfRow[size_t(i)]) + spacing);
        }
        // Set last: it can move the list and so call Arrange, which needs the starts complete.
        list->setProperty("contentHeight", std::max(starts.back() - spacing, 0.0));
    }

    // The row whose place holds that point of the content.
    int RowAt(double y) const {
        // A gap belongs to the row above it: with starts 0, 50, 100, 150, both 40 and 49 give row
        // 0, and 50 gives row 1. Points outside are clamped to the first or last row, so there
        // must be at least one.
        auto after = std::upper_bound(starts.begin(), starts.end(), y);
        return std::clamp(int(after - starts.begin()) - 1, 0, int(kindOfRow.size()) - 1);
    }

    void Arrange() {
        if (!list || arranging) return;
        arranging = true;
        double top = list->property("contentY").toDouble();
        // This empty range stays when there are no rows or no height, and then every visible row
        // is dropped.
        int first = 0, last = -1;
        auto findLast = [&] { last = RowAt(top + list->height()); };
        if (!kindOfRow.empty() && list->height() > 0) {
            first = RowAt(top);
            findLast();
        }
        while (!visible.empty() && visible.front().index < first) Drop(visible.begin());
        while (!visible.empty() && visible.back().index > last) Drop(std::prev(visible.end()));
        // After a jump beyond all visible rows none is left, so filling starts anew at the first.
        if (first <= last && visible.empty()) visible.push_back(Fill(first));
        while (first <= last && visible.front().index > first) visible.push_front(Fill(visible.front().index - 1));
        for (; first <= last && visible.back().index < last; findLast()) // a row may turn out lower than its kind
            visible.push_back(Fill(visible.back().index + 1));
        arranging = false;
    }

    void Drop(std::deque<Row>::iterator row) {
        Leave(*row);
        visible.erase(row);
    }

    // The width comes before Show, since the height that Grow reads may depend on it. The row is
    // not among the visible ones yet, so Grow moves only the others.
    Row Fill(int index) {
        int kind = kindOfRow[size_t(index)];
        Row row{index, kind, Take(kind)};
        QQuickItem* item = row.layout->Item();
        item->setWidth(list->width());
        item->setY(starts[size_t(index)]);
        Straighten(*row.layout);
        item->setVisible(true);
        Show(row);
        return row;
    }

    // A reveal that was cut short left rows flat or aside.
    static void Straighten(const Layout& row) {
        if (row.Offset() != Point()) row.SetOffset({});
        if (row.ScaleFactor() != Point{1, 1}) row.SetScale(1);
    }

    void Show(Row& row) {
        kinds[size_t(row.kind)].show(*row.layout, row.index);
        Grow(row);
    }

    // A row that needs another height than its kind usually has moves all that follow.
    void Grow(const Row& row) {
        double spacing = list->property("spacing").toDouble();
        auto next = size_t(row.index) + 1;
        // A row reckoned at 40 that is 60 high, with spacing 10, gives 60 + 10 - 50 = 20 for all
        // later starts. Less than half a unit is ignored.
        double more = row.layout->Item()->height() + spacing - (starts[next] - starts[next - 1]);
        if (std::abs(more) < 0.5) return;
        for (size_t i = next; i < starts.size(); ++i) starts[i] += more;
        for (Row& other : visible)
            if (other.index > row.index) other.layout->Item()->setY(starts[size_t(other.index)]);
        list->setProperty("contentHeight", starts.back() - spacing);
    }

    void Stretch() {
        for (Row& row : visible) row.layout->Item()->setWidth(list->width());
        Arrange();
    }

    QPointer<QQuickItem> list;
    QQuickItem* content;
    std::vector<Kind> kinds;
    std::vector<int> kindOfRow;
    std::vector<double> starts{0}; // and the end of the last
    // Consecutive indices in rising order; Arrange adds and removes only at the ends.
    std::deque<Row> visible;
    // Filling a row can change contentHeight, and its signals may call Arrange again while the
    // deque is being changed.
    bool arranging = false;
};

// Without an item there are no rows, which is why the other methods check for them.
ListView::ListView(const Layout& layout, std::string_view id) : ScrollView(layout, id) {
    if (!Item()) return;
    _rows = std::make_unique<Rows>(Item());
    new SignalHandler(Item(), "contentYChanged()", [rows = _rows.get()] { rows->Arrange(); });
    new SignalHandler(Item(), "heightChanged()", [rows = _rows.get()] { rows->Arrange(); });
    new SignalHandler(Item(), "widthChanged()", [rows = _rows.get()] { rows->Stretch(); });
}

// The handlers hold a bare pointer to the rows and belong to the item, which may outlive this;
// they must go before the rows do.
ListView::~ListView() {
    if (Item()) qDeleteAll(Item()->findChildren<SignalHandler*>(QString(), Qt::FindDirectChildrenOnly));
}

// The order of these calls numbers the kinds from 0, and kindOf has to answer with those numbers.
void ListView::AddKind(std::function<std::unique_ptr<Layout>()> make,
                       std::function<void(Layout& row, int index)> show) {
    if (_rows) _rows->kinds.push_back({std::move(make), std::move(show), {}, 0});
}

// Old rows go to the pool first, so that measuring and filling can reuse them. Arrange is called
// outright because an unchanged position gives no signal.
void ListView::Reset(int count, std::function<int(int index)> kindOf) {
    if (!_rows) return;
    for (Rows::Row& row : _rows->visible) _rows->Leave(row);
    _rows->visible.clear();
    _rows->Measure(count, kindOf);
    MoveTo(Position());
    _rows->Arrange();
}

// Rows out of view need nothing: Fill shows them afresh when they come in.
void ListView::Refresh() {
    if (_rows)
        for (Rows::Row& row : _rows->visible) _rows->Show(row);
}

void ListView::ScrollTo(int index) {
    if (!_rows || _rows->kindOfRow.empty()) return;
    Stop();
    // An index out of range goes to the nearest row: of 5 rows, 9 means row 4.
    MoveTo({0, _rows->starts[size_t(std::clamp(index, 0, Count() - 1))]});
    _rows->Arrange();
}

int ListView::Count() const { return _rows ? int(_rows->kindOfRow.size()) : 0; }

// May make a layout just to measure it. A list 500 high with rows of 120 gives 4.
int ListView::RowsThatFit() const { return _rows && !_rows->kinds.empty() ? int(Size().y / _rows->HeightOf(0)) : 0; }

// From top to bottom. Layouts are reused, so a view kept past a scroll may stand for another item.
std::vector<View> ListView::VisibleRows() const {
    std::vector<View> visible;
    if (_rows)
        for (const Rows::Row& row : _rows->visible) visible.push_back(*row.layout);
    return visible;
}

int ListView::IndexOf(const View& row) const {
    if (_rows)
        for (const Rows::Row& visible : _rows->visible)
            if (*visible.layout == row) return visible.index;
    return -1;
}

} // namespace engine
