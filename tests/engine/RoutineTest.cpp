/*
 * Drives coroutines with a clock that stands still until a test calls Step, so waits of many
 * seconds take no real time and frames come one at a time. The fixture's routines write words into
 * one shared vector, and the order of those words shows which routine went on and when. Routines
 * are started in a RoutineSet, on a component or without an owner, because the owner decides when
 * a waiting routine is destroyed. Scene objects that hold references to the vector must be gone
 * before the fixture is.
 */
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Log.h"
#include "engine/Scene.h"

using namespace engine;
using testing::ElementsAre;

namespace {

class RoutineTest : public testing::Test {
protected:
    void SetUp() override { Clock::SetByHand(1'000'000); }
    // The clock is shared by the whole process, so a test that left it set by hand would stop the
    // time for the tests after it.
    void TearDown() override { Clock::UseDevice(); }

    Routine<> Say(std::string word, double delay) {
        co_await Seconds(delay);
        said.push_back(word);
    }

    // The wait for a frame makes the caller suspend too, so the sum has to travel back into a
    // routine that is resumed later, not just through a plain call.
    Routine<int> Add(int a, int b) {
        co_await NextFrame();
        co_return a + b;
    }

    Routine<> SaySum() { said.push_back(std::to_string(co_await Add(2, 3))); }

