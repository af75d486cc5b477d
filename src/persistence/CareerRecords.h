#pragma once

#include "persistence/CareerSlots.h"
#include "persistence/Ports.h"
#include "persistence/RecordLogic.h"

namespace Kickvale {

// Opens the careers of the slots, and saves the one that is open.
class CareerRecords {
public:
    // A footballer's career, through PlayerCareerPort.
    static constexpr const char* PlayerDir = "Player";
    static std::string FileOf(int recordId) { return "Save" + std::to_string(recordId); }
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

protected:
    CareerRecords(DeviceConfig& config, CareerSlots& slots) : _config(config), _slots(slots) {}

private:
    DeviceConfig& _config;
    CareerSlots& _slots;
    Saver _recordSaver{[this] { SaveRecordImpl(); }};
};

} // namespace Kickvale
