#pragma once

#include "persistence/AchievementSaves.h"
#include "persistence/DeviceConfig.h"
#include "persistence/SaveConst.h"
#include "persistence/records/MiniRecords.h"

#include <set>
#include <string>
#include <vector>

namespace Kickvale {

// The careers on this device: which there are, which is open, and what the list of slots shows of each. They are named
// by ids, in order of creation. None gets the id of another one.
class CareerSlots {
public:
    // The career that is open. With 0 none is open, and nothing is written to one.
    int RecordId = 0;

    const std::vector<int>& GetRecords() const { return _config.Config().records; }
    const std::vector<int>& GetCoachRecords() const { return _config.Config().coachRecords; }
    int GetCoachRecordCount() const { return static_cast<int>(GetCoachRecords().size()); }
    int GetLastPlayerId() const { return _config.Config().lastPlayed; }
    int GetLastPlayedCoachId() const { return _config.Config().lastPlayedCoach; }
    bool HadPlayer() const { return _config.Config().recordIndex > 0; }
    bool HadCoach() const { return _config.Config().coachRecordIndex > 0; }

    int CreateNewChar();  // returns the footballer's id
    int CreateNewCoach(); // returns the coach's id, which is his record's too
    void DeleteRecord(int recordId);
    void DeleteCoachRecord(int recordId);

    // For a career whose id another device of the account uses too. The career may be open.
    void GiveNewId(int recordId);

    // Slots that were unlocked, beyond those that every device has.
    int GetUnlockedCount() const { return _config.Config().unlocked; }
    int GetUnlockedCoachCount() const { return _config.Config().unlockedCoach; }
    void UnlockByVideo() { _config.Set(&SaveConfig::unlocked, GetUnlockedCount() + 1); }
    void UnlockCoachByVideo() { _config.Set(&SaveConfig::unlockedCoach, GetUnlockedCoachCount() + 1); }

    // What the list of slots shows of the footballers. It has a file of its own, which InitMiniRecords reads.
    void InitMiniRecords();
    bool IsMiniRecordsFileExist() const;
    bool HasMiniRecords(int rid) const { return GetPlayerMiniSaveData(rid); }
    const UserMiniSaveData* GetPlayerMiniSaveData(int recordId) const;
    void SaveMiniRecord(int recordId, const UserMiniSaveData& mini);

protected:
    CareerSlots(DeviceConfig& config, AchievementSaves& achievements) : _config(config), _achievements(achievements) {}

    // Gives every career on the disk a slot under its id, whatever the configuration says. `files` are all saves.
    void FindCareers(const std::set<std::string>& files, bool configWasLost);
    void ForgetSlots();

private:
    void SaveMiniRecords();

    DeviceConfig& _config;
    AchievementSaves& _achievements;
    std::optional<MiniRecords> _miniRecords;
};

} // namespace Kickvale
