/*
 * Declares a Qt Quick item, known to QML as Liftable, that exposes taps, lifts, drags, drops and
 * keys as public std::function members rather than signals. A private State lives on between the
 * separate mouse events. A lost mouse grab goes to Release without a place.
 */
#pragma once

#include "screen/Drag.h"

#include <QQuickItem>

namespace engine {

class LiftableItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Liftable)
    Q_PROPERTY(bool liftable MEMBER _liftable NOTIFY liftableChanged)

public:
    explicit LiftableItem(QQuickItem* parent = nullptr);

    Q_INVOKABLE void tap();

    std::function<void()> onTap;
    std::function<bool(Point)> onLift;
    std::function<void(Point)> onDrag;
    std::function<void(std::optional<Point>)> onDrop;
    std::function<bool(Key)> onKey;

Q_SIGNALS:
    void liftableChanged();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    // Qt calls this when the item loses the mouse grab; the empty optional stands for no point.
    void mouseUngrabEvent() override { Release({}); }
    void keyPressEvent(QKeyEvent* event) override;

private:
    enum class State { Idle, Down, Lifted, Left };
    void Release(std::optional<Point> at);
    void LeaveToList(Point way);

    bool _liftable = true;
    State _state = State::Idle;
    QPointF _start;

    // The list around it, while that is being scrolled.
    QPointer<QQuickItem> _list;
    Point _listStart, _speed, _lastWay;
    quint64 _lastTime = 0;
};

} // namespace engine
