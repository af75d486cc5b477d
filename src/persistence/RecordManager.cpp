#include "persistence/RecordManager.h"

#include "data/constants/EventConfig.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "framework/Codecs.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "framework/net/TavoHttpService.h"
#include "framework/net/Url.h"
#include "persistence/AccountCareers.h"
#include "persistence/SaveFolder.h"
#include "persistence/records/PlayerRecord.h"

#include <charconv>
#include <set>

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr const char *configPath = "SaveConfig", *achievementPath = "Achievement";
constexpr const char *PlayerDir = "Player", *PlayerMiniRecordsFile = "MiniRecords";
constexpr std::string_view TmpAccountKey = "_default_account_id_";
constexpr int CHINA_TEAM_ID = 4009;                // the one national team that versions below 4 knew
constexpr int FootballersOfManyCountries = 301003; // an achievement that counts footballers by country

// None when the file is damaged; its name is then added to `damaged`.
template <class T>
std::optional<T> ReadOrName(const char* file, std::vector<std::string>& damaged) {
    try {
        return RecordLogic::GetData<T>("", file, true);
    } catch (const Tavo::RecordError& error) {
        engine::LogError("{} is damaged: {}", file, error.what());
        damaged.push_back(file);
        return {};
    }
}

// The ids of a mode begin above `base`. Other numbers are no careers, and would spoil the counter.
std::optional<int> ToId(std::string_view digits, int base) {
    int id = 0;
    auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), id);
    bool isNumber = error == std::errc() && end == digits.data() + digits.size();
    return isNumber && id > base && id < base + SaveConst::id ? std::optional(id) : std::nullopt;
}

// "Player/Save3.json" and "Save3.json" are footballers; everything in "200000001" is a coach.
std::optional<int> PlayerOf(const std::filesystem::path& file) {
    std::string name = file.stem();
    bool isSave = file.parent_path().empty() || file.parent_path() == PlayerDir;
    return isSave && file.extension() == ".json" && name.starts_with("Save") ? ToId(name.substr(4), 0) : std::nullopt;
}
std::optional<int> CoachOf(const std::filesystem::path& file) {
    return ToId(file.begin()->native(), SaveConst::coachId);
}

// Adds careers on the disk that have no slot. Returns whether there were any.
bool Remember(const std::set<std::string>& files, auto idOf, int base, std::vector<int>& careers, int& lastIndex) {
    std::set<int> onDisk;
    for (const std::string& file : files)
        if (std::optional<int> id = idOf(file)) onDisk.insert(*id);
    size_t known = careers.size();
    for (int id : onDisk) {
        if (std::ranges::find(careers, id) == careers.end()) careers.push_back(id);
        lastIndex = std::max(lastIndex, (id - base) % AccountCareers::IdsOfADevice);
    }
    return careers.size() > known;
}

// A damaged counter begins again; ids that are taken are skipped.
int NextId(int& lastIndex, int base, const std::vector<int>& careers) {
    if (lastIndex < 0 || lastIndex >= AccountCareers::IdsOfADevice - 1) lastIndex = 0;
    base += AccountCareers::FirstId();
    do ++lastIndex;
    while (std::ranges::find(careers, base + lastIndex) != careers.end());
    return base + lastIndex;
}

// Makes sure that the career played last exists, as the start screen leads to it.
void CheckLast(const std::vector<int>& careers, int& lastPlayed) {
    if (std::ranges::find(careers, lastPlayed) == careers.end()) lastPlayed = careers.empty() ? 0 : careers.back();
}

void Forget(std::vector<int>& careers, int recordId, int& lastPlayed) {
    std::erase(careers, recordId);
    lastPlayed = careers.empty() ? 0 : careers.front();
}

} // namespace

// --- Start and end -----------------------------------------------------------------------------------------

RecordManager::RecordManager() = default;
RecordManager::~RecordManager() = default;

// Reads everything before it writes anything, so that nothing changes when the disk refuses.
void RecordManager::Init() {
    std::vector<std::string> damaged;
    auto config = ReadOrName<Kickvale::SaveConfig>(configPath, damaged);
    auto achievements = ReadOrName<AchievementSaveConfig>(achievementPath, damaged);
    std::set<std::string> files = SaveFolder::Instance().List("");
    for (const std::string& file : damaged) RecordLogic::SetAside("", file);
    _isLoaded = true;
    InitSaveConfig(config, files);
    InitAchievementConfig(achievements);
}

void RecordManager::InitSaveConfig(const std::optional<Kickvale::SaveConfig>& stored,
                                   const std::set<std::string>& files) {
    _saveConfig = stored.value_or(Kickvale::SaveConfig());
    if (_saveConfig.version < Kickvale::SaveConfig::CURRENT_VERSION) Migrate();
    FindCareers(files, !stored);
    if (!stored) SaveConfig();
}

