/*
 * Builds a cup match day from a calendar row and later finds its name there again.
 */
#include "competitions/cups/CupRound.h"

namespace Kickvale {

CupRound::CupRound(const CupRules& rules, int seasonId, const ChampionsLeagueRoundConfig& row) : CupRound(rules) {
    // Multiplied in 64 bits: season 12 with factor 100 and round 3 gives 1203.
    RoundID = static_cast<int>(int64_t{seasonId} * rules.RoundIdFactor + row.RoundName);
    RoundName = row.RoundName;
    Time = row.GetTime();
    RoundType = row.Type;
    RoundTitle = row.Name();
}

std::string CupRound::GetStageName() const {
    for (const ChampionsLeagueRoundConfig& row : _rules->GetRounds())
        if (row.Type == RoundType && row.RoundName == RoundName) return row.Name();
    return RoundTitle;
}

} // namespace Kickvale
