#include "player/events/GameEventManager.h"

#include "career/events/Things.h"
#include "career/results/ResultReports.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

namespace {

constexpr int WEEK_END_TRIGGER_PERCENTAGE = 40;
constexpr int BATTTLE_END_TRIGGER_PERCENTAGE_ADD = 5; // for every match without one

bool CanHappen() { return TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd); }

} // namespace

void GameEventManager::Init() {
    Things::Use();
    Dispose();
    _eventIndex = 1;
}

void GameEventManager::Dispose() {
    ClearUserGameEvent();
    _eventIndex = _battleEndTriggerRatio = 0;
    _clubEventTriggerTime = 0;
    _clubLeagueDic.Clear();
}

void GameEventManager::TriggerUserGameEventWeek() {
    if (CanHappen() && XShake::PercentageResult(WEEK_END_TRIGGER_PERCENTAGE))
        TriggerUserGameEvent(UserGameEventLibrary::WEEK_END);
}

void GameEventManager::TriggerUserGameEventBattleEnd() {
    if (!CanHappen()) return;
    _battleEndTriggerRatio += BATTTLE_END_TRIGGER_PERCENTAGE_ADD;
    if (!XShake::PercentageResult(_battleEndTriggerRatio)) return;
    _battleEndTriggerRatio = 0;
    TriggerUserGameEvent(UserGameEventLibrary::BATTLE_END);
}

void GameEventManager::TriggerUserGameEvent(int library) {
    const auto* events = ConfigManger::Instance().GetTable<GameEventUserConfigTable>();
    const GameEventUserConfig* row =
        events ? GameEvent::Pick(*events, User::Instance().Model->GetAge(), {UserGameEventLibrary::PUBLIC, library})
               : nullptr;
    UserGameEvent = row ? std::make_unique<Kickvale::UserGameEvent>(_eventIndex++, row->id) : nullptr;
    ResultReports::Instance().AddGameEventUI();
}

void GameEventManager::ChooseUserGameEvent(int chooseIndex) {
    if (!UserGameEvent) return;
    UserGameEvent->DoChoose(chooseIndex);
    ClearUserGameEvent();
}

// --- The save record -------------------------------------------------------------------------------------------

// Each move is recorded again as it happens.
void GameEventManager::LoadData(const GameEventSaveData& data) {
    _eventIndex = data.EventIndex;
    _battleEndTriggerRatio = data.BattleEndTriggerRatio;
    _clubEventTriggerTime = data.ClubEventTriggerTime;
    LeagueManager& leagues = LeagueManager::Instance();
    for (const auto& [clubId, leagueId] : data.ClubLeagueDic) {
        Club* club = ClubManager::Instance().GetClub(clubId);
        League* from = club ? leagues.GetDomesticLeague(club->LeagueId) : nullptr;
        League* to = leagues.GetDomesticLeague(leagueId);
        if (from && to) leagues.ChangeClubLeague(*club, *from, *to);
    }
}

GameEventSaveData GameEventManager::PackData() const {
    return {_eventIndex, _battleEndTriggerRatio, _clubEventTriggerTime, _clubLeagueDic.GetLeagues()};
}

} // namespace Kickvale
