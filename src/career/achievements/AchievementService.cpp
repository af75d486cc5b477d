/*
 * Passes achievement reports and requests for the service's screens to the connected game service,
 * or to a default that only logs. Callers use the static functions of AchievementServiceManager,
 * and these ask Service() for the receiver.
 */
#include "career/achievements/AchievementService.h"

#include "engine/Log.h"

namespace Kickvale {

using engine::Log;

namespace {

// Asked anew on each call, so no reference to a service is kept between calls.
AchievementService& Service() { return AchievementService::FindOr<AchievementServiceDefault>(); }

} // namespace

void AchievementServiceDefault::ReportAchievementProgress(const std::string& achievementId, double progress,
                                                          Answer callback) {
    Log("ReportAchievementProgress: {}, {}", achievementId, progress);
    // The answer comes before this function returns. Callers must therefore have stored whatever
    // their callback reads, as AchievementData does with its progress before it reports.
    if (callback) callback(true);
}

void AchievementServiceDefault::ReportLeaderboardScore(const std::string& leaderboardId, int64_t score,
                                                       Answer callback) {
    Log("ReportScore: {}, {}", leaderboardId, score);
    // An empty std::function throws when it is called, hence the test.
    if (callback) callback(true);
}

void AchievementServiceDefault::ShowAchievementsUI() { Log("ShowAchievementsUI"); }
void AchievementServiceDefault::ShowLeaderboardUI() { Log("ShowLeaderboardUI"); }

void AchievementServiceManager::ReportAchievementProgress(const std::string& achievementId, double progress,
                                                          Answer callback) {
    // The callback is this function's own copy, so it can be moved on instead of being copied
    // again.
    Service().ReportAchievementProgress(achievementId, progress, std::move(callback));
}

void AchievementServiceManager::ReportLeaderboardScore(const std::string& leaderboardId, int64_t score,
                                                       Answer callback) {
    Service().ReportLeaderboardScore(leaderboardId, score, std::move(callback));
}

void AchievementServiceManager::ShowAchievementsUI() { Service().ShowAchievementsUI(); }
void AchievementServiceManager::ShowLeaderboardUI() { Service().ShowLeaderboardUI(); }

} // namespace Kickvale
