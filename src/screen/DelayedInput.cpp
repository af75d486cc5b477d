#include "screen/DelayedInput.h"

#include "screen/Display.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QStyleHints>
#include <QWindow>

namespace engine {

// Returns true also while earlier events are still kept, so that a later event does not overtake them.
bool DelayedInput::IsDelaying() const { return InputDelay::IsOn() || !_kept.empty(); }

bool DelayedInput::Keep(const QEvent& event) {
    Repeat repeat = RepeatLater(event);
    if (!repeat) return false;
    bool isPress = event.type() == QEvent::MouseButtonPress, isRelease = event.type() == QEvent::MouseButtonRelease;
    if (IsDelaying()) {
        if (isRelease) AddMissingPress(static_cast<const QMouseEvent&>(event));
        _kept.push_back(std::move(repeat));
        return true;
    }
    if (isPress) {
        _press = std::move(repeat);
        _pressedAt = static_cast<const QMouseEvent&>(event).position();
    }
    if (isRelease) _press = nullptr;
    return false;
}

// Returns a function that repeats a click or a key; empty for all other events. It makes a new event, because Qt owns
// the old one.
DelayedInput::Repeat DelayedInput::RepeatLater(const QEvent& event) {
    switch (event.type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::MouseButtonRelease: {
        const auto& mouse = static_cast<const QMouseEvent&>(event);
        return [this, type = event.type(), at = mouse.position(), onScreen = mouse.globalPosition(),
                button = mouse.button(), buttons = mouse.buttons()] {
            QMouseEvent again(type, at, onScreen, button, buttons, Qt::NoModifier);
            QCoreApplication::sendEvent(&_window, &again);
        };
    }
    case QEvent::KeyPress:
    case QEvent::KeyRelease: {
        const auto& pressed = static_cast<const QKeyEvent&>(event);
        return [this, type = event.type(), key = pressed.key(), modifiers = pressed.modifiers(), text = pressed.text(),
                isHeld = pressed.isAutoRepeat()] {
            QKeyEvent again(type, key, modifiers, text, isHeld);
            QCoreApplication::sendEvent(&_window, &again);
        };
    }
    default: return {};
    }
}

// Repeats the press before its delayed release, because a button forgets that it is pressed when a screen opens over
// it. The press of a drag is not repeated.
void DelayedInput::AddMissingPress(const QMouseEvent& release) {
    Repeat press = std::exchange(_press, nullptr);
    bool isClick =
        (release.position() - _pressedAt).manhattanLength() < QGuiApplication::styleHints()->startDragDistance();
    if (press && isClick) _kept.push_back(std::move(press));
}

void DelayedInput::RepeatAll() {
    bool isOver = !InputDelay::IsOn() && !_kept.empty();
    if (!std::exchange(_wasOver, isOver) || !isOver) return;
    for (const Repeat& repeat : std::exchange(_kept, {})) repeat();
}

std::unique_ptr<QMouseEvent> DelayedInput::MouseForTouch(const QEvent& event) {
    QEvent::Type type = QEvent::None;
    switch (event.type()) {
    case QEvent::TouchBegin:
        type = QEvent::MouseButtonPress;
        _isTouchMouse = IsDelaying();
        break;
    case QEvent::TouchUpdate: type = QEvent::MouseMove; break;
    case QEvent::TouchEnd:
    case QEvent::TouchCancel: type = QEvent::MouseButtonRelease; break;
    default: return nullptr;
    }
    if (!_isTouchMouse) return nullptr;
    const auto& points = static_cast<const QTouchEvent&>(event).points();
    bool isOutside = event.type() == QEvent::TouchCancel || points.isEmpty(); // a release outside clicks nothing
    QPointF at = isOutside ? QPointF(-1, -1) : points.front().position();
    return std::make_unique<QMouseEvent>(
        type, at, _window.mapToGlobal(at), type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton,
        type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton, Qt::NoModifier);
}

} // namespace engine
