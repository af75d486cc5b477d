#pragma once

#include "engine/core/Date.h"
#include "persistence/AutoSave.h"
#include "persistence/Ports.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveConst.h"
#include "persistence/records/MiniRecords.h"
#include "persistence/records/SaveConfig.h"

#include <set>

namespace Kickvale {

// Everything that is saved outside the single careers: the slots, the global configuration, the achievements. It also
// opens and saves careers.
class RecordManager : public Tavo::Singleton<RecordManager>, public Tavo::RecordPort {
public:
    RecordManager();
    ~RecordManager();

    // The career that is open. With 0 none is open, and nothing is written to one.
    int RecordId = 0;

    // Start and end. Init sets damaged files aside, and finds lost slots again from the careers on the disk. When the
    // disk refuses a read, Init has written nothing and throws std::system_error: the game must then end and show its
    // text.
    void Init();
    void InitMiniRecords();
    void DeleteStorage();  // Init may follow
    bool Flush() override; // saves everything now and waits for the disk; false when that refuses
    void LeaveCareer();    // before the managers are emptied

    // The global configuration. What Set changes is saved in the next frame.
    const Kickvale::SaveConfig& Config() const { return _saveConfig; }
    template <class Value>
    void Set(Value Kickvale::SaveConfig::*member, const std::type_identity_t<Value>& value) {
        if (_saveConfig.*member == value) return;
        _saveConfig.*member = value;
        SaveConfig();
    }
    void SaveConfig() { AutoSave::Add(_saveConfigSaver); }

    // Achievements: change them in place, then save.
    OrderedMap<int, AchievementSave>& GetAchievementSave() { return _achievementConfig.achievementSave; }
    OrderedMap<int, OrderedMap<int, int>>& GetSpecialAchievementSave() { return _achievementConfig.specialSave; }
    bool AddAchievementSave(const AchievementSave& save); // false when there is one
    void SaveAchievement() { AutoSave::Add(_achievementSaver); }

    // Slots: ids in order of creation. Ids are never given twice.
    const std::vector<int>& GetRecords() const { return _saveConfig.records; }
    const std::vector<int>& GetCoachRecords() const { return _saveConfig.coachRecords; }
    int GetCoachRecordCount() const { return static_cast<int>(_saveConfig.coachRecords.size()); }
    int GetUnlockedCount() const { return _saveConfig.unlocked; }
    int GetUnlockedCoachCount() const { return _saveConfig.unlockedCoach; }
    void UnlockByVideo() { Set(&Kickvale::SaveConfig::unlocked, _saveConfig.unlocked + 1); }
    void UnlockCoachByVideo() { Set(&Kickvale::SaveConfig::unlockedCoach, _saveConfig.unlockedCoach + 1); }
    int GetLastPlayerId() const { return _saveConfig.lastPlayed; }
    int GetLastPlayedCoachId() const { return _saveConfig.lastPlayedCoach; }
    bool HadPlayer() const { return _saveConfig.recordIndex > 0; }
    bool HadCoach() const { return _saveConfig.coachRecordIndex > 0; }
    bool IsMiniRecordsFileExist() const;
    bool HasMiniRecords(int rid) const { return GetPlayerMiniSaveData(rid); }
    const UserMiniSaveData* GetPlayerMiniSaveData(int recordId) const;

    int CreateNewChar();  // returns the footballer's id
    int CreateNewCoach(); // returns the coach's id, which is his record's too
    void DeleteRecord(int recordId);
    void DeleteCoachRecord(int recordId);

    // A footballer's career, through PlayerCareerPort.
    bool LoadRecord(int id, bool isSaveConfig);
    static std::optional<Record> ReloadRecord(int recordId);
    void SaveRecord() { AutoSave::Add(_recordSaver); }
    void SaveRecordImpl();
    void SaveRecordAndUpload();

