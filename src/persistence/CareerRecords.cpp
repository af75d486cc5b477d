#include "data/tables/GameTables.h"
#include "engine/core/Log.h"
#include "framework/EventManager.h"
#include "persistence/AccountCareers.h"
#include "persistence/RecordManager.h"
#include "persistence/records/PlayerRecord.h"

// The part of the record manager that opens and saves careers.
namespace Kickvale {

using engine::Routine;

namespace {

constexpr const char* PlayerDir = "Player";

std::string FileOf(int recordId) { return "Save" + std::to_string(recordId); }

// Writes to the log what is copied, and what has failed.
Routine<bool> Upload(std::string what, std::string failure, Routine<bool> sending) {
    engine::Log("{}", what);
    bool sent = false;
    try {
        sent = co_await sending;
    } catch (const std::exception& error) {
        engine::LogError("{}", error.what());
    }
    if (!sent) engine::LogError("{}", failure);
    co_return sent;
}

} // namespace

// --- The footballer's career -------------------------------------------------------------------------------

// When a career cannot be read completely, none is open, and its file stays as it is.
bool RecordManager::LoadRecord(int id, bool isSaveConfig) {
    RecordId = 0;
    PlayerCareerPort* career = PlayerCareerPort::Find();
    std::optional<Record> record = ReloadRecord(id);
    if (!career || !record) return false;
    RecordId = id;
    try {
        career->LoadData(*record);
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be entered: {}", id, error.what());
        RecordId = 0;
        return false;
    }
    _saveConfig.lastPlayed = id;
    if (isSaveConfig) SaveConfig();
    return true;
}

// Careers of the first versions lie in the save folder itself. They are moved to the other careers when they are read.
std::optional<Record> RecordManager::ReloadRecord(int recordId) {
    try {
        if (auto record = RecordLogic::GetData<Record>(PlayerDir, FileOf(recordId), true)) return record;
        if (auto record = RecordLogic::GetData<Record>("", FileOf(recordId), true)) {
            RecordLogic::SaveData(PlayerDir, FileOf(recordId), *record);
            return record;
        }
        engine::LogError("Invalid Record Id: {}", recordId);
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be read: {}", recordId, error.what());
    }
    return {};
}

void RecordManager::SaveRecordImpl() {
    PlayerCareerPort* career = PlayerCareerPort::Find();
    if (!career || !_isLoaded || RecordId < 1 || RecordId > SaveConst::coachId) return;
    Record record = career->PackData();
    record.UserMini.Version = GameTables::Csv_Version;
    RecordLogic::SaveData(PlayerDir, FileOf(RecordId), record, true);
    InitMiniRecords();
    _miniRecords->MiniSaveDataDict[RecordId] = record.UserMini;
    SaveMiniRecords();
}

void RecordManager::SaveRecordAndUpload() {
    SaveRecordImpl();
    RecordLogic::UploadFiles();
}

// --- The coach's career ------------------------------------------------------------------------------------

Routine<bool> RecordManager::LoadCoachRecord(int id, bool isSaveConfig) {
    SaveHold untilAllAreLoaded; // otherwise a manager that still waits to be loaded could overwrite its file
    CoachCareerPort* career = CoachCareerPort::Find();
    RecordId = career ? id : 0;
    bool loaded = false;
    try {
        if (career) loaded = co_await career->LoadData();
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be entered: {}", id, error.what());
    }
    if (!loaded) {
        RecordId = 0;
        co_return false;
    }
    _saveConfig.lastPlayedCoach = id;
    if (isSaveConfig) SaveConfig();
    co_return true;
}

void RecordManager::CreateNewCoachRecord() {
    if (CoachCareerPort* career = CoachCareerPort::Find()) career->SaveAll();
}

void RecordManager::SaveOnTimeChange() {
    if (CoachCareerPort* career = CoachCareerPort::Find()) career->SaveOnTimeChange();
}

// --- Copies of everything ----------------------------------------------------------------------------------

// Stops at the first file that the service does not take. Damaged careers are left out. Careers of the first versions
// are moved on the way, so the folder that a caller names does not matter.
Routine<bool> RecordManager::UploadLocalRecords(std::string) {
    bool isJoined = co_await AccountCareers::Join();
    if (!isJoined) co_return false;
    std::vector<int> players = _saveConfig.records, coaches = _saveConfig.coachRecords;
    SetLocalRecordNum(static_cast<int>(players.size() + coaches.size()) + 3);
    AddLocalRecordNum();
    if (!co_await Upload("Upload AchievementSaveConfig!", "Upload AchievementSaveConfig Error!",
                         RecordLogic::AsyncSaveFile<AchievementSaveConfig>("", "Achievement")))
        co_return false;
    InitMiniRecords();
    for (int id : players) {
        AddLocalRecordNum();
        if (!ReloadRecord(id)) continue;
        if (!co_await Upload(fmt::format("Upload Player Save - {}", id),
                             fmt::format("Upload Player Save Error - {}", id),
                             RecordLogic::AsyncSaveFile<Record>(PlayerDir, FileOf(id))))
            co_return false;
    }
    if (!co_await Upload("Upload Player MiniRecords", "Upload Player MiniRecords Error!",
                         RecordLogic::AsyncSaveFile<MiniRecords>(PlayerDir, "MiniRecords")))
        co_return false;
    for (int id : coaches) {
        AddLocalRecordNum();
        if (!co_await Upload(fmt::format("Upload Coach Save - {}", id),
                             fmt::format("Upload Coach Save Error! - {}", id),
                             RecordLogic::AsyncSaveDir(std::to_string(id))))
            co_return false;
    }
    AddLocalRecordNum();
    co_return co_await Upload("Upload configPath", "Upload configPath Error!",
                              RecordLogic::AsyncSaveFile<Kickvale::SaveConfig>("", "SaveConfig"));
}

void RecordManager::SetLocalRecordNum(int cnt) {
    allLocalRecordCount = cnt;
    curLocalRecordIndex = 0;
}

void RecordManager::AddLocalRecordNum() {
    ++curLocalRecordIndex;
    if (allLocalRecordCount < 1 || curLocalRecordIndex > allLocalRecordCount) return;
    int percent = curLocalRecordIndex * 100 / allLocalRecordCount;
    Tavo::EventManager::Dispatch(ProgressEvent, std::to_string(percent) + "%");
}

} // namespace Kickvale
