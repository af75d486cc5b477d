#pragma once

#include "framework/Ports.h"
#include "framework/Singleton.h"

#include <cstdint>
#include <functional>
#include <string>

namespace Kickvale {

// The platform's game service, which shows achievements and a ranking of its own. A class that connects one derives
// from this.
class AchievementService : public Tavo::Port<AchievementService> {
public:
    using Answer = std::function<void(bool accepted)>; // on the main thread; may be empty

    // Progress in percent.
    virtual void ReportAchievementProgress(const std::string& achievementId, double progress, Answer callback) = 0;
    virtual void ReportLeaderboardScore(const std::string& leaderboardId, int64_t score, Answer callback) = 0;
    virtual void ShowAchievementsUI() = 0;
    virtual void ShowLeaderboardUI() = 0;

protected:
    ~AchievementService() = default;
};

// Without a service every report counts as accepted, so that it is not sent again and again.
class AchievementServiceDefault final : public AchievementService, public Tavo::Singleton<AchievementServiceDefault> {
public:
    void ReportAchievementProgress(const std::string& achievementId, double progress, Answer callback) override;
    void ReportLeaderboardScore(const std::string& leaderboardId, int64_t score, Answer callback) override;
    void ShowAchievementsUI() override;
    void ShowLeaderboardUI() override;
};

// Passes calls on to the service.
class AchievementServiceManager {
public:
    using Answer = AchievementService::Answer;

    static void ReportAchievementProgress(const std::string& achievementId, double progress, Answer callback);
    static void ReportLeaderboardScore(const std::string& leaderboardId, int64_t score, Answer callback);
    static void ShowAchievementsUI();
    static void ShowLeaderboardUI();
};

} // namespace Kickvale
