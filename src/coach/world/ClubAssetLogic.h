#pragma once

namespace Kickvale {

// By how much last season's places raise what a club may spend.
class ClubAssetLogic {
public:
    static float GetLastLeagueRate(int rank);
    static int GetLastCLLeaguePackage(int rank); // ChampionsLeagueRankType
};

} // namespace Kickvale
