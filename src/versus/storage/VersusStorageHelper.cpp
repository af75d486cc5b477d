/*
 * Keeps the player's club, money, honours, seasons and rank reports on this device and brings them
 * to the service. A save writes the record, marks it in _missing and calls Changed, which starts
 * Send for that kind of upload. Send confirms a record only when it did not change while the
 * answer was on its way; the rest stays marked in the upload list on disk and goes out later. On
 * loading, the same marks decide whether the file or the service's copy is the newer one. Open has
 * to come first, because nothing is written while _dir is empty.
 */
#include "versus/storage/VersusStorageHelper.h"

#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "data/constants/VersusConst.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/TrueWhile.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveFolder.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/storage/VersusBlob.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using engine::Routine;
using Json = VersusService::Json;
using Tavo::MemberOf;

namespace {

constexpr const char *ClubBaseFile = "club_base", *UserDataFile = "user_data", *ClubLegendFile = "club_legend",
                     *SeasonFile = "user_season_", *MarketFile = "market_data", *UploadFile = "uploads";

VersusUser& User() { return VersusUser::Instance(); }

// The constant is only the beginning of the name: league 12 is kept in "user_season_12".
std::string FileOf(int leagueId) { return SeasonFile + std::to_string(leagueId); }

// Sets a damaged file aside: the service has a copy.
template <class T>
std::optional<T> Read(const std::string& dir, const std::string& file) {
    try {
        return RecordLogic::GetData<T>(dir, file);
    } catch (const Tavo::RecordError& error) {
        engine::LogError("{} is damaged: {}", file, error.what());
        RecordLogic::SetAside(dir, file);
        return {};
    }
}

template <class T>
std::optional<T> Decrypt(const std::string& blob) {
    // Empty text means that the service has no record, which is not logged as damage. Both cases
    // give an empty result, so the caller can turn to the file.
    try {
        if (!blob.empty()) return VersusBlob::DecryVersusData<T>(blob);
    } catch (const std::exception& error) {
        engine::LogError("A record from the service is damaged: {}", error.what());
    }
    return {};
}

// Leaves out the match records: the service keeps them with the schedule.
std::string PackWithoutBattles(VersusSeason& season) {
    // The match records are moved out, not copied, and go back to the same places after packing.
    // The pointers stay valid because no round or match is added or removed in between, and as
    // nothing here waits, no screen can see the season without its matches.
    std::vector<std::optional<VersusBattle>*> places;
    std::vector<std::optional<VersusBattle>> battles;
    for (VersusCourseRound& round : season.RoundSchedule)
        for (VersusBattleMiniData& battle : round.BattleDic.Values()) {
            places.push_back(&battle.BattleData);
            battles.push_back(std::exchange(battle.BattleData, {}));
        }
    std::string bytes = Tavo::PackRecord(season);
    for (size_t i = 0; i < places.size(); ++i) *places[i] = std::move(battles[i]);
    return bytes;
}

Json SeasonOf(int leagueId) {
    return {
        {"clubId", User().ClubId()}, {"leagueId", leagueId}, {"seasonId", User().UserSaveData.GetSeasonId(leagueId)}};
}

} // namespace

