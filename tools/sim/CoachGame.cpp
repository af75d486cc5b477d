/*
 * Creates a random coach in a fresh session and moves his world on by one turn at a time. Next
 * starts the calendar, lets the agent lead a waiting match, collects the result screens and then
 * runs the calendar to the end of the turn.
 */
#include "CoachGame.h"
#include "Game.h"
#include "career/achievements/AchievementManager.h"
#include "coach/CoachSession.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/common/Names.h"
#include "data/common/XShake.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Random.h"
#include "persistence/RecordManager.h"

namespace Kickvale::sim {

CoachGame::CoachGame(uint64_t seed) {
    constexpr double Savings = 50'000;
    // Must come before the country, name and position are drawn, or the seed would not decide
    // them.
    engine::Random::Seed(seed);
    engine::Clock::SetByHand(CoachConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) * 1000);
    AchievementManager::Instance().LoadData();
    NewCoach coach;
    coach.country = Game::AnyCountry();
    coach.name = RandomNameLogic::GetOneName();
    coach.position = XShake::GetPointBetween(PositionId::FW, PositionId::GK);
    coach.icon = "1";
    coach.money = Savings;
    CoachSession::Instance().Regist(coach);
    RecordManager::Instance().RecordId = 0;
    engine::Step(0);
}

// The member _nothingIsSaved is destroyed only after this body, so the hold still covers the
// logout.
CoachGame::~CoachGame() { CoachSession::Instance().Logout(); }

std::deque<BattleResultUIItem> CoachGame::Next(CoachAgent& agent) {
    constexpr double UntilResults = 0.5;
    Game::CheckInterrupted();
    CoachUserBattleManager& desk = *CoachUser::Instance().BattleManager;
    CoachUser::Instance().ForceClearSeasonCd();
    CoachTimeManager& calendar = CoachTimeManager::Instance();
    calendar.Next();
    engine::StepUntil([&] { return !calendar.DaysPass(); }); // stops before the first of the screens opens
    if (desk.IsWaiting()) {
        agent.LeadMatch();
        engine::Step(UntilResults);
    }
    // The copy is taken before Clear empties the queue, and the calendar runs on only after that.
    std::deque<BattleResultUIItem> screens = CoachBattleResultUIManager::Instance().GetQueue();
    CoachBattleResultUIManager::Instance().Clear(); // as if they had been seen
    engine::StepUntil([&] { return !calendar.IsRunning(); });
    engine::Step(0);
    return screens;
}

} // namespace Kickvale::sim
