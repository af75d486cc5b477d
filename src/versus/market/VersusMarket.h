#pragma once

#include "engine/Frame.h"
#include "framework/Singleton.h"
#include "versus/market/VersusBidders.h"
#include "versus/market/VersusOutbidNotices.h"

namespace Kickvale {

// The transfer market of the versus mode: auctions of five minutes, in which clubs of the computer bid too. It goes on
// whatever screen is open, by the service's clock, and survives the end of the game.
//
// It raises "VersusMarketChanged" when rows or bids have changed, "VersusRefreshMarketCountDown" every second,
// "VersusRefreshMarketPlayer" at a higher bid for previewTradePlayer, and "VersusPlayerJoined" for each newcomer.
class VersusMarket : public Tavo::Singleton<VersusMarket> {
public:
    // Called when the mode is entered, and when it is left. Open goes on with the saved market.
    void Open();
    void StopMarketTrade();

    // While the market is on the screen, new footballers come every five minutes. On other screens a dialog tells the
    // player that he was outbid, and asks whether he wants to go to the market.
    void SetShown(bool isShown);

    // While the player sets up his team he gets a short notice, and the dialog comes when he has finished.
    void SetBusy(bool isBusy) { _outbid.SetBusy(isBusy); }

    // What is on offer, the player's bids and others' first. Auctions end when this clock has reached their EndTime.
    const std::vector<VersusMarketPlayer>& GetTradePlayerList() const { return _market.tradePlayerList; }
    const VersusMarketPlayer* GetVersusTradePlayerById(int playerId) const; // null once it is over
    const VersusMarketNpcClub* GetNpcClub(int clubId) const { return Tavo::Find(_market.npcClubDic, clubId); }
    static int64_t GetTime();

    // The footballer that the bid dialog shows; 0 for none, also when his auction has ended.
    int previewTradePlayer = 0;

    // The player bids. He pays when he has won; until then he keeps the coins, but cannot spend them.
    enum class Bid { Done, Over, Leads, SquadIsFull, TooFewCoins };
    Bid CanBid(int playerId) const;
    Bid MakeUserAuction(int playerId);

    // Takes a footballer into the squad, for coins or for the scouts' price in money. False when he cannot come.
    bool OnSignMarketPlayer(const VersusMarketPlayer& player, bool isScout);
    bool IsSquadFull() const; // counts the auctions that he leads, too

    // The player has seen whom he won. Before that the game shows it again after a restart.
    void SetSeen(int playerId);

private:
    void OnUpdate();
    void SetClock(int64_t now);
    void SaveAndNotify();

    bool OnNpcAuctiton(int64_t now);
    bool TradePlayerExpired(int64_t now);
    void RefreshTradePlayerList(int64_t now); // ends what is over, too

    VersusMarketSave _market;
    VersusBidders _bidders{_market.npcClubDic};
    VersusOutbidNotices _outbid;
    bool _isOpen = false, _isShown = false;
    int64_t _time = 0; // the last second that was dealt with
    engine::FrameHook _frame{engine::Phase::Updates, [this] { OnUpdate(); }};
};

} // namespace Kickvale
