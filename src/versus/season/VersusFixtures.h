#pragma once

#include "data/tables/LeagueConfig.h"
#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

// Who meets whom in a league, and whether what somebody sends can have been played there. The service asks the same
// question before it keeps rounds as every game before it believes them: otherwise one damaged schedule would stop all
// who play with its sender.
class VersusFixtures {
public:
    static constexpr int Rounds = 38, MostGoals = 99;

    // All rounds of a league, from its clubs in the order of their slots. Their times are still open.
    static std::vector<VersusCourseRound> Make(const std::vector<int>& clubIds,
                                               const std::vector<RoundBattleRuleConfig>& rules);

    // All rounds are there with their matches, those up to the last one are played, and no result is absurd.
    static bool Fit(const VersusSeasonRoundSchedule& schedule, const std::vector<VersusCourseRound>& fixtures);

    // Whether the rounds that both have played ended alike.
    static bool HaveSamePast(const std::vector<VersusCourseRound>& first, const std::vector<VersusCourseRound>& second);
};

} // namespace Kickvale
