#pragma once

namespace Kickvale {

class IPlayer;

// One slot of a line-up.
struct FormationPosition {
    int Index = 0;
    IPlayer* Player = nullptr;
};

// By how much last season's places raise what a club may spend.
class ClubAssetLogic {
public:
    static float GetLastLeagueRate(int rank);
    static int GetLastCLLeaguePackage(int rank); // ChampionsLeagueRankType
};

} // namespace Kickvale
