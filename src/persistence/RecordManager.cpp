/*
 * Starts, empties and flushes everything that is saved outside the careers, by calling its base
 * classes in a fixed order. They share state through references to one another, all of which lead
 * to this one object.
 */
#include "persistence/RecordManager.h"

#include "engine/Log.h"
#include "persistence/SaveFolder.h"

namespace Kickvale {

namespace {

// None when the file is damaged; its name is then added to `damaged`.
template <class T>
std::optional<T> ReadOrName(const char* file, std::vector<std::string>& damaged) {
    try {
        // A missing file also gives none but is not named. Errors of the disk are not caught here
        // and end Init before its first change.
        return RecordLogic::GetData<T>("", file, true);
    } catch (const Tavo::RecordError& error) {
        engine::LogError("{} is damaged: {}", file, error.what());
        damaged.push_back(file);
        return {};
    }
}

} // namespace

RecordManager::RecordManager() : RecordManager(*this, *this, *this) {}
// Bases are built in the header's order, so each one is handed only parts that already exist.
RecordManager::RecordManager(DeviceConfig& config, AchievementSaves& achievements, CareerSlots& slots)
    : CareerSlots(config, achievements), CareerRecords(config, slots), Milestones(config), DeviceAccount(config),
      HonorDiamonds(config), RecordUpload(slots) {}
RecordManager::~RecordManager() = default;

// Reads everything before it writes anything, so that nothing changes when the disk refuses.
void RecordManager::Init() {
    std::vector<std::string> damaged;
    auto config = ReadOrName<Kickvale::SaveConfig>("SaveConfig", damaged);
    auto achievements = ReadOrName<AchievementSaveConfig>("Achievement", damaged);
    std::set<std::string> files = SaveFolder::Instance().List("");
    for (const std::string& file : damaged) RecordLogic::SetAside("", file);
    InitSaveConfig(config);
    // Without a readable config the second argument is true. The list was taken before damaged
    // files were renamed.
    FindCareers(files, !config);
    InitAchievementConfig(achievements);
}

void RecordManager::DeleteStorage() {
    RecordLogic::ClearAllStorage();
    ForgetTmpAccountId();
    ForgetSlots();
    ForgetSaveConfig();
    ForgetAchievements();
}

void RecordManager::LeaveCareer() {
    // Must come first, because SaveBase::GetDir builds the folder from RecordId, and 0 would lead
    // to the folder "0".
    AutoSave::Instance().SaveAll();
    RecordId = 0;
}

bool RecordManager::Flush() {
    AutoSave::Instance().SaveAll();
    return SaveFolder::Instance().Flush();
}

} // namespace Kickvale
