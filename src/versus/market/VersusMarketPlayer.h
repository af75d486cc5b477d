#pragma once

#include "framework/Record.h"

#include <cstdint>

namespace Kickvale {

struct PlayerConfig;

using Tavo::OrderedMap;

// A footballer on offer: at an auction for coins, or found by a scout for money.
struct VersusMarketPlayer {
    int PlayerId = 0, Age = 0, TotalScore = 0, BestAge = 0, ScoutPrice = 0;
    int AuctionClubId = 0; // the highest bidder: 0 for none, 40 to 99 for a club of the computer
    int AuctionPrice = 0, InitAuctionPrice = 0, UserAuctionCount = 0;
    int64_t EndTime = 0;

    VersusMarketPlayer() = default;
    VersusMarketPlayer(int id, int age, int64_t endTime); // priced by the player tables

    // After a bid in the last minute the auction goes on for one minute.
    static constexpr int64_t LastMinute = 60;
    int NextAuctionPrice() const;
    void MakeAuction(int clubId, int64_t aucTime, bool isUser);

    int GetNpcAucPercent() const; // how likely a club of the computer answers the player's bid

    void UpdatePrice(); // the tables may have changed since he was put up
    static int GetScore(const PlayerConfig& row, int age); // his strength at an age
    static std::string NameOf(int playerId);

    void Describe(auto& record) {
        record(0, PlayerId)(1, Age)(2, AuctionClubId)(3, TotalScore)(4, BestAge)(5, ScoutPrice)(6, AuctionPrice)(
            7, InitAuctionPrice)(8, EndTime)(9, UserAuctionCount);
    }
};

// A club of the computer that bids.
struct VersusMarketNpcClub {
    int ClubId = 0, Icon = 0;
    std::string Name;
    int64_t NextAuctionTime = 0; // of its next bid; 0 for none
    int NextAuctionPlayerID = 0;

    void Describe(auto& record) { record(0, ClubId)(1, Icon)(2, Name)(3, NextAuctionTime)(4, NextAuctionPlayerID); }
};

// The market as it is saved.
struct VersusMarketSave {
    static constexpr int CurrentVersion = 202603; // a record of any other is not used

    OrderedMap<int, VersusMarketNpcClub> npcClubDic;
    std::vector<VersusMarketPlayer> tradePlayerList;
    int64_t lastRefreshTradeListTimeInSec = 0;
    int version = 0;
    std::vector<VersusMarketPlayer> newcomers; // won by the player, who has not seen it yet

    void Describe(auto& record) {
        record(0, npcClubDic)(1, tradePlayerList)(3, lastRefreshTradeListTimeInSec)(4, version)(5, newcomers)
            .Dropped(6);
    }
};

} // namespace Kickvale
