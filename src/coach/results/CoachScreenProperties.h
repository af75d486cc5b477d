#pragma once

#include "career/results/ScreenProperties.h"

namespace Kickvale {

class CoachBattle;
class CoachBattleClub;
class CoachClub;
class CoachNPCPlayer;

// What the coach's own screens are told when they open.

struct CoachCreateProperties {
    int RecordId = 0; // of the coach whose line goes on; 0 for a new one
    bool IsReincarnation = false;
};

struct CoachMarketProperties {
    int ShowType = 1; // the tab: who is for sale, whom the scouts found, what is under way
};

// The opponent before a match.
struct CoachClubBattleInfoProperties {
    explicit CoachClubBattleInfoProperties(CoachBattleClub& side);

    const CoachClub* club;
    int defaultFormationId = 1;
    const CoachNPCPlayer* superStar = nullptr; // the best man on the pitch; null before the line-up is known
};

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
