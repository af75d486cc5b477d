#pragma once

#include "career/results/ScreenProperties.h"

namespace Kickvale {

class CoachBattle;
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

// An opponent: the formation that it likes best, its tactic, and its best footballer.
struct CoachClubBattleInfoProperties {
    explicit CoachClubBattleInfoProperties(const CoachClub& club);

    const CoachClub* club;
    int defaultFormationId = 1, tacticsId = 0;
    const CoachNPCPlayer* superStar = nullptr;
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