    std::vector<std::string> said;
};

TEST_F(RoutineTest, WaitsEndInOrderOfTimeAndNestedRoutinesReturnTheirValues) {
    RoutineSet set;
    // The later wait is started first, so the order of starting cannot produce the expected
    // result. After Step(0.5) only the sum is ready, as it needs a frame but no time. Step(3)
    // brings the time to 3.5, past both 1 and 2 in a single frame, and "early" must still come
    // before "late".
    set.Start(Say("late", 2));
    set.Start(Say("early", 1));
    set.Start(SaySum());
    Step(0.5);
    EXPECT_THAT(said, ElementsAre("5"));
    Step(3);
    EXPECT_THAT(said, ElementsAre("5", "early", "late"));
}

TEST_F(RoutineTest, StoppedRoutinesNeverGoOnAlsoWhenTheyAreDueInTheSameFrame) {
    RoutineSet set;
    RoutineId victim = 0;
    // The references are parameters and not captures: the closure is a temporary that is gone
    // after this statement, while parameters are kept in the coroutine's own frame. The victim's
    // id is still 0 here and is read only after the wait.
    set.Start([](RoutineSet& set, RoutineId& victim) -> Routine<> {
        co_await Seconds(1);
        set.Stop(victim);
        EXPECT_FALSE(set.IsRunning(victim));
    }(set, victim));
    // Due at the same moment as the routine above but started after it, so the stop comes when
    // this one is already due.
    victim = set.Start(Say("never", 1));
    Start(Say("never", 2)); // without an owner
    Step(1);
    EXPECT_FALSE(set.IsRunning(victim));
    // The routine without an owner still waits for second 2. The next Step reaches that time, so
    // "never" would be recorded if the routine had outlived this call.
    SceneObject::DestroyAll();
    Step(1);
    EXPECT_THAT(said, ElementsAre());
}

TEST_F(RoutineTest, ARoutineThatStopsItselfOrItsObjectEndsAtItsNextWait) {
    struct Owner : Component {
        std::vector<std::string>& said;
        explicit Owner(std::vector<std::string>& said) : said(said) {}
        Routine<> End() {
            co_await NextFrame();
            // Destroying the object does not cut the routine off at this point. The next line
            // still runs and uses a member of the component, which therefore has to live at least
            // until the following co_await.
            Object().Destroy();
            said.push_back("ended");
            co_await NextFrame();
            said.push_back("never");
        }
    };
    Owner& owner = SceneObject::Create("owner").Add<Owner>(said);
    owner.Start(owner.End());
    // Two frames would be enough for both waits; the others give a routine that wrongly survived
    // the chance to show itself.
    for (int i = 0; i < 4; ++i) Step(0.1);
    EXPECT_THAT(said, ElementsAre("ended"));
}

TEST_F(RoutineTest, ARoutinesVariablesAreDestroyedBeforeItsComponent) {
    struct Owner : Component {
        std::vector<std::string>& said;
        RoutineId other = 0;
        explicit Owner(std::vector<std::string>& said) : said(said) {}
        ~Owner() override { said.push_back("component"); }
        Routine<> Wait() {
            struct Held {
                Owner& owner;
                ~Held() {
                    // Runs while the routines of the component are being destroyed and stops
                    // another one of them, so their owner must bear a change in the middle of
                    // that. Both lines use the component, which is valid only if it is destroyed
                    // after its routines.
                    owner.Stop(owner.other);
                    owner.said.push_back("held");
                }
            } held{*this};
            // Two steps of 0.1 never reach this time, so the variable above is destroyed with the
            // waiting routine and not by its normal end.
            co_await Seconds(1000);
        }
    };
    SceneObject& object = SceneObject::Create("owner");
    Owner& owner = object.Add<Owner>(said);
    owner.other = owner.Start(Say("never", 1000));
    owner.Start(owner.Wait());
    object.Destroy();
    Step(0.1);
    Step(0.1);
    EXPECT_THAT(said, ElementsAre("held", "component"));
}

TEST_F(RoutineTest, AFailingComponentDoesNotStopTheOthers) {
    struct Counter : Component {
        int frames = 0;
        void OnUpdate() override { ++frames; }
    };
    struct Broken : Component {
        void OnUpdate() override { throw std::runtime_error("broken"); }
        void OnLateUpdate() override { throw std::runtime_error("broken"); }
    };
    // One counter shares the object with the failing component and the other sits on an object of
    // its own. Each should count the single frame, 1 + 1 = 2, although both update phases throw.
    SceneObject& object = SceneObject::Create("broken");
    object.Add<Broken>();
    Counter& beside = object.Add<Counter>();
    Counter& behind = SceneObject::Create("whole").Add<Counter>();
    Step(0.1);
    EXPECT_EQ(beside.frames + behind.frames, 2);
    SceneObject::DestroyAll();
}

TEST_F(RoutineTest, ALaterValueWakesItsWaiterInAFrameAndOnlyOnce) {
    Later<int> later;
    int got = 0;
    RoutineSet set;
    // Adding instead of assigning would reveal a second wake-up: 7 + 9 gives 16. Resolve itself
    // does not run the waiter, so the sum stays 0 until the next frame.
    set.Start([](Later<int> later, int& got) -> Routine<> { got += co_await later; }(later, got));
    later.Resolve(7);
    later.Resolve(9);
    EXPECT_EQ(got, 0);
    Step(0.1);
    EXPECT_EQ(got, 7);
    // A value may also arrive after the routine that waited for it has ended.
    Later<int> unheard;
    {
        RoutineSet gone;
        // The set ends at the closing brace and destroys the routine in its wait. Resolving the
        // value afterwards must not resume that destroyed frame.
        gone.Start([](Later<int> later) -> Routine<> { co_await later; }(unheard));
    }
    unheard.Resolve(1);
    Step(0.1);
}

TEST_F(RoutineTest, AnErrorReachesTheWaitingRoutineOrElseTheLog) {
    auto fail = []() -> Routine<int> {
        co_await NextFrame();
        throw std::runtime_error("broken");
    };
    EXPECT_THROW(RunToEnd(fail()), std::runtime_error);
    std::vector<std::string> errors;
    LogListener listener([&](const LogEntry& entry) { errors.push_back(entry.text); });
    RoutineSet set;
    // Nobody waits for the outer routine, so the error passes through it and ends in the log,
    // whereas RunToEnd above throws it to its caller.
    set.Start([](auto fail) -> Routine<> { co_await fail(); }(fail));
    Step(0.1);
    EXPECT_THAT(errors, ElementsAre(testing::HasSubstr("broken")));
}

TEST_F(RoutineTest, NextFrameContinuesOnceInEachFrame) {
    int frames = 0;
    RoutineSet set;
    // Were a wait that begins during a frame served in that same frame, this loop would never
    // leave the first Step. It has no end of its own; the set destroys it, and the counter is
    // declared earlier so that it outlives the routine.
    set.Start([](int& frames) -> Routine<> {
        while (true) {
            co_await NextFrame();
            ++frames;
        }
    }(frames));
    for (int i = 0; i < 5; ++i) Step(0.1);
    EXPECT_EQ(frames, 5);
}

} // namespace
