/*
 * Measures what a player waits for on the platform side: the game's own service at a first start,
 * the SDKManager's start-up, and a purchase with diamonds. The work finishes in callbacks or in
 * the background, so each benchmark steps the engine's frames until a flag or a state says that it
 * is done. A TestRun has to be started before StartPlatform.
 */
#include "data/common/PlatformPorts.h"
#include "data/constants/IAPConst.h"
#include "engine/Frame.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/Account.h"
#include "persistence/RecordManager.h"
#include "platform/PlatformServices.h"
#include "platform/start/SDKManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "tests/framework/TestRun.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

namespace {

// The callback writes to a local variable, so this must not return before it has run.
void StartUp() {
    bool done = false;
    SDKManager::Instance()->Init([&] { done = true; }, {});
    engine::StepUntil([&] { return done; });
}

// How long the game waits for its own service at the first start.
void NewService(benchmark::State& state) {
    for (auto _ : state) {
        state.PauseTiming();
        // Held by a pointer, so that it can be destroyed while the timing is paused. Only
        // StartPlatform and the wait for a backend are measured.
        auto run = std::make_unique<TestRun>();
        run->Start();
        state.ResumeTiming();
        StartPlatform();
        engine::StepUntil([] { return !Tavo::ServiceChoice::Backend("").empty(); });
        state.PauseTiming();
        run.reset();
        state.ResumeTiming();
    }
}
BENCHMARK(NewService)->UseRealTime()->Unit(benchmark::kMillisecond)->Iterations(10);

void StartUpChain(benchmark::State& state) {
    TestRun run;
    run.Start();
    StartPlatform();
    // The service is already there when the loop begins, so its own start does not count here.
    engine::StepUntil([] { return !Tavo::ServiceChoice::Backend("").empty(); });
    int frames = 0;
    // Hooked in after that wait, so it counts only frames of the loop. The counter is an average:
    // 150 frames in 50 iterations would show as 3.
    engine::FrameHook count(engine::Phase::Input, [&] { ++frames; });
    for (auto _ : state) StartUp();
    state.counters["frames"] = benchmark::Counter(frames, benchmark::Counter::kAvgIterations);
}
BENCHMARK(StartUpChain)->UseRealTime()->Unit(benchmark::kMillisecond)->Iterations(50);

// From the press of a button until the diamonds are spent and the career is queued for saving.
void Purchase(benchmark::State& state) {
    TestRun run;
    run.Start();
    StartPlatform();
    StartUp();
    RecordManager::Instance().Init();
    Account::Instance().Load();
    // The wallet has to be known before the first Spend, or the loop would also measure that wait.
    engine::StepUntil([] { return DiamondServiceManager::Instance().IsKnown(); });
    for (auto _ : state) {
        bool done = false;
        WalletPort::Spend(
            IAPOperation::TREATMENT, 1, [&] { done = true; }, [&] { state.SkipWithError("refused"); });
        engine::StepUntil([&] { return done; });
    }
}
BENCHMARK(Purchase)->UseRealTime()->Unit(benchmark::kMillisecond)->Iterations(200);

} // namespace
