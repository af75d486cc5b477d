/*
 * Checks that a chain runs its tasks in order, one a frame, can be started again from its own
 * callback, and ends with false when its time is up. Stages note their names in a shared list when
 * they start, and Execute collects the results. A waiting stage keeps its executor, so the test
 * can pause, resume or complete it from outside.
 */
#include "framework/tasks/SequentialTaskExecutor.h"

#include "engine/Frame.h"

using namespace Tavo;
using engine::SceneObject;
using engine::Step;
using testing::ElementsAre;

namespace {

// A step that completes at once, or when the test calls its executor.
struct Stage : Task {
    Stage(std::vector<std::string>& started, std::string name, bool waits = false)
        : started(started), name(std::move(name)), waits(waits) {}
    std::string GetTaskName() const override { return name; }
    void Run(TaskExecutor* by) override {
        executor = by;
        started.push_back(name);
        // Reports completion while Run is still on the stack, so the executor must cope with being
        // called back from within its own call.
        if (!waits) by->OnChildTaskCompleted();
    }
    std::vector<std::string>& started;
    std::string name;
    bool waits;
    // Null until Run; a test may use it only after the stage has started.
    TaskExecutor* executor = nullptr;
};

class SequentialTaskExecutorTest : public testing::Test {
protected:
    void TearDown() override { SceneObject::DestroyAll(); }

    void Execute() {
        chain.Execute([this](bool result) { results.push_back(result); });
    }

    // Declared before `chain`, which is added to it.
    SceneObject& object = SceneObject::Create("chain");
    SequentialTaskExecutor& chain = object.Add<SequentialTaskExecutor>();
    std::vector<std::string> started;
    std::vector<bool> results;
};

TEST_F(SequentialTaskExecutorTest, StartsOneStepAFrameAndMayBeStartedAgain) {
    for (const char* name : {"a", "b", "c"}) chain.tasks.push_back(&object.Add<Stage>(started, name));
    // The callback starts the same chain again while the first run is just ending. Only the second
    // run records its result, hence the single true at the end.
    chain.Execute([this](bool) { Execute(); });
    for (size_t frame = 1; frame <= 3; ++frame) {
        Step(0.1);
        EXPECT_EQ(started.size(), frame);
    }
    // The frame after the last stage starts nothing: three frames start stages and a fourth
    // finishes the run.
    Step(0.1);
    EXPECT_THAT(started, ElementsAre("a", "b", "c"));
    for (int frame = 0; frame < 4; ++frame) Step(0.1);
    EXPECT_THAT(started, ElementsAre("a", "b", "c", "a", "b", "c"));
    EXPECT_THAT(results, ElementsAre(true));
}

TEST_F(SequentialTaskExecutorTest, ATimeLimitDoesNotCountThePausesOfNestedSteps) {
    auto& nested = object.Add<SequentialTaskExecutor>();
    auto& asks = object.Add<Stage>(started, "asks", true);
    nested.tasks = {&asks};
    chain.tasks = {&nested, &object.Add<Stage>(started, "last", true)};
    chain.timeout = 30;
    Execute();
    for (int frame = 0; frame < 3; ++frame) Step(5);
    // Told to the nested executor, the pause must also stop the clock of the outer chain. It is
    // reported twice but resumed once, so pauses are not counted up.
    asks.executor->OnChildTaskPaused();
    asks.executor->OnChildTaskPaused();
    // Twice the limit on its own, yet without effect during the pause.
    Step(60);
    EXPECT_THAT(results, ElementsAre());
    asks.executor->OnChildTaskResumed();
    asks.executor->OnChildTaskCompleted();
    // 15 seconds before the pause and these 10 make 25, still within the limit of 30. The 5.1
    // below bring it to 30.1 and end the chain.
    Step(5);
    Step(5);
    EXPECT_THAT(started, ElementsAre("asks", "last"));
    EXPECT_THAT(results, ElementsAre());
    Step(5.1);
    EXPECT_THAT(results, ElementsAre(false));
}

} // namespace
