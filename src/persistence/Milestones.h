#pragma once

#include "engine/Date.h"
#include "persistence/DeviceConfig.h"

namespace Kickvale {

// What the player has reached on this device, and which notices he has seen.
class Milestones {
public:
    // The coach's career opens after the first season as a footballer.
    bool IsPlayerCompleteOneSeason() const { return _config.Config().IsPlayerSeasonFinished; }
    void SavePlayerSeasonFinished() { _config.Set(&SaveConfig::IsPlayerSeasonFinished, true); }
    bool IsCoachModeOpened() const { return IsPlayerCompleteOneSeason(); }
    bool IsCoachCompleteOneGame() const { return _config.Config().IsCoachGamePlayed; }
    void SaveCoachCompleteOneGame() { _config.Set(&SaveConfig::IsCoachGamePlayed, true); }

    // For reviewers of the game: opens the coach's career without a season.
    bool IsUnlockCoach() const { return _config.Config().unlockCoach; }
    void SaveUnlockCoach();

    // The notice that the developers look for staff: how often it was shown, and when last (1970: never).
    int GetRecruitCount() const { return _config.Config().recruitCount; }
    engine::Date GetLastLoginTime() const;
    void SaveRecruit();
    void SaveLoginTime() { _config.SaveConfig(); }

    bool IsEvaluated() const { return _config.Config().evaluated; } // the player was asked to rate the game
    void SaveEvaluate() { _config.Set(&SaveConfig::evaluated, true); }
    void SavePrivacy(); // he has agreed to the privacy terms

protected:
    explicit Milestones(DeviceConfig& config) : _config(config) {}

private:
    DeviceConfig& _config;
};

} // namespace Kickvale
