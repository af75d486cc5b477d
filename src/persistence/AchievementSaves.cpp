/*
 * Keeps the achievements' progress in memory from the reading of its file until it is forgotten.
 * InitAchievementConfig takes over what was stored, or begins with empty progress, and lifts old
 * progress to the raised targets. Changes ask for a save, which AutoSave later carries out through
 * SaveAchievementImpl.
 */
#include "persistence/AchievementSaves.h"

#include "persistence/RecordLogic.h"

namespace Kickvale {

namespace {

// Each version of the game that raises targets takes the next number.
struct RaisedTarget {
    int version, achievement, before, now;
};
constexpr RaisedTarget raisedTargets[] = {{1, 102020, 3, 5}, {1, 104012, 6, 9}, {1, 201004, 60, 70}};

} // namespace

void AchievementSaves::InitAchievementConfig(const std::optional<AchievementSaveConfig>& stored) {
    _isLoaded = true;
    _achievementConfig = stored.value_or(AchievementSaveConfig());
    // Also stamps new progress with the latest version, so that a later 3 of 5 is not taken for
    // complete at the next load.
    KeepCompleted(_achievementConfig);
    if (!stored) SaveAchievement();
}

void AchievementSaves::ForgetAchievements() {
    _isLoaded = false;
    _achievementConfig = {};
}

void AchievementSaves::SaveAchievementImpl() {
    if (_isLoaded) RecordLogic::SaveData("", "Achievement", _achievementConfig, true);
}

bool AchievementSaves::AddAchievementSave(const AchievementSave& save) {
    return _achievementConfig.achievementSave.emplace(save.id, save).second;
}

// At version 0, a progress of 3 for achievement 102020 becomes 5, and a progress of 2 stays 2.
void AchievementSaves::KeepCompleted(AchievementSaveConfig& config) {
    for (const RaisedTarget& target : raisedTargets) {
        AchievementSave* save = Tavo::Find(config.achievementSave, target.achievement);
        if (save && config.version < target.version && save->progress >= target.before)
            save->progress = std::max(save->progress, target.now);
    }
    // The last entry must have the highest version, so new ones go to the end.
    config.version = std::max(config.version, std::rbegin(raisedTargets)->version);
}

void AchievementSaves::DeletePlayerByCountry(int country) {
    constexpr int FootballersOfManyCountries = 301003; // counts them by country
    auto countries = _achievementConfig.specialSave.find(FootballersOfManyCountries);
    if (countries == _achievementConfig.specialSave.end()) return;
    if (int* footballers = Tavo::Find(countries.value(), country)) {
        --*footballers;
        SaveAchievement();
    }
}

} // namespace Kickvale
