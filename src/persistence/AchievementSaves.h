#pragma once

#include "persistence/AutoSave.h"
#include "persistence/records/SaveConfig.h"

namespace Kickvale {

// The progress of all achievements, and its file "Achievement". Change it in place, then save.
class AchievementSaves {
public:
    OrderedMap<int, AchievementSave>& GetAchievementSave() { return _achievementConfig.achievementSave; }
    OrderedMap<int, OrderedMap<int, int>>& GetSpecialAchievementSave() { return _achievementConfig.specialSave; }
    bool AddAchievementSave(const AchievementSave& save); // false when there is one
    void SaveAchievement() { AutoSave::Add(_achievementSaver); }

    // An earlier version of the game may have written `config`. What was completed then stays complete, although some
    // targets are higher now.
    static void KeepCompleted(AchievementSaveConfig& config);

    // For a footballer whose career is deleted: he no longer counts for an achievement over all careers.
    void DeletePlayerByCountry(int country);

protected:
    void InitAchievementConfig(const std::optional<AchievementSaveConfig>& stored); // none: there is no progress yet
    void ForgetAchievements();

private:
    void SaveAchievementImpl();

    AchievementSaveConfig _achievementConfig;
    bool _isLoaded = false; // before that nothing is written, as it would replace the file
    Saver _achievementSaver{[this] { SaveAchievementImpl(); }};
};

} // namespace Kickvale
