#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/PlayerConfig.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

// Loads the tables for the start of the game and for a career, from files that the system has cached.
static void LoadAllTables(benchmark::State& state) {
    for (auto _ : state) {
        GameTables::LoadAll();
        state.PauseTiming();
        if (ConfigList<PlayerConfigTable>().empty()) state.SkipWithError("the packed tables are missing");
        Tavo::Singletons::End();
        state.ResumeTiming();
    }
}
BENCHMARK(LoadAllTables)->Unit(benchmark::kMillisecond);

// A match looks up rows all the time.
static void FindRows(benchmark::State& state) {
    GameTables::LoadAll();
    int id = 0, sum = 0;
    for (auto _ : state) {
        id = id % 37 + 1;
        sum += FindConfig<AbilityConfigTable>(id)->atk;
    }
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(FindRows);

// The strength of a footballer outside his own position.
static void AbilitysByPosition(benchmark::State& state) {
    GameTables::LoadAll();
    const auto& men = ConfigList<PlayerConfigTable>();
    size_t i = 0;
    int64_t sum = 0;
    for (auto _ : state) {
        for (const AbilityMin& ability : PlayerConfig::GetAbilitysByPosition(8, men[i++ % men.size()].abilities))
            sum += ability.GetAtk();
    }
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(AbilitysByPosition);
