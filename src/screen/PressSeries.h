#pragma once

#include <QPointF>
#include <QPointer>

class QEvent;
class QQuickItem;

namespace engine {

class ButtonItem;

// Presses that follow one another at once, with one key or at one place, are meant for the button that the first one has
// hit. Another button that appears there takes none until the player pauses, so that nobody buys, signs or plays
// anything by pressing once too often.
class PressSeries {
public:
    // Seconds between two presses after which the player has seen a button that leads on or back, and any other one; and
    // how long he presses at most before he means a new button anyway.
    static constexpr double Glance = 0.3, Pause = 0.37, Longest = 3;

    // Gets everything that the player does in the window. The time of an InputDelay does not count: he still sees the same
    // buttons then.
    static void Add(const QEvent& event);

    // Whether the button may take the latest press. If so, those that follow are meant for it.
    static bool IsFor(const ButtonItem& button);

    // Whether the player has pressed twice so fast that he cannot have seen what the first press has changed.
    static bool IsQuick() { return _pause < Glance; }

    static void OpenScreen(const QQuickItem& screen); // its buttons now ask something else
    static void End() { _taken = Never; }

private:
    static constexpr double Never = -1e9;
    static inline double _last = Never;     // press, in the player's time
    static inline double _pause = 0;        // between the last two
    static inline quint64 _desktopTime = 0; // of the last one, in milliseconds
    static inline double _taken = Never;    // the last one that a button took in this series
    static inline QPointer<const QQuickItem> _button;
    static inline bool _leads = false; // all buttons of this series lead on
    static inline int _key = 0;        // 0 for the mouse
    static inline QPointF _place;
};

} // namespace engine
