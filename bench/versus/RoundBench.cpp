#include "tests/versus/VersusLeague.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

// The ten matches of a round, with everything that they change in the clubs.
static void RoundOfTheVersusLeague(benchmark::State& state) {
    VersusLeague league;
    int round = 0;
    for (auto _ : state)
        league.PlayRound(round++ % VersusLeague::Rounds + 1, [](VersusClub& home, VersusClub& away) {
            benchmark::DoNotOptimize(VersusMatch(home, away).HomeGoalTotal);
        });
}
BENCHMARK(RoundOfTheVersusLeague)->Unit(benchmark::kMicrosecond);
