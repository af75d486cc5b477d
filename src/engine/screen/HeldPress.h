#pragma once

#include <QPointer>

namespace engine {

class ButtonItem;

// A finger or a key that stays down on a button that leads on. After a moment it presses whatever leads on next, from
// screen to screen, until it is lifted: ScreenFrame finds that button.
class HeldPress {
public:
    // A click of the mouse comes with its release: held down it comes after that moment, on the button that it began on.
    static void BeginByMouse(ButtonItem* button);
    static void BeginByKey() { BeginByMouse(nullptr); }
    static void End() { _since = Nothing; }

    static bool IsOn(); // he means it
    static ButtonItem* TakeFirst();

private:
    static constexpr double Nothing = -1;
    static inline double _since = Nothing;
    static inline QPointer<QObject> _first;
};

} // namespace engine
