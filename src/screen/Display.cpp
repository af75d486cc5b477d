#include "screen/Display.h"

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Log.h"
#include "framework/Services.h"
#include "screen/DelayedInput.h"
#include "screen/Globalization.h"
#include "screen/HeldPress.h"
#include "screen/KeyRepeats.h"
#include "screen/KeySteps.h"
#include "screen/LayoutFiles.h"
#include "screen/Node.h"
#include "screen/PressSeries.h"
#include "screen/UnfinishedLetters.h"
#include "screen/WindowPlace.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Pictures.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QIcon>
#include <QKeyEvent>
#include <QQuickItem>
#include <QQuickWindow>
#include <QScopedValueRollback>
#include <QScreen>
#include <QTimer>
#include <QTranslator>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <optional>
#include <stdexcept>
#include <thread>
#include <utility>

namespace engine {

namespace {

// Seconds that a frame lasts at most, so that nothing jumps after the whole program has paused. On a slow machine the
// release of a button is handled some frames late: these must not last so long that a click counts as a held press.
constexpr double LongestFrame = 0.12;
constexpr double Attention = 2; // seconds after an input for which the player surely looks at the window
constexpr int ResizeRest = 150, RestingFrame = 100;           // milliseconds
constexpr QSize SmallestWindow{180, 270}, IconSize{128, 128}; // a screen with large letters may be 360 pixels high

std::atomic<Display*> instance = nullptr;
double lastInput = 0; // in frame time
double lastPress = 0;
QElapsedTimer sinceFrame;   // invalid while a frame is computed
bool isOtherActive = false; // the player has left this program's window for another one

double TimeSinceFrame() {
    return sinceFrame.isValid() ? std::min(double(sinceFrame.nsecsElapsed()) / 1e9, LongestFrame) : 0;
}

// Qt's messages begin like this when the desktop has crashed or the player has logged out. There are two for X11: one
// when Qt reads, the other when it writes.
bool SaysThatTheDesktopIsGone(const QString& text) {
    constexpr const char* beginnings[] = {"The X11 connection broke (error ",
                                          "The X11 connection broke: ", "The Wayland connection broke. ",
                                          "The Wayland connection experienced a fatal error: "};
    return std::ranges::any_of(beginnings, [&](const char* beginning) { return text.startsWith(beginning); });
}

// After such a message Qt ends the program where it stands, so this ends the services first, which saves what is not
// saved yet. While they end, the message may come again. Wayland's own threads write it too: they have to wait, because
// the services end on the main thread.
void EndWithDesktop() {
    constexpr std::chrono::milliseconds Moment{10};
    if (IsMainThread()) {
        static bool isEnding = false;
        if (!std::exchange(isEnding, true)) Tavo::EndServices();
        std::_Exit(EXIT_FAILURE);
    }
    if (instance) QMetaObject::invokeMethod(qGuiApp, EndWithDesktop, Qt::QueuedConnection);
    while (instance) std::this_thread::sleep_for(Moment);
}

// Writes Qt's messages to the game's log, except for harmless ones: a font without rules for its script, a desktop
// without sound, a locale that the system lacks, a portrait that its service does not have.
void LogQt(QtMsgType type, const QMessageLogContext&, const QString& text) {
    for (const char* harmless : {"OpenType support missing", "PulseAudioService", "QStandardPaths: XDG_RUNTIME_DIR",
                                 "Detected locale", "no such picture"})
        if (text.contains(harmless)) return;
    if (type == QtCriticalMsg || type == QtFatalMsg) LogError("{}", text.toStdString());
    else if (type == QtWarningMsg) LogWarning("{}", text.toStdString());
    if (SaysThatTheDesktopIsGone(text)) EndWithDesktop();
}

// Lifting the finger releases a held press. Whatever the player presses next ends it, and so does another window.
void UpdateHeldPress(const QEvent& event) {
    switch (event.type()) {
    case QEvent::KeyRelease:
        if (!static_cast<const QKeyEvent&>(event).isAutoRepeat()) HeldPress::Release();
        break;
    case QEvent::KeyPress:
        if (!static_cast<const QKeyEvent&>(event).isAutoRepeat()) HeldPress::End();
        break;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd: HeldPress::Release(); break;
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
    case QEvent::TouchCancel:
    case QEvent::FocusOut: HeldPress::End(); break;
    default: break;
    }
}

// When the desktop's session ends, Qt tells the application before it closes the window. Nobody may be asked then.
class GameApplication : public QGuiApplication {
public:
    using QGuiApplication::QGuiApplication;

protected:
    bool event(QEvent* event) override {
        if (event->type() == QEvent::Quit) Application::Quit();
        return QGuiApplication::event(event);
    }
};

class GameWindow : public QQuickWindow {
public:
    std::function<void(int key, bool isHeld)> onKey;
    bool hasKeys = false; // the player has last used the keyboard, not the mouse
    std::function<void()> onInput, onFullScreenKey, onClose;

