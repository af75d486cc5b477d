/*
 * Measures how much of a processor core each page uses while it stands open and nobody touches it.
 * For each mode, SharesIn makes a career, opens the pages one after another, lets each come to
 * rest and has Share compare CPU time with real time. The results are in the label and the
 * counters; the benchmark's own time is just the length of the whole run.
 */
#include "bench/ui/TheDisplay.h"

#include "screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>

#include <ctime>
#include <map>
#include <thread>

#include <fmt/format.h>

using namespace Kickvale;

namespace {

constexpr double UntilItRests = 15, Measured = 0.75; // seconds

// CPU time of all threads, in seconds.
double Worked() {
    timespec time;
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

// Percent of a core that the open screens take at the display's rate, when only changes are drawn.
double Share() {
    using Time = std::chrono::steady_clock;
    Time::time_point start = Time::now(), next = start;
    double before = Worked();
    for (double passed = 0; passed < Measured; passed += OneFrame) {
        engine::Step(OneFrame);
        QCoreApplication::processEvents();
        // The deadline is moved from the last deadline and not from the present, so one late frame
        // does not delay all that follow.
        next += std::chrono::microseconds(int(OneFrame * 1e6));
        std::this_thread::sleep_until(next);
    }
    // Divides by the time that really passed. For example, 0.0375 s of work in 0.75 s gives 5, and
    // several busy threads can give more than 100.
    return (Worked() - before) / std::chrono::duration<double>(Time::now() - start).count() * 100;
}

std::map<std::string, double> SharesIn(int mode) {
    SampleCareer career(SampleCareer::Stage::MidSeason, mode);
    std::map<std::string, double> shares;
    for (const engine::ScreenEntryBase* entry : engine::ScreenEntryBase::All()) {
        int own = SampleCareer::ModeOf(*entry);
        // An entry without a mode of its own, where ModeOf gives 0, is counted under Player, so it
        // is not measured again in the other modes.
        if ((own ? own : int(PlayModelType::Player)) != mode || !career.CanShow(*entry)) continue;
        std::optional<std::any> properties = entry->samples.front()();
        if (!properties || !UIController::Instance().OpenPanel(entry->id, *properties)) continue;
        // These are about 900 steps without any sleep, so 15 seconds of game time pass as fast as
        // they can be computed.
        for (double passed = 0; passed < UntilItRests; passed += OneFrame) engine::Step(OneFrame);
        // Handles what the steps have left in Qt's queue, so that it is not charged to the page at
        // rest.
        QCoreApplication::processEvents();
        shares[entry->id] = Share();
        engine::RunToEnd(UIController::Instance().CloseScreens());
    }
    return shares;
}

} // namespace

// What each page costs while the player reads it, after its animations have ended. The label names pages above 5 %.
static void ReadEachPage(benchmark::State& state) {
    engine::Display& display = TheDisplay();
    display.Open(486, 972);
    double worst = 0, sum = 0;
    int count = 0;
    std::string busy;
    for (auto _ : state)
        for (int mode : {PlayModelType::Player, PlayModelType::Coach, PlayModelType::Versus})
            for (const auto& [id, share] : SharesIn(mode)) {
                worst = std::max(worst, share);
                sum += share;
                ++count;
                if (share > 5) busy += fmt::format(" {} {:.0f}", id, share);
            }
    state.SetLabel(busy);
    state.counters["worst, % of a core"] = worst;
    state.counters["mean, % of a core"] = sum / count;
}
BENCHMARK(ReadEachPage)->Unit(benchmark::kSecond)->Iterations(1);
