#pragma once

#include "match/BattleClub.h"

namespace Kickvale {

// The changes that a side makes during a match: at most three, from a bench of seven.
class SubstituteHelper {
public:
    static void CalculateSubstitutePlayer(BattleClubBase& club, int battleType);

private:
    static BattlePlayer* FindFirstPlayingSubstitute(const BattleClubBase& club, int positionId);
    static int GetSubstitueTime();
};

} // namespace Kickvale
