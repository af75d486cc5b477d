#include "data/tables/GameTables.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/screen/Display.h"
#include "engine/screen/ScreenFrame.h"
#include "framework/Services.h"
#include "ui/common/GalleryUI.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>

using namespace engine;
using namespace Kickvale;

namespace {

constexpr double OneFrame = 1.0 / 60;
constexpr const char* Page = "GalleryUI"; // four full pages, more than any screen of the game has
constexpr const char* Dialog = "SecondaryConfirmationUI";

// A phone-shaped window on an ordinary desktop. Qt cannot begin twice, so it stays until the end.
Display& TheDisplay() {
    static Display* display = [] {
        setenv("QT_QPA_PLATFORM", "offscreen", 0);
        auto* made = new Display;
        Tavo::StartServices();
        GameTables::LoadAll();
        Clock::SetByHand(0);
        made->Open(486, 972);
        return made;
    }();
    return *display;
}

} // namespace

// The whole program, from its start to its first picture.
static void FirstPicture(benchmark::State& state) {
    std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "kickvale";
    setenv("QT_QPA_PLATFORM", "offscreen", 0);
    for (auto _ : state)
        if (std::system((program + " --start").c_str()) != 0) state.SkipWithError("kickvale does not start");
}
BENCHMARK(FirstPicture)->Unit(benchmark::kMillisecond)->UseRealTime();

// Made for the first time, with its layout read ahead, and drawn.
static void OpenNewScreen(benchmark::State& state, const char* screen) {
    Display& display = TheDisplay();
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
    Display& display = TheDisplay();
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
    Display& display = TheDisplay();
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

// One more row of a list, before it is filled.
static void MakeRow(benchmark::State& state) {
    Display& display = TheDisplay();
    for (auto _ : state) {
        Layout row(GalleryRow::File);
        row.SetParent(View(display.Canvas()));
        state.PauseTiming();
        Step(0);
        state.ResumeTiming();
    }
}
BENCHMARK(MakeRow)->Unit(benchmark::kMicrosecond);
