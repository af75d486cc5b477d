/*
 * Takes the game from its start into one of three modes and out again. The ways into a mode share
 * an order: load the tables for the mode and data version, check them, let the mode's session
 * start, then call Enter, which stores the function that leaves the mode. That pointer is the mark
 * that a mode is being played. Logout takes it, closes what shows the mode's data and only then
 * calls it. Tables are loaded before a login can fail, so a failed one reloads the club table, as
 * leaving does.
 */
#include "shell/GameManager.h"

#include "career/achievements/AchievementManager.h"
#include "coach/CoachSession.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/common/ScreenPort.h"
#include "data/common/ScreenProperties.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "persistence/records/CoachSaveData.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "platform/start/SDKEvent.h"
#include "platform/wallet/IAPManager.h"
#include "player/CareerSession.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "versus/VersusSession.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::EventManager;

bool GameManager::DebugModel = KICKVALE_DEVELOPER;
std::string GameManager::AccessCode = KICKVALE_ACCESS_CODE;
// sizeof counts the zero at the end of the literal too, so 8 stands for seven characters and 1 for
// none.
static_assert(sizeof(KICKVALE_ACCESS_CODE) == 1 || sizeof(KICKVALE_ACCESS_CODE) == 8,
              "KICKVALE_ACCESS_CODE needs 7 characters, or none");

namespace {

constexpr double WaitForVersusService = 2; // seconds; records that are not sent by then are sent at the next login

constexpr const char* LastModeKey = "LastMode";

// A notice with one button, which ends the program.
void LeaveGame(const std::string& reason) {
    // This only opens the notice. The program runs on until the player confirms, so the caller
    // must stop its own work.
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = reason,
                                                           .confirmAction = engine::Application::Quit,
                                                           .type = SecondaryConfirmationProperties::Type::NoCancel});
}

// False when a table is missing or damaged. A notice then ends the game.
bool HasTables(TableSet set) {
    std::string damaged = GameTables::FindDamaged(set);
    if (damaged.empty()) return true;
    std::string reason = Lang::Get(LangID::TableDamaged, {{"Table", damaged}});
    bool hasWords = reason.find(damaged) != reason.npos; // the table of all texts may be the missing one
    LeaveGame(hasWords ? reason : "The table " + damaged + " is missing or damaged. Install the game again.");
    return false;
}

// The same for a saved career. One of a newer version of the game has no tables here: it cannot be read, and others can.
bool HasTablesOfCareer() { return GameTables::Csv_Version > GameConst::NEW_CONFIG_VER || HasTables(TableSet::Career); }

// Tells the player why he sees no video, and so gets no reward.
void ShowAdError(int code) {
    if (code == RewardVideoAdManager::NOT_READY) return ErrorTips::Show(LangID::AdPrepareError);
    std::string reason = Lang::Get(LangID::ErrorShowAd, {{"ErrorCode", std::to_string(code)}});
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = reason});
}

// These are plain functions, so that one pointer can hold any of them and Logout can compare it
// with LeaveVersus.
void LeaveFootballer() { CareerSession::Instance().Logout(); }
void LeaveCoach() { CoachSession::Instance().Logout(); }
void LeaveVersus() { VersusSession::Instance().Logout(); }

void OpenHub(std::string_view hub, std::string_view bar) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, hub);
    EventManager::Dispatch(EventConfig::UIOpenPanel, bar);
}

// The data version of a coach's career; the newest when it cannot be read, which its login finds out too.
int VersionOfCoach(int recordId) {
    try {
        auto coach = RecordManager::GetCoachRecord<CoachCreateSave>(recordId, CoachCreateSave().GetFileName());
        if (coach) return coach->Version;
    } catch (const std::exception& error) {
        engine::LogError("Coach {} cannot be read: {}", recordId, error.what());
    }
    // A record that is absent and one that throws while it is read both end here.
    return GameConst::NEW_CONFIG_VER;
}

} // namespace

void GameManager::OnCreate() {
    SceneSingleton::OnCreate();
    // These listeners stay for the life of the manager. They are kept apart from `_events`, which
    // is cleared at each entry to the versus mode.
    _platform.On(RewardVideoAdManager::Event::SHOW_ERROR,
                 [](const Tavo::EventArgs& args) { ShowAdError(args.Get<int>(0)); });
    // Before loading is completed the request is only noted in a flag, and the loading screen
    // opens the panel later.
    _platform.On(SDKEvent::ShowRealnameVerifyPanel, [this] {
        if (isLoadCompleted) EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RealnameVerifyUI);
        else isShowRealNameUI = true;
    });
    _platform.On(SDKEvent::AntiAddiction,
                 [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AntiAddictionUI); });
    _platform.On(SDKEvent::AntiAddictionFailed, engine::Application::Quit);
}

void GameManager::StartLoad() { Start(Load()); }

