#pragma once

#include "engine/screen/View.h"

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

    // Where it was left, or as large as fits well on the desktop, or of that size in pixels.
    void Open();
    void Open(int width, int height);

    // Frames at the display's rate until the program quits. The next run finds the window where this one left it.
    void Run();

    QQuickItem* Canvas() const;
    Point Size() const; // of the canvas, in units
    Point ToPixels(Point onCanvas) const;
    Point ToCanvas(Point pixels) const;

    // Draws now what would be drawn soon.
    void Draw();
    QImage Picture();

    // After the first picture is on the window.
    void OnFirstPicture(std::function<void()> handle);

    // Keys that nothing on the screen wanted.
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

    // When he last tried all the same, in frame time.
    static double LastRefusal() { return _lastRefusal; }
    static bool Refuses(const QEvent& event);

private:
    static inline int _count = 0;
    static inline double _lastRefusal = 0;
};

// While one of these lives, what the player does waits, and has its effect afterwards, in its order: for a moment that is
// not worth a word.
class InputDelay {
public:
    InputDelay() { ++_count; }
    ~InputDelay() { --_count; }
    InputDelay(const InputDelay&) = delete;
    InputDelay& operator=(const InputDelay&) = delete;

    static bool IsOn() { return _count > 0; }

private:
    static inline int _count = 0;
};

} // namespace engine
