/*
 * Carries a player through the versus mode, from login to the rounds that fall due while he stays
 * in it. Login and Regist lead to Enter, which clears the former club, fills the shared user, club
 * manager and storage objects from the service's answer, and only then starts the clock, the
 * market and the listeners. From there OnTimeChanged drives the game: it settles an open enrolment
 * first, then plays rounds or lets the squad recover. Enrolments and withdrawals take turns with
 * these ticks through _isProcessing. A change whose answer was lost leaves _isStatusUnknown set,
 * and the next tick or change asks the service before it goes on.
 */
#include "versus/VersusSession.h"

#include "data/common/PlatformPorts.h"
#include "data/common/PlayModel.h"
#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/VersusConst.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/TrueWhile.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "framework/Waiting.h"
#include "framework/net/ClubKeys.h"
#include "framework/net/ServiceChoice.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusClub.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusNotices.h"
#include "versus/season/VersusRivals.h"
#include "versus/season/VersusRoundProcedure.h"
#include "versus/season/VersusScheduleHelper.h"
#include "versus/season/VersusSeasonEnd.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusPurchases.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using engine::Routine;
using Tavo::EventManager;

namespace {

constexpr double WaitForService = 3; // seconds

VersusUser& User() { return VersusUser::Instance(); }
VersusStorageHelper& Storage() { return VersusStorageHelper::Instance(); }

// Says that a round cannot be played, or a new league not be entered.
void ShowRoundError(const std::string& code) { ErrorTips::Show(Lang::Get(LangID::RequireNetworkError) + code); }

// The notice has no cancel button, so `then` hangs on the confirmation alone; by default nothing
// follows it.
void ShowNotice(LangID text, std::function<void()> then = {}) {
    SecondaryConfirmationProperties notice;
    notice.description = Lang::Get(text);
    notice.confirmAction = std::move(then);
    notice.type = SecondaryConfirmationProperties::Type::NoCancel;
    notice.interrupts = true;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(notice));
}

// Reads when the club's league is formed, and the code that it shares with friends. Older services do not tell the code.
void ReadEnrolment(const nlohmann::ordered_json& answer) {
    // A time that IsTime rejects is stored as 0. Without a code in the answer the present one
    // stays, which is why SendEnrolment sets FriendsCode before it asks.
    int64_t time = Tavo::MemberOf(answer, "groupTime", int64_t{0});
    User().GroupTime = VersusService::IsTime(time) ? time : 0;
    User().FriendsCode = Tavo::MemberOf(answer, "pswd", User().FriendsCode);
}

void SetStatus(int status) {
    // The new status is stored in any case, but the notice changes only with a real change. A
    // second ENEROLL returns here, while a step from ENEROLL to GAME cancels the notice.
    if (std::exchange(User().UserSaveData.GameStatus, status) == status) return;
    if (User().IsInEnrollStatus()) VersusNotices::AnnounceSeasonStart(VersusTimeManager::Instance().ServerGameTime);
    else VersusNotices::CancelSeasonStart();
}

void ReadTimes(const nlohmann::ordered_json& answer) {
    auto text = [&](const char* name) { return answer.at(name).get<std::string>(); };
    // The time is checked before anything is stored, so a bad one throws while the schedule and
    // the clock are still as they were. A missing member throws as well, except isRookie, which
    // then counts as true. Login and RefreshUserDataForEnroll catch this.
    int64_t time = answer.at("sysTime").get<int64_t>();
    if (!VersusService::IsTime(time)) throw std::invalid_argument(fmt::format("{} is no time of today", time));
    VersusScheduleHelper::ParseRoundSchedule(text("GroupTime"), text("MatchTime"), text("RookieTime"));
    VersusTimeManager::Instance().ServerGameTime = time;
    User().IsRookie = answer.value("isRookie", true);
}

