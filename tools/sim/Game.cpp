/*
 * Drives a career by stepping the engine itself instead of waiting for real time. The constructor
 * prepares the world, Regist must follow before the first turn, and each call of Next then starts
 * a turn, steps until it is over and hands back its screens. Underneath lie singletons, so Games
 * share their state.
 */
#include "Game.h"
#include "career/achievements/AchievementManager.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Random.h"
#include "persistence/RecordManager.h"
#include "player/CareerSession.h"
#include "player/person/User.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"

#include <system_error>

namespace Kickvale::sim {

Game::Game(uint64_t seed) {
    // Seeding comes first, so that whatever InitManager draws already depends on the seed.
    engine::Random::Seed(seed);
    engine::Clock::SetByHand(GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) * 1000);
    CareerSession::Instance().InitManager();
}

Game::~Game() { CareerSession::Instance().Logout(); }

int Game::AnyCountry() {
    const auto& nations = ConfigList<WorldCupNationalTeamConfigTable>();
    return nations[static_cast<size_t>(XShake::GetPoint(static_cast<int>(nations.size()) - 1))].country;
}

void Game::Regist(const std::string& name, int position, int country, int generationsBefore) {
    AchievementManager::Instance().LoadData();
    CareerSession::Instance().Regist(name, "1", position, country, generationsBefore);
    RecordManager::Instance().RecordId = 0;
    engine::Step(0);
}

void Game::CheckInterrupted() {
    // An exception rather than an exit unwinds the stack, so a caller that catches it gets ~Game
    // and its logout.
    if (isInterrupted) throw std::system_error(std::make_error_code(std::errc::interrupted));
}

std::deque<BattleResultUIItem> Game::Next() {
    CheckInterrupted();
    User::Instance().ForceClearSeasonCd();
    TimeManager& calendar = TimeManager::Instance();
    calendar.Next();
    engine::StepUntil([&] { return !calendar.DaysPass(); }); // Stops before the first of the screens opens.
    // Must be copied before Clear empties the queue, or the caller would get no screens.
    std::deque<BattleResultUIItem> screens = BattleResultUIManager::Instance().GetQueue();
    BattleResultUIManager::Instance().Clear(); // as if they had been seen
    engine::StepUntil([&] { return !calendar.IsRunning(); });
    engine::Step(0);
    return screens;
}

} // namespace Kickvale::sim
