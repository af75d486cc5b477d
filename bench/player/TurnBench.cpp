#include "data/common/GameTime.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "framework/Services.h"
#include "persistence/RecordManager.h"
#include "persistence/records/PlayerRecord.h"
#include "player/CareerSession.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/turn/TimeManager.h"

#include <benchmark/benchmark.h>

#include <filesystem>

#include <unistd.h>

using namespace Kickvale;

namespace {

// A footballer at his first club, with a data folder of his own.
class Career {
public:
    Career() {
        engine::Application::SetDataDirectory(_folder);
        engine::SetLogFilter(engine::LogType::Warning);
        Tavo::StartServices();
        GameTables::LoadAll();
        engine::Random::Seed(1);
        engine::Clock::SetByHand(GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) * 1000);
        RecordManager::Instance().Init();
        CareerSession::Instance().Regist("Bob Brook", "1", PositionId::FW, CountryType::Germany);
        User::Instance().ClubManager->FirstGiveClub();
    }
    ~Career() {
        CareerSession::Instance().Logout();
        Tavo::EndServices();
        engine::Clock::UseDevice();
        std::filesystem::remove_all(_folder);
    }

    void Turn() {
        TimeManager& calendar = TimeManager::Instance();
        User::Instance().BattleManager->SeasonCdEndTime = 0;
        calendar.Next();
        engine::StepUntil([&] { return !calendar.IsRunning(); });
    }

    // Plays until `days` days before the end of the career.
    void PlayUntil(int days) {
        int64_t end = GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER) - int64_t{days} * GameConst::DAY;
        while (GameTime::NowTime < end) Turn();
    }

private:
    std::filesystem::path _folder = std::filesystem::temp_directory_path() / fmt::format("kickvale-bench-{}", getpid());
};

// A turn with its save.
void OneTurn(benchmark::State& state) {
    Career career;
    for (auto _ : state) career.Turn();
}
BENCHMARK(OneTurn)->Unit(benchmark::kMillisecond)->Iterations(200);

void TwentyYears(benchmark::State& state) {
    for (auto _ : state) {
        Career career;
        career.PlayUntil(0);
    }
}
BENCHMARK(TwentyYears)->Unit(benchmark::kSecond)->Iterations(1);

// What a frame spends on saving the career. Another thread writes the file.
void SaveOfALongCareer(benchmark::State& state) {
    Career career;
    career.PlayUntil(60); // the last season is over, so the record is at its largest
    for (auto _ : state) RecordManager::Instance().SaveRecordImpl();
    state.counters["bytes"] = static_cast<double>(Tavo::PackRecord(CareerSession::Instance().PackData()).size());
}
BENCHMARK(SaveOfALongCareer)->Unit(benchmark::kMillisecond);

} // namespace