    void ComeToFront() {
        setWindowStates(windowStates() & ~Qt::WindowMinimized);
        raise();
        requestActivate();
    }

protected:
    // Some input methods send keys to the text field itself. The window handles them like all others, or Enter and Escape
    // would do nothing there.
    bool eventFilter(QObject* field, QEvent* event) override {
        if (event->type() == QEvent::InputMethod)
            return _letters.AreSentAgain(static_cast<const QInputMethodEvent&>(*event));
        bool isKey = event->type() == QEvent::KeyPress || event->type() == QEvent::KeyRelease;
        if (!isKey || _isHandling || field != activeFocusItem()) return false;
        this->event(event);
        return true;
    }

    bool event(QEvent* event) override {
        const QScopedValueRollback handling(_isHandling, true);
        if (event->isInputEvent()) {
            lastInput = Clock::Time();
            if (onInput) onInput();
        }
        if (auto key = _repeats.Corrected(*event)) {
            if (key->isAutoRepeat()) HeldPress::TakeReleaseBack();
            return this->event(key.get());
        }
        UpdateHeldPress(*event);
        PressSeries::Add(*event);
        if (InputLock::Refuses(*event)) return true;
        if (auto mouse = _delayed.MouseForTouch(*event)) return this->event(mouse.get());
        if (_delayed.Keep(*event)) return true;
        bool isTouch = event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin;
        if (isTouch || event->type() == QEvent::KeyPress) {
            hasKeys = !isTouch;
            lastPress = Clock::Time();
        }
        if (isTouch) _letters.Take(activeFocusItem());
        if (event->type() == QEvent::Close && !MayClose()) {
            event->ignore();
            return true;
        }
        return QQuickWindow::event(event);
    }

    void keyPressEvent(QKeyEvent* event) override {
        event->ignore(); // until something that has the focus takes it
        bool isTab = event->key() == Qt::Key_Tab || event->key() == Qt::Key_Backtab;
        // Qt's order of Tab mixes up the rows of lists; MoveFocus has its own
        if (!isTab) QQuickWindow::keyPressEvent(event);
        if (event->isAccepted()) return;
        bool isFullScreenKey = event->key() == Qt::Key_F11;
        if (isFullScreenKey && onFullScreenKey && !event->isAutoRepeat()) onFullScreenKey();
        if (isFullScreenKey || !onKey) return;
        const QQuickItem* before = activeFocusItem();
        onKey(event->key(), event->isAutoRepeat());
        const QQuickItem* focus = activeFocusItem();
        bool isLetter =
            event->key() == Qt::Key_Backspace || (!event->text().isEmpty() && event->text().front().isPrint());
        if (isLetter && focus && focus != before && focus->inherits("QQuickTextInput"))
            QQuickWindow::keyPressEvent(event);
    }

private:
    // Shows the window when it stays open, because the player may have to answer a question and have minimised it.
    bool MayClose() {
        if (!onClose) Application::Quit();
        else if (!Application::IsQuitting()) onClose();
        if (!Application::IsQuitting()) ComeToFront();
        return Application::IsQuitting();
    }

