#pragma once

#include "match/BattleClub.h"

namespace Kickvale {

// A finished match of the coach's club, for the achievements.
struct CoachBattleResult {
    const BattleClubBase *own = nullptr, *opponent = nullptr;
    double ownBallControl = 0, opponentBallControl = 0;
};

} // namespace Kickvale
