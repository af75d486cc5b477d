#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <span>

namespace Kickvale {

// The clubs of the computer that bid at auctions, and the next bid of each. They are saved with the market.
class VersusBidders {
public:
    explicit VersusBidders(OrderedMap<int, VersusMarketNpcClub>& clubs) : _clubs(clubs) {}

    void InitNpcClub(int count); // up to so many more clubs

    // Plans a bid of a club that plans none yet. Does nothing when all do.
    void PlanBid(int playerId, int64_t time);

    // Plans the first bids for some of the footballers who are new on the market.
    void PlanFirstBids(std::span<const VersusMarketPlayer> offers, int64_t now);

    struct Bid {
        int clubId, playerId;
        int64_t time;
    };
    std::vector<Bid> TakeDue(int64_t now); // each only once

    void MoveBack(int64_t seconds); // all planned bids

private:
    VersusMarketNpcClub* GetARandNpcClub(); // one that plans no bid; null when all do

    OrderedMap<int, VersusMarketNpcClub>& _clubs;
};

} // namespace Kickvale
