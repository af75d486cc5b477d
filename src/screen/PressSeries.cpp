#include "screen/PressSeries.h"

#include "screen/Display.h"
#include "screen/items/ButtonItem.h"

#include <QKeyEvent>
#include <utility>

namespace engine {

void PressSeries::Add(const QEvent& event) {
    constexpr double Pause = 0.65; // seconds; a window that rests hears of a press up to 0.1 late
    constexpr double Near = 24;    // pixels
    const auto& points =
        event.isPointerEvent() ? static_cast<const QPointerEvent&>(event).points() : QList<QEventPoint>();
    QPointF place = points.isEmpty() ? _place : points.front().scenePosition();
    bool isNear = (place - _place).manhattanLength() < Near;
    int key = 0;
    switch (event.type()) {
    case QEvent::KeyPress:
        if (static_cast<const QKeyEvent&>(event).isAutoRepeat()) return;
        key = static_cast<const QKeyEvent&>(event).key();
        break;
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin: _place = place; break;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd:
        if (!isNear) End(); // he has pulled a list, so other buttons are there now
        return;
    case QEvent::Wheel: return End();
    default: return;
    }
    double now = InputDelay::PlayerTime();
    bool isSameKey = std::exchange(_key, key) == key;
    bool isAtOnce = now - std::exchange(_last, now) < Pause;
    if (!isSameKey || !isNear || !isAtOnce) _taken = Never;
}

// What only leads on stays quick: closing a page, going from one result to the next, and then beginning the next turn.
// Whoever presses another button for three seconds means it.
bool PressSeries::IsFor(const ButtonItem& button) {
    constexpr double Longest = 3;
    double now = InputDelay::PlayerTime();
    bool isFirst = now - _taken >= Longest;
    bool onlyLeadsOn = button.OnlyLeadsOn() || (_leads && button.Repeats()) || _key == Qt::Key_Escape;
    if (!isFirst && _button != &button && !onlyLeadsOn) return false;
    _taken = now;
    _button = &button;
    _leads = button.LeadsOn() && (isFirst || _leads);
    return true;
}

void PressSeries::OpenScreen(const QQuickItem& screen) {
    if (_button && screen.isAncestorOf(_button)) _button = nullptr;
}

} // namespace engine
