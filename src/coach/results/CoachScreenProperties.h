#pragma once

#include "career/results/ScreenProperties.h"

namespace Kickvale {

class CoachBattle;

// What the coach's own screens are told when they open.

struct CoachBattleDetailProperties {
    CoachBattle* battleData = nullptr;
};

struct FormationSettingProperties {
    CoachBattle* battle = nullptr;
};

struct CoachSalaryAdjustmentProperties {
    int winCount = 0, clubRank = 0, oldSalary = 0, newSalary = 0;
};

struct ClubFireProperties {
    int Reason = 0;
    int64_t Damages = 0;
};

using CoachLeagueRankProperties = LeagueRankProperties;
using CoachSeasonEndProperties = SeasonEndProperties;
using CoachClubSeasonEndProperties = ClubSeasonEndProperties;
using CoachLeagueSeasonEndProperties = LeagueSeasonEndProperties;

} // namespace Kickvale
