#include "career/achievements/AchievementService.h"

#include "engine/core/Log.h"

namespace Kickvale {

using engine::Log;

void AchievementServiceManager::ReportAchievementProgress(const std::string& achievementId, double progress,
                                                          Answer callback) {
    if (auto* service = AchievementService::Find())
        return service->ReportAchievementProgress(achievementId, progress, std::move(callback));
    Log("ReportAchievementProgress: {}, {}", achievementId, progress);
    if (callback) callback(true);
}

void AchievementServiceManager::ReportLeaderboardScore(const std::string& leaderboardId, int64_t score,
                                                       Answer callback) {
    if (auto* service = AchievementService::Find())
        return service->ReportLeaderboardScore(leaderboardId, score, std::move(callback));
    Log("ReportScore: {}, {}", leaderboardId, score);
    if (callback) callback(true);
}

void AchievementServiceManager::ShowAchievementsUI() {
    Log("ShowAchievementsUI");
    if (auto* service = AchievementService::Find()) service->ShowAchievementsUI();
}

void AchievementServiceManager::ShowLeaderboardUI() {
    Log("ShowLeaderboardUI");
    if (auto* service = AchievementService::Find()) service->ShowLeaderboardUI();
}

} // namespace Kickvale
