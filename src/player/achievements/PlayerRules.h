#pragma once

#include "career/achievements/AchievementLogic.h"

namespace Kickvale {

// The achievements of the footballer's career.
class PlayerRules {
public:
    static std::span<const AchievementRule> All();
};

} // namespace Kickvale
