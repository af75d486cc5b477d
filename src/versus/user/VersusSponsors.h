#pragma once

#include <cstdint>
#include <functional>

namespace Kickvale {

// Sources of money and coins in the versus mode. Each of them saves the player's record.
class VersusSponsors {
public:
    // A small sponsor, who costs nothing: five times a day, with half an hour between.
    static constexpr int PrimaryPropertySponsor = 50'000, PrimarySponsorsADay = 5;
    static constexpr int64_t SPONSOR_FREEZE_TIME = 1'800;
    static int GetPrimaryCount();    // that are left today
    static int64_t GetPrimaryWait(); // seconds until the next one
    static bool TakePrimary();       // false when the player has to wait

    // Larger sponsors, for diamonds. `done` runs once they are paid; when that fails, the wallet tells the player why.
    static constexpr int MediumPropertySponsor = 200'000, MediumDiamondConst = 100; // money
    static constexpr int HighPropertySponsor = 200, HighDiamondConst = 200;         // coins
    static void BuyMedium(std::function<void()> done);
    static void BuyHigh(std::function<void()> done);

    // Sells coins for money. The week begins on Sunday at midnight UTC.
    static constexpr int ExchangeMoneyPricePerCoin = 200'000, WeeklyExchangeCoinMax = 100;
    static int GetExchanged();   // coins, this week
    static int GetExchangeMax(); // the most that the player can get now
    static bool Exchange(int coins);
};

} // namespace Kickvale