VersusStorageHelper::VersusStorageHelper() {
    // Each upload tells in this order whether something is missing, how its message is built and
    // what to do once it is accepted. Some add a refusal that counts as final and a way to put the
    // item off.
    _uploads[Club] = {[this] { return _missing.ClubBase || _missing.UserData; }, [this] { return ClubMessage(); },
                      [this] {
                          _missing.ClubBase = _missing.UserData = _missing.SeasonIsOver = false;
                          _missing.Purchases.clear();
                          // The wallet hears of a delivery only after the service has accepted the
                          // player's record. Until then the ids stay in the upload list, so a
                          // crash in between does not lose them.
                          if (WalletPort* wallet = WalletPort::Find())
                              for (const std::string& id : _missing.Delivered) wallet->SetDelivered(id);
                          _missing.Delivered.clear();
                      }};
    _uploads[ClubLegend] = {[this] { return _missing.ClubLegend; },
                            [] {
                                return Message{"/versus/Legend/save",
                                               {{"clubId", User().ClubId()}},
                                               {{"legendData", Tavo::PackRecord(User().ClubLegendStat)}}};
                            },
                            [this] { _missing.ClubLegend = false; }};
    // The seasons form a queue: the message is built from the front one, and confirming removes
    // it. A season that the service does not know leaves the queue as well, since sending it again
    // would not help.
    _uploads[Season] = {[this] { return !_missing.Seasons.empty(); }, [this] { return SeasonMessage(); },
                        [this] { _missing.Seasons.erase(_missing.Seasons.begin()); },
                        VersusErrorCode::NO_AVAILABLE_SEASON,
                        [this] {
                            // After a failure the front season goes to the end, so that it does
                            // not hold up the others: 7, 8, 9 becomes 8, 9, 7. The queue can be
                            // empty here, because DeleteSeason may have run while the answer was
                            // awaited.
                            std::vector<int>& seasons = _missing.Seasons;
                            if (!seasons.empty()) std::ranges::rotate(seasons, seasons.begin() + 1);
                        }};
    // Reports go out one by one, the oldest first. One that is refused as invalid input is
    // dropped, or it would block all behind it.
    _uploads[Rank] = {[this] { return !_missing.Ranks.empty(); }, [this] { return RankMessage(); },
                      [this] {
                          _missing.Ranks.erase(_missing.Ranks.begin());
                          Tavo::EventManager::Dispatch(EventConfig::RankDataChanged);
                      },
                      VersusErrorCode::INVALID_INPUT};
}

// Sends the club and the player's money together: if one were lost, a footballer could be paid for but missing.
VersusStorageHelper::Message VersusStorageHelper::ClubMessage() const {
    const VersusClubBase& club = *User().MyClubBase;
    Json members = {
        {"clubId", club.ClubId}, {"clubGrade", club.Grade}, {"clubName", club.Name}, {"clubIcon", club.Icon}};
    if (_missing.SeasonIsOver) members["clubStatus"] = VersusUserStatus::GAMEOVER;
    return {"/versus/User/save",
            members,
            {{"clubData", Tavo::PackRecord(club)}, {"userData", Tavo::PackRecord(User().UserSaveData)}}};
}

VersusStorageHelper::Message VersusStorageHelper::SeasonMessage() const {
    int leagueId = _missing.Seasons.front();
    std::string record;
    // The season in memory comes first; the file serves for one that is no longer loaded. With
    // neither, the record stays empty, and Send takes that as a sign to drop the upload.
    if (VersusSeason* season = User().UserSaveData.GetSeasonByLeagueId(leagueId)) record = PackWithoutBattles(*season);
    else if (auto former = Read<VersusSeason>(_dir, FileOf(leagueId))) record = PackWithoutBattles(*former);
    return {"/versus/Season/save", SeasonOf(leagueId), {{"seasonData", std::move(record)}}};
}

VersusStorageHelper::Message VersusStorageHelper::RankMessage() const {
    const VersusRankReport& report = _missing.Ranks.front();
    const VersusClubBase& club = *User().MyClubBase;
    Json members = {{"ClubId", club.ClubId}, {"Name", club.Name}, {"Icon", club.Icon}, {"Time", club.CreateTime}};
    members["Ver"] = 1;
    // Only the best footballer's report has three numbers. For the other routes Score1 is sent as
    // the score.
    if (report.Route == VersusRankReport::Mvp)
        members.update({{"Goal", report.Score1}, {"Assist", report.Score2}, {"Block", report.Score3}});
    else members["Score"] = report.Score1;
    auto route = VersusConst::VersusRankRouteList.at(static_cast<size_t>(report.Route));
    return {fmt::format(fmt::runtime(VersusConst::VersusRankUri), route), members, {}};
}

