#include "persistence/AchievementSaves.h"

#include "persistence/RecordLogic.h"

namespace Kickvale {

void AchievementSaves::InitAchievementConfig(const std::optional<AchievementSaveConfig>& stored) {
    _isLoaded = true;
    _achievementConfig = stored.value_or(AchievementSaveConfig());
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
