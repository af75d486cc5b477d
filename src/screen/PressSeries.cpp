#include "screen/PressSeries.h"

#include "screen/Display.h"
#include "screen/items/ButtonItem.h"

#include <QKeyEvent>
#include <algorithm>
#include <utility>

namespace engine {

void PressSeries::Add(const QEvent& event) {
    constexpr double Near = 24; // pixels
    const auto& points =
        event.isPointerEvent() ? static_cast<const QPointerEvent&>(event).points() : QList<QEventPoint>();
    QPointF place = points.isEmpty() ? _place : points.front().position();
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
    _pause = now - std::exchange(_last, now);
    // A busy computer hears of a press late, but the desktop has noted when it came.
    quint64 time = static_cast<const QInputEvent&>(event).timestamp();
    if (time != 0) _pause = std::min(_pause, double(time - std::exchange(_desktopTime, time)) / 1000);
    if (!isSameKey || !isNear || _pause >= Pause) _taken = Never;
}

// What only leads on stays quick: closing a page, going from one result to the next, and then beginning the next turn.
// Other buttons that lead on or back take a press after a glance at them. Whoever presses another button for three
// seconds means it.
bool PressSeries::IsFor(const ButtonItem& button) {
    double now = InputDelay::PlayerTime();
    bool isFirst = now - _taken >= Longest;
    bool onlyLeadsOn = button.OnlyLeadsOn() || (_leads && button.Repeats()) || _key == Qt::Key_Escape;
    bool leadsOnOrBack = (button.LeadsOn() && !button.IsBinding()) || button.TakesKey(Qt::Key_Escape);
    double look = onlyLeadsOn ? 0 : leadsOnOrBack ? Glance : Pause; // how long he must have seen it
    if (!isFirst && _button != &button && _pause < look) return false;
    _taken = now;
    _button = &button;
    _leads = button.LeadsOn() && (isFirst || _leads);
    return true;
}

void PressSeries::OpenScreen(const QQuickItem& screen) {
    if (_button && screen.isAncestorOf(_button)) _button = nullptr;
}

} // namespace engine
