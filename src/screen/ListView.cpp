/*
 * Feeds the signals of a scrolling item to the rows that fill it, and turns requests to scroll
 * into places for them. Scrolling and size changes make the rows arrange themselves, and the end
 * of the player's scrolling starts a short glide to a whole row. A new jump, glide or reset first
 * halts the running one. Without an item no rows are made, and calls then do nothing or find
 * nothing.
 */
#include "screen/ListView.h"

#include "screen/ListRows.h"
#include "screen/Node.h"

namespace engine {

ListView::ListView(const Layout& layout, std::string_view id) : ScrollView(layout, id) {
    if (!Item()) return;
    _rows = std::make_unique<ListRows>(Item());
    for (const char* scrolled : {"contentXChanged()", "contentYChanged()"})
        new SignalHandler(Item(), scrolled, [rows = _rows.get()] { rows->Arrange(); });
    for (const char* resized : {"widthChanged()", "heightChanged()"})
        new SignalHandler(Item(), resized, [rows = _rows.get()] { rows->OnListResized(); });
    new SignalHandler(Item(), "movementStarted()", [this] {
        _glide.Kill(); // it would work against the player's scrolling
        _from = _rows->Place();
    });
    new SignalHandler(Item(), "movementEnded()", [this] {
        if (int row = _rows->RowToRest(_from); row >= 0) GlideTo(row, 0.12);
    });
}

ListView::~ListView() {
    _glide.Kill();
    // The handlers hold plain pointers to this list and its rows, and the item that owns them may
    // live longer. They must go before the rows do.
    if (Item()) qDeleteAll(Item()->findChildren<SignalHandler*>(QString(), Qt::FindDirectChildrenOnly));
}

void ListView::AddKind(std::function<std::unique_ptr<Layout>()> make,
                       std::function<void(Layout& row, int index)> show) {
    if (_rows) _rows->AddKind(std::move(make), std::move(show));
}

void ListView::Reset(int count, std::function<int(int index)> kindOf, Place place) {
    if (!_rows) return;
    Halt();
    // Read after the list has stopped and before new items replace the old ones. At 2.5, item 2
    // goes to the start and MoveTo then restores the half row.
    double row = place == Place::Kept ? _rows->RowAtStart() : 0;
    _rows->Reset(count, kindOf, int(row));
    _rows->MoveTo([this, row] { return _rows->PlaceOfPart(row); });
}

// Stops the list, and also the glide to a whole row that this stop may have started.
void ListView::Halt() {
    Stop();
    _glide.Kill();
}

void ListView::Refresh() {
    if (_rows) _rows->Refresh();
}

void ListView::RefreshAtRest() {
    if (_rows) _rows->RefreshAtRest();
}

void ListView::ScrollTo(int index) { JumpTo(index, &ListRows::PlaceOf); }

void ListView::Centre(int index) { JumpTo(index, &ListRows::PlaceToCentre); }

void ListView::Reveal(int index) { JumpTo(index, &ListRows::PlaceToSee); }

void ListView::JumpTo(int index, double (ListRows::*place)(int) const) {
    if (Count() == 0) return;
    Halt();
    // An index outside the list means its nearest end: 9 of 5 items becomes 4. The place is passed
    // as a function because lengths may change on the way.
    _rows->JumpTo([rows = &*_rows, place, at = std::clamp(index, 0, Count() - 1)] { return (rows->*place)(at); });
}

void ListView::GlideTo(int index, double seconds) {
    if (Count() == 0) return;
    Halt();
    auto step = [this, at = std::clamp(index, 0, Count() - 1), from = _rows->Place()](double part) {
        if (Is("dragging")) return _glide.Kill(); // the player wants to go elsewhere
        // The target is asked for at every step, since rows that come into view can move it. From
        // 100 to 300, a part of 0.25 gives 150.
        _rows->MoveTo([&] { return from + (_rows->PlaceOf(at) - from) * part; });
    };
    _glide = engine::Count(*this, 0, 1, seconds, step).Play();
}

int ListView::Count() const { return _rows ? _rows->Count() : 0; }

int ListView::RowsThatFit() const { return _rows ? _rows->RowsThatFit() : 0; }

std::vector<View> ListView::VisibleRows() const {
    std::vector<View> visible;
    if (_rows)
        for (const ListRows::Row& row : _rows->Visible()) visible.push_back(*row.layout);
    return visible;
}

int ListView::IndexOf(const View& row) const {
    if (_rows)
        for (const ListRows::Row& visible : _rows->Visible())
            if (*visible.layout == row) return visible.index;
    return -1;
}

} // namespace engine
