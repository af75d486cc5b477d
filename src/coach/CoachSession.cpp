/*
 * Opens, stores and closes a coach's career by calling its managers in a fixed order. Regist and
 * Login both start with InitManager, which ends any earlier career and loads the configuration.
 * Regist then makes new seasons, a market and a record, while Login passes the record's id to
 * CoachUser. LoadData reads the career's files, and SaveAll and SaveOnTimeChange write them.
 */
#include "coach/CoachSession.h"

#include "career/honours/WorldHonorManager.h"
#include "career/tutorial/TutorialManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/honours/CoachWorldYearMvpChecker.h"
#include "coach/market/MarketManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUserModel.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/PlayModel.h"
#include "data/tables/GameTables.h"
#include "match/RoundHelp.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

void CoachSession::InitManager() {
    // Must come first: any later, it would wipe what the lines below set up.
    Logout();
    PlayModel::Type = PlayModelType::Coach;
    RoundHelp::InitRoundMap();
    CoachTimeManager::Instance().Init();
    CoachManager::Instance().LoadConfig();
    CoachClubManager::Instance().LoadConfig();
    CoachPlayerManager::Instance().Init();
    CoachPlayerManager::Instance().LoadConfig();
    CoachLeagueManager::Instance().LoadConfig();
    CoachGameEventManager::Instance().Init();
    WorldHonorManager::Instance().LoadConfig(CoachWorldYearMvpChecker::Rules());
    CoachBattleResultUIManager::Instance().Init();
}

void CoachSession::Regist(NewCoach coach) {
    InitManager();
    CoachLeagueManager::Instance().InitLeaguesSeason();
    MarketManager::Instance().Init();
    // The coach needs his id before CoachUser receives him. The record is made last, when both the
    // world and the coach exist.
    coach.id = RecordManager::Instance().CreateNewCoach();
    CoachUser::Instance().Regist(coach);
    RecordManager::Instance().CreateNewCoachRecord();
}

engine::Routine<bool> CoachSession::Login(int recordId) {
    InitManager();
    bool entered = co_await CoachUser::Instance().Login(recordId);
    // A login that fails halfway may leave some managers filled, so they are emptied again.
    if (!entered) Logout();
    co_return entered;
}

// InitManager calls this too, so every step must also work when no career is open. A manager that
// is left out here would carry its state into the next career.
void CoachSession::Logout() {
    RecordManager::Instance().LeaveCareer();
    CoachUser::Instance().Logout();
    CoachManager::Instance().Logout();
    CoachClubManager::Instance().Logout();
    CoachLeagueManager::Instance().Logout();
    CoachPlayerManager::Instance().Logout();
    CoachTimeManager::Instance().Logout();
    CoachGameEventManager::Instance().Dispose();
    TutorialManager::Instance().Clear();
    WorldHonorManager::Instance().Logout();
    CoachBattleResultUIManager::Instance().Logout();
    MarketManager::Instance().Logout();
}

// Later parts build on earlier ones: the events move clubs to their divisions before these are filled with results, and
// a match that waits at half time needs the squads and the coach's club.
engine::Routine<bool> CoachSession::LoadData() {
    // Wrong tables are reported by an exception, here and below, while a part that does not load
    // makes the result false.
    if (!GameTables::FindDamaged(TableSet::Career).empty())
        throw std::runtime_error("the tables of its data version are not loaded");
    CoachUser& coach = CoachUser::Instance();
    // The chain stops at the first part that fails, so no later one is built on it.
    bool hasWorld = CoachTimeManager::Instance().LoadData() && CoachGameEventManager::Instance().LoadData() &&
                    CoachClubManager::Instance().LoadData() && CoachLeagueManager::Instance().LoadData();
    if (!hasWorld) co_return false;
    co_await CoachLeagueManager::Instance().LoadBattles();
    if (!CoachPlayerManager::Instance().LoadData() || !coach.LoadData()) co_return false;
    // Compared only now, because the version belongs to the coach, who has just been loaded.
    if (coach.CreateModel->Version != GameTables::Csv_Version)
        throw std::runtime_error("it is played with tables of another data version");
    // The result is ignored: a career without stored steps still opens, with none of them
    // finished.
    TutorialManager::Instance().LoadData();
    co_return MarketManager::Instance().LoadData();
}

// SaveOnTimeChange leaves out the market and the tutorial. For the tutorial this loses nothing,
// because TutorialManager stores each new step itself.
void CoachSession::SaveAll() {
    CoachGameEventManager::Instance().SaveData();
    MarketManager::Instance().SaveData();
    TutorialManager::Instance().SaveData();
    CoachUser::Instance().SaveAll();
    SaveOnTimeChange();
}

void CoachSession::SaveOnTimeChange() {
    const CoachUser& coach = CoachUser::Instance();
    CoachTimeManager::Instance().SaveData();
    CoachClubManager::Instance().SaveData();
    CoachLeagueManager::Instance().SaveData();
    CoachGameEventManager::Instance().SaveData();
    CoachPlayerManager::Instance().SaveData();
    // Of the coach himself only these three parts are written here; SaveAll has CoachUser save
    // everything.
    coach.UserModel->SaveData();
    coach.BattleManager->SaveData();
    coach.ClubManager->SaveData();
}

} // namespace Kickvale