    // A coach's career, through CoachCareerPort.
    engine::Routine<bool> LoadCoachRecord(int id, bool isSaveConfig);
    template <class T>
    static std::optional<T> GetCoachRecord(int coachRecordId, const std::string& fileName) {
        return RecordLogic::GetData<T>(std::to_string(coachRecordId), fileName);
    }
    void CreateNewCoachRecord();
    void SaveOnTimeChange();

    // Copies everything to the service. The event "LocalRecordProgress" tells how far it is ("66%").
    static constexpr std::string_view ProgressEvent = "LocalRecordProgress";
    engine::Routine<bool> UploadLocalRecords(std::string initPlayerDir) override;
    void SetLocalRecordNum(int cnt);
    void AddLocalRecordNum();

    // Modes.
    bool IsPlayerCompleteOneSeason() const { return _saveConfig.IsPlayerSeasonFinished; }
    void SavePlayerSeasonFinished() { Set(&Kickvale::SaveConfig::IsPlayerSeasonFinished, true); }
    bool IsCoachCompleteOneGame() const { return _saveConfig.IsCoachGamePlayed; }
    void SaveCoachCompleteOneGame() { Set(&Kickvale::SaveConfig::IsCoachGamePlayed, true); }
    bool IsCoachModeOpened() const { return _saveConfig.IsPlayerSeasonFinished; }
    bool IsUnlockCoach() const { return _saveConfig.unlockCoach; }
    void SaveUnlockCoach();

    // Account.
    std::string GetAccountId() override { return _saveConfig.accountId; }
    void SetAccountId(const std::string& accountId) { Set(&Kickvale::SaveConfig::accountId, accountId); }
    std::string GetTmpAccountId() override; // a random id that is kept until there is an account
    bool DiamondHasSynced() const { return _saveConfig.diamondHasSynced; }
    void SaveDiamondHasSynced() { Set(&Kickvale::SaveConfig::diamondHasSynced, true); }
    static void UploadWechatQQUserInfo();

    // Whether the player has logged in to the platform's game service before: later starts do it silently.
    bool GetGooglePlayLogin() const { return _saveConfig.googlePlayLogin; }
    void SetGooglePlayLogin() { Set(&Kickvale::SaveConfig::googlePlayLogin, true); }
    bool GetGameCenterLogin() const { return _saveConfig.gameCenterLogin; }
    void SetGameCenterLogin() { Set(&Kickvale::SaveConfig::gameCenterLogin, true); }

    // The notice that the developers look for staff, the store rating, the consent.
    int GetRecruitCount() const { return _saveConfig.recruitCount; }
    void SaveRecruit();
    engine::Date GetLastLoginTime() const; // when that notice was last shown; 1970 when it never was
    bool IsEvaluated() const { return _saveConfig.evaluated; }
    void SaveEvaluate() { Set(&Kickvale::SaveConfig::evaluated, true); }
    void SavePrivacy();

    // Diamonds from honours, by the scene that gave them.
    void AddHonorDiamond(int dayOfYear, int scene, int diamond);
    int GetHonorTodayDiamond(int dayOfYear, int scene);
    int GetHonorTotalDiamond(int scene) const;

private:
    void InitSaveConfig(const std::optional<Kickvale::SaveConfig>& stored, const std::set<std::string>& files);
    void InitAchievementConfig(const std::optional<AchievementSaveConfig>& stored);
    void Migrate();
    void FindCareers(const std::set<std::string>& files, bool configWasLost);
    void SaveConfigImpl();
    void SaveAchievementImpl();
    void SaveMiniRecords();

    Kickvale::SaveConfig _saveConfig;
    AchievementSaveConfig _achievementConfig;
    std::optional<MiniRecords> _miniRecords;
    bool _isLoaded = false;
    int allLocalRecordCount = 0, curLocalRecordIndex = 0;
    Saver _saveConfigSaver{[this] { SaveConfigImpl(); }};
    Saver _achievementSaver{[this] { SaveAchievementImpl(); }};
    Saver _recordSaver{[this] { SaveRecordImpl(); }};
};

} // namespace Kickvale