// The count goes up before Send starts, so a Send that is already waiting for its answer can tell
// that its records are out of date. The list is written first, so that the next start of the game
// knows what is still to be sent.
void VersusStorageHelper::Changed(Kind kind) {
    if (_dir.empty()) return;
    ++_uploads[kind].changes;
    SaveUploadList();
    _sending.Start(Send(_uploads[kind]));
}

// Does not try again at once when it fails: the next tick of the clock does, or the next change.
Routine<> VersusStorageHelper::Send(Upload& upload) {
    // One Send at a time is enough for each kind: the running one finds later changes through the
    // count and goes round again.
    if (upload.isSending) co_return;
    engine::TrueWhile sending(upload.isSending);
    co_await engine::NextFrame(); // other changes of this frame are sent with it
    while (upload.isMissing()) {
        // The disk must have the records first: after a crash the game must not know less than the service.
        co_await SaveFolder::IsOnDisk();
        // The count is read directly before the message is built, with no wait in between, so it
        // belongs to exactly these records. A change during the packing or the request raises it.
        int changes = upload.changes;
        Message message = upload.message();
        auto isLost = [](const auto& record) { return record.second.empty(); };
        if (std::ranges::any_of(message.records, isLost)) { // the file is gone: the service keeps its copy
            upload.confirm();
            SaveUploadList();
            continue;
        }
        // Packing empties the record, which does no harm because each pass of the loop builds a
        // new message. Each text goes in under its record's name, such as "clubData".
        for (auto& [name, record] : message.records) {
            std::optional<std::string> blob = co_await VersusBlob::CloseInBackground(std::move(record));
            message.members[name] = blob.value_or("");
        }
        int64_t known = _missing.LastSave;
        message.members["after"] = known;
        VersusService::Answer answer = co_await VersusService::Ask(message.path, std::move(message.members));
        // The number never falls here, and an answer without one leaves it alone. Suppose 41 is
        // known and the answer to an accepted save was lost: the next try is refused as already
        // saved but tells 42, so the loop sends again after 42. Without a higher number the
        // refusal counts as an error, or the loop could go on forever.
        _missing.LastSave = std::max(_missing.LastSave, MemberOf(answer.data, "saves", int64_t{0}));
        if (MemberOf(answer.data, "wasSetBack", false)) {
            SetAllMissing(); // what was just sent is confirmed below
            // Starts the other kinds that are marked now. For this one the new Send returns at
            // once, because it is still sending.
            CheckStorageSaveStatus();
        }
        // An earlier attempt has arrived after all, although its answer was lost.
        if (answer.state == VersusErrorCode::SCHEDULE_ALREADY_SAVED && _missing.LastSave > known) continue;
        // The final refusal passes as if it were a success, so its item is confirmed below and
        // leaves the list.
        if (!answer.IsDone() && answer.state != upload.finalRefusal) {
            ShowUploadError(message.path, answer.state);
            upload.putOff();
            break;
        }
        _hasShownError = false;
        // If the count was 5 when the message was built and is 6 now, the service has an older
        // state. The mark stays, and the newer one is sent.
        if (changes != upload.changes) continue;
        upload.confirm();
        SaveUploadList();
    }
}

// Shows one notice until the service accepts something again. The bar below every page tells when it does not answer.
void VersusStorageHelper::ShowUploadError(const std::string& path, int state) {
    engine::LogWarning("{} was answered with {}", path, state);
    // The order of the two tests matters: while the service is silent the flag is not touched, so
    // the one notice is still there for a real refusal.
    if (!VersusService::IsAnswering() || std::exchange(_hasShownError, true)) return;
    ErrorTips::Show(fmt::format("{}({})", Lang::GetSystemError(), state));
}

void VersusStorageHelper::CheckStorageSaveStatus() {
    for (Upload& upload : _uploads)
        if (upload.isMissing()) _sending.Start(Send(upload));
}

