#include "tests/World.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

// All fifteen leagues, with statistics, promotion and new seasons.
static void YearOfTheWorld(benchmark::State& state) {
    World world;
    LeagueManager& leagues = LeagueManager::Instance();
    leagues.InitLeaguesSeason();
    for (auto _ : state) {
        for (int day = 0; day < 365; ++day) {
            GameTime::NewDay();
            engine::RunToEnd(leagues.BattleByDate(GameTime::NowTime));
        }
        leagues.OnTimeChange();
        leagues.DoUpgradeAndDowngrade();
        leagues.DoSeasonBegin();
    }
}
BENCHMARK(YearOfTheWorld)->Unit(benchmark::kMillisecond)->Iterations(15);
