/*
 * Tests tasks that run on the main thread, after a delay, repeatedly until they succeed, or on a
 * worker thread. The fixture sets the clock by hand before it starts the services, so tests pass
 * time with Step instead of waiting for it. Tasks write to local variables of the test by
 * reference, so each test has to see its tasks finished or stopped before it returns.
 */
#include "engine/Clock.h"
#include "framework/tasks/BackgroundThreadTaskService.h"
#include "framework/tasks/DelayTaskService.h"
#include "framework/tasks/MainThreadTaskService.h"
#include "framework/tasks/RetryTaskService.h"
#include "tests/framework/TestRun.h"

#include <thread>

using namespace Tavo;
using engine::Step;
using testing::ElementsAre;

namespace {

class TaskServicesTest : public testing::Test {
protected:
    void SetUp() override {
        engine::Clock::SetByHand(1'000'000);
        run.Start();
    }
    void TearDown() override { engine::Clock::UseDevice(); }

    // Destroyed after TearDown, so the services end when the clock has already gone back to the
    // device's.
    TestRun run;
};

TEST_F(TaskServicesTest, MainThreadTasksRunOnceInOrderAndTheirOwnTasksAFrameLater) {
    std::vector<std::string> ran;
    // The thread is joined before anything is checked, so both tasks are queued by then, and an
    // empty list proves that Run did not execute them on the calling thread.
    std::thread([&] {
        EXPECT_FALSE(MainThreadTaskService::IsMainThread());
        MainThreadTaskService::Run([&] {
            ran.push_back("first");
            MainThreadTaskService::AddTask([&] { ran.push_back("third"); });
            // The exception must end up in the log and must not keep the second task from running.
            throw std::runtime_error("broken");
        });
        MainThreadTaskService::Run([&] { ran.push_back(MainThreadTaskService::IsMainThread() ? "second" : "?"); });
    }).join();
    EXPECT_THAT(ran, ElementsAre());
    Step(0.1);
    EXPECT_THAT(ran, ElementsAre("first", "second"));
    EXPECT_THAT(run.problems, ElementsAre(testing::HasSubstr("broken")));
    // Further steps would show a task that runs twice, as the list may only gain "third".
    for (int i = 0; i < 3; ++i) Step(0.1);
    EXPECT_THAT(ran, ElementsAre("first", "second", "third"));
}

TEST_F(TaskServicesTest, DelayedTasksComeInTimeUnlessStopped) {
    std::vector<int> ran;
    // Added first but due last, so the order of the results comes from the delays and not from the
    // order of the calls.
    DelayTaskService::Run(2, [&] { ran.push_back(2); });
    auto stopped = DelayTaskService::Run(1, [&] { ran.push_back(0); });
    auto early = DelayTaskService::Run(1, [&] { ran.push_back(1); });
    DelayTaskService::StopTask(stopped);
    Step(1);
    EXPECT_THAT(ran, ElementsAre(1));
    // This task has already run; stopping it late must not disturb the one that is still waiting.
    DelayTaskService::StopTask(early);
    Step(1);
    EXPECT_THAT(ran, ElementsAre(1, 2));
}

TEST_F(TaskServicesTest, ASynchronousOperationIsRepeatedTheGivenNumberOfTimes) {
    int attempts = 0, failures = 0;
    // The first attempt is made at once and 3 counts the repetitions after it, so attempts reads
    // 1, 2, 3, 4, 4, 4 over the six seconds, and the failure is reported once.
    RetryTaskService::Run(
        3, 1, [&] { return ++attempts, false; }, [&] { ++failures; });
    for (int second = 1; second <= 6; ++second) {
        EXPECT_EQ(attempts, std::min(second, 4));
        Step(1);
    }
    EXPECT_EQ(failures, 1);
    // A count of -1 sets no limit: attempts go on from 4 until the 20th returns true, and the
    // remaining steps add none.
    RetryTaskService::Run(
        -1, 1, [&] { return ++attempts == 20; }, [&] { ++failures; });
    for (int second = 0; second < 30; ++second) Step(1);
    EXPECT_EQ(attempts, 20);
    EXPECT_EQ(failures, 1);
}

TEST_F(TaskServicesTest, AnAsynchronousOperationIsAttemptedTheGivenNumberOfTimes) {
    int attempts = 0, failures = 0;
    // Here 3 counts all attempts, including the immediate one. Each reported failure brings the
    // next attempt a second later, 1 + 2 = 3, and the third report calls the failure handler
    // without a further step.
    int id = RetryTaskService::RunAsync(
        3, 1, [&] { ++attempts; }, [&] { ++failures; });
    for (int second = 0; second < 2; ++second) {
        RetryTaskService::OnAsyncTaskFailed(id);
        Step(1);
    }
    EXPECT_EQ(attempts, 3);
    EXPECT_EQ(failures, 0);
    RetryTaskService::OnAsyncTaskFailed(id);
    EXPECT_EQ(failures, 1);
    // The id is forgotten after the final failure, so one more report is merely logged.
    RetryTaskService::OnAsyncTaskFailed(id);
    EXPECT_THAT(run.problems, ElementsAre("Can Not Find Task Id: " + std::to_string(id)));

    int next = RetryTaskService::RunAsync(
        3, 1, [&] { ++attempts; }, [&] { ++failures; });
    EXPECT_EQ(next, id + 1);
    // Success ends the task: attempts stays at 3 + 1 = 4 however much time passes.
    RetryTaskService::OnAsyncTaskSucc(next);
    Step(5);
    EXPECT_EQ(attempts, 4);
}

TEST_F(TaskServicesTest, TheWorkerRunsEveryTaskInOrderAndEndsWithTheRun) {
    std::vector<int> ran;
    std::atomic<bool> done = false;
    for (int i = 0; i < 1000; ++i) BackgroundThreadTaskService::AddTask([&, i] { ran.push_back(i); });
    BackgroundThreadTaskService::AddTask([&] {
        done = true;
        done.notify_one();
    });
    // Returns once the last task in the queue has set the flag. That also makes the worker's
    // writes to ran visible here, though the vector has no lock of its own.
    done.wait(false);
    ASSERT_EQ(ran.size(), 1000u);
    EXPECT_TRUE(std::is_sorted(ran.begin(), ran.end()));
}

} // namespace