// Starts what is missing once, then looks every frame until all is confirmed or the time is up. It
// does not itself repeat an upload that fails meanwhile. With 0 seconds it tells at once whether
// something is missing.
Routine<bool> VersusStorageHelper::SendAll(double seconds) {
    auto isMissing = [this] {
        return std::ranges::any_of(_uploads, [](Upload& upload) { return upload.isMissing(); });
    };
    CheckStorageSaveStatus();
    for (double end = engine::Clock::RealTime() + seconds; isMissing() && engine::Clock::RealTime() < end;)
        co_await engine::NextFrame();
    co_return !isMissing();
}

// Writes nothing after the club was closed.
template <class T>
void VersusStorageHelper::Write(const std::string& file, const T& record) const {
    if (!_dir.empty()) RecordLogic::SaveData(_dir, file, record);
}

void VersusStorageHelper::SaveUploadList() const { Write(UploadFile, _missing); }

void VersusStorageHelper::SaveVersusClubBase() {
    VersusClubBase& club = *User().MyClubBase;
    const VersusSeason* season = User().GetCurrentSeason();
    const VersusClub* inSeason = season ? season->GetVersusClub(club.ClubId) : nullptr;
    // A state from round 8 is kept while the season in memory stands at round 6, as the older
    // season would undo two rounds of changes to the squad. At round 8 or later, or in another
    // league, the season's state replaces it.
    bool isOlder = season && club.SquadState.LeagueId == season->LeagueId &&
                   club.SquadState.Round > season->CurrentRoundPlayed; // than what another device has saved
    if (inSeason && !isOlder)
        club.SquadState = {.LeagueId = season->LeagueId,
                           .Round = season->CurrentRoundPlayed,
                           .Time = season->LastSysTime,
                           .Men = inSeason->GetState()};
    Write(ClubBaseFile, club);
    // The mark has to be set before Changed, which writes the list and starts a Send that looks at
    // it.
    _missing.ClubBase = true;
    Changed(Club);
}

void VersusStorageHelper::SaveVersusUserData() {
    VersusUserSave& user = User().UserSaveData;
    Write(UserDataFile, user);
    _missing.UserData = true;
    Changed(Club);
}

void VersusStorageHelper::SavePurchase(std::string id) {
    // The id joins the list before the player's record is saved, so the same upload that brings
    // what was bought also settles the purchase in the wallet.
    _missing.Delivered.push_back(std::move(id));
    SaveVersusUserData();
}

std::vector<WalletPort::Purchase> VersusStorageHelper::FormerPurchases() const {
    std::vector<WalletPort::Purchase> purchases;
    // These older entries do not name their kind. Any scout refreshes make it a refresh, and
    // everything else counts as a sponsor purchase.
    for (const VersusPurchase& former : _missing.Purchases)
        purchases.push_back(
            {former.Id, former.ScoutRefreshes > 0 ? IAPOperation::VERSUS_REFRESH_SCOUT : IAPOperation::VERSUS_SPONSOR,
             former.Diamonds});
    return purchases;
}

// Sends nothing by itself: the flag travels with the next message of the club, and is cleared when
// that is confirmed.
void VersusStorageHelper::SetSeasonIsOver() { _missing.SeasonIsOver = true; }

void VersusStorageHelper::SaveClubLegendData() {
    Write(ClubLegendFile, User().ClubLegendStat);
    _missing.ClubLegend = true;
    Changed(ClubLegend);
}

void VersusStorageHelper::SaveClubSeasonData(int leagueId) {
    VersusSeason* season = User().UserSaveData.GetSeasonByLeagueId(leagueId);
    if (!season) return;
    Write(FileOf(leagueId), *season);
    // A league stands in the queue once, however often it is saved, because its message is built
    // from the newest state when its turn comes.
    if (std::ranges::count(_missing.Seasons, leagueId) == 0) _missing.Seasons.push_back(leagueId);
    Changed(Season);
}

