#pragma once

#include "data/tables/HonorConfig.h"
#include "persistence/records/SaveConfig.h"

namespace Kickvale {

// One achievement and how far it has come.
class AchievementData {
public:
    explicit AchievementData(const AchievementConfig& config) : Id(config.id), Cfg(&config) {}

    int Id;
    const AchievementConfig* Cfg;

    int GetProgress() const { return Save() ? Save()->progress : 0; }
    bool IsComplete() const { return Save() && Save()->progress >= Cfg->target; }
    bool IsNew() const { return Save() && Save()->isNew; } // complete, and not looked at yet
    int GetAchievePoint() const { return IsComplete() ? Cfg->point : 0; }
    void RemoveNew(); // the caller must save

    // Called by the achievement's rule. SetProgress ignores a lower progress than before.
    void SetProgress(int progress);
    void AddProgress(int count);

    // Sends the progress to the platform's game service, unless the service has already accepted it.
    void Report();

private:
    AchievementSave* Save() const; // null before the first step
    void ChangeProgress(int progress);
};

} // namespace Kickvale
