/*
 * Tells taps, drags and scrolling apart on one item. A press is Down until the pointer has moved
 * by Threshold; onLift then decides once whether the item is Lifted, and gets onDrag and onDrop,
 * or Left, and the movement scrolls the list around it. Release returns to Idle from any state.
 * Liftable is the handle through which other code sets these handlers.
 */
#include "screen/items/DragItems.h"

#include "engine/Log.h"
#include "screen/Controls.h"
#include "screen/Display.h"

namespace engine {

namespace {

constexpr double Threshold = 10; // units that the pointer may move during a tap

// Calls a handler, unless an earlier handler has deleted the item.
template <class Result, class... Params, class... Args>
Result Call(QQuickItem* owner, std::function<Result(Params...)> handle, Args&&... args) {
    try {
        if (handle && View(owner)) return handle(std::forward<Args>(args)...);
    } catch (const std::exception& error) {
        LogError("A handler of a drag failed: {}", error.what());
    }
    return Result();
}

// Finds the nearest item around this one that can be flicked, by the name of a method, so that it
// need not know the class. Null if there is none.
QQuickItem* ListAround(QQuickItem* item) {
    while ((item = item->parentItem()))
        if (item->metaObject()->indexOfMethod("cancelFlick()") >= 0) return item;
    return nullptr;
}

Point OnCanvas(QPointF scenePoint) { return Display::Instance().ToCanvas({scenePoint.x(), scenePoint.y()}); }

} // namespace

LiftableItem::LiftableItem(QQuickItem* parent) : QQuickItem(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setActiveFocusOnTab(true);
    connect(this, &LiftableItem::liftableChanged, this, [this] {
        setAcceptedMouseButtons(_liftable ? Qt::LeftButton : Qt::NoButton);
        setActiveFocusOnTab(_liftable);
    });
}

// Keeps the mouse, because a list around this would take it before onLift can decide who gets the movement. When the
// list gets it, LeaveToList scrolls the list.
void LiftableItem::mousePressEvent(QMouseEvent* event) {
    setKeepMouseGrab(true);
    _state = State::Down;
    _start = event->scenePosition();
}

void LiftableItem::mouseMoveEvent(QMouseEvent* event) {
    Point from = OnCanvas(_start), to = OnCanvas(event->scenePosition());
    // The whole way since the press, not the last step. It is measured in the scene, so it stays
    // right when the item itself moves. 6 units across and 8 down make 10, which is enough to end
    // a tap.
    Point way{to.x - from.x, to.y - from.y};
    if (_state == State::Down && std::hypot(way.x, way.y) >= Threshold) {
        _state = onLift && Call(this, onLift, way) ? State::Lifted : State::Left;
        _list = _state == State::Left ? ListAround(this) : nullptr;
        if (_list) _listStart = ScrollView(_list).Position();
        _lastWay = way;
        _lastTime = event->timestamp();
    }
    if (_state == State::Left) {
        double seconds = double(event->timestamp() - _lastTime) / 1000;
        // The speed of the last step, for the flick on release: 8 units in 16 milliseconds are 500
        // a second. Events with the same time keep the earlier speed, as there is nothing to
        // divide by.
        if (seconds > 0) _speed = {(way.x - _lastWay.x) / seconds, (way.y - _lastWay.y) / seconds};
        _lastWay = way;
        _lastTime = event->timestamp();
        LeaveToList(way);
    }
    if (_state == State::Lifted) Call(this, onDrag, to);
}

void LiftableItem::LeaveToList(Point way) {
    if (!_list) return;
    ScrollView list(_list);
    // The content follows the pointer: from a start at 200, a movement of 50 upwards scrolls to
    // 250.
    list.MoveTo({_listStart.x - way.x, _listStart.y - way.y});
}

void LiftableItem::mouseReleaseEvent(QMouseEvent* event) {
    bool wasTapped = _state == State::Down;
    // Release resets the state, so the tap is noted before it and reported after it.
    Release(OnCanvas(event->scenePosition()));
    if (wasTapped) tap();
}

void LiftableItem::Release(std::optional<Point> at) {
    // The state is reset before any handler runs, so a second Release from within onDrop does not
    // drop again. The drop comes last, since its handler may delete the item.
    State state = std::exchange(_state, State::Idle);
    setKeepMouseGrab(false);
    if (_list) QMetaObject::invokeMethod(_list, "flick", Q_ARG(qreal, _speed.x), Q_ARG(qreal, _speed.y));
    _list = nullptr;
    _speed = {};
    if (state == State::Lifted) Call(this, onDrop, at);
}

void LiftableItem::tap() { Call(this, onTap); }

void LiftableItem::keyPressEvent(QKeyEvent* event) {
    static const std::map<int, Key> keys = {{Qt::Key_Left, Key::Left},   {Qt::Key_Right, Key::Right},
                                            {Qt::Key_Up, Key::Up},       {Qt::Key_Down, Key::Down},
                                            {Qt::Key_Space, Key::Space}, {Qt::Key_Return, Key::Enter},
                                            {Qt::Key_Enter, Key::Enter}, {Qt::Key_Escape, Key::Escape}};
    auto key = keys.find(event->key());
    // A key that is unknown or that the handler refuses stays unaccepted, and Qt offers it to the
    // parent item.
    event->setAccepted(key != keys.end() && Call(this, onKey, key->second));
}

// Null when there is no item or it is of another class. The methods below then do nothing.
LiftableItem* Liftable::Parts() const { return qobject_cast<LiftableItem*>(Item()); }

void Liftable::OnLift(std::function<bool(Point)> handle) const {
    if (auto* parts = Parts()) parts->onLift = std::move(handle);
}
void Liftable::OnDrag(std::function<void(Point)> handle) const {
    if (auto* parts = Parts()) parts->onDrag = std::move(handle);
}
void Liftable::OnTap(std::function<void()> handle) const {
    if (auto* parts = Parts()) parts->onTap = std::move(handle);
}

void Liftable::OnDrop(std::function<void(std::optional<Point>)> handle) const {
    if (auto* parts = Parts()) parts->onDrop = std::move(handle);
}
void Liftable::OnKey(std::function<bool(Key)> handle) const {
    if (auto* parts = Parts()) parts->onKey = std::move(handle);
}
void Liftable::Focus() const {
    if (auto* parts = Parts()) parts->forceActiveFocus(Qt::TabFocusReason);
}

} // namespace engine
