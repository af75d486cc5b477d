/*
 * Passes careers between their files and the ports that hold them. RecordId in the slots tells
 * which career is open: loading sets it and puts it back to 0 on failure, and SaveRecordImpl
 * writes nothing without it. A footballer's career is read here and handed to its port as one
 * record, while a coach's port does its own loading.
 */
#include "persistence/CareerRecords.h"

#include "data/tables/GameTables.h"
#include "engine/Log.h"
#include "persistence/records/PlayerRecord.h"

namespace Kickvale {

using engine::Routine;

// When a career cannot be read completely, none is open, and its file stays as it is.
bool CareerRecords::LoadRecord(int id, bool isSaveConfig) {
    // Closed first, so that the early return below leaves no career open.
    _slots.RecordId = 0;
    PlayerCareerPort* career = PlayerCareerPort::Find();
    std::optional<Record> record = ReloadRecord(id);
    if (!career || !record) return false;
    _slots.RecordId = id;
    try {
        career->LoadData(*record);
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be entered: {}", id, error.what());
        _slots.RecordId = 0;
        return false;
    }
    // A career that could not be entered does not become the last played.
    _config.EditConfig().lastPlayed = id;
    if (isSaveConfig) _config.SaveConfig();
    return true;
}

// Careers of the first versions lie in the save folder itself. They are moved to the other careers when they are read.
std::optional<Record> CareerRecords::ReloadRecord(int recordId) {
    try {
        if (auto record = RecordLogic::GetData<Record>(PlayerDir, FileOf(recordId), true)) return record;
        if (auto record = RecordLogic::GetData<Record>("", FileOf(recordId), true)) {
            // The old file stays. From now on the one in PlayerDir is found first, and
            // DeleteRecord deletes both.
            RecordLogic::SaveData(PlayerDir, FileOf(recordId), *record);
            return record;
        }
        engine::LogError("Invalid Record Id: {}", recordId);
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be read: {}", recordId, error.what());
    }
    return {};
}

void CareerRecords::SaveRecordImpl() {
    PlayerCareerPort* career = PlayerCareerPort::Find();
    int id = _slots.RecordId;
    // Id 0 means that no career is open, and ids above coachId are coaches, who are saved through
    // their own port.
    if (!career || !_config.IsLoaded() || id < 1 || id > SaveConst::coachId) return;
    Record record = career->PackData();
    record.UserMini.Version = GameTables::Csv_Version;
    RecordLogic::SaveData(PlayerDir, FileOf(id), record, true);
    _slots.SaveMiniRecord(id, record.UserMini);
}

// Saves at once and not through AutoSave, so that the present state is handed over before the
// upload is started. A SaveHold does not delay it.
void CareerRecords::SaveRecordAndUpload() {
    SaveRecordImpl();
    RecordLogic::UploadFiles();
}

Routine<bool> CareerRecords::LoadCoachRecord(int id, bool isSaveConfig) {
    SaveHold untilAllAreLoaded; // otherwise a manager that still waits to be loaded could overwrite its file
    CoachCareerPort* career = CoachCareerPort::Find();
    _slots.RecordId = career ? id : 0;
    bool loaded = false;
    try {
        if (career) loaded = co_await career->LoadData();
    } catch (const std::exception& error) {
        engine::LogError("Career {} cannot be entered: {}", id, error.what());
    }
    // A missing port, a false result and an exception all end here.
    if (!loaded) {
        _slots.RecordId = 0;
        co_return false;
    }
    _config.EditConfig().lastPlayedCoach = id;
    if (isSaveConfig) _config.SaveConfig();
    co_return true;
}

void CareerRecords::CreateNewCoachRecord() {
    if (CoachCareerPort* career = CoachCareerPort::Find()) career->SaveAll();
}

void CareerRecords::SaveOnTimeChange() {
    if (CoachCareerPort* career = CoachCareerPort::Find()) career->SaveOnTimeChange();
}

} // namespace Kickvale
