#pragma once

#include "engine/Frame.h"

#include <QPointF>

#include <functional>
#include <memory>
#include <vector>

class QEvent;
class QMouseEvent;
class QWindow;

namespace engine {

// Keeps the clicks and keys that a window gets while an InputDelay lives. One frame after the delay it repeats them in
// their order: by then the screen below has the focus again.
class DelayedInput {
public:
    explicit DelayedInput(QWindow& window) : _window(window) {}

    // Returns true when it keeps the event; the window must ignore it then.
    bool Keep(const QEvent& event);

    // Returns the mouse event that the window must handle in place of a touch that began during a delay; else null. Qt
    // cannot repeat a touch once the finger has left the screen.
    std::unique_ptr<QMouseEvent> MouseForTouch(const QEvent& event);

private:
    using Repeat = std::function<void()>;
    bool IsDelaying() const;
    Repeat RepeatLater(const QEvent& event);
    void AddMissingPress(const QMouseEvent& release);
    void RepeatAll();

    QWindow& _window;
    std::vector<Repeat> _kept;
    Repeat _press; // of the click that has begun but not ended
    QPointF _pressedAt;
    bool _isTouchMouse = false, _wasOver = false;
    FrameHook _input{Phase::Input, [this] { RepeatAll(); }};
};

} // namespace engine
