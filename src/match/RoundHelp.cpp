/*
 * Answers two questions from the tables: which match days a league's season has, and which
 * pairings a round brings. The match days come from an index that InitRoundMap has to build first.
 * The pairings do not use it: they go from the league to its rule number, then to the rule row of
 * the round, which produces the fixtures.
 */
#include "match/RoundHelp.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"

#include <unordered_map>

namespace Kickvale {

namespace {

// Holds pointers to table rows, not copies, so it has to be rebuilt when the tables are loaded
// again. League 3 in season 2 has key 302; seasons must stay below 100, or keys of two leagues
// would meet.
std::unordered_map<int, std::vector<const RoundConfig*>> roundMap; // by league x 100 + season

} // namespace

void RoundHelp::InitRoundMap() {
    // Without this a second call would list every match day twice.
    roundMap.clear();
    for (const RoundConfig& row : ConfigList<RoundConfigTable>())
        roundMap[row.league * 100 + row.season].push_back(&row);
}

void RoundHelp::ClearRoundMap() { roundMap.clear(); }

// An unknown league or season yields a shared empty list, so callers can loop without a check. Do
// not keep the reference beyond the next InitRoundMap or ClearRoundMap.
const std::vector<const RoundConfig*>& RoundHelp::GetRoundConfigs(int leagueId, int seasonRound) {
    static const std::vector<const RoundConfig*> none;
    auto found = roundMap.find(leagueId * 100 + seasonRound);
    return found == roundMap.end() ? none : found->second;
}

const RoundBattleRuleConfig* RoundHelp::GetRuleConfig(int roundBattleRule, int round) {
    for (const RoundBattleRuleConfig& row : ConfigList<RoundBattleRuleConfigTable>())
        if (row.roundBattleRule == roundBattleRule && row.round == round) return &row;
    engine::LogError("get rule config error round battle rule = {} round = {}", roundBattleRule, round);
    return nullptr;
}

// Null when either step fails; the callers turn that into an empty list of pairings.
const RoundBattleRuleConfig* RoundHelp::RuleOfLeague(int leagueId, int round) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueId);
    if (!league) {
        engine::LogError("Get BattleFormatConfig error id = {}", leagueId);
        return nullptr;
    }
    const RoundBattleRuleConfig* rule = GetRuleConfig(league->RoundBattleRule, round);
    if (!rule) engine::LogError("Get RoundBattleRuleConfig error id = {}", league->RoundBattleRule);
    return rule;
}

// `roundName` selects the rule row, while `roundId` is only handed on to it.
std::vector<BattleStruct> RoundHelp::GetNormalRoundBattles(int leagueId, int roundId, int roundName) {
    const RoundBattleRuleConfig* rule = RuleOfLeague(leagueId, roundName);
    return rule ? rule->GetBattles(roundId) : std::vector<BattleStruct>();
}

std::vector<BattleStruct> RoundHelp::GetCLGroupRoundBattles(int seasonId, int groupId, int roundName) {
    const RoundBattleRuleConfig* rule = RuleOfLeague(LeagueType::CHAMPIONS_LEAGUE, roundName);
    return rule ? rule->GetCLGroupBattles(seasonId, groupId, roundName) : std::vector<BattleStruct>();
}

std::vector<BattleStruct> RoundHelp::GetWCLGroupRoundBattles(int seasonId, int groupId, int roundName) {
    const RoundBattleRuleConfig* rule = RuleOfLeague(LeagueType::WORLD_CUP, roundName);
    return rule ? rule->GetCLGroupBattles(seasonId, groupId, roundName) : std::vector<BattleStruct>();
}

} // namespace Kickvale
