#include "tests/World.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

// A year with all fifteen leagues, their statistics, promotion and new seasons, and both cups.
static void YearOfTheWorld(benchmark::State& state) {
    World world;
    LeagueManager::Instance().InitLeaguesSeason();
    for (auto _ : state)
        for (int day = 0; day < 365; ++day) world.NewDay();
}
BENCHMARK(YearOfTheWorld)->Unit(benchmark::kMillisecond)->Iterations(15);
