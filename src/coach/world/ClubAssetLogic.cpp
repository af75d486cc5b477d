/*
 * Turns last season's places into the rate and the fixed sum that CoachClub::CalculateAsset uses.
 */
#include "coach/world/ClubAssetLogic.h"

namespace Kickvale {

float ClubAssetLogic::GetLastLeagueRate(int rank) {
    if (rank < 1 || rank > 10) return 0;
    return rank <= 3 ? 0.3f : rank <= 6 ? 0.2f : 0.1f;
}

int ClubAssetLogic::GetLastCLLeaguePackage(int rank) {
    // The cases are rank types, not a run of places: 3, for one, gives 0.
    switch (rank) {
    case 1: return 100'000'000;
    case 2: return 70'000'000;
    case 4: return 50'000'000;
    case 5: return 30'000'000;
    case 16: return 20'000'000;
    case 32: return 10'000'000;
    default: return 0;
    }
}

} // namespace Kickvale
