#pragma once

#include <QPointer>

namespace engine {

class ButtonItem;

// A mouse button or key that the player holds down on a button that leads on. After half a second it presses the next
// button that leads on, from screen to screen, until it is released. A press of one turn still goes through the results
// that are left, so that the player need not guess how long to hold it; one of several turns stops at once. ScreenFrame
// finds those buttons.
class HeldPress {
public:
    // A mouse click counts when it is released. Held down, it counts after half a second, on the button where it began.
    static void BeginByMouse(ButtonItem* button) { Begin(button); }
    static void BeginByKey() { Begin(nullptr); }
    static void Release();
    static void TakeReleaseBack(); // the key was only repeated
    static void End() { _since = _released = _heldSince = Nothing; }

    static bool IsOn();                               // held for at least half a second
    static bool PassesResults();                      // it was on, and its results are not all over
    static void HasPassed();                          // a result after the release: more may follow
    static void BeginTurn() { _isFirstTurn = false; } // another one, by the same press
    static double Since() { return _since; }
    static ButtonItem* TakeMouseButton(); // the button where a mouse press began; null after the first call

private:
    static void Begin(ButtonItem* mouseButton);

    static constexpr double Nothing = -1;
    static inline double _since = Nothing, _released = Nothing;
    static inline double _heldSince = Nothing; // until the last release
    static inline bool _isFirstTurn = true;
    static inline QPointer<QObject> _mouseButton;
};

} // namespace engine
