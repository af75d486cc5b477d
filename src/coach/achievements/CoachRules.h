#pragma once

#include "career/achievements/AchievementLogic.h"

namespace Kickvale {

// The achievements of the coach's career.
class CoachRules {
public:
    static std::span<const AchievementRule> All();
};

} // namespace Kickvale
