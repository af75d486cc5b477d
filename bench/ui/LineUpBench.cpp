/*
 * Measures the first drawing of a line-up screen after the hub of the same mode has been drawn.
 * The hub's frame comes before the timed loop, so work that both screens share is already done and
 * the result holds what the line-up adds. The process's CPU time is measured, which includes work
 * on other threads.
 */
#include "bench/ui/TheDisplay.h"

#include "data/constants/ScreenIds.h"
#include "screen/ScreenEntry.h"
#include "screen/ScreenFrame.h"
#include "ui/common/SampleCareer.h"

#include <benchmark/benchmark.h>

using namespace engine;
using namespace Kickvale;

// The hub has been drawn, but no line-up yet. This happens once in a game, so only the first time is measured.
static void OpenTheFirstLineUp(benchmark::State& state, std::string_view hub, std::string_view screen, int mode) {
    engine::Display& display = TheDisplay();
    display.Open(720, 1280);
    SampleCareer career(SampleCareer::Stage::MidSeason, mode);
    // Runs the screen's first sample for its properties, which is why the career must exist before
    // the first call.
    auto show = [&](ScreenFrame& frame, std::string_view id) {
        std::optional<std::any> properties = ScreenEntryBase::Find(id)->samples.front()();
        frame.ShowScreen(id, *properties);
        Step(OneFrame);
        display.Draw();
    };
    // Two frames, so the hub stays in its own while the line-up opens in the other.
    ScreenFrame before, after;
    show(before, hub);
    for (auto _ : state) show(after, screen);
    display.Open(486, 972);
}
BENCHMARK_CAPTURE(OpenTheFirstLineUp, coach, ScreenIds::CoachMainUI, ScreenIds::FormationSettingUI,
                  PlayModelType::Coach)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->Iterations(1);
BENCHMARK_CAPTURE(OpenTheFirstLineUp, versus, ScreenIds::VersusMainUI, ScreenIds::VersusFormationSettingUI,
                  PlayModelType::Versus)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->Iterations(1);
