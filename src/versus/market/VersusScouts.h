#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <array>
#include <functional>

namespace Kickvale {

// Scouts and senior scouts have three footballers each for the user, at a price in money. Others come every day, and
// meanwhile for nothing, for diamonds, coins or money. "VersusMarketChanged" tells of them.
class VersusScouts {
public:
    static constexpr int ScoutRefreshDiamondCost = 30, ScoutRefreshCoinCost = 60, ScoutRefreshMoneyCost = 150'000;
    static constexpr int BestForCoins = 5, BestForMoney = 20; // one of so many senior finds is of the best group

    static std::array<VersusMarketPlayer, 3> GetPlayers(bool isSenior);
    static bool IsSigned(const VersusMarketPlayer& player); // he is in the squad
    static int GetRefreshCount();                           // that cost nothing, today

    // Nothing is paid when nobody was found.
    enum class Result { Done, NothingLeft, TooFewCoins, TooLittleMoney, NobodyFound, SquadIsFull, Refused };
    static Result RefreshFree();
    static Result RefreshForCoins(); // senior ones
    static Result RefreshForMoney();
    static void RefreshForDiamonds(std::function<void()> done = {}); // the wallet tells when there are too few

    static Result SignScoutPlayer(bool isSenior, int index);

    // By the service's clock: everybody has an offer from the start, and each day brings another.
    static void Init(int64_t time);
    static void CheckDay(int64_t time);
    static void OnNewSeason(); // all grow older, and others come for those who have found a club
};

} // namespace Kickvale
