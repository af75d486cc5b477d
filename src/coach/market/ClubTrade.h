#pragma once

#include "persistence/records/PlayerDeal.h"

#include <utility>
#include <vector>

namespace Kickvale {

class CoachClub;
class CoachNPCPlayer;

// What a club does on the transfer market.
class ClubTrade {
public:
    explicit ClubTrade(CoachClub& club) : _club(club) {}

    int GetPlayerTotalCount() const; // the squad once all deals are done
    int GetPlayerLeftCount() const;  // the squad without those on offer, and with those who are coming

    void SellPlayers(int count);
    void SellOnePlayer(CoachNPCPlayer& player, int64_t price);
    bool Keeps(const CoachNPCPlayer& player) const; // clubs of the computer do not sell their last goalkeeper
    std::vector<PlayerDeal> SellSuccessList;        // what the user's club sold in this turn

    bool DoDeal(PlayerDeal& deal); // buys; false when the man is sold, or a squad would get too large or small

    // Clubs of the computer keep the size of their squads, and buy what suits them.
    void TriggerSellPlayer();
    void TriggerBuyPlayer();
    void AutoBuyOnePlayer();

private:
    void BuyMissingGoalkeeper();
    std::pair<int, int> GetPlayerScoreMaxAndMin() const; // the weakest and the best
    int64_t GetMaxPlayerPrice() const;
    void DealBeBuySuccess(const PlayerDeal& deal);

    CoachClub& _club;
};

} // namespace Kickvale
