/*
 * Checks that Qt's warnings about a lost display connection end the program with a failure code,
 * and that the services are still destroyed on the main thread.
 */
#include "tests/screen/Stage.h"

#include <gmock/gmock.h>

#include <thread>

namespace {

// Writes down on which thread the services end.
struct Witness : engine::Component {
    // The death test compares its pattern with stderr, so the text must go there.
    ~Witness() override { std::fputs(engine::IsMainThread() ? "ended in order" : "ended by a wrong thread", stderr); }
};

// Qt ends the program after these messages. Under Wayland, several threads write them.
TEST_F(StageTest, WhenTheDesktopIsGoneTheServicesEndOnTheMainThread) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    for (const char* message :
         {"The X11 connection broke (error 1). Did the X11 server die?", "The X11 connection broke: I/O error (code 1)",
          "The Wayland connection broke. Did the Wayland compositor die?",
          "The Wayland connection experienced a fatal error: Protocol error"}) {
        auto end = [message] { qWarning("%s", message); };
        auto endEverywhere = [&] {
            // Created inside the statement under test, so the witness lives in the process that
            // ends.
            engine::SceneObject::Create("witness").Add<Witness>();
            std::jthread one(end), other(end);
            display.Run();
        };
        EXPECT_EXIT(end(), testing::ExitedWithCode(EXIT_FAILURE), "") << message;
        EXPECT_EXIT(endEverywhere(), testing::ExitedWithCode(EXIT_FAILURE), "ended in order") << message;
    }
}

} // namespace
