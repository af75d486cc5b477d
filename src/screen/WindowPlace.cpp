/*
 * Keeps a window's place in the settings as one line of text. The constructor restores it and then
 * listens to the window; each change restarts a timer, and Save runs once the window has rested.
 * _area holds the last place that did not fill the screen, so a window that is saved while
 * maximised still knows its smaller size.
 */
#include "screen/WindowPlace.h"

#include "engine/Settings.h"
#include "screen/Display.h"

#include <QGuiApplication>
#include <QScreen>
#include <QWindow>

#include <cstdio>

namespace engine {

namespace {

constexpr std::string_view Key = "window"; // "x y width height states"
constexpr Qt::WindowStates FillsScreen = Qt::WindowMaximized | Qt::WindowFullScreen;
constexpr int RestBeforeSave = 150; // milliseconds: a window is resized before it says that it is maximised
constexpr int RoomForBars = 70;     // pixels for the desktop's panel and the window's frame
constexpr double UsualAspect = 2.0;
constexpr double ReadableWidth = 460; // pixels; small letters are 14 pixels high then

// On a low screen the window is wider than usual, because its letters grow with its width.
QSize UsualSize(const QScreen& screen) {
    // With 1040 of 1080 pixels available, the height is min(936, 1010) = 936. The width must then
    // be at least 936 / 2 = 468, which is more than the readable 460, so the window becomes 468 x
    // 936.
    QSize room = screen.availableSize();
    double height = std::min(room.height() * 0.9, double(screen.size().height() - RoomForBars));
    double width = std::clamp(ReadableWidth, height / UsualAspect, height / Display::FlattestAspect);
    return QSize(std::min(int(width), room.width()), int(height));
}

} // namespace

WindowPlace::WindowPlace(QWindow& window) : _window(window) {
    // Comes before the connections, so that the changes made right here do not start the timer.
    Restore();
    _rest.setSingleShot(true);
    _rest.setInterval(RestBeforeSave);
    _rest.callOnTimeout([this] { Save(); });
    auto wait = [this] { _rest.start(); };
    QObject::connect(&window, &QWindow::xChanged, &_rest, wait);
    QObject::connect(&window, &QWindow::yChanged, &_rest, wait);
    QObject::connect(&window, &QWindow::widthChanged, &_rest, wait);
    QObject::connect(&window, &QWindow::heightChanged, &_rest, wait);
    QObject::connect(&window, &QWindow::windowStateChanged, &_rest, wait);
}

void WindowPlace::Restore() {
    int x = 0, y = 0, width = 0, height = 0, states = 0;
    // Numbers that are missing from the text stay 0. Without a saved place the area is therefore
    // invalid, and the usual size is taken.
    std::sscanf(Settings::GetText(Key).c_str(), "%d %d %d %d %d", &x, &y, &width, &height, &states);
    _area = {x, y, width, height};
    const QScreen* screen = QGuiApplication::screenAt(_area.center());
    if (!screen) screen = QGuiApplication::primaryScreen();
    QRect room = screen->availableGeometry();
    QSize size = _area.size();
    // True only if the size lies between the window's minimum and the room on the screen. The
    // clamps below rely on it: a window wider than the room would put their upper limit below the
    // lower one.
    if (_area.isValid() && size == size.boundedTo(room.size()).expandedTo(_window.minimumSize())) {
        // In a room from 0 to 1920, a window 500 wide that was saved at x = 1800 moves to 1420.
        _area.moveLeft(std::clamp(x, room.left(), room.left() + room.width() - width));
        _area.moveTop(std::clamp(y, room.top(), room.top() + room.height() - height));
        _window.setPosition(_area.topLeft());
    } else _area.setSize(UsualSize(*screen));
    _window.resize(_area.size());
    _isMaximized = states & Qt::WindowMaximized;
    _window.setWindowStates(Qt::WindowStates::fromInt(states) & FillsScreen);
}

void WindowPlace::ToggleFullScreen() {
    Qt::WindowStates states = _window.windowStates();
    bool isFull = states & Qt::WindowFullScreen;
    if (!isFull) _isMaximized = states & Qt::WindowMaximized;
    _window.setWindowStates((states ^ Qt::WindowFullScreen).setFlag(Qt::WindowMaximized, _isMaximized));
}

void WindowPlace::Save() {
    Qt::WindowStates states = _window.windowStates();
    if (!_window.isVisible() || states & Qt::WindowMinimized) return;
    // A maximised or full window must not overwrite the area, or it would have no smaller size to
    // return to.
    if (!(states & FillsScreen)) _area = _window.geometry();
    if (states & Qt::WindowFullScreen) states.setFlag(Qt::WindowMaximized, _isMaximized);
    else _isMaximized = states & Qt::WindowMaximized;
    Settings::SetText(Key, fmt::format("{} {} {} {} {}", _area.x(), _area.y(), _area.width(), _area.height(),
                                       (states & FillsScreen).toInt()));
}

} // namespace engine
