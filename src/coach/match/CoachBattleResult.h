#pragma once

#include "match/BattleClub.h"

namespace Kickvale {

// A finished match of his, as the achievements after it look at it.
struct CoachBattleResult {
    const BattleClubBase *own = nullptr, *opponent = nullptr;
    double ownBallControl = 0, opponentBallControl = 0;
};

} // namespace Kickvale
