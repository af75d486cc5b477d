#pragma once

#include "engine/core/Frame.h"
#include "framework/Singleton.h"
#include "versus/market/VersusMarketPlayer.h"

namespace Kickvale {

// The transfer market of the versus mode: auctions of five minutes, in which clubs of the computer bid against the user.
// It goes on whatever screen is open, by the service's clock, and survives the end of the game.
//
// It tells of other rows or bids ("VersusMarketChanged"), of every second ("VersusRefreshMarketCountDown"), of a higher
// bid for previewTradePlayer ("VersusRefreshMarketPlayer") and of a footballer who has joined ("VersusPlayerJoined").
class VersusMarket : public Tavo::Singleton<VersusMarket> {
public:
    // With the mode: what was left behind goes on. And with its end.
    void Open();
    void StopMarketTrade();

    // What is on offer, best bids first, until this clock has reached the EndTime.
    const std::vector<VersusMarketPlayer>& GetTradePlayerList() const { return _market.tradePlayerList; }
    const VersusMarketPlayer* GetVersusTradePlayerById(int playerId) const; // null once it is over
    const VersusMarketNpcClub* GetNpcClub(int clubId) const;                // a bidder that is not the user
    static int64_t GetTime();

    // The user bids. The coins stay his until he has won, but he cannot spend them.
    enum class Bid { Done, Over, Leads, SquadIsFull, TooFewCoins };
    Bid CanBid(int playerId) const;
    Bid MakeUserAuction(int playerId);

    // The footballer that the bid dialog shows; 0 for none, also when his auction has ended.
    int previewTradePlayer = 0;

    // While the market is on the screen new footballers come every five minutes, and nobody needs a notice when he has
    // been outbid.
    void SetShown(bool isShown);

    // Into the squad, for coins or for the scouts' price in money. False when he cannot come.
    bool OnSignMarketPlayer(const VersusMarketPlayer& player, bool isScout);

private:
    VersusMarketSave _market;
    bool _isOpen = false, _isShown = false;
    int64_t _time = 0; // the last second that was dealt with
    engine::FrameHook _frame{engine::Phase::Updates, [this] { OnUpdate(); }};

    void OnUpdate();
};

} // namespace Kickvale
