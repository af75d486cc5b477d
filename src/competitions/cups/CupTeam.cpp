/*
 * Sets a side's rank after a knockout round, as the cup's Places table lays down.
 */
#include "competitions/cups/CupTeam.h"

namespace Kickvale {

void CupTeam::Upgrade(int roundType, bool upgrade) {
    IsUpgrade = upgrade;
    for (const CupRules::Place& place : _rules->Places) {
        int rank = upgrade ? place.won : place.lost;
        if (place.roundType == roundType && rank != 0) SetRank(rank);
    }
}

} // namespace Kickvale
