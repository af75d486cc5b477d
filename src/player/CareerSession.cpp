/*
 * Opens, packs, restores and closes a career by calling the managers in a fixed order. The state
 * lies in those managers, which are shared singletons, so one career can be open at a time. Regist
 * and Login both start from InitManager, which clears the previous career first; Regist then fills
 * the world with a new footballer, while Login has User read a record. PackData and LoadData are
 * counterparts: what one collects from the managers, the other hands back to them.
 */
#include "player/CareerSession.h"

#include "career/achievements/AchievementManager.h"
#include "career/honours/WorldHonorManager.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/NpcPlayerManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLNpcPlayerManager.h"
#include "data/common/PlayModel.h"
#include "data/tables/GameTables.h"
#include "engine/Log.h"
#include "match/RoundHelp.h"
#include "persistence/RecordManager.h"
#include "persistence/records/PlayerRecord.h"
#include "player/events/GameEventManager.h"
#include "player/honours/PlayerHonors.h"
#include "player/person/User.h"
#include "player/results/BattleResultUIManager.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "world/Coach.h"

namespace Kickvale {

// Logout comes first because the managers outlive a career: without it, what the last one left
// would mix with the new world. Regist and Login therefore need no Logout of their own beforehand.
void CareerSession::InitManager() {
    Logout();
    PlayModel::Type = PlayModelType::Player;
    RoundHelp::InitRoundMap();
    TimeManager::Instance().Init();
    CoachManager::Instance().LoadConfig();
    ClubManager::Instance().LoadConfig();
    NationalTeamManager::Instance().LoadConfig();
    NpcPlayerManager::Instance().Init();
    NpcPlayerManager::Instance().LoadConfig();
    LeagueManager::Instance().LoadConfig();
    GameEventManager::Instance().Init();
    WorldHonorManager::Instance().LoadConfig(PlayerHonors::Rules());
    BattleResultUIManager::Instance().Init();
}

void CareerSession::Regist(const std::string& name, const std::string& portrait, int position, int country,
                           int generationsBefore) {
    InitManager();
    // Only a new career asks for its seasons here; Login does without this step.
    LeagueManager::Instance().InitLeaguesSeason();
    int id = RecordManager::Instance().CreateNewChar();
    engine::Log("regist: {}", id);
    // The id must exist before this call, because the footballer is registered under it.
    User::Instance().Regist(id, name, portrait, position, country, generationsBefore);
    User::Instance().TrainManager->InitSkill();
    // Saved after InitSkill, so that the first record already holds the starting skills.
    RecordManager::Instance().SaveRecord();
    AchievementManager::Instance().AddPlayerByCountry(country);
}

bool CareerSession::Login(int recordId) {
    InitManager();
    if (!User::Instance().Login(recordId)) {
        // A failed login may have filled some managers already, so they are emptied again and no
        // half-read career stays open.
        Logout();
        return false;
    }
    User::Instance().OnLogin();
    return true;
}

// Also runs when no career is open, for example before the first one or a second time after a
// failed login, so each call here has to bear being repeated.
void CareerSession::Logout() {
    RecordManager::Instance().LeaveCareer();
    User::Instance().Logout();
    CoachManager::Instance().Logout();
    ClubManager::Instance().Logout();
    NationalTeamManager::Instance().Logout();
    LeagueManager::Instance().Logout();
    NpcPlayerManager::Instance().Clear();
    WCLNpcPlayerManager::Instance().Logout();
    TimeManager::Instance().Logout();
    GameEventManager::Instance().Dispose();
    TutorialManager::Instance().Clear();
    WorldHonorManager::Instance().Logout();
    BattleResultUIManager::Instance().Logout();
}

// LeagueManager supplies three separate parts of the record. A part added here needs its
// counterpart in LoadData, or it is saved but never restored.
Record CareerSession::PackData() {
    const LeagueManager& leagues = LeagueManager::Instance();
    Record record;
    record.User = User::Instance().PackData();
    record.UserMini = User::Instance().PackMiniData();
    record.Time = TimeManager::Instance().PackData();
    record.Leagues = leagues.PackData();
    record.GameEvent = GameEventManager::Instance().PackData();
    record.TutorialData = TutorialManager::Instance().PackData();
    record.ClubManagerData = ClubManager::Instance().PackData();
    record.NationalTeamManagerData = NationalTeamManager::Instance().PackData();
    record.LeagueManagerSaveData = leagues.PackChampionsLeagueData();
    record.WCLSaveData = leagues.PackWorldCupData();
    return record;
}

// Later parts build on earlier ones: the events move clubs to their divisions before these are filled with results, and
// the clubs' own figures come after their results were counted again.
void CareerSession::LoadData(const Record& record) {
    // Checked before the first manager is touched, so a refused record changes nothing in them.
    // UserMini is read for its version alone.
    if (!GameTables::FindDamaged(TableSet::Career).empty() || record.UserMini.Version != GameTables::Csv_Version)
        throw std::runtime_error("the tables of its data version are not loaded");
    LeagueManager& leagues = LeagueManager::Instance();
    if (record.Time) TimeManager::Instance().LoadData(*record.Time);
    if (record.GameEvent) GameEventManager::Instance().LoadData(*record.GameEvent);
    if (record.User) User::Instance().LoadData(*record.User);
    // The leagues are handed over in any case, while the other parts are skipped when the record
    // lacks them, and their managers then keep what they had.
    leagues.LoadData(record.Leagues);
    if (record.LeagueManagerSaveData) leagues.LoadChampionsLeagueData(*record.LeagueManagerSaveData);
    if (record.WCLSaveData) leagues.LoadWorldCupLeagueData(*record.WCLSaveData);
    if (record.ClubManagerData) ClubManager::Instance().LoadData(*record.ClubManagerData);
    if (record.NationalTeamManagerData) NationalTeamManager::Instance().LoadData(*record.NationalTeamManagerData);
    if (record.TutorialData) TutorialManager::Instance().LoadData(*record.TutorialData);
}

} // namespace Kickvale
