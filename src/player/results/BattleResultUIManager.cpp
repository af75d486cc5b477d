#include "player/results/BattleResultUIManager.h"

#include "career/tutorial/TutorialManager.h"
#include "competitions/leagues/League.h"
#include "data/constants/EventConfig.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/results/Milestone.h"
#include "player/turn/TimeManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

// Matches after which a copy of the save should not wait: both ends of a league season, and a cup's last rounds.
bool IsImportant(const PlayerBattle& battle) {
    constexpr int BeginOfSeason = 5, EndOfSeason = 34, QuarterFinals = 3;
    if (auto* league = dynamic_cast<const PlayerLeagueBattle*>(&battle))
        return league->RoundName <= BeginOfSeason || league->RoundName >= EndOfSeason;
    if (auto* cup = dynamic_cast<const PlayerCLBattle*>(&battle)) return cup->RoundType >= QuarterFinals;
    auto* worldCup = dynamic_cast<const PlayerWCLBattle*>(&battle);
    return worldCup && worldCup->RoundType >= QuarterFinals;
}

} // namespace

void BattleResultUIManager::AddBattle() {
    PlayerBattle* battle = User::Instance().BattleManager->CurBattle.get();
    if (!battle) return;
    if (IsImportant(*battle)) EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    bool isUsual = MilestoneOf(battle->GetUserPlayer()) == Milestone::None;
    Add(ScreenIds::BattleDetailUI, BattleDetailProperties{battle}, isUsual);
    AddAssignedExp();
    Add(ScreenIds::LeagueResultUI, LeagueResultProperties{battle}, true);
    Add(ScreenIds::FullScreenLeagueRankUI, LeagueRankProperties{battle->LeagueId}, true);
}

// After one of the first seasons, asks the player how he likes the game.
void BattleResultUIManager::CheckEvaluation() {
    constexpr int LastSeason = 3;
    if (Tavo::Environment::GetValue<std::string>("review_url", "").empty()) return; // there is no page for the answer
    if (RecordManager::Instance().IsEvaluated()) return;
    if (!ResultReports::Instance().Get(ResultSlot::LeagueSeasonEnd).CheckUIItem()) return;
    const League* league = User::Instance().ClubManager->GetLeague();
    if (!league || !league->NowSeason || league->NowSeason->SeasonRound > LastSeason) return;
    engine::Log("CheckEvaluation");
    Add(ScreenIds::EvaluateUI, EvaluateProperties{league->NowSeason->SeasonRound}, false);
}

// False while the turn still runs.
bool BattleResultUIManager::IsComplete() const { return !TimeManager::Instance().DaysPass(); }

void BattleResultUIManager::EndShow() {
    const TutorialManager& tutorial = TutorialManager::Instance();
    if (tutorial.IsTutored(TutorialId::BattleEnd) && !tutorial.IsTutored(TutorialId::TutorialEnd))
        EventManager::Dispatch(EventConfig::TutorialCheckForBeginner, TutorialId::TutorialEnd);
    ResultQueue::EndShow();
}

} // namespace Kickvale
