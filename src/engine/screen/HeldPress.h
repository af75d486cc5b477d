#pragma once

#include <QPointer>

namespace engine {

class ButtonItem;

// A mouse button or key that the player holds down on a button that leads on. After half a second it presses the next
// button that leads on, from screen to screen, until it is released. ScreenFrame finds that button.
class HeldPress {
public:
    // A mouse click counts when it is released. Held down, it counts after half a second, on the button where it began.
    static void BeginByMouse(ButtonItem* button) { Begin(button); }
    static void BeginByKey() { Begin(nullptr); }
    static void End() { _since = Nothing; }

    static bool IsOn(); // held for at least half a second
    static double Since() { return _since; }
    static ButtonItem* TakeMouseButton(); // the button where a mouse press began; null after the first call

private:
    static void Begin(ButtonItem* mouseButton);

    static constexpr double Nothing = -1;
    static inline double _since = Nothing;
    static inline QPointer<QObject> _mouseButton;
};

} // namespace engine
