#pragma once

#include "data/tables/LeagueConfig.h"
#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

// Makes the fixtures of a league, and checks whether a schedule can be the league's. The service checks before it
// stores rounds, and each game before it takes them over: otherwise one damaged schedule would stop the whole league.
class VersusFixtures {
public:
    // All rounds of a league, from its clubs in the order of their slots. Their times are still open.
    static std::vector<VersusCourseRound> Make(const std::vector<int>& clubIds,
                                               const std::vector<RoundBattleRuleConfig>& rules);

    // All rounds are there with their matches, those up to the last one are played, and their results and reports hold
    // nothing that one match cannot bring.
    static bool IsPossible(const VersusSeasonRoundSchedule& schedule, const std::vector<VersusCourseRound>& fixtures);

    // The clubs that lead the table after these rounds. Several are equal when only their names could decide.
    static std::vector<int> FindLeaders(const std::vector<VersusCourseRound>& rounds);

    // Whether all rounds that are played in both have the same results.
    static bool HaveSamePast(const std::vector<VersusCourseRound>& first, const std::vector<VersusCourseRound>& second);
};

} // namespace Kickvale
