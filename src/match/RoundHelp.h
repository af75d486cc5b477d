#pragma once

#include "data/tables/LeagueConfig.h"

#include <vector>

namespace Kickvale {

// Turns the round tables into fixtures: which days a season has, and which slots meet on them.
class RoundHelp {
public:
    // Sorts the match days by league and season. Call it whenever the tables were loaded.
    static void InitRoundMap();
    static void ClearRoundMap();
    static const std::vector<const RoundConfig*>& GetRoundConfigs(int leagueId, int seasonRound);

    // The pairings of a day, numbered; empty, with a line in the log, when a table lacks the competition or the rule.
    static std::vector<BattleStruct> GetNormalRoundBattles(int leagueId, int roundId, int roundName);
    static std::vector<BattleStruct> GetCLGroupRoundBattles(int seasonId, int groupId, int roundName);
    static std::vector<BattleStruct> GetWCLGroupRoundBattles(int seasonId, int groupId, int roundName);

    static const RoundBattleRuleConfig* GetRuleConfig(int roundBattleRule, int round);

private:
    static const RoundBattleRuleConfig* RuleOfLeague(int leagueId, int round);
};

} // namespace Kickvale
