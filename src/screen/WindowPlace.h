#pragma once

#include <QRect>
#include <QTimer>

class QWindow;

namespace engine {

// Puts a window where the player left it in the last run, also when it filled the screen, or else makes it as large as
// fits well on the desktop. From then on it saves the window's place whenever that has changed: at the end Qt hides the
// window before anybody can ask for its place.
class WindowPlace {
public:
    explicit WindowPlace(QWindow& window);

    // A maximised window is maximised again after the full screen.
    void ToggleFullScreen();

private:
    void Restore();
    void Save();

    QWindow& _window;
    QRect _area;               // of the window without its frame, while it does not fill the screen
    bool _isMaximized = false; // some desktops forget it while the window has the full screen
    QTimer _rest;
};

} // namespace engine
