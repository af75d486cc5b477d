/*
 * Measures packing and unpacking of two large records, a footballer's career after twenty years
 * and a coach's season. LongCareer and CoachSeason fill them with made-up values, where the amount
 * of data matters and not its meaning. Write and Read take one of these functions, call it once
 * before the timed loop, and then pack or unpack the same data in each iteration.
 */
#include "persistence/records/CoachBattleSaveData.h"
#include "persistence/records/PlayerRecord.h"

#include <benchmark/benchmark.h>

using namespace Kickvale;

namespace {

constexpr int Years = 20, Leagues = 15, Clubs = 20, Rounds = 38, RankedPlayers = 300;

// A footballer's career in its last season, with everything that grows over the years.
Record LongCareer() {
    // The years 2025 to 2044, three competitions and two clubs make 120 calls of AddRecord.
    Record career;
    UserSaveData& user = career.User.emplace();
    user.BattleData.HistoryList.assign(100, {38, 101125, 1011, 105310, 7.25, 3, true, 2});
    user.MessageData.MessageList.assign(200, {"You scored twice and were man of the match.", 3, 1'760'000'000, 0, 1});
    for (int year = 2025; year < 2025 + Years; ++year)
        for (auto* counters :
             {&user.StatisticsData.NormalLeagueGameDataManager, &user.StatisticsData.ChampionsLeagueGameDataManager,
              &user.StatisticsData.WCLGameDataManager})
            for (int club = 0; club < 2; ++club)
                counters->AddRecord(year, 105310 + club, {38, 4, 12, 30, 14, 1, 5, 60, 1, 9, 0, 3});
    auto& clubs = career.ClubManagerData.emplace().ClubList;
    for (int league = 1011; league < 1011 + Leagues; ++league) {
        // Each league gets 2,400 entries of statistics, 8 types with 300 players. Player ids leave
        // room for 1,000 a league, so leagues do not overlap while RankedPlayers stays below that:
        // 1011 has 1011000 to 1011299.
        SeasonSaveData& season = career.Leagues[league].NowSeason.emplace();
        for (int type = 1; type <= 8; ++type)
            for (int player = 0; player < RankedPlayers; ++player)
                season.StatisticsHelper.Add(type, 1, league * 1'000 + player, 9);
        for (int slot = 1; slot <= Clubs; ++slot) season.ClubGrouped[slot] = league * 100 + slot;
        // Twenty clubs make ten matches a round, so 380 a league and 5,700 in all.
        for (int round = 1; round <= Rounds; ++round)
            season.CourseRound[league * 10'000 + round].BattleList.assign(Clubs / 2, {round * 10, 2, 1});
        for (int club = 0; club < Clubs; ++club) clubs.push_back({league * 100 + club});
    }
    return career;
}

// A coach's league season with the line-ups of every match.
CoachLeagueBattlesSaveAllData CoachSeason() {
    CoachLeagueBattlesSaveAllData season;
    CoachBattleMiniSaveData match;
    // With 18 men on each side, the 380 matches of the season hold 13,680 player entries.
    match.HomePlayerList.assign(18, {3'000'123, 1, 7.5, 1, 6, 0, false, 1, false, 3});
    match.AwayPlayerList = match.HomePlayerList;
    for (int round = 1; round <= Rounds; ++round) season.AllBattleList[round].assign(Clubs / 2, match);
    return season;
}

// T follows from the return type of `make`, so a new record needs only a function that builds it.
// The size goes out as a counter, to be compared along with the time.
template <class T>
void Write(benchmark::State& state, T (*make)()) {
    T record = make();
    size_t size = 0;
    for (auto _ : state) size = Tavo::PackRecord(record).size();
    state.counters["bytes"] = static_cast<double>(size);
}

template <class T>
void Read(benchmark::State& state, T (*make)()) {
    std::string bytes = Tavo::PackRecord(make());
    for (auto _ : state) benchmark::DoNotOptimize(Tavo::UnpackRecord<T>(bytes));
}

// The second argument is just the label in the results, the third is the function that makes the
// record.
BENCHMARK_CAPTURE(Write, TwentyYears, LongCareer)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Read, TwentyYears, LongCareer)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Write, CoachSeason, CoachSeason)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Read, CoachSeason, CoachSeason)->Unit(benchmark::kMillisecond);

} // namespace
