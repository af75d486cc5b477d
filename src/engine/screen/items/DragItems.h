/*
 * The items behind the layouts' DropBox and Liftable. A LiftableItem follows the pointer from
 * press to release and calls its own handlers and those of the box beneath; a DropBoxItem only
 * says whether it is open and keeps its handlers.
 */
#pragma once

#include "engine/screen/Drag.h"

#include <QQuickItem>

namespace engine {

class DropBoxItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropBox)
    Q_PROPERTY(bool dropBox MEMBER _isOpen)

public:
    explicit DropBoxItem(QQuickItem* parent = nullptr);
    ~DropBoxItem() override;

    // The uppermost one there.
    static DropBoxItem* At(QPointF scenePoint);

    std::function<void()> onEnter, onLeave;
    std::function<void(View)> onDrop;

private:
    // A closed box is passed over by At(), so one beneath it can be found.
    bool _isOpen = true;
};

class LiftableItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Liftable)
    Q_PROPERTY(bool liftable MEMBER _liftable NOTIFY liftableChanged)

public:
    explicit LiftableItem(QQuickItem* parent = nullptr);

    std::function<void()> onDown, onEnd, onTap;
    // Gets the way moved so far; true lifts the item, false leaves the movement to the list.
    std::function<bool(Point)> onLift;
    std::function<void(Point)> onDrag;
    // Gets the box beneath, or an empty view when there is none or nothing was lifted.
    std::function<void(View)> onUp;

Q_SIGNALS:
    void liftableChanged();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

private:
    enum class State { Idle, Down, Lifted, Left };
    void PointAt(DropBoxItem* box);
    void Release(DropBoxItem* box);
    void LeaveToList(Point way);

    bool _liftable = true;
    State _state = State::Idle;
    QPointF _start;
    QPointer<DropBoxItem> _over;

    // The list around it, while that is being scrolled.
    QPointer<QQuickItem> _list;
    // All in canvas units; _speed is per second and goes to the list as a flick at the end.
    Point _listStart, _speed, _lastWay;
    quint64 _lastTime = 0;
};

} // namespace engine
