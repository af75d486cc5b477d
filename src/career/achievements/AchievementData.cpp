/*
 * Moves one achievement's progress forward and keeps its save entry and the game service in step.
 * SetProgress and AddProgress lead to ChangeProgress, which stores the number, reports it and,
 * when the target is first reached, tells AchievementManager.
 */
#include "career/achievements/AchievementData.h"

#include "career/achievements/AchievementManager.h"
#include "career/achievements/AchievementService.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

AchievementSave* AchievementData::Save() const {
    return Tavo::Find(RecordManager::Instance().GetAchievementSave(), Id);
}

void AchievementData::RemoveNew() {
    if (AchievementSave* save = Save()) save->isNew = false;
}

void AchievementData::SetProgress(int progress) {
    if (progress <= 0) return;
    // Progress that is no higher is not stored, but it is a chance to send the old number again if
    // it was not accepted.
    if (!Save() || Save()->progress < progress) ChangeProgress(progress);
    else if (!Save()->reported) Report();
}

void AchievementData::AddProgress(int count) { ChangeProgress(GetProgress() + count); }

void AchievementData::ChangeProgress(int progress) {
    // Must be read before the new number is stored, so that Complete runs only on the step that
    // crosses the target.
    bool wasComplete = IsComplete();
    if (!Save()) RecordManager::Instance().AddAchievementSave({.id = Id});
    Save()->progress = progress;
    // Report sends nothing while this is set, so it must be cleared first.
    Save()->reported = false;
    RecordManager::Instance().SaveAchievement();
    Report();
    if (wasComplete || !IsComplete()) return;
    Save()->isNew = true;
    AchievementManager::Instance().Complete(*this);
}

void AchievementData::Report() {
    if (!Save() || Save()->reported) return;
    int progress = Save()->progress;
    // With a target of 8, a progress of 3 gives 37.5 percent, and 12 is cut from 150 to 100.
    float percent = std::min(static_cast<float>(progress) * 100 / static_cast<float>(Cfg->target), 100.f);
    // When the answer comes, the progress may have changed again, or the records may have been deleted.
    AchievementServiceManager::ReportAchievementProgress(Cfg->googleplay, percent, [id = Id, progress](bool accepted) {
        AchievementSave* save = Tavo::Find(RecordManager::Instance().GetAchievementSave(), id);
        // If 3 was sent and 4 is stored by now, the answer for 3 must not mark 4 as accepted.
        if (!accepted || !save || save->progress != progress) return;
        save->reported = true;
        RecordManager::Instance().SaveAchievement();
    });
}

} // namespace Kickvale