// Reads the club, the player and the times of the mode.
void ReadUser(const nlohmann::ordered_json& answer) {
    VersusUser& user = User();
    int clubId = answer.at("clubId").get<int>();
    std::string userData = answer.at("userData").get<std::string>();
    Storage().Open({clubId, Tavo::MemberOf(answer, "saves", int64_t{0}), userData}, answer.value("isBehind", false));
    VersusClubBase club =
        Storage().GetClubBase(answer.at("clubData").get<std::string>(), answer.at("clubGrade").get<int>());
    club.ClubId = clubId;
    club.CreateTime = answer.at("clubCreateTime").get<int64_t>();
    // MyClubBase only points to the club that the manager holds. Until it is set, OnTimeChanged
    // does nothing.
    user.MyClubBase = &VersusClubManager::Instance().CreateVersusSave(std::move(club));
    user.UserSaveData = Storage().GetUserData(userData);
    // The id and the status in the service's answer replace those in the stored user data.
    user.UserSaveData._ClubId = clubId;
    user.UserSaveData.GameStatus = answer.at("clubStatus").get<int>();
    user.FirstLeagueTime = answer.at("FirstLeagueTime").get<int64_t>();
    ReadEnrolment(answer);
    ReadTimes(answer);
}

void Recover(VersusSeason& season, int64_t sysTime) {
    if (VersusRoundProcedure::ProcessPlayerCondition(season, sysTime, false))
        Storage().SaveClubSeasonData(season.LeagueId);
}

