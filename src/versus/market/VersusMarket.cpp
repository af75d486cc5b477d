/*
 * Runs the auctions second by second, from the offer to the signing. OnUpdate first corrects the
 * clock, then makes the due computer bids, and only then refreshes the list or closes ended
 * auctions, so that a bid planned before the end still counts. Bids of both sides change the
 * entries of _market.tradePlayerList; SaveAndNotify derives the reserved coins from these and
 * stores the market. Auctions that the user leads at their end go on to OnSignMarketPlayer.
 */
#include "versus/market/VersusMarket.h"

#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/VersusConst.h"
#include "engine/Random.h"
#include "framework/EventManager.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/market/VersusCandidates.h"
#include "versus/market/VersusScouts.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using engine::Random;
using Tavo::EventManager;

namespace {

// In seconds, both the length of an auction and the time between two refreshes;
// RefreshTradePlayerList relies on the two being equal.
constexpr int64_t AuctionTime = 300;
constexpr int NewPlayers = 10, NewClubs = 3, DrawAttempts = 149;

// With a season count of 0 the limit is 70, so the third group, which starts at 75, stays empty
// and its draws are spent for nothing.
constexpr VersusDraw Auctions = {{{{55, 70}, {65, 80}, {75, 95}}}, 40, 70, {70, 75, 80, 85, 90}};

VersusUser& User() { return VersusUser::Instance(); }
bool IsUsers(const VersusMarketPlayer& player) { return player.AuctionClubId == User().ClubId(); }

} // namespace

int64_t VersusMarket::GetTime() { return VersusTimeManager::Instance().ServerGameTime; }

void VersusMarket::Open() {
    StopMarketTrade();
    _isOpen = true;
    // Assigning to _market keeps the member itself in place, so the reference that _bidders holds
    // to its club map remains valid.
    _market = VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList().value_or(VersusMarketSave());
    if (_market.version != VersusMarketSave::CurrentVersion) _market = {.version = VersusMarketSave::CurrentVersion};
    int64_t now = GetTime();
    // Has to come before the bids and endings below, since it may shift their saved times.
    SetClock(now);
    for (VersusMarketPlayer& player : _market.tradePlayerList)
        if (!IsUsers(player)) player.UpdatePrice(); // he pays what he has bid
    for (const VersusMarketPlayer& player : _market.newcomers)
        VersusBattleResultUIManager::Instance().ShowTradePlayer(player);
    VersusScouts::Init(now);
    // Bids that fell due while the game was closed are made before auctions are ended. The other
    // way round, the player would win footballers for whom he had been outbid.
    OnNpcAuctiton(now);
    TradePlayerExpired(now);
    SaveAndNotify();
}

void VersusMarket::StopMarketTrade() {
    _isOpen = _isShown = false;
    _outbid.SetMarketShown(false);
    _outbid.Clear();
    _market = {};
    previewTradePlayer = 0;
    _time = 0;
}

void VersusMarket::SetShown(bool isShown) {
    _isShown = isShown;
    _outbid.SetMarketShown(isShown);
    _time = 0; // makes OnUpdate refresh the list at once
    OnUpdate();
}

void VersusMarket::OnUpdate() {
    _outbid.Update();
    int64_t now = GetTime();
    // Work is done once for each new value of the clock, however often this is called, and not
    // before the clock has reached 1.
    if (!_isOpen || now < 1 || now == _time) return;
    SetClock(now);
    bool hasChanged = OnNpcAuctiton(now);
    // An empty list counts as old as well, so a market on the screen is refilled as soon as its
    // last auction is over.
    bool isOld = now - _market.lastRefreshTradeListTimeInSec >= AuctionTime || _market.tradePlayerList.empty();
    // The refresh closes ended auctions itself. A hidden market gets no new footballers, but its
    // auctions still end.
    if (_isShown && isOld) RefreshTradePlayerList(now);
    else hasChanged |= TradePlayerExpired(now);
    if (hasChanged || (_isShown && isOld)) SaveAndNotify();
    if (_isShown) VersusScouts::CheckDay(now);
    EventManager::Dispatch(EventConfig::VersusRefreshMarketCountDown);
}

