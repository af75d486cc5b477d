#include "bench/ui/TheDisplay.h"

#include "career/results/ScreenProperties.h"
#include "data/constants/ScreenIds.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "screen/ScreenFrame.h"
#include "screen/pictures/Pictures.h"
#include "ui/common/GalleryUI.h"
#include "ui/common/SampleCareer.h"

#include <benchmark/benchmark.h>

#include <ctime>
#include <ranges>

using namespace engine;
using namespace Kickvale;

namespace {

constexpr const char* Page = "GalleryUI"; // four full pages, longer than any screen of the game
constexpr const char* Dialog = "SecondaryConfirmationUI";

} // namespace

// The whole program, from its start to its first picture.
static void FirstPicture(benchmark::State& state) {
    std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "kickvale";
    for (auto _ : state)
        if (std::system(("\"" + program + "\" --start").c_str()) != 0) state.SkipWithError("kickvale does not start");
}
BENCHMARK(FirstPicture)->Unit(benchmark::kMillisecond)->UseRealTime();

// Creates a screen for the first time, with its layout loaded already, and draws it.
static void OpenNewScreen(benchmark::State& state, const char* screen) {
    engine::Display& display = TheDisplay();
    Layout::Load(screen);
    for (auto _ : state) {
        ScreenFrame frame;
        frame.ShowScreen(screen);
        Step(OneFrame);
        display.Draw();
    }
}
BENCHMARK_CAPTURE(OpenNewScreen, dialog, Dialog)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenNewScreen, page, Page)->Unit(benchmark::kMillisecond);

static void OpenScreenAgain(benchmark::State& state) {
    engine::Display& display = TheDisplay();
    ScreenFrame frame;
    for (auto _ : state) {
        frame.ShowScreen(Page);
        Step(OneFrame);
        display.Draw();
        frame.HideScreen(Page);
    }
}
BENCHMARK(OpenScreenAgain)->Unit(benchmark::kMillisecond);

static void DrawOneFrameOfAScrollingList(benchmark::State& state) {
    engine::Display& display = TheDisplay();
    ScreenFrame frame;
    frame.ShowScreen(Page);
    List<GalleryRow> list(*frame.GetScreenById(Page), "table");
    std::vector<GalleryClub> clubs;
    for (int i = 0; i < 5000; ++i) clubs.push_back({i, 101101 + i % 20, 3, 4, "Harbour Rovers", i % 50 == 0});
    list.SetData(clubs);
    double y = 0;
    for (auto _ : state) {
        list.MoveTo({0, y += 23});
        Step(OneFrame);
        display.Draw();
        if (y > 5000 * 70) y = 0;
    }
}
BENCHMARK(DrawOneFrameOfAScrollingList)->Unit(benchmark::kMillisecond);

// Creates one row of a list, still empty.
static void MakeRow(benchmark::State& state) {
    engine::Display& display = TheDisplay();
    for (auto _ : state) {
        Layout row(GalleryRow::File);
        row.SetParent(View(display.Canvas()));
        state.PauseTiming();
        Step(0);
        state.ResumeTiming();
    }
}
BENCHMARK(MakeRow)->Unit(benchmark::kMicrosecond);

// CPU time of this thread in milliseconds, which does not grow when the machine is busy.
static double Worked() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// A result of a turn, in a window of the canvas's own size: the time to open it, and the slowest frame of its
// animations.
static void ResultScreen(benchmark::State& state, std::string_view screen) {
    engine::Display& display = TheDisplay();
    display.Open(720, 1280);
    SampleCareer career(SampleCareer::Stage::MidSeason);
    std::optional<std::any> properties; // the last sample that this career can show
    for (const ScreenEntryBase::Sample& sample : std::views::reverse(ScreenEntryBase::Find(screen)->samples))
        if (properties = sample(); properties) break;
    Layout::Load(screen);
    double slowest = 0, all = 0;
    int frames = 0;
    for (auto _ : state) {
        ScreenFrame frame;
        frame.ShowScreen(screen, &*properties);
        Step(OneFrame);
        display.Draw();
        state.PauseTiming();
        for (int i = 0; i < 240; ++i) {
            double start = Worked();
            Step(OneFrame);
            display.Draw();
            double took = Worked() - start;
            slowest = std::max(slowest, took);
            all += took;
            ++frames;
        }
        state.ResumeTiming();
    }
    state.counters["slowest frame"] = slowest;
    state.counters["frame"] = all / frames;
    display.Open(486, 972);
}
BENCHMARK_CAPTURE(ResultScreen, match, ScreenIds::BattleDetailUI)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(ResultScreen, points, ScreenIds::PropertyUI)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(ResultScreen, round, ScreenIds::LeagueResultUI)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(ResultScreen, table, ScreenIds::FullScreenLeagueRankUI)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(20);
BENCHMARK_CAPTURE(ResultScreen, honour, ScreenIds::HonorGetUI)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(ResultScreen, relegation, ScreenIds::ClubLevelChangeUI)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(20);

// A face as a squad's row shows it. It is painted once, when the row is seen for the first time.
static void PaintAFace(benchmark::State& state) {
    int man = 0;
    for (auto _ : state)
        benchmark::DoNotOptimize(
            pictures::Paint(QString("Sprites/Face/%1/Sprites/ClubIcon/101101").arg(10110101 + man++), {48, 48}));
}
BENCHMARK(PaintAFace)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

// The ground of a match with its spectators, painted once a match.
static void PaintAGround(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(pictures::Paint("Sprites/ClubGround/101101-3-12", {720, 326}));
}
BENCHMARK(PaintAGround)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();