// The answer's data is not used: the request only finds out whether the service still accepts this
// device before diamonds are spent. A state that ends the mode shows no network error here.
Routine<> AskAndSpend(IAPOperation operation, int diamonds, std::function<void()> paid) {
    Tavo::Waiting waiting(NetworkDelayProperties{.isBrief = true});
    VersusService::Json request = {{"clubId", User().ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask("/versus/UserData/get", std::move(request));
    if (answer.IsDone()) WalletPort::Spend(operation, diamonds, std::move(paid), {});
    else if (!VersusErrorCode::EndsMode(answer.state)) ErrorTips::Show(LangID::ErrorNetWork);
}

} // namespace

Routine<int> VersusSession::Login() {
    VersusService::Answer answer = co_await VersusService::Ask("/versus/User/get");
    // An unknown club is no failure yet. It goes on to the renewal of the key below, while other
    // errors end the login here.
    bool isUnknown = answer.state == VersusErrorCode::CLUB_NOT_EXISTS;
    if (!answer.IsDone() && !isUnknown) co_return answer.state;
    Tavo::ServiceChoice::RememberService(); // before the key is renewed: the next one is made from this address
    if (isUnknown && !VersusService::FakeService::Find()) {
        // The result of the renewal takes the place of the old state. If it fails, its code is
        // what Login returns; if it succeeds, the club is asked for once more with the new key.
        answer.state = co_await Tavo::ClubKeys::Renew(Tavo::ServiceChoice::VersusService());
        if (answer.IsDone()) answer = co_await VersusService::Ask("/versus/User/get");
    }
    // This device knows a club that the service does not. The player is told so, and the caller
    // still gets CLUB_NOT_EXISTS and can found a new one.
    if (answer.state == VersusErrorCode::CLUB_NOT_EXISTS && VersusClubFolder::IsKnown())
        ShowNotice(LangID::VersusClubIsLost);
    if (!answer.IsDone()) co_return answer.state;
    try {
        // The co_await has to stand inside the try block: a member that is missing or of the wrong
        // type throws within Enter, and the exception arrives here when its routine is awaited.
        co_return co_await Enter(std::move(answer.data));
    } catch (const std::exception& error) {
        engine::LogError("The versus club cannot be read: {}", error.what());
    }
    // Enter may have thrown with the user and the storage half filled, so everything is cleared
    // before the error is returned.
    Logout();
    co_return VersusErrorCode::DATA_ERROR;
}

// Name is taken by value because the routine outlives the call: a reference could dangle after the
// first wait. The new club is not used directly. Login fetches it again, so that a founded club
// and a known one are entered in the same way.
Routine<int> VersusSession::Regist(std::string name, int icon, int country) {
    VersusClubBase club;
    club.Name = name;
    club.Icon = icon;
    club.Country = country;
    club.Grade = 1;
    club.FormationId = VersusConst::DEFAULT_FORMATION;
    club.TacticId = VersusConst::DEFAULT_TATICS;
    club.defaultPlayerDict = VersusFunctionHelper::InitDefaultPlayerList(VersusFunctionHelper::FirstSquad);
    Json request = {{"clubData", VersusBlob::EncryVersusData(club)}, {"clubName", name}};
    request["accountId"] = Tavo::ClubKeys::AccountAt(Tavo::ServiceChoice::JoinedService());
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Club/create", std::move(request));
    if (!answer.IsDone()) co_return answer.state;
    co_return co_await Login();
}

Routine<int> VersusSession::Enter(Json answer) {
    // Ends the requests and listeners of a former club before its data is replaced. Without this
    // the listeners below would be registered twice on a second login.
    Logout();
    ReadUser(answer);
    bool isReady = co_await LoadSeasons(VersusSeasonConfig::Read(answer));
    // Not all seasons could be loaded, so the club just read is dropped again. PlayModel::Type is
    // still untouched at this point.
    if (!isReady) {
        Logout();
        co_return VersusErrorCode::UNKNOWN;
    }
    PlayModel::Type = PlayModelType::Versus;
    VersusSeason* season = User().GetCurrentSeason();
    const std::string& id = Storage().Folder().PrivateId();
    // Puts this folder's id into the user data and keeps the former one, to see below whether the
    // record has to be saved for it.
    std::string knownId = std::exchange(User().UserSaveData.PrivateId, id);
    if (Storage().IsBehind()) {
        // The season takes over the squad's state before it is kept, and before the club is saved
        // below.
        if (season) {
            VersusRoundProcedure::TakeOverSquadState(*season);
            Storage().KeepSeason(*season);
        }
        Storage().SaveVersusClubBase(); // from now on this device's records count, also if the service is set back
        Storage().SaveVersusUserData();
        Storage().SaveClubLegendData();
    } else if (knownId != id) {
        Storage().SaveVersusUserData(); // so that the id stays the same when the service gets another address
    }
    VersusTutorialManager::Instance().LoadData();
    VersusBattleResultUIManager::Instance().Init();
    // Needs the user data, the club and the legend together, as it compares the progress of all
    // three; hence it comes after LoadSeasons.
    if (season) BookMissedRounds(*season);
    VersusMarket::Instance().Open();
    _requests.Start(VersusPurchases::DeliverMissing());
    VersusTimeManager::Instance().StartRequestSysTimeRoutine();
    _events.On(EventConfig::VersusPlayedElsewhere, [this] { LeaveClub(LangID::VersusPlayedElsewhere); });
    _events.On(EventConfig::VersusClubLost, [this] { LeaveClub(LangID::VersusClubIsLost); });
    // The money is that of another club now, and the rankings may be those of another service.
    EventManager::Dispatch(EventConfig::VersusMoneyCoinChanged);
    EventManager::Dispatch(EventConfig::RankDataChanged);
    co_return VersusErrorCode::OK;
}

// False when the service does not answer.
Routine<bool> VersusSession::LoadSeasons(std::optional<VersusSeasonConfig> config) {
    // An empty result means that there was no answer. Going on with an empty history could later
    // overwrite the real one.
    auto legend = co_await Storage().GetClubLegendData();
    if (!legend) co_return false;
    User().ClubLegendStat = std::move(*legend);
    if (config) co_return co_await LoadCurrentSeason(*config);
    // No league runs now. The id 0 stands for a club that has not played in one yet, so there is
    // nothing to load and that is a success.
    int last = User().UserSaveData.CurLeagueId; // it is over, but can still be looked at
    if (last == 0) co_return true;
    co_return co_await Storage().GetClubSeasonData(last);
}

// Leaves the mode without sending anything more: the club is played on another device now, or the service has lost it.
void VersusSession::LeaveClub(LangID reason) {
    // The storage is closed without a save. The mode itself is left only when the player confirms
    // the notice.
    Stop();
    Storage().Close();
    ShowNotice(reason, [] { EventManager::Dispatch(EventConfig::VersusLeave); });
}

// Undoes what Enter has started, but leaves the loaded data and the storage alone. Logout clears
// those too.
void VersusSession::Stop() {
    _events.Clear();
    _requests.End();
    VersusTimeManager::Instance().StopRequestSysTimeRoutine();
    VersusMarket::Instance().StopMarketTrade();
    VersusBattleResultUIManager::Instance().Logout();
}

void VersusSession::Logout() {
    // Comes first, so that no request or listener works on data that is cleared below. The flags
    // are reset as well, or a change that was cut off could hold back the next club.
    Stop();
    _isProcessing = _isStatusUnknown = false;
    _announcedRound = 0;
    VersusTutorialManager::Instance().Clear();
    Storage().Close();
    User().Logout();
    VersusClubManager::Instance().Init();
    VersusScheduleHelper::Clear();
}

Routine<int> VersusSession::DeleteClub() {
    VersusService::Answer answer = co_await VersusService::Ask("/versus/User/delete");
    // A club that the service does not know counts as deleted. After a lost answer a second try
    // thus still removes the local records, which stay when the request fails otherwise.
    bool isGone = answer.IsDone() || answer.state == VersusErrorCode::CLUB_NOT_EXISTS;
    if (isGone) {
        Storage().DeleteDir();
        VersusClubFolder::Forget();
    }
    co_return isGone ? VersusErrorCode::OK : answer.state;
}

Routine<int> VersusSession::Enroll(int code) {
    // A club that is enrolled or playing needs no request, and the page hears of success. With an
    // unknown status this shortcut is not taken, since the stored status may be out of date;
    // FinishChange then asks first.
    bool isIn = User().IsInEnrollStatus() || User().IsInGameStatus();
    if (!isIn || _isStatusUnknown) co_return co_await ChangeStatus(SendEnrolment(code));
    EventManager::Dispatch(EventConfig::VersusEnrollResult, true);
    co_return VersusErrorCode::CLUB_ALREADY_INGAME;
}

Routine<int> VersusSession::Withdraw() { return ChangeStatus(SendWithdrawal()); }

// Enrols or withdraws the club. The page that waits for the answer may close meanwhile.
Routine<int> VersusSession::ChangeStatus(Routine<int> request) {
    // The work belongs to _requests and not to the caller. Both sides hold the same `state`, so
    // the change is finished even if nobody waits for it any more.
    engine::Later<int> state;
    _requests.Start(FinishChange(std::move(request), state));
    co_return co_await state;
}

// No tick asks for the status meanwhile, as its answer could be older than the change.
Routine<> VersusSession::FinishChange(Routine<int> request, engine::Later<int> state) {
    Tavo::Waiting waiting(NetworkDelayProperties{.isBrief = true});
    while (_isProcessing) co_await engine::NextFrame();
    {
        // The flag holds for this block only. It must be down again before UpdateSysTime below,
        // because OnTimeChanged drops calls while it is set.
        engine::TrueWhile processing(_isProcessing);
        if (_isStatusUnknown) co_await RefreshUserDataForEnroll();
        if (_isStatusUnknown) { // he may play in a league by now, which a new enrolment would cost him
            EventManager::Dispatch(EventConfig::VersusEnrollResult, false);
            co_return state.Resolve(VersusErrorCode::UNKNOWN);
        }
        // Set before the request goes out and cleared by any answer, also by a refusal. Only
        // UNKNOWN keeps it, and then the next tick runs RefreshUserDataForEnroll.
        _isStatusUnknown = true;
        int answer = co_await request;
        _isStatusUnknown = answer == VersusErrorCode::UNKNOWN;
        state.Resolve(answer);
    }
    VersusTimeManager& clock = VersusTimeManager::Instance();
    // Hands the clock its own time again, so that the tick need not wait for the next time from
    // the service.
    clock.UpdateSysTime(clock.ServerGameTime); // the league may have begun at once
}

Routine<int> VersusSession::SendEnrolment(int code) {
    VersusUser& user = User();
    // FinishChange may just have refreshed an unknown status and found the club in a league.
    if (user.IsInGameStatus()) { // an earlier enrolment has arrived, although its answer was lost
        EventManager::Dispatch(EventConfig::VersusEnrollResult, true);
        co_return VersusErrorCode::OK;
    }
    co_await Storage().SendAll(WaitForService); // the service has to know that the last season is over
    if (VersusSeason* last = user.GetCurrentSeason(); last && last->IsEnd())
        co_await VersusRoundProcedure::SendLostRounds(*last);
    Json request = {{"clubId", user.ClubId()}, {"isRookie", user.IsRookie}, {"version", engine::Application::Version}};
    // Stored and sent with MinPswd added, while 0 stays 0 for the open league. For 123456 it is
    // 123456 + MinPswd, from which CodeToShare gets 123456 back.
    request["pswd"] = user.FriendsCode = code == 0 ? 0 : code + VersusConst::MinPswd;
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Enroll/enroll", std::move(request));
    // An enrolment that the service already has counts as success, as after a request whose answer
    // was lost.
    bool isEnrolled = answer.IsDone() || answer.state == VersusErrorCode::CLUB_ALREADY_ENROLL;
    if (isEnrolled) {
        ReadEnrolment(answer.data);
        SetStatus(VersusUserStatus::ENEROLL);
    }
    EventManager::Dispatch(EventConfig::VersusEnrollResult, isEnrolled);
    co_return isEnrolled ? VersusErrorCode::OK : answer.state;
}

Routine<int> VersusSession::SendWithdrawal() {
    Json request = {{"clubId", User().ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Enroll/withdraw", std::move(request));
    // Any other answer leaves the status and the notice of the season's start as they are.
    if (answer.IsDone()) SetStatus(VersusUserStatus::IDLE);
    co_return answer.state;
}

int VersusSession::CodeToShare() {
    // Takes off what SendEnrolment has added. A result of 99,999 or 1,000,000 lies outside the six
    // digits and gives 0, as does a club that is not waiting for a league.
    int code = User().FriendsCode - VersusConst::MinPswd;
    return User().IsInEnrollStatus() && code >= LeastCode && code <= MostCode ? code : 0;
}

void VersusSession::Spend(IAPOperation operation, int diamonds, std::function<void()> paid) {
    _requests.Start(AskAndSpend(operation, diamonds, std::move(paid)));
}

// Loads the season of this league, or starts it when neither this device nor the service has it.
Routine<bool> VersusSession::LoadCurrentSeason(VersusSeasonConfig config) {
    VersusUser& user = User();
    user.CurSeasonCfg = config;
    // The list of seasons gives up an older league when it returns an id other than 0. That
    // league's formation, tactic and records go with it, so that nothing is left that no list
    // names.
    int forgotten = user.UserSaveData.AddSeason(config.LeagueId, config.SeasonId);
    if (forgotten != 0) {
        user.MyClubBase->RemoveFormationAndTactic(forgotten);
        Storage().DeleteSeason(forgotten);
    }
    bool isKnown = co_await Storage().GetClubSeasonData(config.LeagueId);
    // Without an answer no season may be started: the service could have one with rounds already
    // played, and a new one would take its place.
    if (!isKnown) co_return false;
    if (!user.GetCurrentSeason()) NewSeasonStart(config);
    VersusSeason& season = *user.GetCurrentSeason();
    season.CreateOrUpdateVersusClub(user.ClubId());
    // Rivals that are missing make the whole load fail, and the table is sorted only when all are
    // there. The caller then does not treat the league as begun.
    bool isComplete = co_await VersusRivals::GetCreateSavForOtherClubs(true);
    if (isComplete) season.SortLeagueClub();
    co_return isComplete;
}

// What the player has bought for his footballers after the last season's final round counts for the first round.
void VersusSession::NewSeasonStart(const VersusSeasonConfig& config) {
    VersusNotices::CancelSeasonStart(); // the season may begin earlier than the notice says
    VersusUser& user = User();
    VersusSeason& season = user.UserSaveData.SeasonDic[config.LeagueId] = VersusSeason(config, user.IsRookie);
    // The club must be in the season before its squad can recover there, as the pointer from
    // GetVersusClub is used unchecked.
    season.CreateOrUpdateVersusClub(user.ClubId());
    if (user.MyClubBase->TreatEffectLeagueRound == 1)
        season.GetVersusClub(user.ClubId())->RecoverPlayersConditionForNextRound(*user.MyClubBase);
}

// Adds the last rounds to those of the player's records that lack them: the game may have ended when only some were
// written or sent. When the season's end is missing too, the next OnTimeChanged books it.
void VersusSession::BookMissedRounds(VersusSeason& season) {
    VersusUser& user = User();
    // A progress that names an unknown league is damaged, and would keep later rounds from counting.
    for (VersusProgress* progress :
         {&user.UserSaveData.Progress, &user.MyClubBase->Progress, &user.ClubLegendStat.Progress})
        if (std::ranges::count(user.UserSaveData.SeasonIdList, progress->LeagueId) == 0) *progress = {};
    // Returns copies, so that `before` keeps the old values while the rounds are booked, and the
    // records are saved only if one of the three has moved on.
    auto known = [&] {
        return std::array{user.UserSaveData.Progress, user.MyClubBase->Progress, user.ClubLegendStat.Progress};
    };
    auto before = known();
    VersusRoundProcedure::BookMissedRounds(season);
    if (known() != before) SaveAll(season);
    // The season's end is booked when each of the three records has its Round at its SeasonEnd.
    // One that lags behind is enough to make this false.
    bool isBooked = std::ranges::all_of(known(), [](const auto& record) { return record.Round == record.SeasonEnd; });
    bool isBehind = season.IsHasLeagueMatch(VersusTimeManager::Instance().ServerGameTime);
    // OnTimeChanged plays rounds and ends seasons only in game status. A club marked as finished
    // is therefore set back to GAME if a round is still due, or if the season is over but not
    // booked everywhere.
    if (user.IsInGameOverStatus() && (isBehind || (season.IsEnd() && !isBooked)))
        user.UserSaveData.GameStatus = VersusUserStatus::GAME;
}

Routine<> VersusSession::RefreshUserDataForEnroll() {
    VersusUser& user = User();
    Json request = {{"clubId", user.ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask("/versus/UserData/get", std::move(request));
    std::optional<VersusSeasonConfig> config;
    // Returns with _isStatusUnknown as it was, so an enrolled or unknown club is asked for again
    // at the next tick.
    if (!answer.IsDone()) co_return ShowRoundError(fmt::format("({})", answer.state));
    ReadEnrolment(answer.data);
    int status = Tavo::MemberOf(answer.data, "clubStatus", user.UserGameStatus());
    // There is no league to load, so the status is taken over at once. An answer without
    // clubStatus leaves the present one.
    if (status != VersusUserStatus::GAME) {
        SetStatus(status);
        _isStatusUnknown = false;
        co_return;
    }
    try {
        ReadTimes(answer.data);
        config = VersusSeasonConfig::Read(answer.data);
    } catch (const std::exception& error) {
        engine::LogError("The new league cannot be read: {}", error.what());
    }
    // The league could not be read or was not in the answer. The status stays, so that a waiting
    // club does not count as playing without a season.
    if (!config) co_return;
    bool hasBegun = co_await LoadCurrentSeason(*config);
    if (!hasBegun) co_return;
    // Only now is the season loaded together with its rivals. GAME set any earlier would stop an
    // enrolled club from asking again after a failure.
    SetStatus(VersusUserStatus::GAME);
    _isStatusUnknown = false;
    SaveAll(*user.GetCurrentSeason());
}

Routine<> VersusSession::OnTimeChanged(int64_t sysTime) {
    VersusUser& user = User();
    // MyClubBase is null while no club is entered. A call during another one is dropped and not
    // queued, as the next tick brings a newer time anyway.
    if (_isProcessing || !user.MyClubBase) co_return;
    engine::TrueWhile processing(_isProcessing);
    Storage().CheckStorageSaveStatus();
    if (user.IsInEnrollStatus() || _isStatusUnknown) co_await RefreshUserDataForEnroll();
    // Read after the refresh, which may have put a new season in the place of the old one.
    VersusSeason* season = user.GetCurrentSeason();
    if (!season) co_return;
    if (user.IsInGameStatus()) co_await ProcessGameProcedure(*season, sysTime);
    else Recover(*season, sysTime); // between seasons, too
}

Routine<> VersusSession::ProcessGameProcedure(VersusSeason& season, int64_t sysTime) {
    int result = VersusRoundProcedure::NothingDue;
    // Rounds planned too far ahead of the service's time are moved to the present first, so that
    // the check for a due match below uses the corrected schedule.
    if (VersusScheduleHelper::IsFarAhead(season.RoundSchedule, sysTime, User().IsRookie)) {
        VersusScheduleHelper::MoveToPresent(season.RoundSchedule, season.CurrentRoundPlayed, sysTime, User().IsRookie);
        co_await VersusRoundProcedure::SendLostRounds(season); // the service then corrects its own date of the league
    }
    if (season.IsHasLeagueMatch(sysTime)) {
        // The rivals must be known before a round is played. Otherwise nothing has been played
        // yet, and the next tick tries again.
        bool areKnown = co_await VersusRivals::GetCreateSavForOtherClubs(false);
        if (!areKnown) co_return ShowRoundError(" [109]");
        result = co_await VersusRoundProcedure::PlayLeagueMatch(season, sysTime);
        // A lost league has its own way out, so it is sorted out before the general error message.
        if (result == VersusRoundProcedure::LeagueIsLost) co_return LeaveLostLeague();
        if (result < 0) co_return ShowRoundError(fmt::format(" - {}", result));
    }
    Recover(season, sysTime);
    bool isOver = season.IsEnd();
    if (isOver) {
        // The end is booked before SaveAll below, so that the saved records already contain it.
        VersusSeasonEnd::SeasonEnd(season);
        Storage().SetSeasonIsOver();
    }
    if (isOver || result == VersusRoundProcedure::Played) {
        SaveAll(season);
        EventManager::Dispatch(EventConfig::VersusMatchChange);
    }
    // One number for league and round: league 12 after round 7 gives 1207. The 64 bits keep large
    // league ids from overflowing. Notices are updated only when the number changes, and after
    // Logout has set it to 0.
    int64_t round = int64_t{season.LeagueId} * 100 + season.CurrentRoundPlayed;
    if (std::exchange(_announcedRound, round) != round) VersusNotices::Update(season, sysTime);
}

// The service was set back to a time before this league began. The player leaves the mode, and sees where his club
// stands now when he enters it again.
void VersusSession::LeaveLostLeague() {
    ErrorTips::Show(Lang::Get(LangID::VersusLeagueIsLost));
    EventManager::Dispatch(EventConfig::VersusLeave);
}

// The records are written one after the other. If the game ends in between, BookMissedRounds finds
// at the next entry which of them lag behind.
void VersusSession::SaveAll(const VersusSeason& season) {
    Storage().SaveVersusClubBase();
    Storage().SaveVersusUserData();
    Storage().SaveClubLegendData();
    Storage().SaveClubSeasonData(season.LeagueId);
}

bool VersusSession::ChangeName(std::string name, int icon) {
    // Cleaned before the comparison, so that a name that differs only in what Plain removes costs
    // nothing. With 199 coins the change is refused, with 200 it goes through.
    name = StringUtil::Plain(std::move(name));
    VersusUser& user = User();
    VersusClubBase& club = *user.MyClubBase;
    bool isSame = name == club.Name && icon == club.Icon;
    if (isSame || user.ShowCoin() < ChangeNamePrice) return false;
    user.AddCoin(-ChangeNamePrice, "changeName");
    club.Name = name;
    club.Icon = icon;
    Storage().SaveVersusClubBase();
    Storage().SaveVersusUserData();
    VersusSeason* season = user.GetCurrentSeason();
    // The season holds its own copy of name and icon, which has to follow while it runs. A
    // finished season keeps the old ones.
    if (VersusClub* inSeason = season && !season->IsEnd() ? season->GetVersusClub(club.ClubId) : nullptr) {
        inSeason->Name = name;
        inSeason->Icon = icon;
        Storage().SaveClubSeasonData(season->LeagueId);
    }
    EventManager::Dispatch(EventConfig::VersusNameAndIconChanged);
    EventManager::Dispatch(EventConfig::RankDataChanged);
    return true;
}

} // namespace Kickvale
