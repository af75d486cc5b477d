#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <array>

namespace Kickvale {

// Scouts and senior scouts offer the player three footballers each, at a price in money. New ones come every day; in
// between he can get others, free or for diamonds, coins or money. Each change raises "VersusMarketChanged".
class VersusScouts {
public:
    static constexpr int ScoutRefreshDiamondCost = 30, ScoutRefreshCoinCost = 60, ScoutRefreshMoneyCost = 150'000;

    static std::array<VersusMarketPlayer, 3> GetPlayers(bool isSenior);
    static bool IsSigned(const VersusMarketPlayer& player); // he is in the squad
    static int GetRefreshCount();                           // how often he can still get others free today

    // Nothing is paid when nobody was found.
    enum class Result { Done, NothingLeft, TooFewCoins, TooLittleMoney, NobodyFound, SquadIsFull, Refused };
    static Result RefreshFree();
    static Result RefreshForCoins(); // senior ones
    static Result RefreshForMoney();
    static void RefreshForDiamonds(); // the wallet says when there are too few

    static Result SignScoutPlayer(bool isSenior, int index);

    // `time` is the service's. Init makes the first offers, CheckDay new ones each day.
    static void Init(int64_t time);
    static void CheckDay(int64_t time);
};

} // namespace Kickvale