// The common tables come first, and without them nothing else is loaded. With an account,
// LoadRecords sends the closing event; without one, no records are read.
engine::Routine<> GameManager::Load() {
    co_await GameTables::LoadCommon();
    if (!HasTables(TableSet::Common)) co_return;
    if (AccountServiceManager::Instance().Local().IsLogined()) LoadRecords();
    else EventManager::Dispatch(EventConfig::GameManagerInitOkWithoutAccountId);
}

// Also runs again after careers were restored from their copies, so it is not limited to the
// start. A std::system_error ends in the notice that leaves the game, and GameManagerInitOK is
// then not sent.
void GameManager::LoadRecords() {
    double begin = engine::Clock::RealTime();
    try {
        RecordManager::Instance().Init();
    } catch (const std::system_error& error) {
        engine::LogError("The saves cannot be read: {}", error.what());
        return LeaveGame(Lang::Get(LangID::SavesUnreadable));
    }
    engine::Log("LoadRecord Elapse: {:.0f}", (engine::Clock::RealTime() - begin) * 1000);
    AchievementManager::Instance().LoadData();
    EventManager::Dispatch(EventConfig::GameManagerInitOK);
}

// The arguments are taken by value because the routine waits for the tables before it uses them,
// and references could be dead by then. No hub is opened here, unlike in Login.
engine::Routine<> GameManager::Regist(std::string name, std::string portrait, int position, int country,
                                      std::optional<PlayerRebornData> former) {
    co_await GameTables::LoadSpecific(PlayModelType::Player, GameConst::NEW_CONFIG_VER);
    if (!HasTables(TableSet::Career)) co_return;
    // The heir counts one more rebirth than the former footballer: 2 becomes 3, and a footballer
    // without a predecessor starts at 0. What he inherits is set before OnLogin runs.
    CareerSession::Instance().Regist(name, portrait, position, country, former ? former->reborn + 1 : 0);
    if (former) User::Instance().Inherit(*former);
    User::Instance().OnLogin();
    Enter(LeaveFootballer);
}

engine::Routine<bool> GameManager::Login(int recordId) {
    // The slot is read only before the wait, so it does not matter if the records change
    // meanwhile. Without a slot the newest data version is loaded, and the session's login decides
    // whether the career can be opened.
    const UserMiniSaveData* slot = RecordManager::Instance().GetPlayerMiniSaveData(recordId);
    co_await GameTables::LoadSpecific(PlayModelType::Player, slot ? slot->Version : GameConst::NEW_CONFIG_VER);
    if (!HasTablesOfCareer()) co_return false;
    if (!CareerSession::Instance().Login(recordId)) co_return ReportFailedLogin();
    OpenHub(ScreenIds::MainUI, ScreenIds::NavigationUI);
    Enter(LeaveFootballer);
    // Comes after the hub and Enter, so that open results appear over a career that is fully
    // entered.
    BattleResultUIManager::Instance().ShowUnanswered();
    co_return true;
}

engine::Routine<> GameManager::RegistCoach(NewCoach coach) {
    co_await GameTables::LoadSpecific(PlayModelType::Coach, GameConst::NEW_CONFIG_VER);
    if (!HasTables(TableSet::Career)) co_return;
    CoachSession::Instance().Regist(std::move(coach));
    Enter(LeaveCoach);
}

// Follows the same steps as Login, but the version comes from the coach's own save and the
// session's login is awaited.
engine::Routine<bool> GameManager::LoginCoach(int recordId) {
    co_await GameTables::LoadSpecific(PlayModelType::Coach, VersionOfCoach(recordId));
    if (!HasTablesOfCareer()) co_return false;
    bool entered = co_await CoachSession::Instance().Login(recordId);
    if (!entered) co_return ReportFailedLogin();
    OpenHub(ScreenIds::CoachMainUI, ScreenIds::CoachNavigationUI);
    Enter(LeaveCoach);
    CoachBattleResultUIManager::Instance().ShowUnanswered();
    co_return true;
}

engine::Routine<int> GameManager::RegistVersus(std::string name, int icon, int country) {
    co_await GameTables::LoadSpecific(PlayModelType::Versus, GameConst::NEW_CONFIG_VER);
    // Damaged tables give an error code without asking the service; HasTables has opened its
    // notice by then.
    if (!HasTables(TableSet::Versus)) co_return VersusErrorCode::DATA_ERROR;
    int state = co_await VersusSession::Instance().Regist(std::move(name), icon, country);
    co_return EnterVersus(state);
}

engine::Routine<int> GameManager::LoginVersus() {
    co_await GameTables::LoadSpecific(PlayModelType::Versus, GameConst::NEW_CONFIG_VER);
    if (!HasTables(TableSet::Versus)) co_return VersusErrorCode::DATA_ERROR;
    int state = co_await VersusSession::Instance().Login();
    co_return EnterVersus(state);
}

