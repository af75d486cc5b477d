#include "screen/ListRows.h"

#include "engine/Log.h"
#include "screen/Tween.h"

#include <QScopedValueRollback>

namespace engine {

namespace {

constexpr double Tolerance = 0.01; // units; smaller differences do not count
constexpr double Sliver = 2;       // units of a row that may be cut off unnoticed

// Columns and rows place their items once a frame; this does it now, because the list needs the final length.
void FinishLayout(QQuickItem* item) {
    for (QQuickItem* child : item->childItems()) FinishLayout(child);
    if (item->inherits("QQuickBasePositioner")) item->ensurePolished();
}

// Resets a row that an interrupted motion has left scaled, moved or faint.
void ResetMotion(const View& row) {
    if (row.Offset() == Point() && row.ScaleFactor() == Point{1, 1} && row.Alpha() == 1) return;
    Tween::KillAll(row);
    row.SetOffset({});
    row.SetScale(1);
    row.SetAlpha(1);
}

} // namespace

ListRows::ListRows(QQuickItem* list)
    : _list(list), _content(list->property("contentItem").value<QQuickItem*>()),
      _isSideways(list->property("sideways").toBool()), _spacing(list->property("spacing").toDouble()) {}

void ListRows::AddKind(std::function<std::unique_ptr<Layout>()> make, std::function<void(Layout&, int)> show) {
    _kinds.push_back({std::move(make), std::move(show), {}, 0});
}

// When a row's code throws on the way, the list stays empty and can be filled again.
void ListRows::Reset(int count, const std::function<int(int)>& kindOf, int top) {
    _top = top;
    _jump = nullptr;
    while (!_visible.empty()) RecycleBack();
    _kindOfItem.clear();
    _starts.assign(1, 0);
    _length = 0;
    _list->setProperty("count", count);
    UpdateStretch();

    std::vector<int> kinds;
    std::vector<double> starts{0};
    for (int i = 0; i < count; ++i) {
        int kind = kindOf ? kindOf(i) : 0;
        double& length = _kinds[size_t(kind)].length;
        if (length <= 0) {
            Row first{i, kind, Take(kind)};
            Show(first);
            length = std::max(LengthOf(first), 1.0);
            Recycle(std::move(first));
        }
        kinds.push_back(kind);
        starts.push_back(starts.back() + length + _spacing);
        _length += length;
    }
    _kindOfItem = std::move(kinds);
    _starts = std::move(starts);
    Measure();
    UpdateStretch();
}

// Makes rows higher when they leave room in the list, as far as the layout's `most` allows.
void ListRows::UpdateStretch() {
    if (_isSideways) return;
    double room = Size() - _spacing * (Count() - 1), most = _list->property("most").toDouble(), stretch = 1;
    bool isLong = _length > room;
    if (_length > 0 && most > 1) stretch = isLong ? StretchToWhole(most) : std::clamp(room / _length, 1.0, most);
    _list->setProperty("isLong", isLong);
    _list->setProperty("stretch", stretch);
}

// The factor that lets the list end with a whole row; 1 when it would be larger than `most`. The first row may be of
// another kind, unless it has been scrolled away.
double ListRows::StretchToWhole(double most) const {
    int first = _kindOfItem[size_t(std::min(_top, Count() - 1))], rest = _kindOfItem.back();
    double length = _kinds[size_t(rest)].length, room = Size() + _spacing;
    if (first != rest) room -= _kinds[size_t(first)].length + _spacing;
    double fitting = std::floor(room / (length + _spacing) + Tolerance);
    double stretch = fitting < 1 ? 1 : (room / fitting - _spacing) / length;
    return stretch > most ? 1 : stretch;
}

void ListRows::Refresh() {
    ForEachVisible([this](const Row& row) {
        Show(row);
        Fit(row, Keeps::Start);
    });
}

void ListRows::RefreshAtRest() {
    for (const Row& row : _visible) ResetMotion(*row.layout);
    Refresh();
}

// Repeats, because rows that turn out shorter leave room for more.
void ListRows::Arrange() {
    constexpr int Rounds = 20;
    _hasMoved = true;
    if (_isArranging || !_list) return;
    QScopedValueRollback arranging(_isArranging, true);
    for (int round = 0; _hasMoved && round < Rounds; ++round) {
        _hasMoved = false;
        ArrangeOnce();
    }
    UpdateCutLengths();
}

// Tells the layout how much is visible of the rows that are cut in two.
void ListRows::UpdateCutLengths() const {
    double above = 0, below = 0, from = Place(), to = from + Size();
    if (!_visible.empty()) {
        auto first = _starts.begin() + _visible.front().index, last = _starts.begin() + _visible.back().index;
        if (first[0] < from - Sliver) above = first[1] - from;
        if (last[1] - _spacing > to + Sliver) below = to - last[0];
    }
    _list->setProperty("cutAbove", above);
    _list->setProperty("cutBelow", below);
}

void ListRows::ArrangeOnce() {
    double from = Place(), to = from + Size();
    auto begins = [this](const Row& row) { return _starts[size_t(row.index)]; };
    auto ends = [this](const Row& row) { return _starts[size_t(row.index) + 1]; };
    while (!_visible.empty() && ends(_visible.front()) <= from) RecycleFront();
    while (!_visible.empty() && begins(_visible.back()) >= to) RecycleBack();
    if (Count() == 0 || Size() <= 0) return;
    if (_visible.empty()) {
        auto after = std::upper_bound(_starts.begin(), _starts.end(), from);
        int first = std::clamp(int(after - _starts.begin()) - 1, 0, Count() - 1);
        _visible.push_back(Fill(first, Keeps::Start));
    }
    while (_visible.front().index > 0 && begins(_visible.front()) > from)
        _visible.push_front(Fill(_visible.front().index - 1, Keeps::End));
    while (_visible.back().index + 1 < Count() && ends(_visible.back()) < to)
        _visible.push_back(Fill(_visible.back().index + 1, Keeps::Start));
}

// The same row stays at the top, also when rows change their heights with the list. A list that has not been scrolled
// since a jump jumps again, because an item at its end would be cut off.
void ListRows::OnListResized() {
    const double top = RowAtStart();
    const bool jumps = _jump && std::abs(Place() - _landed) < Sliver; // lists come to rest at whole pixels
    _top = int(top + Tolerance);
    {
        // Otherwise a row that is just getting its new height could be filled anew, and would keep the old one.
        QScopedValueRollback arranging(_isArranging, true);
        UpdateStretch();
    }
    ForEachVisible([this](const Row& row) {
        if (_isSideways) row.layout->Item()->setHeight(_list->height());
        else row.layout->Item()->setWidth(_list->width());
        FinishLayout(row.layout->Item());
        Fit(row, Keeps::Start);
    });
    if (jumps) Land();
    else MoveTo([=, this] { return PlaceOfPart(top); });
}

void ListRows::JumpTo(std::function<double()> place) {
    _jump = std::move(place);
    Land();
    OnListResized(); // the heights of rows depend on the row at the top
}

void ListRows::Land() {
    MoveTo(_jump);
    _landed = Place();
}

// Changes the visible rows and then arranges them. They stay until all are changed, although a row that becomes longer
// may push others out.
void ListRows::ForEachVisible(const std::function<void(const Row&)>& change) {
    {
        QScopedValueRollback arranging(_isArranging, true);
        for (const Row& row : _visible) change(row);
    }
    Arrange();
}

std::unique_ptr<Layout> ListRows::Take(int kind) {
    auto& free = _kinds[size_t(kind)].free;
    if (!free.empty()) {
        auto row = std::move(free.back());
        free.pop_back();
        return row;
    }
    auto row = _kinds[size_t(kind)].make();
    Layout::ThrowIfViewsAreMissing();
    QQuickItem* item = row->Item();
    item->setVisible(false);
    item->setParentItem(_content);
    auto resized = _isSideways ? &QQuickItem::widthChanged : &QQuickItem::heightChanged;
    QObject::connect(item, resized, &_life, [this, item] { OnResized(item); });
    return row;
}

ListRows::Row ListRows::Fill(int index, Keeps edge) {
    int kind = _kindOfItem[size_t(index)];
    Row row{index, kind, Take(kind)};
    ResetMotion(*row.layout);
    Show(row);
    Fit(row, edge);
    SetPlace(row);
    return row;
}

// A row that fails is hidden, because what it showed before belongs to another item.
void ListRows::Show(const Row& row) {
    QQuickItem* item = row.layout->Item();
    if (_isSideways) item->setHeight(_list->height());
    else item->setWidth(_list->width());
    item->setVisible(true);
    row.layout->SetOdd(row.index % 2 == 1);
    bool isShown = false;
    Guarded(fmt::format("Item {} of a list of {}", row.index, Layout::FileOf(item)), [&] {
        _kinds[size_t(row.kind)].show(*row.layout, row.index);
        isShown = true;
    });
    item->setVisible(isShown);
    FinishLayout(item);
}

// Keeps a row for later use. It must no longer be in _visible, because hiding it may change its size.
void ListRows::Recycle(Row row) {
    row.layout->Item()->setVisible(false);
    _kinds[size_t(row.kind)].free.push_back(std::move(row.layout));
}

void ListRows::RecycleFront() {
    Row row = std::move(_visible.front());
    _visible.pop_front();
    Recycle(std::move(row));
}

void ListRows::RecycleBack() {
    Row row = std::move(_visible.back());
    _visible.pop_back();
    Recycle(std::move(row));
}

// Corrects the places when an item turns out longer or shorter than expected. Keeps::Start moves the items after it,
// Keeps::End those before it.
void ListRows::Fit(const Row& row, Keeps edge) {
    auto at = _starts.begin() + row.index;
    double more = LengthOf(row) + _spacing - (at[1] - at[0]);
    if (std::abs(more) < Tolerance) return;
    if (edge == Keeps::Start) std::for_each(at + 1, _starts.end(), [=](double& start) { start += more; });
    else std::for_each(_starts.begin(), at + 1, [=](double& start) { start -= more; });
    for (const Row& other : _visible) SetPlace(other);
    Measure();
}

void ListRows::OnResized(const QQuickItem* item) {
    for (const Row& row : _visible)
        if (row.layout->Item() == item) {
            Fit(row, Keeps::Start);
            return Arrange();
        }
}

void ListRows::SetPlace(const Row& row) const {
    double start = _starts[size_t(row.index)];
    if (_isSideways) row.layout->Item()->setX(start);
    else row.layout->Item()->setY(start);
}

// Tells the layout where the content begins and ends. A list scrolls from the negative value of its margin.
void ListRows::Measure() {
    _list->setProperty(_isSideways ? "leftMargin" : "topMargin", -_starts.front());
    _list->setProperty(_isSideways ? "contentWidth" : "contentHeight",
                       std::max(_starts.back() - _spacing, _starts.front()));
}

double ListRows::LengthOf(const Row& row) const {
    return _isSideways ? row.layout->Item()->width() : row.layout->Item()->height();
}

double ListRows::Reachable(double place) const {
    double last = _starts.back() - _spacing - Size();
    return std::clamp(place, _starts.front(), std::max(last, _starts.front()));
}

// Scrolls no further than needed, and puts a whole row at the top. A row that is cut at the bottom fades out there, so
// the item must stand above that part.
double ListRows::PlaceToSee(int index) const {
    constexpr double Fading = 56;
    double start = _starts[size_t(index)], least = _starts[size_t(index) + 1] - _spacing - Size();
    auto whole = [this](double from) {
        return *std::ranges::lower_bound(_starts, std::min(from - Sliver, _starts.back()));
    };
    double place = whole(std::max(Place(), least));
    if (place > least + Sliver && place < least + Fading) place = whole(least + Fading);
    return Reachable(std::min(start, place));
}

// Leaves as many rows above the item as below it, and puts a whole row at the top.
double ListRows::PlaceToCentre(int index) const {
    double start = _starts[size_t(index)], end = _starts[size_t(index) + 1] - _spacing;
    double place = std::min((start + end - Size()) / 2, start);
    return Reachable(*std::ranges::lower_bound(_starts, place - Sliver));
}

double ListRows::RowAtStart() const {
    if (Count() == 0 || Place() <= _starts.front()) return 0;
    auto row = std::min(std::ranges::upper_bound(_starts, Place()), _starts.end() - 1) - 1;
    return double(row - _starts.begin()) + (Place() - row[0]) / (row[1] - row[0]);
}

double ListRows::PlaceOfPart(double row) const {
    if (Count() == 0) return _starts.front();
    auto from = _starts.begin() + std::min(int(row), Count() - 1);
    return from[0] + (row - double(from - _starts.begin())) * (from[1] - from[0]);
}

// The row that should stand at the top when the player stops scrolling; -1 in a list of few, high rows.
int ListRows::RowToRest(double from) const {
    constexpr double Little = 0.15;
    if (_isSideways || _visible.size() < 6 || Place() <= _starts.front()) return -1;
    auto row = std::ranges::upper_bound(_starts, Place()) - 1;
    double part = (Place() - row[0]) / (row[1] - row[0]);
    bool goesOn = Place() > from ? part > Little : part > 1 - Little;
    return int(row - _starts.begin()) + goesOn;
}

void ListRows::MoveTo(const std::function<double()>& place) {
    constexpr int Rounds = 50;
    for (int round = 0; round < Rounds; ++round) {
        _list->setProperty(_isSideways ? "contentX" : "contentY", Reachable(place()));
        Arrange();
        if (std::abs(Reachable(place()) - Place()) < Tolerance) return;
    }
}

int ListRows::RowsThatFit() {
    if (_kinds.empty()) return 0;
    double length = _kinds.front().length;
    if (length <= 0) { // none was shown yet: measures an empty one
        Row empty{0, 0, Take(0)};
        length = std::max(LengthOf(empty), 1.0);
        Recycle(std::move(empty));
    }
    return std::max(int((Size() + _spacing) / (length + _spacing)), 0); // a list that is not laid out yet has no size
}

} // namespace engine
