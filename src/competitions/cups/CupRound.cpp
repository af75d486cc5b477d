#include "competitions/cups/CupRound.h"

namespace Kickvale {

CupRound::CupRound(const CupRules& rules, int seasonId, const ChampionsLeagueRoundConfig& row) : CupRound(rules) {
    RoundID = static_cast<int>(int64_t{seasonId} * rules.RoundIdFactor + row.RoundName);
    RoundName = row.RoundName;
    Time = row.GetTime();
    RoundType = row.Type;
    RoundTitle = row.Name();
}

} // namespace Kickvale
