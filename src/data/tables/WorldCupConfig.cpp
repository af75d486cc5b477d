/*
 * Picks a national team's weight for a season round and finds the team of a nationality.
 */
#include "data/tables/WorldCupConfig.h"

namespace Kickvale {

int WorldCupNationalTeamConfig::GetWeight(int seasonRound) const {
    switch (seasonRound) {
    case 22: return weight22;
    case 23: return weight23;
    case 24: return weight24;
    case 25: return weight25;
    case 26: return weight26;
    // Rounds without a weight column count as 1, so they never fail.
    default: return 1;
    }
}

int WorldCupNationalTeamConfigTable::GetTeamIdByCountry(int country) const {
    const WorldCupNationalTeamConfig* team = First([=](const auto& row) { return row.country == country; });
    return team ? team->id : -1;
}

} // namespace Kickvale
