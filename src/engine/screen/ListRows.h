// What stands behind a ListView; only the list itself includes this.
#pragma once

#include "engine/screen/Layout.h"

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
    void Reset(int count, const std::function<int(int)>& kindOf, int top); // the item that it will begin with
    void Refresh();
    void Renew(); // also out of a motion

    // Fills what can be seen now; and after the list itself has changed its size.
    void Arrange();
    void Stretch();

    // Where the list stands: its start, and the place at which an item would be there, or would just be seen whole.
    double Place() const { return _list->property(_isSideways ? "contentX" : "contentY").toDouble(); }
    double PlaceOf(int index) const { return Reachable(_starts[size_t(index)]); }
    double PlaceToSee(int index) const;

    // The same in rows: 2.5 is the middle of the third. It holds for other items too, however long they turn out.
    double RowAtStart() const;
    double PlaceOfPart(double row) const;
    int RowToRest(double from) const; // -1: where it is

    // Moves there. What comes into view may turn out longer or shorter and so move the place; it is followed.
    void MoveTo(const std::function<double()>& place);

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
    void Leave(Row row);
    void LeaveFront();
    void LeaveBack();
    void Fit(const Row& row, Keeps edge);
    void OnResized(const QQuickItem* item);
    void ShareRoom();
    double StretchToWhole(double most) const;
    void SetPlace(const Row& row) const;

    // All of them.
    void ArrangeOnce();
    void Measure();
    void TellCuts() const;
    double Reachable(double place) const;
    double Size() const { return _isSideways ? _list->width() : _list->height(); }
    double LengthOf(const Row& row) const;

    QPointer<QQuickItem> _list;
    QQuickItem* _content;
    bool _isSideways;
    double _spacing;
    std::vector<Kind> _kinds;
    std::vector<int> _kindOfItem;
    int _top = 0;                   // the item at its start, when its room was shared out
    double _length = 0;             // of all items as their layouts have them
    std::vector<double> _starts{0}; // and the end of the last; the first may lie below zero
    std::deque<Row> _visible;
    bool _isArranging = false, _hasMoved = false;
    QObject _life; // what rows tell ends with it, before they do
};

} // namespace engine
