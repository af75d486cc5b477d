#pragma once

#include "framework/Record.h"

namespace Kickvale {

struct PlayerDealState {
    static constexpr int SHELVES = 1, IN_DEAL = 2, END = 4;
};

struct PlayerDealType {
    static constexpr int Normal = 1, Scouts = 2;
};

struct PlayerDealConst {
    static constexpr int64_t MAX_PRICE = 10'000'000'000;
    static constexpr int CLUB_PLAYER_MAX = 40, CLUB_PLAYER_MIN = 11;
};

struct MarketShowType {
    static constexpr int MARKET = 1, SCOUTS = 2, TRADING_CENTER = 3;
};

// The shown chance of a talk about a transfer.
struct MarketTalkSuccessProbabilityType {
    static constexpr int NO_WAY = 0, ONE = 1, TWO = 2, THREE = 3, FOUR = 4;
};

struct OptionsType {
    static constexpr int SCOUTS_SCORE_MIN = 1, SCOUTS_SCORE_MAX = 2, SCOUTS_PRICE_MAX = 3, SCOUTS_SHOW = 4;
};

// A footballer on the coach career's market, from the day he is listed until he has arrived.
struct PlayerDeal {
    int Id = 0, SellerClubId = 0, BuyerClubId = 0, PlayerId = 0;
    int Type = 0, State = 0;
    int64_t ShelvesTime = 0, DealTime = 0; // listed, bought
    int64_t Price = 0;

    // The footballer's ability in his own position; 0 when there is no such footballer.
    int GetPlayerScore() const { return PlayerScore ? PlayerScore(PlayerId) : 0; }
    static inline int (*PlayerScore)(int playerId) = nullptr; // set by the coach career

    static bool IsWindowOpen(); // whether footballers may change their clubs today

    // He moves in the first transfer window a week after the purchase.
    int64_t GetEarliestComeTime() const;
    int64_t ExpectComeTime() const;

    void Describe(auto& record) {
        record(0, Id)(1, SellerClubId)(2, BuyerClubId)(3, PlayerId)(4, Type)(5, State)(6, ShelvesTime)(7, DealTime)
            (8, Price);
    }
};

} // namespace Kickvale
