/*
 * Checks that events are queued when they are dispatched and delivered by the next Step, in the
 * order of their dispatch. The manager is a component on a scene object that is made anew for each
 * test, and the static calls reach it from there. Handlers are registered directly or through an
 * EventListeners object that removes them when it is cleared or destroyed, and the harder cases do
 * this in the middle of a delivery.
 */
#include "engine/Log.h"
#include "framework/EventManager.h"

#include <thread>

using namespace Tavo;
using engine::Step;
using testing::ElementsAre;

namespace {

class EventManagerTest : public testing::Test {
protected:
    void SetUp() override { engine::SceneObject::Create("services").Add<EventManager>(); }
    void TearDown() override { engine::SceneObject::DestroyAll(); }

public:
    // Public because each test is a derived class, and C++ does not let a derived class form a
    // pointer to a protected member through the name of its base.
    void Hear(const EventArgs& args) { heard.push_back(args.Get<int>(0)); }
    std::vector<int> heard;
};

TEST_F(EventManagerTest, DeliversInTheNextFrameInOrderFromEveryThread) {
    EventManager::Register("number", EventCallback(this, &EventManagerTest::Hear));
    // The join ends the thread before the second dispatch, which fixes the expected order. The
    // byte sent next is read as an int, so the number types need not match exactly.
    std::thread([] { EventManager::Dispatch("number", 1); }).join();
    EventManager::Dispatch("number", uint8_t{2});
    EXPECT_THAT(heard, ElementsAre());
    Step(0.1);
    EXPECT_THAT(heard, ElementsAre(1, 2));
}

TEST_F(EventManagerTest, AHandlerMayRaiseItsOwnEventAndRemoveItself) {
    EventListeners listeners;
    int count = 0;
    listeners.On("loop", [&] {
        // The event raised here waits for the next frame; delivered at once, it would keep the
        // first Step going forever. The third call raises it once more and then removes the
        // handler, so frames 4 and 5 leave the count at 3.
        EventManager::Dispatch("loop");
        // Removes the handler that is running, so nothing may follow that uses its captures.
        if (++count == 3) listeners.Clear();
    });
    EventManager::Dispatch("loop");
    for (int frame = 1; frame <= 5; ++frame) {
        Step(0.1);
        EXPECT_EQ(count, std::min(frame, 3));
    }
}

TEST_F(EventManagerTest, AListenerDestroyedDuringADeliveryIsNotCalled) {
    struct Screen {
        explicit Screen(int& heard) : heard(heard) {
            // The parameter has the same name as the member, and only the member outlives the
            // constructor; hence the explicit this.
            listeners.On("end", [this] { ++this->heard; });
        }
        int& heard;
        EventListeners listeners;
    };
    int count = 0;
    EventListeners first;
    std::unique_ptr<Screen> screen;
    // Registered before the screen's handler and so called first. The screen's handler belongs to
    // the same delivery, and calling it after this would use a destroyed object.
    first.On("end", [&] { screen.reset(); });
    screen = std::make_unique<Screen>(count);
    EventManager::Dispatch("end");
    Step(0.1);
    EXPECT_EQ(count, 0);
}

TEST_F(EventManagerTest, EqualHandlersAreRemovedOneAtATimeTheLatestFirst) {
    EventCallback handler(this, &EventManagerTest::Hear);
    EventManager::Register("number", handler);
    // Built separately from the same object and method, it counts as equal to the first. One
    // removal leaves one of the two, so 5 is heard once; removing from an event without handlers
    // changes nothing.
    EventManager::Register("number", EventCallback(this, &EventManagerTest::Hear));
    EventManager::Unregister("number", handler);
    EventManager::Unregister("other", handler);
    EventManager::Dispatch("number", 5);
    Step(0.1);
    EXPECT_THAT(heard, ElementsAre(5));
}

TEST_F(EventManagerTest, AFailingHandlerStopsOnlyTheDeliveryOfThatEvent) {
    std::vector<std::string> errors;
    engine::LogListener log([&](const engine::LogEntry& entry) { errors.push_back(entry.text); });
    EventListeners listeners;
    // Registered ahead of Hear, so its exception keeps the 1 from being heard. The text fails
    // because it cannot be read as an int, which gives the second error, and the 2 gets through.
    listeners.On("number", [](const EventArgs& args) {
        if (args.Get<int>(0) == 1) throw std::runtime_error("no ones");
    });
    EventManager::Register("number", EventCallback(this, &EventManagerTest::Hear));
    EventManager::Dispatch("number", 1);
    EventManager::Dispatch("number", "a text");
    EventManager::Dispatch("number", 2);
    Step(0.1);
    EXPECT_THAT(heard, ElementsAre(2));
    EXPECT_THAT(errors, ElementsAre(testing::StartsWith("Event: number Catch Exception: no ones"), testing::_));
}

} // namespace
