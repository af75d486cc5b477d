/*
 * Checks how a window's place is read from the settings, fitted to the screen and saved again. The
 * constructor of the place sets the window from the text under one key; later changes are saved
 * after a short rest, which Saved waits for. The text holds x, y, width, height and the window's
 * state as a number, 2 for maximised and 4 for full screen.
 */
#include "screen/WindowPlace.h"
#include "tests/screen/Stage.h"

#include <QWindow>

#include <thread>

using engine::Settings;

namespace {

constexpr std::string_view Key = "window";

class WindowPlaceTest : public StageTest {
protected:
    // The settings outlive the test, and the next one must not open its window at this place.
    ~WindowPlaceTest() override { Settings::Delete(Key); }

    // Waits until the window has rested for long enough to be saved.
    static std::string Saved() {
        // The first round delivers the window's changes, the second lets the delayed saving run
        // once the time is over.
        QCoreApplication::processEvents();
        std::this_thread::sleep_for(std::chrono::milliseconds(200));
        QCoreApplication::processEvents();
        return Settings::GetText(Key);
    }
};

TEST_F(WindowPlaceTest, AWindowOpensWhereItWasButNeverOutsideTheScreen) {
    struct Case {
        const char* kept;
        QRect area;
        Qt::WindowStates states;
    };
    // The screen is 800 by 800 here, so a window 300 wide can stand no further right than 500. One
    // larger than the screen or below its minimum gets the default area instead, but keeps its
    // state.
    const Case cases[] = {
        {"100 50 300 600 0", {100, 50, 300, 600}, Qt::WindowNoState},
        {"100 50 300 600", {100, 50, 300, 600}, Qt::WindowNoState}, // as older versions have saved it
        {"100 50 300 600 2", {100, 50, 300, 600}, Qt::WindowMaximized},
        {"700 -50 300 600 4", {500, 0, 300, 600}, Qt::WindowFullScreen},
        {"5000 5000 300 600 0", {500, 200, 300, 600}, Qt::WindowNoState},
        {"0 0 700 1400 2", {0, 0, 460, 720}, Qt::WindowMaximized},
        {"0 0 20 20 0", {0, 0, 460, 720}, Qt::WindowNoState},
        {"", {0, 0, 460, 720}, Qt::WindowNoState},
    };
    for (const Case& c : cases) {
        Settings::SetText(Key, c.kept);
        QWindow window;
        // Set before the place is made, because the saved size is compared with it in the
        // constructor.
        window.setMinimumSize({180, 270});
        engine::WindowPlace place(window);
        EXPECT_EQ(window.geometry(), c.area) << c.kept;
        EXPECT_EQ(window.windowStates(), c.states) << c.kept;
    }
}

TEST_F(WindowPlaceTest, ItsPlaceIsSavedAsTheWindowStandsAndNotAsItCloses) {
    QWindow window;
    engine::WindowPlace place(window);
    window.setVisible(true);
    window.setGeometry(30, 40, 400, 500);
    EXPECT_EQ(Saved(), "30 40 400 500 0");
    window.setWindowStates(Qt::WindowMaximized);
    // Only the state has changed: the area kept is the one to return to, not that of the maximised
    // window.
    EXPECT_EQ(Saved(), "30 40 400 500 2");
    window.setWindowStates(Qt::WindowNoState);
    window.setGeometry(50, 60, 400, 500);
    EXPECT_EQ(Saved(), "50 60 400 500 0");
    window.close();
    // A closed window may still change its area, which must not replace the saved one.
    window.setGeometry(0, 0, 300, 300);
    EXPECT_EQ(Saved(), "50 60 400 500 0");
}

TEST_F(WindowPlaceTest, AMaximisedWindowIsMaximisedAgainAfterTheFullScreen) {
    QWindow window;
    window.setGeometry(30, 40, 400, 500);
    {
        engine::WindowPlace place(window);
        window.setVisible(true);
        window.setWindowStates(Qt::WindowMaximized);
        place.ToggleFullScreen();
        EXPECT_TRUE(window.windowStates() & Qt::WindowFullScreen);
        window.setWindowStates(Qt::WindowFullScreen); // as some desktops tell it
        // 6 is 2 + 4: the window is still known as maximised although its own state now names only
        // the full screen.
        EXPECT_TRUE(Saved().ends_with(" 6"));
    }
    engine::WindowPlace place(window); // the next start
    window.setWindowStates(Qt::WindowFullScreen);
    // The window itself reports only the full screen, so that it was maximised can be known only
    // from the saved 6.
    place.ToggleFullScreen();
    EXPECT_EQ(window.windowStates(), Qt::WindowMaximized);
}

} // namespace
