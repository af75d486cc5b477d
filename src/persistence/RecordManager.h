#pragma once

#include "persistence/AchievementSaves.h"
#include "persistence/CareerRecords.h"
#include "persistence/CareerSlots.h"
#include "persistence/DeviceAccount.h"
#include "persistence/DeviceConfig.h"
#include "persistence/HonorDiamonds.h"
#include "persistence/Milestones.h"
#include "persistence/RecordUpload.h"

namespace Kickvale {

// Everything that is saved outside the single careers. Each of these classes does one job and has its own files; this
// one puts them together, so that all code finds them under one name.
class RecordManager : public Tavo::Singleton<RecordManager>,
                      public Tavo::RecordPort,
                      public DeviceConfig,     // values that outlive every career
                      public AchievementSaves, // their progress
                      public CareerSlots,      // which careers there are, and which is open
                      public CareerRecords,    // opens and saves a career
                      public Milestones,       // what the player has reached and seen
                      public DeviceAccount,
                      public HonorDiamonds,
                      public RecordUpload { // copies everything to the service
public:
    RecordManager();
    ~RecordManager();

    // Init sets damaged files aside, and finds lost slots again from the careers on the disk. When the disk refuses a
    // read, Init has written nothing and throws std::system_error: the game must then end and show its text.
    void Init();
    void DeleteStorage();  // Init may follow
    void LeaveCareer();    // before the managers are emptied
    bool Flush() override; // saves everything now and waits for the disk; false when that refuses

    // The framework asks for these too.
    std::string GetAccountId() override { return DeviceAccount::GetAccountId(); }
    std::string GetTmpAccountId() override { return DeviceAccount::GetTmpAccountId(); }
    engine::Routine<bool> UploadLocalRecords(std::string) override { return UploadAll(); } // whatever the folder is

private:
    RecordManager(DeviceConfig& config, AchievementSaves& achievements, CareerSlots& slots); // its own parts
};

} // namespace Kickvale