    bool _isHandling = false; // an event that it has got
    UnfinishedLetters _letters;
    KeyRepeats _repeats;
    DelayedInput _delayed{*this};
};

} // namespace

struct Display::Parts {
    Parts() {
        canvas->setTransformOrigin(QQuickItem::TopLeft);
        window->setColor(palette::nightBlue); // seen between two modes, while no screen is open
        window->setTitle(ToQt(Application::ProductName));
        window->setIcon(QIcon(QPixmap::fromImage(pictures::Paint("Sprites/Mark/ball", IconSize))));
        window->setMinimumSize(SmallestWindow);
        sharpen.setSingleShot(true);
        sharpen.setInterval(ResizeRest);
        QObject::connect(&sharpen, &QTimer::timeout, canvas, [this] { Sharpen(); });
        QObject::connect(window.get(), &QQuickWindow::activeFocusItemChanged, canvas, [this] {
            if (QQuickItem* item = window->activeFocusItem()) item->installEventFilter(window.get());
        });
        QObject::connect(window.get(), &QWindow::widthChanged, canvas, [this] { Fit(); });
        QObject::connect(window.get(), &QWindow::heightChanged, canvas, [this] { Fit(); });
    }

    // In a wide window the canvas stands in the middle; backdrops reach beyond its sides.
    void Fit() {
        double width = std::min<double>(window->width(), window->height() / FlattestAspect);
        canvas->setScale(width / Width);
        canvas->setX((window->width() - width) / 2);
        canvas->setSize(QSizeF(Width, window->height() / canvas->scale()));
        sharpen.start();
    }

    // Has pictures painted anew for the window's size. While it is being resized they are only stretched.
    void Sharpen() {
        files.shared.insert("side", std::ceil(canvas->x() / canvas->scale()));
        files.shared.insert("pixels", canvas->scale() * window->devicePixelRatio());
    }

    // While nothing has the keyboard focus, the button that Enter would press is marked as if it had it. Not while
    // input is locked.
    void ShowKeys() {
        bool isNowhere = window->hasKeys && !FocusedItem(*window) && !InputLock::IsOn();
        if (files.shared.value("enterIsNext") != isNowhere) files.shared.insert("enterIsNext", isNowhere);
    }

    // False when the window is minimised. Some desktops also tell when another window covers it.
    bool IsSeen() const { return window->isExposed() && window->visibility() != QWindow::Minimized; }

    // Qt's own command line stays empty: the program reads its arguments itself.
    int argumentCount = 1;
    char name[9] = "kickvale";
    char* arguments[2] = {name, nullptr};

