/*
 * Times single league matches, from construction to the final score, in one World.
 */
#include "match/PlayerBattle.h"
#include "tests/World.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

static void OneMatch(benchmark::State& state) {
    World world;
    std::vector<Club*> clubs = ClubManager::Instance().GetClubs();
    size_t i = 0;
    for (auto _ : state) {
        ++i;
        // Seven places apart, a club never meets itself: 295 plays 2. Needs at least 300 clubs.
        PlayerLeagueBattle battle(1, *clubs[i % 300], *clubs[(i + 7) % 300], 1011, 101101, 1);
        battle.BeginBattle();
        benchmark::DoNotOptimize(battle.HomeGoalTotal());
    }
}
BENCHMARK(OneMatch)->Unit(benchmark::kMicrosecond);
