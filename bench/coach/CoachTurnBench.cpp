#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "framework/Services.h"
#include "persistence/RecordManager.h"

#include <benchmark/benchmark.h>

#include <filesystem>

#include <unistd.h>

using namespace Kickvale;

namespace {

// A coach who always has a club, with a data folder of his own.
class CoachCareer {
public:
    CoachCareer() {
        engine::Application::SetDataDirectory(_folder);
        engine::SetLogFilter(engine::LogType::Warning);
        Tavo::StartServices();
        GameTables::LoadAll();
        engine::Random::Seed(1);
        engine::Clock::SetByHand(CoachConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) * 1000);
        RecordManager::Instance().Init();
        CoachSession::Instance().Regist({.name = "Ned Cole", .icon = "1", .position = PositionId::FW, .country = 1});
    }
    ~CoachCareer() {
        CoachSession::Instance().Logout();
        Tavo::EndServices();
        engine::Clock::UseDevice();
        std::filesystem::remove_all(_folder);
    }

    // Plays a turn, with both halves of the coach's match.
    void Turn() {
        CoachUser& me = CoachUser::Instance();
        if (!me.GetClub()) {
            Contract offer{.Id = 1'000'000, .Salary = 5000, .ClubId = CoachClubManager::Instance().GetClubs()[0]->Id};
            me.ClubManager->ContractDic[offer.Id] = offer;
            me.ClubManager->AgreeContract(offer.Id);
        }
        me.BattleManager->SeasonCdEndTime = 0;
        me.AddHP(CoachConst::BATTLE_COACH_HP_CONSUME, false);
        CoachTimeManager::Instance().Next();
        engine::StepUntil([] { return !CoachTimeManager::Instance().IsRunning(); });
        for (auto half :
             {&CoachUserBattleManager::StartCurBattleFirstHalf, &CoachUserBattleManager::StartCurBattleSecondHalf}) {
            if (!me.BattleManager->IsWaiting()) continue;
            CoachClub& club = *me.GetClub();
            me.BattleManager->SetCurBattleFormation(club.Id, club.GetLastBattleFormation(), 1,
                                                    club.GetLastFormationPlayers());
            (me.BattleManager->*half)();
        }
        engine::Step(0);
    }

private:
    std::filesystem::path _folder = std::filesystem::temp_directory_path() / fmt::format("kickvale-bench-{}", getpid());
};

// A turn with its saves.
void OneTurn(benchmark::State& state) {
    CoachCareer career;
    for (auto _ : state) career.Turn();
}
BENCHMARK(OneTurn)->Unit(benchmark::kMillisecond)->Iterations(200);

void FortyYears(benchmark::State& state) {
    for (auto _ : state) {
        CoachCareer career;
        while (!CoachTimeManager::Instance().IsTimeToRetire()) career.Turn();
    }
}
BENCHMARK(FortyYears)->Unit(benchmark::kSecond)->Iterations(1);

// What a frame spends on saving the coach's managers. Another thread writes the files. Matches are not included: they
// are saved in the turns in which they are played.
void SaveOfACareer(benchmark::State& state) {
    CoachCareer career;
    // The season is nearly over, so almost all its matches are stored
    for (int turn = 0; turn < 80; ++turn) career.Turn();
    for (auto _ : state) {
        CoachSession::Instance().SaveAll();
        AutoSave::Instance().SaveAll();
    }
}
BENCHMARK(SaveOfACareer)->Unit(benchmark::kMillisecond)->Iterations(50);

} // namespace