// A report has no file of its own. It lives in the upload list, which Changed writes.
void VersusStorageHelper::SyncRankData(const VersusRankReport& report) {
    _missing.Ranks.push_back(report);
    Changed(Rank);
}

// The market stays on this device: it is not marked as missing, and no upload is started.
void VersusStorageHelper::SaveCurrentMarketTradePlayerList(const VersusMarketSave& market) {
    Write(MarketFile, market);
}

std::optional<VersusMarketSave> VersusStorageHelper::LoadCurrentMarketTradePlayerList() const {
    return Read<VersusMarketSave>(_dir, MarketFile);
}

void VersusStorageHelper::Open(const VersusClubFolder::Club& club, bool isBehind) {
    // Ends the sending for the former club before the folder and the list change, or its answer
    // could confirm records of the new one.
    Close();
    _folder = VersusClubFolder(club);
    _dir = _folder.Dir();
    _missing = Read<VersusUploadSave>(_dir, UploadFile).value_or(VersusUploadSave());
    // Say this device noted save 42. If the service is at 40, it was set back, and this device
    // marks its records to be sent again. At 42 nobody else has saved, so unsent changes still
    // count. At 45 another device was faster, and if the caller also says so, the waiting uploads
    // are dropped. A 0 is unknown and proves neither.
    bool wasSetBack = club.lastSave > 0 && club.lastSave < _missing.LastSave;
    bool isLastKnown = club.lastSave > 0 && club.lastSave == _missing.LastSave;
    _isBehind = isBehind && !wasSetBack && !isLastKnown;
    if (_isBehind) { // everything else is out of date
        VersusUploadSave purchases;
        purchases.Purchases = std::move(_missing.Purchases);
        _missing = std::move(purchases);
    }
    // Comes after the comparisons, as they need the number that was noted here.
    _missing.LastSave = club.lastSave;
    if (wasSetBack) SetAllMissing();
}

// Leaves the queues of seasons and ranks as they are.
void VersusStorageHelper::SetAllMissing() { _missing.ClubBase = _missing.UserData = _missing.ClubLegend = true; }

void VersusStorageHelper::Close() {
    // Goes first, so that no Send goes on with an empty list and no folder.
    _sending.End();
    _missing = {};
    _folder = {};
    _dir.clear();
    _hasShownError = false;
}

void VersusStorageHelper::DeleteDir() {
    // Close clears _dir, so the name is copied before. Closing first also keeps an upload from
    // writing into the folder while it is deleted.
    std::string dir = _dir;
    Close();
    if (!dir.empty()) RecordLogic::DeleteDir(dir); // an empty name would delete the folder of all careers
}

template <class T>
std::optional<T> VersusStorageHelper::ReadNewest(const char* file, const std::string& fromService,
                                                 bool isMissing) const {
    // A record that is marked as missing at the service is newer on this device, so the file is
    // read first; otherwise the service's copy is. The other one only steps in when the first is
    // absent or damaged.
    std::optional<T> record = isMissing ? Read<T>(_dir, file) : Decrypt<T>(fromService);
    if (!record) record = isMissing ? Decrypt<T>(fromService) : Read<T>(_dir, file);
    return record;
}

// The service decides about the grade, unless this device has a club record that the service does not have yet.
VersusClubBase VersusStorageHelper::GetClubBase(const std::string& fromService, int grade) {
    auto club = ReadNewest<VersusClubBase>(ClubBaseFile, fromService, _missing.ClubBase);
    // Without a club there is nothing to play, so this throws, while GetUserData begins with a
    // fresh record in the same case.
    if (!club) throw std::runtime_error("nobody has the club's record");
    if (!_missing.ClubBase) club->Grade = grade;
    club->FormationId = std::clamp(club->FormationId, VersusConst::DEFAULT_FORMATION, VersusConst::MAX_FORMATION_CNT);
    club->TacticId = std::clamp(club->TacticId, VersusConst::DEFAULT_TATICS, VersusConst::MAX_TATICS_CNT);
    club->CheckPlayerExtraData();
    return std::move(*club);
}

