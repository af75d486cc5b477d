/*
 * Turns the outcome of a turn into a queue of screens and hands them out one at a time.
 * MakeBattleResultUIList fills the queue from the current match and from ResultReports, and the
 * order of insertion is the order of display. Each ShowNextBattleEndUI event takes the front item
 * and asks for its panel to be opened. When the queue has run empty, the same event ends the show,
 * which clears the reports and dispatches the events for the main screen.
 */
#include "career/calendar/BattleResultUIManager.h"

#include "career/calendar/TimeManager.h"
#include "career/club/UserClubManager.h"
#include "career/player/User.h"
#include "career/player/UserBattleManager.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/leagues/League.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/core/Log.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

// Matches after which a copy of the save should not wait: both ends of a league season, and a cup's last rounds.
bool IsImportant(const PlayerBattle& battle) {
    // The bounds are inclusive: league rounds 5 and 34 are important, 6 to 33 are not.
    constexpr int BeginOfSeason = 5, EndOfSeason = 34, QuarterFinals = 3;
    if (auto* league = dynamic_cast<const PlayerLeagueBattle*>(&battle))
        return league->RoundName <= BeginOfSeason || league->RoundName >= EndOfSeason;
    if (auto* cup = dynamic_cast<const PlayerCLBattle*>(&battle)) return cup->RoundType >= QuarterFinals;
    auto* worldCup = dynamic_cast<const PlayerWCLBattle*>(&battle);
    return worldCup && worldCup->RoundType >= QuarterFinals;
}

} // namespace

void BattleResultUIManager::Init() {
    Clear();
    // Earlier listeners are dropped before the new one is added, so that entering a second career
    // does not make one event take two screens.
    _events.Clear();
    _events.On(EventConfig::ShowNextBattleEndUI, [this] { ShowNextUI(); });
}

void BattleResultUIManager::Logout() {
    Clear();
    _events.Clear();
}

// What is still queued goes too: its match ends with the turn.
void BattleResultUIManager::Clear() {
    ResultReports::Instance().Clear();
    _queue.clear();
}

void BattleResultUIManager::MakeBattleResultUIList() {
    const ResultReports& reports = ResultReports::Instance();
    // Only the queue is emptied here. The reports are the source of the new list and must survive
    // until EndShow.
    _queue.clear();
    if (PlayerBattle* battle = User::Instance().BattleManager->CurBattle.get()) AddBattle(*battle);
    AddSlots(ResultSlot::WorldCupElimination, ResultSlot::SalaryAdjustment);
    _queue.insert(_queue.end(), reports.GetWorldHonors().begin(), reports.GetWorldHonors().end());
    if (!reports.GetHonors().empty()) _queue.push_back({ScreenIds::HonorGetUI, HonorProperties{reports.GetHonors()}});
    AddSlots(ResultSlot::SkillComplete, ResultSlot::HotShop);
    CheckEvaluation();
}

void BattleResultUIManager::AddBattle(PlayerBattle& battle) {
    if (IsImportant(battle)) EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    // This screen and LeagueResultUI receive the address of the match, not a copy, so the match
    // must outlive their place in the queue.
    _queue.push_back({ScreenIds::BattleDetailUI, BattleDetailProperties{&battle}});
    if (User::Instance().CheckCanAssignExpOnce()) _queue.push_back({ScreenIds::PropertyUI, {}});
    _queue.push_back({ScreenIds::LeagueResultUI, LeagueResultProperties{&battle}});
    _queue.push_back({ScreenIds::FullScreenLeagueRankUI, LeagueRankProperties{battle.LeagueId}});
}

// Walks the slots by their numeric value, both ends included, and skips those whose item fails
// CheckUIItem. Reordering ResultSlot therefore changes which screens appear here and in what
// order.
void BattleResultUIManager::AddSlots(ResultSlot first, ResultSlot last) {
    for (int slot = static_cast<int>(first); slot <= static_cast<int>(last); ++slot)
        if (const BattleResultUIItem& item = ResultReports::Instance().Get(static_cast<ResultSlot>(slot));
            item.CheckUIItem())
            _queue.push_back(item);
}

// After one of his first seasons he is asked how he likes the game.
void BattleResultUIManager::CheckEvaluation() {
    constexpr int LastSeason = 3;
    if (RecordManager::Instance().IsEvaluated()) return;
    // The question comes only in a turn that also reports the end of a league season. Season 3
    // still asks, season 4 no longer does.
    if (!ResultReports::Instance().Get(ResultSlot::LeagueSeasonEnd).CheckUIItem()) return;
    const League* league = User::Instance().ClubManager->GetLeague();
    if (!league || !league->NowSeason || league->NowSeason->SeasonRound > LastSeason) return;
    engine::Log("CheckEvaluation");
    _queue.push_back({ScreenIds::EvaluateUI, EvaluateProperties{league->NowSeason->SeasonRound}});
}

void BattleResultUIManager::ShowNextUI() {
    if (TimeManager::Instance().IsRunning()) return; // its results are not complete
    if (_queue.empty()) return EndShow();
    // The item is taken off the queue before the event goes out, so the queue already stands at
    // the next screen if the dispatch leads back here.
    BattleResultUIItem item = std::move(_queue.front());
    _queue.pop_front();
    EventManager::Dispatch(EventConfig::UIOpenPanel, item.ScreenId, std::move(item.Data));
}

void BattleResultUIManager::EndShow() {
    Clear();
    const TutorialManager& tutorial = TutorialManager::Instance();
    // True only between two steps of the tutorial: BattleEnd is done and TutorialEnd is not.
    if (tutorial.IsTutored(TutorialId::BattleEnd) && !tutorial.IsTutored(TutorialId::TutorialEnd))
        EventManager::Dispatch(EventConfig::TutorialCheckForBeginner, TutorialId::TutorialEnd);
    EventManager::Dispatch(EventConfig::NewMessageAnimation);
    EventManager::Dispatch(EventConfig::MainUIMask);
    EventManager::Dispatch(EventConfig::EnterMainUI);
}

} // namespace Kickvale
