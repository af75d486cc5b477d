/*
 * Sends all local saves one after the other and reports the progress as an event. UploadAll first
 * merges the copies, then sends the achievements, the player careers with their MiniRecords, the
 * coach careers and last the config. Each sending passes through Upload, which turns an exception
 * into false, and the first false ends the run.
 */
#include "persistence/RecordUpload.h"

#include "data/common/StringUtil.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/AccountCareers.h"
#include "persistence/CareerRecords.h"
#include "persistence/records/PlayerRecord.h"

namespace Kickvale {

using engine::Routine;

namespace {

constexpr const char* PlayerDir = CareerRecords::PlayerDir;

// Writes to the log what is copied, and what has failed.
Routine<bool> Upload(std::string what, std::string failure, Routine<bool> sending) {
    engine::Log("{}", what);
    bool sent = false;
    // An exception counts as a failed sending, so a damaged file ends the upload in the same way
    // as a service that refuses.
    try {
        sent = co_await sending;
    } catch (const std::exception& error) {
        engine::LogError("{}", error.what());
    }
    if (!sent) engine::LogError("{}", failure);
    co_return sent;
}

} // namespace

// Stops at the first file that the service does not take. Damaged careers are left out. Careers of the first versions
// are moved on the way.
Routine<bool> RecordUpload::UploadAll() {
    bool isMerged = co_await AccountCareers::MergeCopies();
    if (!isMerged) co_return false;
    // These are copies of the lists, so the loops stay valid while the routine is suspended.
    std::vector<int> players = _slots.GetRecords(), coaches = _slots.GetCoachRecords();
    SetLocalRecordNum(static_cast<int>(players.size() + coaches.size()) + 3);
    AddLocalRecordNum();
    if (!co_await Upload("Upload AchievementSaveConfig!", "Upload AchievementSaveConfig Error!",
                         RecordLogic::AsyncSaveFile<AchievementSaveConfig>("", "Achievement")))
        co_return false;
    _slots.InitMiniRecords();
    for (int id : players) {
        // The step is counted before the check, so a career that is left out still moves the
        // progress on.
        AddLocalRecordNum();
        if (!CareerRecords::ReloadRecord(id)) continue;
        if (!co_await Upload(fmt::format("Upload Player Save - {}", id),
                             fmt::format("Upload Player Save Error - {}", id),
                             RecordLogic::AsyncSaveFile<Record>(PlayerDir, CareerRecords::FileOf(id))))
            co_return false;
    }
    if (!co_await Upload("Upload Player MiniRecords", "Upload Player MiniRecords Error!",
                         RecordLogic::AsyncSaveFile<MiniRecords>(PlayerDir, "MiniRecords")))
        co_return false;
    for (int id : coaches) {
        AddLocalRecordNum();
        // A coach career is a whole folder named by its id, whereas a player career is a single
        // file in PlayerDir.
        if (!co_await Upload(fmt::format("Upload Coach Save - {}", id),
                             fmt::format("Upload Coach Save Error! - {}", id),
                             RecordLogic::AsyncSaveDir(std::to_string(id))))
            co_return false;
    }
    AddLocalRecordNum();
    // This run sends the config only after everything else has been taken.
    co_return co_await Upload("Upload configPath", "Upload configPath Error!",
                              RecordLogic::AsyncSaveFile<Kickvale::SaveConfig>("", "SaveConfig"));
}

void RecordUpload::SetLocalRecordNum(int cnt) {
    allLocalRecordCount = cnt;
    curLocalRecordIndex = 0;
}

void RecordUpload::AddLocalRecordNum() {
    ++curLocalRecordIndex;
    // Keeps the division from a zero total, and sends no event for steps beyond the total.
    if (allLocalRecordCount < 1 || curLocalRecordIndex > allLocalRecordCount) return;
    // Whole numbers, rounded down: step 4 of 6 gives 400 / 6 = 66.
    int percent = curLocalRecordIndex * 100 / allLocalRecordCount;
    Tavo::EventManager::Dispatch(ProgressEvent, StringUtil::Percent(percent));
}

} // namespace Kickvale