    std::unique_ptr<QGuiApplication> application{
        QCoreApplication::instance() ? nullptr : new GameApplication(argumentCount, arguments)};
    std::unique_ptr<QTranslator> translator = GlobalizationTextFiller::AnswerLayouts();
    LayoutFiles files;
    std::unique_ptr<GameWindow> window = std::make_unique<GameWindow>();
    std::optional<WindowPlace> place;
    QQuickItem* canvas = new QQuickItem(window->contentItem());
    QTimer sharpen;
    // the item with the focus may have disappeared by itself
    FrameHook keys{Phase::LateUpdates, [this] { ShowKeys(); }};
};

// Refuses presses and the mouse wheel, but lets releases through, so that no button stays pressed.
bool InputLock::Refuses(const QEvent& event) {
    switch (event.type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::TouchBegin:
    case QEvent::Wheel:
    case QEvent::KeyPress:
        if (IsOn()) _lastRefusal = Clock::Time();
        return IsOn();
    default: return false;
    }
}

Display::Display() {
    if (instance) throw std::logic_error("There is a display already");
    qInstallMessageHandler(LogQt);
    qputenv("QT_NO_GUI_THREADPOOL", "1"); // painting stays on this thread
    // Qt 6.8 frees the memory of layouts in many small steps, and on a busy computer it crashes when a screen is opened
    // between two of them. So it does this in one step, as earlier versions do.
    qputenv("QV4_GC_TIMELIMIT", "0");
    QQuickWindow::setSceneGraphBackend("software"); // what PaintedItem draws with
    _parts = std::make_unique<Parts>();
    instance = this;
}

Display::~Display() { instance = nullptr; }

Display& Display::Instance() {
    if (!instance) throw std::logic_error("There is no display");
    return *instance;
}

void Display::Open() {
    WindowPlace& place = _parts->place.emplace(*_parts->window);
    _parts->window->onFullScreenKey = [&place] { place.ToggleFullScreen(); };
    Open(_parts->window->width(), _parts->window->height());
}

void Display::Open(int width, int height) {
    _parts->window->resize(width, height);
    _parts->Fit();
    _parts->Sharpen();
    _parts->window->setVisible(true); // show() would end the full screen
}

void Display::Run() {
    QTimer frames;
    sinceFrame.start();
    QObject::connect(&frames, &QTimer::timeout, [&] {
        double length = TimeSinceFrame();
        sinceFrame.invalidate();
        Step(length);
        sinceFrame.start();
        if (Application::WasStartedAgain()) _parts->window->ComeToFront();
        if (Application::IsQuitting()) QCoreApplication::quit();
    });
    // Frames come at the display's rate while a routine computes something. They also do while something moves or the
    // player acts, unless the window is in the background. Otherwise ten frames a second are enough.
    double rate = std::max(_parts->window->screen()->refreshRate(), 30.0);
    QElapsedTimer drawn;
    drawn.start();
    auto pace = [&] {
        bool isMoving = IdleTime() < Attention || drawn.elapsed() < RestingFrame;
        bool isWatched = _parts->IsSeen() && !IsInBackground();
        int interval = HasReadyRoutines() || (isWatched && isMoving) ? int(1000 / rate) : RestingFrame;
        if (frames.interval() != interval) frames.setInterval(interval);
    };
    QObject::connect(&frames, &QTimer::timeout, pace);
    QObject::connect(_parts->window.get(), &QQuickWindow::frameSwapped, &frames, [&] {
        drawn.restart();
        pace();
    });
    _parts->window->onInput = pace;
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &frames, [&](Qt::ApplicationState state) {
        isOtherActive = state != Qt::ApplicationActive;
        if (!isOtherActive) lastInput = Clock::Time();
        pace();
    });
    frames.setTimerType(Qt::PreciseTimer);
    frames.start(int(1000 / rate));
    QCoreApplication::exec();
    _parts->window->onInput = {};
    sinceFrame.invalidate();
}

double Display::Now() { return Clock::Time() + TimeSinceFrame(); }

double Display::TimeSincePress() { return Clock::Time() - lastPress; }
double Display::IdleTime() { return InputLock::IsOn() || InputDelay::IsOn() ? 0 : Clock::Time() - lastInput; }

bool Display::IsInBackground() { return isOtherActive && IdleTime() > Attention; }

QQuickItem* Display::Canvas() const { return _parts->canvas; }

Point Display::Size() const { return {_parts->canvas->width(), _parts->canvas->height()}; }

Point Display::ToPixels(Point onCanvas) const {
    QPointF pixels = _parts->canvas->mapToScene(QPointF(onCanvas.x, onCanvas.y));
    return {pixels.x(), pixels.y()};
}

Point Display::ToCanvas(Point pixels) const {
    QPointF onCanvas = _parts->canvas->mapFromScene(QPointF(pixels.x, pixels.y));
    return {onCanvas.x(), onCanvas.y()};
}

void Display::Draw() { _parts->window->grabWindow(); }

QImage Display::Picture() {
    QCoreApplication::processEvents(); // runs what layouts have postponed
    return _parts->window->grabWindow();
}

void Display::OnFirstPicture(std::function<void()> handle) {
    QObject::connect(_parts->window.get(), &QQuickWindow::frameSwapped, _parts->canvas, std::move(handle),
                     Qt::SingleShotConnection);
}

void Display::OnClose(std::function<void()> handle) { _parts->window->onClose = std::move(handle); }

void Display::OnKey(std::function<void(int key, bool isHeld)> handle) { _parts->window->onKey = std::move(handle); }

} // namespace engine
