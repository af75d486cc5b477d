/*
 * Measures how a versus session catches up after a month away, against a service that runs in the
 * benchmark itself. The setup registers, enrolls and logs in at the start time, then moves the
 * clock by 30 days with the timer paused. The timed part steps frames until the season is over and
 * the session has nothing left to process. The slowest single step is kept beside the total, since
 * it shows whether the window would stutter.
 */
#include "backend/Service.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

namespace {

using Watch = std::chrono::steady_clock;

double MillisecondsSince(Watch::time_point begin) {
    return std::chrono::duration<double, std::milli>(Watch::now() - begin).count();
}

} // namespace

// A whole season has passed since the last game: its rounds are computed, sent to the service and booked, while the
// window keeps moving.
static void AMonthOfMissedRounds(benchmark::State& state) {
    constexpr int64_t Start = 1'760'000'010, Month = 30 * 86'400;
    double longest = 0;
    for (auto _ : state) {
        state.PauseTiming();
        engine::Clock::SetByHand(Start * 1'000);
        // The run's folder is used by the service and the device, and the device uses the
        // service's address, so they are made in this order and destroyed in reverse.
        ShippedRun run;
        backend::Service service{backend::ServiceOptions{run.directory / "service"}};
        VersusDevice device(run.directory, "ada", service.Address());
        VersusSession& session = VersusSession::Instance();
        device.Run(session.Regist("Rovers", 101101, 1));
        device.Run(session.Enroll());
        device.Run(session.Login());
        engine::Clock::SetByHand((Start + Month) * 1'000);
        state.ResumeTiming();
        // Takes seconds, while the clock above is set in milliseconds; both must name the same
        // moment.
        VersusTimeManager::Instance().UpdateSysTime(Start + Month);
        // The season can be over while requests are still under way, so both conditions have to be
        // met.
        while (!VersusUser::Instance().IsInGameOverStatus() || session.IsProcessing()) {
            auto begin = Watch::now();
            engine::Step(0.016);
            longest = std::max(longest, MillisecondsSince(begin));
            std::this_thread::sleep_for(std::chrono::microseconds(100));
        }
        state.PauseTiming();
        for (int frame = 0; frame < 100; ++frame) { // all records are sent to the service once more
            auto begin = Watch::now();
            engine::Step(0.016);
            longest = std::max(longest, MillisecondsSince(begin));
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        state.ResumeTiming();
    }
    state.counters["longest_frame_ms"] = longest;
}
BENCHMARK(AMonthOfMissedRounds)->Unit(benchmark::kMillisecond)->Iterations(3);
