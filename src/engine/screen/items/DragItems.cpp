/*
 * Lets a finger pick up an item, carry it and drop it into a box, or hands the same movement to
 * the list around the item. A press makes the state Down, the first move past the threshold makes
 * it Lifted or Left, and Release brings it back to Idle. Boxes are found through one shared list,
 * which each enters when it is built and leaves when it is destroyed. The handles at the end store
 * the handlers that these events call.
 */
#include "engine/screen/items/DragItems.h"

#include "engine/core/Log.h"
#include "engine/screen/Controls.h"
#include "engine/screen/Display.h"

namespace engine {

namespace {

// Measured on the canvas from where the press began: a way of (6, 8) is exactly 10 long and
// already counts as a movement.
constexpr double Threshold = 10; // units that a finger may tremble

std::vector<DropBoxItem*> boxes;

// The handler may end what it belongs to, and with that the handlers that would come next.
template <class Result, class... Params, class... Args>
Result Call(QQuickItem* owner, std::function<Result(Params...)> handle, Args&&... args) {
    // The handler came by value, so this copy lives on even if it replaces itself in its owner
    // while it runs. Exceptions end here because Qt's event delivery cannot carry them.
    try {
        if (handle && View(owner)) return handle(std::forward<Args>(args)...);
    } catch (const std::exception& error) {
        LogError("A handler of a drag failed: {}", error.what());
    }
    // Also the answer without a handler or after a failure. For onLift that is false, so the
    // movement goes to the list.
    return Result();
}

QQuickItem* ListAround(QQuickItem* item) {
    // Starts at the parent and takes the nearest one; having cancelFlick() is what marks a
    // Flickable, and so a ListView too.
    while ((item = item->parentItem()))
        if (item->metaObject()->indexOfMethod("cancelFlick()") >= 0) return item;
    return nullptr;
}

Point OnCanvas(QPointF scenePoint) { return Display::Instance().ToCanvas({scenePoint.x(), scenePoint.y()}); }

} // namespace

DropBoxItem::DropBoxItem(QQuickItem* parent) : QQuickItem(parent) { boxes.push_back(this); }

// At() follows these plain pointers, so none may outlive its box.
DropBoxItem::~DropBoxItem() { std::erase(boxes, this); }

DropBoxItem* DropBoxItem::At(QPointF scenePoint) {
    // From the newest to the oldest: where two boxes overlap, the one built last wins.
    for (auto box = boxes.rbegin(); box != boxes.rend(); ++box)
        if ((*box)->_isOpen && View(*box).IsOnScreen() && (*box)->contains((*box)->mapFromScene(scenePoint)))
            return *box;
    return nullptr;
}

LiftableItem::LiftableItem(QQuickItem* parent) : QQuickItem(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    // Without accepted buttons, presses go on to whatever lies beneath.
    connect(this, &LiftableItem::liftableChanged, this,
            [this] { setAcceptedMouseButtons(_liftable ? Qt::LeftButton : Qt::NoButton); });
}

// A list around this would take the pointer away before anybody could say whose movement it is. So it is kept, and the
// list is scrolled from here.
void LiftableItem::mousePressEvent(QMouseEvent* event) {
    setKeepMouseGrab(true);
    _state = State::Down;
    _start = event->scenePosition();
    Call(this, onDown);
}

void LiftableItem::mouseMoveEvent(QMouseEvent* event) {
    Point from = OnCanvas(_start), to = OnCanvas(event->scenePosition());
    Point way{to.x - from.x, to.y - from.y};
    if (_state == State::Down && std::hypot(way.x, way.y) >= Threshold) {
        // Decided once for each press. Whoever has no onLift can still be tapped, but a longer
        // movement always belongs to the list.
        _state = onLift && Call(this, onLift, way) ? State::Lifted : State::Left;
        _list = _state == State::Left ? ListAround(this) : nullptr;
        if (_list) _listStart = ScrollView(_list).Position();
        _lastWay = way;
        _lastTime = event->timestamp();
    }
    if (_state == State::Left) {
        // The move that chose Left has just set _lastTime, so no time has passed yet and the
        // division is skipped. Later, 12 units in 16 ms give a speed of 750 units a second.
        double seconds = double(event->timestamp() - _lastTime) / 1000;
        if (seconds > 0) _speed = {(way.x - _lastWay.x) / seconds, (way.y - _lastWay.y) / seconds};
        _lastWay = way;
        _lastTime = event->timestamp();
        LeaveToList(way);
    }
    if (_state != State::Lifted) return;
    Call(this, onDrag, to);
    PointAt(DropBoxItem::At(event->scenePosition()));
}

void LiftableItem::LeaveToList(Point way) {
    if (!_list) return;
    ScrollView list(_list);
    // Counted from where the list stood, not from the last step, so nothing adds up. A list at 200
    // goes to 230 when the finger moves up by 30.
    list.MoveTo({_listStart.x - way.x, _listStart.y - way.y});
}

void LiftableItem::PointAt(DropBoxItem* box) {
    if (box == _over) return;
    if (_over) Call(_over, _over->onLeave);
    _over = box;
    if (_over) Call(_over, _over->onEnter);
}

void LiftableItem::mouseReleaseEvent(QMouseEvent* event) {
    // Asked first, since Release sets the state back. A tap therefore hears onUp and then onTap.
    bool wasTapped = _state == State::Down;
    Release(DropBoxItem::At(event->scenePosition()));
    if (wasTapped) Call(this, onTap);
}

// Something else has taken the pointer: a list, or another window.
void LiftableItem::mouseUngrabEvent() { Release(nullptr); }

void LiftableItem::Release(DropBoxItem* box) {
    // Set to Idle before any handler runs, so that a second call, such as from losing the pointer
    // meanwhile, does nothing.
    State state = std::exchange(_state, State::Idle);
    setKeepMouseGrab(false);
    if (_list) QMetaObject::invokeMethod(_list, "flick", Q_ARG(qreal, _speed.x), Q_ARG(qreal, _speed.y));
    _list = nullptr;
    _speed = {};
    if (state == State::Idle || state == State::Left) return;
    if (state == State::Down) return Call(this, onUp, View());
    // onUp may destroy the box; this pointer then becomes null and onDrop is left out. The order
    // is onUp, onDrop, onEnd.
    QPointer<DropBoxItem> target = box;
    _over = nullptr;
    Call(this, onUp, View(target));
    if (target && View(this)) Call(target, target->onDrop, View(this));
    Call(this, onEnd);
}

// Null for an empty view or another kind of item; the setters below then drop their handler.
// Setting one again replaces it.
LiftableItem* Liftable::Parts() const { return qobject_cast<LiftableItem*>(Item()); }

void Liftable::OnDown(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onDown = std::move(handle);
}
void Liftable::OnLift(std::function<bool(Point)> handle) const {
    if (auto* parts = Parts()) parts->onLift = std::move(handle);
}
void Liftable::OnDrag(std::function<void(Point)> handle) const {
    if (auto* parts = Parts()) parts->onDrag = std::move(handle);
}
void Liftable::OnUp(std::function<void(View)> handle) const {
    if (auto* parts = Parts()) parts->onUp = std::move(handle);
}
void Liftable::OnEnd(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onEnd = std::move(handle);
}
void Liftable::OnTap(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onTap = std::move(handle);
}

DropBoxItem* DropBox::Parts() const { return qobject_cast<DropBoxItem*>(Item()); }

void DropBox::OnEnter(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onEnter = std::move(handle);
}
void DropBox::OnLeave(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onLeave = std::move(handle);
}
void DropBox::OnDrop(std::function<void(View)> handle) const {
    if (auto* parts = Parts()) parts->onDrop = std::move(handle);
}

} // namespace engine