// When the service's clock was set back, moves the auctions back too: otherwise they would last for days.
void VersusMarket::SetClock(int64_t now) {
    _time = now;
    // With a last refresh at 1000 and a clock of 400, ahead is 600: an auction that was to end at
    // 1300 now ends at 700, again 300 seconds away.
    int64_t ahead = _market.lastRefreshTradeListTimeInSec - now;
    if (ahead <= 0) return;
    _market.lastRefreshTradeListTimeInSec = now;
    for (VersusMarketPlayer& player : _market.tradePlayerList) player.EndTime -= ahead;
    _bidders.MoveBack(ahead);
}

// Computes anew how many coins the open bids take, and saves the market.
void VersusMarket::SaveAndNotify() {
    int reserved = 0;
    for (const VersusMarketPlayer& player : _market.tradePlayerList)
        if (IsUsers(player)) reserved += player.AuctionPrice;
    // The exchange stores the new sum and returns the old one, so the coin event goes out only
    // when the sum differs.
    if (std::exchange(User().TradeCoin, reserved) != reserved)
        EventManager::Dispatch(EventConfig::VersusMoneyCoinChanged);
    VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(_market);
    EventManager::Dispatch(EventConfig::VersusMarketChanged);
}

const VersusMarketPlayer* VersusMarket::GetVersusTradePlayerById(int playerId) const {
    auto found = std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
    return found == _market.tradePlayerList.end() ? nullptr : &*found;
}

bool VersusMarket::IsSquadFull() const {
    const VersusClubBase* club = User().MyClubBase;
    auto won = std::ranges::count_if(_market.tradePlayerList, IsUsers);
    // Without a club the squad counts as full, which makes CanBid refuse. An auction in the lead
    // takes a place because it may end in a signing.
    return !club || std::ssize(club->defaultPlayerDict) + won >= VersusConst::MAX_PLAYER_NUMBER;
}

VersusMarket::Bid VersusMarket::CanBid(int playerId) const {
    const VersusMarketPlayer* player = GetVersusTradePlayerById(playerId);
    // An end time equal to the clock is already over, the same limit as in TradePlayerExpired.
    if (!player || player->EndTime <= GetTime()) return Bid::Over;
    if (IsUsers(*player)) return Bid::Leads;
    if (IsSquadFull()) return Bid::SquadIsFull;
    return User().ShowCoin() < player->NextAuctionPrice() ? Bid::TooFewCoins : Bid::Done;
}

VersusMarket::Bid VersusMarket::MakeUserAuction(int playerId) {
    if (Bid refused = CanBid(playerId); refused != Bid::Done) return refused;
    constexpr int SoonestAnswer = 5, LatestAnswer = 30;
    // This search cannot fail, because CanBid has just found the footballer in the same list.
    VersusMarketPlayer& player = *std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
    player.MakeAuction(User().ClubId(), GetTime(), true);
    // MakeAuction has already counted this bid, so the chance belongs to it: after the player's
    // first bid it is 60 percent for a score of 60 or more.
    if (Random::Range(0, 100) < player.GetNpcAucPercent())
        _bidders.PlanBid(playerId, GetTime() + Random::Range(SoonestAnswer, LatestAnswer));
    SaveAndNotify();
    return Bid::Done;
}

// Makes the planned bids that are due. Each counts at its planned time, also when the game was closed then.
bool VersusMarket::OnNpcAuctiton(int64_t now) {
    std::vector<VersusBidders::Bid> bids = _bidders.TakeDue(now);
    std::vector<int> outbid;
    for (const auto& [clubId, playerId, time] : bids) {
        auto player = std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
        // A club that already leads does not raise its own bid.
        bool isThere = player != _market.tradePlayerList.end() && player->AuctionClubId != clubId;
        // The planned time is compared, not the present one, and a bid exactly at the end still
        // counts. Bids made earlier in this loop may have moved that end.
        if (!isThere || time > player->EndTime) continue;
        // Must be asked before MakeAuction, which replaces the leading club.
        if (IsUsers(*player)) outbid.push_back(playerId);
        player->MakeAuction(clubId, time, false);
        if (playerId == previewTradePlayer) EventManager::Dispatch(EventConfig::VersusRefreshMarketPlayer);
    }
    _outbid.Add(outbid);
    // True even when no bid could be made: TakeDue has cleared the plans, and that has to be saved
    // too.
    return !bids.empty();
}