void RecordManager::Migrate() {
    _saveConfig.TodayDiamondDic.clear();
    const int* known = Tavo::Find(_saveConfig.NativeWCScore, CHINA_TEAM_ID);
    if (_saveConfig.InnerScore >= 1 && (!known || *known <= 0)) {
        _saveConfig.NativeWCScore[CHINA_TEAM_ID] = _saveConfig.InnerScore;
        _saveConfig.NativePlayerName[CHINA_TEAM_ID] = _saveConfig.ChinesePlayerName;
        _saveConfig.NativeGoalCount[CHINA_TEAM_ID] = _saveConfig.ChineseGoalCount;
        _saveConfig.NativeFirstAchievement[CHINA_TEAM_ID] = _saveConfig.FirstAchievement;
        _saveConfig.NativeSecondAchievement[CHINA_TEAM_ID] = _saveConfig.SecondAchievement;
    }
    _saveConfig.version = Kickvale::SaveConfig::CURRENT_VERSION;
}

// Gives every career on the disk a slot under its id, whatever the configuration says.
void RecordManager::FindCareers(const std::set<std::string>& files, bool configWasLost) {
    std::vector<int>& players = _saveConfig.records;
    std::vector<int>& coaches = _saveConfig.coachRecords;
    bool found = Remember(files, PlayerOf, 0, players, _saveConfig.recordIndex);
    found |= Remember(files, CoachOf, SaveConst::coachId, coaches, _saveConfig.coachRecordIndex);
    if (found) SaveConfig();
    CheckLast(players, _saveConfig.lastPlayed);
    CheckLast(coaches, _saveConfig.lastPlayedCoach);
    if (!configWasLost) return;
    auto unlocked = [](const auto& careers) {
        return std::max(0, static_cast<int>(careers.size()) - SaveConst::InitialSaveCount);
    };
    _saveConfig.unlocked = unlocked(players);
    _saveConfig.unlockedCoach = unlocked(coaches);
    _saveConfig.IsPlayerSeasonFinished = !coaches.empty();
}

void RecordManager::InitAchievementConfig(const std::optional<AchievementSaveConfig>& stored) {
    _achievementConfig = stored.value_or(AchievementSaveConfig());
    if (!stored) SaveAchievement();
}

void RecordManager::DeleteStorage() {
    RecordLogic::ClearAllStorage();
    engine::Settings::Delete(TmpAccountKey);
    RecordId = 0;
    _isLoaded = false;
    _saveConfig = {};
    _achievementConfig = {};
    _miniRecords.reset();
}

bool RecordManager::Flush() {
    AutoSave::Instance().SaveAll();
    return SaveFolder::Instance().Flush();
}

void RecordManager::LeaveCareer() {
    AutoSave::Instance().SaveAll();
    RecordId = 0;
}

void RecordManager::SaveConfigImpl() {
    if (_isLoaded) RecordLogic::SaveData("", configPath, _saveConfig, true);
}

void RecordManager::SaveAchievementImpl() {
    if (_isLoaded) RecordLogic::SaveData("", achievementPath, _achievementConfig, true);
}

bool RecordManager::AddAchievementSave(const AchievementSave& save) {
    return _achievementConfig.achievementSave.emplace(save.id, save).second;
}

// --- Slots -------------------------------------------------------------------------------------------------

// Reads the careers that are missing in the slot list: all of them when the list is lost.
void RecordManager::InitMiniRecords() {
    if (_miniRecords) return;
    try {
        _miniRecords = RecordLogic::GetData<MiniRecords>(PlayerDir, PlayerMiniRecordsFile);
    } catch (const Tavo::RecordError& error) {
        engine::LogError("The slot list is damaged and is made anew: {}", error.what());
    }
    bool complete = _miniRecords.has_value();
    if (!complete) _miniRecords.emplace();
    for (int id : _saveConfig.records) {
        if (HasMiniRecords(id)) continue;
        if (auto record = ReloadRecord(id)) {
            _miniRecords->MiniSaveDataDict[id] = record->UserMini;
            complete = false;
        }
    }
    if (!complete) SaveMiniRecords();
}

void RecordManager::SaveMiniRecords() { RecordLogic::SaveData(PlayerDir, PlayerMiniRecordsFile, *_miniRecords, true); }

bool RecordManager::IsMiniRecordsFileExist() const {
    return RecordLogic::IsFileExists(PlayerDir, PlayerMiniRecordsFile);
}

const UserMiniSaveData* RecordManager::GetPlayerMiniSaveData(int recordId) const {
    return _miniRecords ? Tavo::Find(_miniRecords->MiniSaveDataDict, recordId) : nullptr;
}

int RecordManager::CreateNewChar() {
    RecordId = NextId(_saveConfig.recordIndex, 0, _saveConfig.records);
    _saveConfig.records.push_back(RecordId);
    _saveConfig.lastPlayed = RecordId;
    SaveConfig();
    return RecordId + SaveConst::id;
}

int RecordManager::CreateNewCoach() {
    RecordId = NextId(_saveConfig.coachRecordIndex, SaveConst::coachId, _saveConfig.coachRecords);
    _saveConfig.coachRecords.push_back(RecordId);
    _saveConfig.lastPlayedCoach = RecordId;
    SaveConfig();
    return RecordId;
}

