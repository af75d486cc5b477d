#pragma once

#include "engine/core/Frame.h"
#include "engine/core/RoutineSet.h"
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

    // A season has ended or begun: whoever is on offer grows older with all others, or has found a club.
    void OnNewSeason();

    // While the market is on the screen new footballers come every five minutes, and a word is enough when he has been
    // outbid. Elsewhere he is asked whether he wants to go there.
    void SetShown(bool isShown);

    // While he sets up his team a word is enough too, and the question waits until he has finished.
    void SetBusy(bool isBusy) { _isBusy = isBusy; }

    // What is on offer, the user's bids and others' first. Auctions end when this clock has reached their EndTime.
    const std::vector<VersusMarketPlayer>& GetTradePlayerList() const { return _market.tradePlayerList; }
    const VersusMarketPlayer* GetVersusTradePlayerById(int playerId) const; // null once it is over
    const VersusMarketNpcClub* GetNpcClub(int clubId) const { return Tavo::Find(_market.npcClubDic, clubId); }
    static int64_t GetTime();

    // The footballer that the bid dialog shows; 0 for none, also when his auction has ended.
    int previewTradePlayer = 0;

    // The user bids. The coins stay his until he has won, but he cannot spend them.
    enum class Bid { Done, Over, Leads, IsGone, SquadIsFull, TooFewCoins };
    Bid CanBid(int playerId) const;
    Bid MakeUserAuction(int playerId);

    // Asks the service whom the other clubs of the league have signed meanwhile. They leave the market.
    void AskWhoIsGone();

    // Into the squad, for coins or for the scouts' price in money. False when he cannot come.
    bool OnSignMarketPlayer(const VersusMarketPlayer& player, bool isScout);
    bool IsSquadFull() const; // with all whom he would win now

    // Who was won is shown until he has been seen, also after a restart.
    void Welcomed(int playerId);

private:
    void OnUpdate();
    void SetClock(int64_t now);
    void Changed();

    engine::Routine<> LookWhoIsGone();
    bool IsAboutToWin(int64_t before, int64_t now) const;
    static bool TellIfGone(int playerId);

    bool OnNpcAuctiton(int64_t now);
    void ShowNpcAuctionOnMyPlayerTip();
    void ForgetLost();
    bool TradePlayerExpired(int64_t now);
    void RefreshTradePlayerList(int64_t now); // ends what is over, too
    void InitNpcClub(int count);
    VersusMarketNpcClub* GetARandNpcClub(); // one without a plan; null when all have one
    void PlanBid(int playerId, int64_t time);
    bool DrawsBid(const VersusMarketPlayer& player) const;

    VersusMarketSave _market;
    std::vector<int> _lost; // footballers to others, since he was at the market or has answered
    bool _isOpen = false, _isShown = false, _isBusy = false, _hasToAsk = false;
    int64_t _time = 0; // the last second that was dealt with
    engine::RoutineSet _asking;
    engine::FrameHook _frame{engine::Phase::Updates, [this] { OnUpdate(); }};
};

} // namespace Kickvale
