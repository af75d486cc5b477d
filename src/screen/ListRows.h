// The rows of a ListView; only the list itself includes this.
#pragma once

#include "screen/Layout.h"

#include <QPointer>
#include <QQuickItem>

#include <deque>

namespace engine {

// The rows that can be seen now, and where each item of the list begins. How long an item is turns out when it is shown;
// until then it counts as long as the first of its kind. Lengths and places run down, or to the right when the list lies
// sideways.
class ListRows {
public:
    struct Row {
        int index, kind;
        std::unique_ptr<Layout> layout;
    };

    explicit ListRows(QQuickItem* list);

    void AddKind(std::function<std::unique_ptr<Layout>()> make, std::function<void(Layout&, int)> show);
    void Reset(int count, const std::function<int(int)>& kindOf, int top); // `top`: the item at the start of the list
    void Refresh();
    void RefreshAtRest(); // also resets rows that a motion has changed

    // Arrange fills the visible part with rows. OnListResized does so after the list has changed its size.
    void Arrange();
    void OnListResized();

    // How far the list is scrolled; and how far it must be for an item to stand at its start, to be fully visible, or to
    // stand in the middle.
    double Place() const { return _list->property(_isSideways ? "contentX" : "contentY").toDouble(); }
    double PlaceOf(int index) const { return Reachable(_starts[size_t(index)]); }
    double PlaceToSee(int index) const;
    double PlaceToCentre(int index) const;

    // The same counted in rows: 2.5 is the middle of the third. This number stays right when items change their
    // lengths.
    double RowAtStart() const;
    double PlaceOfPart(double row) const;
    int RowToRest(double from) const; // -1: stay

    // Scrolls to a place. Rows that come into view may move that place by their length, so it is computed again until
    // the list is there. JumpTo also does so when the list changes its size, until it is scrolled.
    void MoveTo(const std::function<double()>& place);
    void JumpTo(std::function<double()> place);

    int Count() const { return int(_kindOfItem.size()); }
    int RowsThatFit(); // of the first kind
    const std::deque<Row>& Visible() const { return _visible; }

private:
    struct Kind {
        std::function<std::unique_ptr<Layout>()> make;
        std::function<void(Layout&, int)> show;
        std::vector<std::unique_ptr<Layout>> free;
        double length = 0; // of the first that was shown
    };
    enum class Keeps { Start, End };

    // One row.
    std::unique_ptr<Layout> Take(int kind);
    Row Fill(int index, Keeps edge);
    void Show(const Row& row);
    void Recycle(Row row);
    void RecycleFront();
    void RecycleBack();
    void Fit(const Row& row, Keeps edge);
    void OnResized(const QQuickItem* item);
    void UpdateStretch();
    double StretchToWhole(double most) const;
    void SetPlace(const Row& row) const;

    // All of them.
    void ForEachVisible(const std::function<void(const Row&)>& change);
    void ArrangeOnce();
    void Measure();
    void UpdateCutLengths() const;
    void Land();
    double Reachable(double place) const;
    double Size() const { return _isSideways ? _list->width() : _list->height(); }
    double LengthOf(const Row& row) const;

    QPointer<QQuickItem> _list;
    QQuickItem* _content;
    bool _isSideways;
    double _spacing;
    std::vector<Kind> _kinds;
    std::vector<int> _kindOfItem;
    int _top = 0;                   // the item at the start when UpdateStretch last ran
    double _length = 0;             // of all items, each counted as long as the first of its kind
    std::vector<double> _starts{0}; // of all items, and the end of the last one; the first start may be below zero
    std::deque<Row> _visible;
    bool _isArranging = false, _hasMoved = false;
    std::function<double()> _jump; // the last one, and the place where it ended
    double _landed = 0;
    QObject _life; // ends the connections to the rows before the rows are deleted
};

} // namespace engine