VersusUserSave VersusStorageHelper::GetUserData(const std::string& fromService) {
    return ReadNewest<VersusUserSave>(UserDataFile, fromService, _missing.UserData).value_or(VersusUserSave());
}

Routine<std::optional<VersusClubLegendStat>> VersusStorageHelper::GetClubLegendData() {
    Json request = {{"clubId", User().ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Legend/get", request);
    // Empty tells the caller that the question failed. When it was answered but no legend is found
    // on either side, he gets a new one without honours.
    if (!answer.IsDone()) co_return std::nullopt;
    auto legend = ReadNewest<VersusClubLegendStat>(ClubLegendFile, MemberOf(answer.data, "legendData", std::string()),
                                                   _missing.ClubLegend);
    co_return legend.value_or(VersusClubLegendStat());
}

// True means that the question is settled, not that there is a season: a league without a usable
// record also gives true and adds nothing to SeasonDic. False is left for a service that failed
// while this device had no season either.
Routine<bool> VersusStorageHelper::GetClubSeasonData(int leagueId) {
    VersusUserSave& user = User().UserSaveData;
    if (user.GetSeasonByLeagueId(leagueId)) co_return true;
    auto isSound = [&](const std::optional<VersusSeason>& season) {
        return season && season->LeagueId == leagueId && season->IsSound();
    };
    std::optional<VersusSeason> local = Read<VersusSeason>(_dir, FileOf(leagueId));
    if (!isSound(local)) local.reset();
    // A season that has ended here is taken from the file without asking.
    if (!local || !local->IsEnd()) {
        Json request = SeasonOf(leagueId);
        request["round"] = local ? local->GetRoundsWithBattles() : 0; // later ones come with match records
        VersusService::Answer answer = co_await VersusService::Ask("/versus/Season/get", std::move(request));
        if (!answer.IsDone() && answer.state != VersusErrorCode::NO_AVAILABLE_SEASON && !local) co_return false;
        auto remote =
            co_await VersusBlob::DecryInBackground<VersusSeason>(MemberOf(answer.data, "seasonData", std::string()));
        auto schedule = co_await VersusBlob::DecryInBackground<VersusSeasonRoundSchedule>(
            MemberOf(answer.data, "scheduleData", std::string()));
        // The service's season wins when there is none here, when this device is behind, or when
        // it has more rounds: 8 there beats 6 here. At 8 and 8 the local one stays, with its match
        // records.
        if (isSound(remote) && (!local || _isBehind || local->CurrentRoundPlayed < remote->CurrentRoundPlayed)) {
            // Seasons are uploaded without match records, so they are filled in here. AddBattles
            // adds only what is missing, so the schedule's records come before those of this
            // device.
            if (schedule) remote->AddBattles(schedule->RoundSchedule);
            if (local) remote->AddBattles(local->RoundSchedule);
            local = std::move(remote);
        }
    }
    if (!local) co_return true;
    local->SortLeagueClub();
    user.SeasonDic[leagueId] = std::move(*local);
    co_return true;
}

// Writes the file without marking it, so the season is kept here but not sent.
void VersusStorageHelper::KeepSeason(const VersusSeason& season) const { Write(FileOf(season.LeagueId), season); }

// Leaves the season in memory until the player leaves the mode, because a screen may show it.
void VersusStorageHelper::DeleteSeason(int leagueId) {
    std::erase(_missing.Seasons, leagueId);
    // Suppose league 7 is being sent and the queue is 7, 8. After the erasure 8 is in front, and
    // an unchanged count would let the answer for 7 remove 8 before it was sent.
    ++_uploads[Season].changes; // Send must not confirm a season that it has just sent
    RecordLogic::DeleteFile(_dir, FileOf(leagueId));
}

} // namespace Kickvale