// Shared end of RegistVersus and LoginVersus. The state passes through unchanged, so the caller
// still sees why the mode did not open.
int GameManager::EnterVersus(int state) {
    if (state != VersusErrorCode::OK) {
        GameTables::ReloadClubTable();
        return state;
    }
    OpenHub(ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI);
    Enter(LeaveVersus);
    // Cleared first, or a second entry would add another listener and one VersusLeave would start
    // two logouts.
    _events.Clear();
    _events.On(EventConfig::VersusLeave, [this] { LeaveTo(ScreenIds::LoadingUI); });
    return state;
}

// `screen` is a view that is read after the wait, so its text must live until the logout is done.
engine::Routine<> GameManager::LogoutTo(std::string_view screen) {
    co_await Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, screen);
}

// Needs PlayModel::Type to be that of the new mode already, as it is stored for LastMode. The
// counting starts only if none is running, so online time is not counted twice.
void GameManager::Enter(void (*leave)()) {
    _leave = leave;
    engine::Settings::SetInt(LastModeKey, PlayModel::Type);
    IAPManager::Instance().EnterCareer();
    if (!IsRunning(_counting)) _counting = Start(CountOnlineTime());
}

int GameManager::LastMode() {
    int last = static_cast<int>(engine::Settings::GetInt(LastModeKey, PlayModelType::Player));
    // Another account may have opened the coach mode.
    bool isShut = last == PlayModelType::Coach && !RecordManager::Instance().IsCoachModeOpened();
    return isShut ? PlayModelType::Player : last;
}

void GameManager::ForgetLastMode() { engine::Settings::Delete(LastModeKey); }

// Its result is false in every case, so that a login can return it directly.
bool GameManager::ReportFailedLogin() {
    GameTables::ReloadClubTable();
    ErrorTips::Show(LangID::CareerUnreadable);
    return false;
}

engine::Routine<> GameManager::Logout() {
    // The pointer is emptied before the first wait. A second call during that wait finds null and
    // returns, so the mode is left only once, and IsPlaying is false from here on.
    auto leave = std::exchange(_leave, nullptr);
    if (!leave) co_return;
    // Otherwise the results of a turn that has just ended would open when their career is gone.
    BattleResultUIManager::Instance().Logout();
    CoachBattleResultUIManager::Instance().Logout();
    // Closing takes time and the screens still show the mode's data, so the session must stay
    // until this is done.
    if (ScreenPort* screens = ScreenPort::Find()) co_await screens->CloseScreens();
    IAPManager::Instance().LeaveCareer();
    RewardVideoAdManager::LeaveCareer();
    if (leave == LeaveVersus) {
        VersusSession::Instance().Stop(); // or its clock could open a page of the mode over the menus
        co_await VersusStorageHelper::Instance().SendAll(WaitForVersusService);
    }
    // The counting routine has no end of its own and would go on in the menus.
    Stop(_counting);
    AppEventManager::LeaveGame(0);
    leave();
    GameTables::ReloadClubTable();
}

// Opens the career only to save it.
engine::Routine<> GameManager::RegistByGM() {
    // Enter is not called, so no mode counts as played and no online time is counted; the session
    // is closed by hand below.
    constexpr int Version = GameConst::NEW_CONFIG_VER, Country = 1;
    co_await GameTables::LoadSpecific(PlayModelType::Player, Version);
    CareerSession::Instance().InitManager();
    LeagueManager::Instance().InitLeaguesSeason();
    int id = RecordManager::Instance().CreateNewChar();
    User::Instance().RegistByGM(id, "指令专用球员", "1", PositionId::FW, Country);
    // The retirement and the date belong to what is saved, so both are set before the two save
    // calls.
    User::Instance().Model->IsRetire = true;
    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(Version));
    RecordManager::Instance().SaveUnlockCoach();
    RecordManager::Instance().SaveRecordImpl();
    CareerSession::Instance().Logout();
    GameTables::ReloadClubTable();
    EventManager::Dispatch(EventConfig::PrivacyConfirm);
}

engine::Routine<> GameManager::CountOnlineTime() {
    constexpr int Step = 180;
    // Reports come after full steps only: someone who plays for 500 seconds is reported at 180 and
    // 360. The statistic gets the running total, while the user property gets 180 each time.
    for (int64_t seconds = Step;; seconds += Step) {
        co_await engine::Seconds(Step);
        AppEventManager::OnlineStatistic(PlayModel::Type, seconds);
        AppEventManager::AddUserProperties({{"total_session_time", Step}});
    }
}

void GameManager::OnDiamondsSpent(int cost) { User::Instance().OnDiamondsSpent(cost); }
void GameManager::CheckAchievement(int id) { AchievementManager::Instance().Check(id); }

void GameManager::ReportAchievements() {
    AchievementManager::Instance().ReportAll();
    AchievementManager::Instance().AccountLeaderBoardReport();
}

void GameManager::ClearAchievements() { AchievementManager::Instance().Clear(); }

} // namespace Kickvale
