/*
 * Changes those milestones that take more than one value or step, all through the device's
 * configuration, which saves them.
 */
#include "persistence/Milestones.h"

#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"

#include <cstdlib>

namespace Kickvale {

void Milestones::SaveUnlockCoach() {
    if (IsUnlockCoach()) return;
    // Also sets what a finished season and a coach's first game would set, so the other checks
    // need not know of this way in.
    for (auto isOpen : {&SaveConfig::unlockCoach, &SaveConfig::IsPlayerSeasonFinished, &SaveConfig::IsCoachGamePlayed})
        _config.Set(isOpen, true);
}

engine::Date Milestones::GetLastLoginTime() const {
    const std::string& time = _config.Config().loginTime;
    return time.empty() ? engine::Date() : Tavo::TimeUtils::ToDateTime(std::atoll(time.c_str()));
}

void Milestones::SaveRecruit() {
    _config.Set(&SaveConfig::recruitCount, GetRecruitCount() + 1);
    _config.Set(&SaveConfig::loginTime, std::to_string(Tavo::TimeUtils::Now()));
}

void Milestones::SavePrivacy() {
    // Set before the event goes out, so its listeners already find the consent.
    _config.Set(&SaveConfig::privacy, true);
    Tavo::EventManager::Dispatch(EventConfig::PrivacyConfirm);
}

} // namespace Kickvale
