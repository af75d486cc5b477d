#pragma once

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Settings.h"
#include "framework/Globalizer.h"
#include "framework/Services.h"
#include "screen/Display.h"
#include "screen/PressSeries.h"
#include "screen/ScreenFrame.h"

#include <filesystem>
#include <fstream>
#include <optional>
#include <unistd.h>

#include <QCoreApplication>
#include <QKeyEvent>
#include <QLocale>
#include <QMouseEvent>
#include <QQuickItem>
#include <QQuickWindow>
#include <QtGui/qtestsupport_gui.h>

// One display for all tests, since Qt cannot start twice. It is destroyed after the last test, because at the end of
// the program Qt has already destroyed parts that a window needs.
class SharedDisplay : public testing::Environment {
public:
    engine::Display& Get() { return _display ? *_display : _display.emplace(); }
    void TearDown() override {
        if (_display) DeletePictures();
        _display.reset();
    }

private:
    // Qt deletes the pictures of closed screens when it draws the next time, but not when the window closes.
    void DeletePictures() {
        engine::Step(0);                                                     // deletes the screens
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete); // and what layouts have replaced
        _display->Canvas()->window()->releaseResources();
        _display->Draw();
    }

    std::optional<engine::Display> _display;
};
inline SharedDisplay* const sharedDisplay = new SharedDisplay;
inline const testing::Environment* const sharedUntilTheEnd = testing::AddGlobalTestEnvironment(sharedDisplay);

// Touches a window as a desktop does: events name the place in the window and another one on the screen.
struct Finger : QTest::QTouchEventSequence {
    explicit Finger(QWindow& window) : QTouchEventSequence(&window, Touchscreen(), true) {}
    static QPointingDevice* Touchscreen() {
        static QPointingDevice* const one = QTest::createTouchDevice();
        return one;
    }
};

// A stage for screens: an invisible window, new services, and a clock that only the test moves. Each test writes its
// own layouts.
class StageTest : public testing::Test {
protected:
    StageTest() {
        std::filesystem::create_directories(_folder);
        engine::Layout::AddFolder(_folder);
        display.Open(720, 1280);
        engine::Application::TakeQuitBack();                         // an earlier test may have closed the game
        engine::Settings::Delete(Tavo::Globalizer::LanguageSetting); // an earlier test may have chosen a language
        QLocale::setDefault(QLocale(QLocale::English));
        Tavo::StartServices();
        engine::Clock::SetByHand(0);
        engine::PressSeries::End();   // those of an earlier test
        Mouse(QEvent::MouseMove, {}); // endless motions rest while the player does nothing
    }

    ~StageTest() override {
        Tavo::EndServices();
        engine::Step(0); // deletes the screens, or the next test would still meet their pictures
        std::filesystem::remove_all(_folder);
    }

    // Names must be different in all tests, since a layout is read only once.
    void WriteLayout(const std::string& name, const std::string& text) const {
        std::ofstream(_folder / (name + ".qml")) << "import QtQuick\nimport Look\n" << text;
    }

    // Computes frames of a sixtieth of a second.
    static void Pass(double seconds) {
        for (int frame = 0; frame < int(seconds * 60 + 0.5); ++frame) engine::Step(1.0 / 60);
    }

    void Mouse(QEvent::Type type, engine::Point onCanvas) const {
        engine::Point at = display.ToPixels(onCanvas);
        bool isDown = type != QEvent::MouseButtonRelease;
        QPointF point(at.x, at.y);
        QMouseEvent event(type, point, point, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton,
                          isDown ? Qt::LeftButton : Qt::NoButton, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
    }
    void Tap(const engine::View& view) const {
        Mouse(QEvent::MouseButtonPress, view.Center());
        Mouse(QEvent::MouseButtonRelease, view.Center());
    }
    // The events that a window gets for a double click.
    void DoubleClick(const engine::View& view) const {
        engine::Point at = view.Center();
        Tap(view);
        for (QEvent::Type type : {QEvent::MouseButtonPress, QEvent::MouseButtonDblClick, QEvent::MouseButtonRelease})
            Mouse(type, at);
    }

    // A key event with a time, as desktops send them. `isMarked`: Qt calls it a repeat.
    void SendKey(QEvent::Type type, int key, quint64 time, const char* text = "", bool isMarked = false) const {
        QKeyEvent event(type, key, Qt::NoModifier, text, isMarked);
        event.setTimestamp(time);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
    }
    // What X11 sends again and again while a key is held down: the key is released and pressed at the same moment, and Qt
    // marks only some of these repeats.
    void RepeatKey(int key, const char* text = "") {
        ++_repeats;
        for (QEvent::Type type : {QEvent::KeyRelease, QEvent::KeyPress})
            SendKey(type, key, 1000 + _repeats, text, _repeats % 3 == 0);
    }

    engine::Display& display = sharedDisplay->Get();

private:
    quint64 _repeats = 0;
    // Each test has a folder of its own, because newer versions of Qt remember which files a folder holds.
    static inline int _stages = 0;
    std::filesystem::path _folder =
        std::filesystem::path(testing::TempDir()) / fmt::format("kickvale-stage-{}-{}", getpid(), ++_stages);
};