bool VersusMarket::TradePlayerExpired(int64_t now) {
    auto& list = _market.tradePlayerList;
    // Running auctions keep their order at the front, and the returned range holds the ended ones.
    auto ended = std::ranges::stable_partition(list, [=](const auto& player) { return player.EndTime > now; });
    if (ended.empty()) return false;
    // Ended auctions are copied and removed before any signing, so whoever reacts to the events of
    // a signing finds only running auctions in the list.
    std::vector<VersusMarketPlayer> over(ended.begin(), ended.end());
    list.erase(ended.begin(), ended.end());
    for (const VersusMarketPlayer& player : over) {
        if (IsUsers(player)) OnSignMarketPlayer(player, false);
        if (player.PlayerId != previewTradePlayer) continue;
        previewTradePlayer = 0;
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusTradePlayerPreview);
    }
    return true;
}

bool VersusMarket::OnSignMarketPlayer(const VersusMarketPlayer& player, bool isScout) {
    VersusUser& user = User();
    VersusClubBase* club = user.MyClubBase;
    // Only men already in the squad count here, while IsSquadFull adds the auctions that the user
    // leads.
    if (!club || std::ssize(club->defaultPlayerDict) >= VersusConst::MAX_PLAYER_NUMBER) {
        ErrorTips::Show(LangID::VersusSquadFull);
        return false;
    }
    int price = isScout ? player.ScoutPrice : player.AuctionPrice;
    bool canPay = (isScout ? user.VersusMoney() : user.VersusCoin()) >= price;
    // The footballer is added before anything is paid, so a refusal by the club costs nothing.
    if (!canPay || !club->AddVersusDefaultPlayer(player.PlayerId, player.Age)) return false;
    if (isScout) user.AddMoney(-price, "buy");
    else user.AddCoin(-price, "buy");

    VersusStorageHelper& storage = VersusStorageHelper::Instance();
    storage.SaveVersusClubBase();
    storage.SaveVersusUserData();
    // An unfinished season has its own club object, so the newcomer is entered there as well and
    // that season's data is saved.
    if (VersusSeason* season = user.GetCurrentSeason(); season && !season->IsEnd())
        if (VersusClub* inSeason = season->GetVersusClub(club->ClubId)) {
            inSeason->AddAuctionPlayer(player.PlayerId);
            storage.SaveClubSeasonData(season->LeagueId);
        }
    // This changes the market in memory only; for auctions that have ended, Open and OnUpdate save
    // it afterwards.
    if (!isScout) _market.newcomers.push_back(player);
    VersusBattleResultUIManager::Instance().ShowTradePlayer(player);
    EventManager::Dispatch(EventConfig::VersusPlayerJoined);
    return true;
}

void VersusMarket::SetSeen(int playerId) {
    if (std::erase_if(_market.newcomers, [=](const auto& player) { return player.PlayerId == playerId; }) > 0)
        VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(_market);
}

void VersusMarket::RefreshTradePlayerList(int64_t now) {
    auto& list = _market.tradePlayerList;
    std::set<int> taken;
    // Collected before the ended auctions are removed, otherwise those footballers could be drawn
    // again right away.
    for (const VersusMarketPlayer& player : list) taken.insert(player.PlayerId); // nobody comes back at once
    TradePlayerExpired(now);
    // New clubs come before PlanFirstBids, which needs idle ones to plan anything.
    _bidders.InitNpcClub(NewClubs);
    auto added = VersusCandidates(Auctions).Draw(NewPlayers, DrawAttempts, taken, now + AuctionTime);
    list.insert(list.end(), added.begin(), added.end());
    auto order = [](const VersusMarketPlayer& player) {
        // Negated values sort downwards: auctions with a bidder come before those with 0, then the
        // stronger, then the younger.
        return std::tuple(-player.AuctionClubId, -player.TotalScore, player.Age);
    };
    std::ranges::stable_sort(list, {}, order);
    _market.lastRefreshTradeListTimeInSec = now;
    // The new footballers are the last entries, as they have no bidder yet. An older auction still
    // running after 300 seconds was extended by a bid, so it sorts ahead of them.
    _bidders.PlanFirstBids(std::span(list).last(added.size()), now);
}

} // namespace Kickvale
