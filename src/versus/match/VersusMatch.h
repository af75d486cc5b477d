#pragma once

#include "versus/match/VersusBattle.h"

namespace Kickvale {

// Computes one fixture of a versus league and books it:
//
//     VersusMatch match(home, away);
//     fixture.BattleEnd(match.HomeGoalTotal, match.AwayGoalTotal, match.BattleData);
//
// The records of both clubs must be with VersusClubManager.
class VersusMatch {
public:
    VersusMatch(VersusClub& homeClub, VersusClub& awayClub);

    int HomeGoalTotal = 0, AwayGoalTotal = 0;
    VersusBattle BattleData;
};

} // namespace Kickvale
