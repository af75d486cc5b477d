/*
 * Measures what the hub and the pages reached from it cost to draw, frame by frame. Each benchmark
 * builds a Hub, which makes a sample career, opens two panels and lets them settle, and then
 * drives the shared display through Hub::Frame. Game time moves by OneFrame at each step however
 * long the work took, so animations advance alike on fast and slow machines. The turn benchmark
 * reports a time that it adds up itself, while the others rely on the library's timer.
 */
#include "bench/ui/TheDisplay.h"

#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "player/person/User.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"

#include <benchmark/benchmark.h>

#include <chrono>

using namespace Kickvale;
using Tavo::EventManager;

namespace {

// The hub and its bar, in the middle of a career.
struct Hub {
    Hub() { Open(); }
    ~Hub() { Close(); }

    void Open() {
        for (std::string_view id : {ScreenIds::MainUI, ScreenIds::NavigationUI}) UIController::Instance().OpenPanel(id);
        // Sixty frames are one second of game time, which lets opening animations pass before
        // anything is measured.
        for (int frame = 0; frame < 60; ++frame) Frame();
    }
    // Runs the closing to its end, so that neither the next Open nor the end of the career meets
    // screens that are still closing.
    void Close() { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    // Computes and draws a frame. Returns the milliseconds that it took.
    double Frame() {
        auto begin = std::chrono::steady_clock::now();
        engine::Step(OneFrame);
        display.Draw();
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
    }

    // Stands before the career, so that TheDisplay() has started the services and loaded the
    // tables when SampleCareer is built.
    engine::Display& display = TheDisplay();
    SampleCareer career{SampleCareer::Stage::MidSeason};
};

} // namespace

// The news line is moving.
static void DrawOneFrameOfTheHub(benchmark::State& state) {
    Hub hub;
    for (auto _ : state) hub.Frame();
}
BENCHMARK(DrawOneFrameOfTheHub)->Unit(benchmark::kMillisecond);

// From the press of "next" until the first result is drawn, at the display's rate.
static void FromNextToTheFirstResult(benchmark::State& state) {
    Hub hub;
    bool hasResult = false;
    Tavo::EventListeners events;
    // Either event ends the wait, so a turn that opens no panel but returns to the hub does not
    // keep the loop running.
    events.On(EventConfig::UIOpenPanel, [&] { hasResult = true; });
    events.On(EventConfig::EnterMainUI, [&] { hasResult = true; });
    double worst = 0;
    for (auto _ : state) {
        User::Instance().ForceClearSeasonCd();
        // Opening the hub may have set this already, so it is cleared right before the turn
        // starts.
        hasResult = false;
        double passed = 0;
        TimeManager::Instance().Next();
        while (!hasResult) {
            double frame = hub.Frame();
            worst = std::max(worst, frame);
            // A frame that is ready early still waits for the display: 5 ms of work counts as 16.7
            // ms, but 30 ms counts as 30.
            passed += std::max(frame / 1000, OneFrame);
        }
        // The library takes seconds here. With manual time, the clean-up below is not part of the
        // result.
        state.SetIterationTime(passed + hub.Frame() / 1000);
        BattleResultUIManager::Instance().Clear();
        hub.Close(); // the result refers to its match, which the next turn destroys
        hub.Open();
    }
    state.counters["worst frame, ms"] = worst;
}
BENCHMARK(FromNextToTheFirstResult)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(40);

static void OpenTheHubAgain(benchmark::State& state) {
    Hub hub;
    for (auto _ : state) {
        UIController::Instance().OpenPanel(ScreenIds::MainUI);
        hub.Frame();
    }
}
BENCHMARK(OpenTheHubAgain)->Unit(benchmark::kMillisecond);

// Scrolls through every match of a season, the longest list of the game.
static void ScrollThroughASeason(benchmark::State& state) {
    constexpr double Step = 40, Length = 380 * 80;
    Hub hub;
    UIController::Instance().OpenPanel(ScreenIds::DetailMatchUI);
    for (int frame = 0; frame < 60; ++frame) hub.Frame();
    engine::View list(*UIController::Instance().GetScreenById(ScreenIds::DetailMatchUI), "list");
    double y = 0, worst = 0;
    for (auto _ : state) {
        // Moves 40 units a frame from 0 to 30400 and then jumps back to 0, so one pass takes 761
        // frames.
        list.Set("contentY", y = y < Length ? y + Step : 0);
        worst = std::max(worst, hub.Frame());
    }
    state.counters["worst frame, ms"] = worst;
}
BENCHMARK(ScrollThroughASeason)->Unit(benchmark::kMillisecond);

// From the press of a tab's name until its page is drawn: for the first time in a career, or again.
static void OpenTab(benchmark::State& state, std::string_view tab, bool isNew) {
    Hub hub;
    auto go = [&](std::string_view from, std::string_view to) {
        EventManager::Dispatch(EventConfig::UIClosePanel, from);
        EventManager::Dispatch(EventConfig::UIOpenPanel, to);
        hub.Frame();
    };
    for (auto _ : state) {
        go(ScreenIds::MainUI, tab);
        // Only the switch to the tab and its first frame are timed. The way back, with half a
        // second of frames on either page, is not.
        state.PauseTiming();
        for (int frame = 0; frame < 30; ++frame) hub.Frame();
        go(tab, ScreenIds::MainUI);
        for (int frame = 0; frame < 30; ++frame) hub.Frame();
        // Closing the screens makes the next iteration start from a newly opened hub instead of a
        // page that was shown before.
        if (isNew) hub.Close(), hub.Open();
        state.ResumeTiming();
    }
}
BENCHMARK_CAPTURE(OpenTab, profile, ScreenIds::UserUI, false)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, training, ScreenIds::TrainUI, false)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, club, ScreenIds::ClubUI, false)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, honours, ScreenIds::HonorUI, false)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, new_profile, ScreenIds::UserUI, true)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, new_training, ScreenIds::TrainUI, true)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, new_club, ScreenIds::ClubUI, true)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(OpenTab, new_honours, ScreenIds::HonorUI, true)->Unit(benchmark::kMillisecond)->Iterations(20);
