#pragma once

#include "engine/Clock.h"
#include "screen/View.h"

class QEvent;
class QImage;

namespace engine {

// The window on the desktop. In it lies the canvas: 720 units wide and as high as the window allows, never flatter
// than 3:2. Whatever the window's size, screens are laid out in these units.
class Display {
public:
    static constexpr double Width = 720, FlattestAspect = 1.5;

    Display();
    ~Display();
    static Display& Instance();

    // Opens the window where the player left it, or as large as fits well on the desktop, and remembers its place for
    // the next start; or opens it with a size in pixels.
    void Open();
    void Open(int width, int height);

    // Runs frames at the display's rate until the program quits.
    void Run();

    // The frame time at this moment, also between two frames: a window that rests has only ten a second.
    static double Now();

    // Seconds since the player last moved the mouse or pressed something; 0 while input is locked or delayed, because he
    // waits for the game then.
    static double IdleTime();

    // Seconds since he last pressed the mouse, the screen or a key.
    static double TimeSincePress();

    // True while the player uses another program's window, which may cover this one: no desktop tells that for sure.
    // False while he moves the mouse over this one.
    static bool IsInBackground();

    QQuickItem* Canvas() const;
    Point Size() const; // of the canvas, in units
    Point ToPixels(Point onCanvas) const;
    Point ToCanvas(Point pixels) const;

    // Draws at once instead of at the window's next update.
    void Draw();
    QImage Picture();

    // Calls once, after the window has shown its first picture.
    void OnFirstPicture(std::function<void()> handle);

    // Gets the player's wish to close the window. The window stays open unless `handle` ends the program; without one,
    // the program ends. When the program or the desktop's session ends, nobody is asked.
    void OnClose(std::function<void()> handle);

    // Gets the keys that no item with the focus has taken.
    void OnKey(std::function<void(int key, bool isHeld)> handle);

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

// While one of these lives, no touch, click or key has an effect.
class InputLock {
public:
    InputLock() { ++_count; }
    ~InputLock() { --_count; }
    InputLock(const InputLock&) = delete;
    InputLock& operator=(const InputLock&) = delete;

    static bool IsOn() { return _count > 0; }

    // When a press of the player was last refused, in frame time.
    static double LastRefusal() { return _lastRefusal; }
    static bool Refuses(const QEvent& event);

private:
    static inline int _count = 0;
    static inline double _lastRefusal = 0;
};

// While one of these lives, clicks and keys wait; afterwards they take effect in their order. For waits that are too
// short for a message.
class InputDelay {
public:
    InputDelay() {
        if (_count++ == 0) _since = Display::Now();
    }
    ~InputDelay() {
        if (--_count == 0) _past += Display::Now() - _since;
    }
    InputDelay(const InputDelay&) = delete;
    InputDelay& operator=(const InputDelay&) = delete;

    static bool IsOn() { return _count > 0; }

    // The time without all delays: it stands still while one lives.
    static double PlayerTime() { return (IsOn() ? _since : Display::Now()) - _past; }

private:
    static inline int _count = 0;
    static inline double _since = 0, _past = 0; // seconds
};

} // namespace engine