void RecordManager::DeleteRecord(int recordId) {
    InitMiniRecords();
    if (const UserMiniSaveData* mini = GetPlayerMiniSaveData(recordId)) {
        auto countries = _achievementConfig.specialSave.find(FootballersOfManyCountries);
        if (countries != _achievementConfig.specialSave.end())
            if (int* footballers = Tavo::Find(countries.value(), mini->Country)) {
                --*footballers;
                SaveAchievement();
            }
    }
    if (RecordId == recordId) RecordId = 0; // or its next save would create the file again
    Forget(_saveConfig.records, recordId, _saveConfig.lastPlayed);
    AccountCareers::Delete(recordId);
    SaveConfig();
    _miniRecords->MiniSaveDataDict.erase(recordId);
    SaveMiniRecords();
    for (const char* dir : {"", PlayerDir}) RecordLogic::DeleteFile(dir, "Save" + std::to_string(recordId));
    EventManager::Dispatch(EventConfig::DeleteRecord);
}

void RecordManager::DeleteCoachRecord(int recordId) {
    if (RecordId == recordId) RecordId = 0;
    Forget(_saveConfig.coachRecords, recordId, _saveConfig.lastPlayedCoach);
    AccountCareers::Delete(recordId);
    SaveConfig();
    RecordLogic::DeleteDir(std::to_string(recordId));
    EventManager::Dispatch(EventConfig::DeleteRecord);
}

// --- Other things that outlive the careers -----------------------------------------------------------------

void RecordManager::SaveUnlockCoach() {
    if (_saveConfig.unlockCoach) return;
    _saveConfig.IsPlayerSeasonFinished = _saveConfig.IsCoachGamePlayed = _saveConfig.unlockCoach = true;
    SaveConfig();
}

std::string RecordManager::GetTmpAccountId() {
    std::string id = engine::Settings::GetText(TmpAccountKey);
    if (!id.empty()) return id;
    id = Tavo::CodecUtils::NewGuid();
    engine::Settings::SetText(TmpAccountKey, id);
    return id;
}

void RecordManager::UploadWechatQQUserInfo() {
    PlatformPort* platform = PlatformPort::Find();
    auto account = platform ? platform->GetBoundAccount() : std::nullopt;
    if (!account || Instance()._saveConfig.IsUploadUserInfo || !Tavo::Find(account->info, "openId")) return;
    auto info = [&](const char* key) {
        const std::string* text = Tavo::Find(account->info, key);
        return text ? *text : std::string();
    };
    UserPort::WCProfileUri = info("url");
    std::string gender = info("gender");
    Tavo::TavoHttpService::Json user = {{"OpenId", info("openId")},
                                        {"NickName", account->name},
                                        {"AvatarUrl", UserPort::WCProfileUri},
                                        {"Gender", gender.empty() ? 1 : std::atoi(gender.c_str())},
                                        {"Country", info("country")},
                                        {"City", info("city")},
                                        {"Language", info("lang")}};
    Tavo::TavoHttpService::Request(Tavo::Url::Backend("/wechat/userinfo/Upload"), user, [](const auto& reply) {
        if (Tavo::TavoHttpService::State(reply) == 0) Instance().Set(&Kickvale::SaveConfig::IsUploadUserInfo, true);
    });
}

void RecordManager::SaveRecruit() {
    ++_saveConfig.recruitCount;
    _saveConfig.loginTime = std::to_string(Tavo::TimeUtils::Now());
    SaveConfig();
}

engine::Date RecordManager::GetLastLoginTime() const {
    return _saveConfig.loginTime.empty() ? engine::Date()
                                         : Tavo::TimeUtils::ToDateTime(std::atoll(_saveConfig.loginTime.c_str()));
}

void RecordManager::SavePrivacy() {
    Set(&Kickvale::SaveConfig::privacy, true);
    EventManager::Dispatch(EventConfig::PrivacyConfirm);
}

void RecordManager::AddHonorDiamond(int dayOfYear, int scene, int diamond) {
    if (std::exchange(_saveConfig.DayOfYear, dayOfYear) != dayOfYear) _saveConfig.TodayDiamondDic.clear();
    _saveConfig.TodayDiamondDic[scene] += diamond;
    _saveConfig.TotoalDiamondDic[scene] += diamond;
    SaveConfig();
}

int RecordManager::GetHonorTodayDiamond(int dayOfYear, int scene) {
    if (dayOfYear != _saveConfig.DayOfYear) _saveConfig.TodayDiamondDic.clear();
    const int* diamonds = Tavo::Find(_saveConfig.TodayDiamondDic, scene);
    return diamonds ? *diamonds : 0;
}

int RecordManager::GetHonorTotalDiamond(int scene) const {
    const int* diamonds = Tavo::Find(_saveConfig.TotoalDiamondDic, scene);
    return diamonds ? *diamonds : 0;
}

} // namespace Kickvale
