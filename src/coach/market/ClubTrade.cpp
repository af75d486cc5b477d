#include "coach/market/ClubTrade.h"

#include "coach/market/MarketManager.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "engine/Log.h"

#include <algorithm>

namespace Kickvale {

namespace {

MarketManager& Market() { return MarketManager::Instance(); }

bool IsGoalkeeperWhoStays(const CoachNPCPlayer* player) {
    return player->GetPositionId() == PositionId::GK && !player->IsSold();
}

} // namespace

int ClubTrade::GetPlayerTotalCount() const {
    return static_cast<int>(_club.CoachNpcPlayers.size()) + Market().GetClubInDealPlayerCount(_club.Id);
}

int ClubTrade::GetPlayerLeftCount() const {
    auto comes = [this](const PlayerDeal* deal) { return deal->BuyerClubId == _club.Id; };
    auto coming = std::ranges::count_if(Market().GetClubInDealList(_club.Id), comes);
    return static_cast<int>(std::ssize(_club.CoachNpcPlayers) + coming) - Market().GetClubShelvesPlayerCount(_club.Id);
}

void ClubTrade::SellPlayers(int count) {
    XShakeBucket<CoachNPCPlayer*> candidates;
    for (CoachNPCPlayer* player : _club.CoachNpcPlayers)
        if (!player->IsSold() && !Keeps(*player)) candidates.AddItem(1, player);
    for (CoachNPCPlayer* player : candidates.GetN(count)) SellOnePlayer(*player, player->MakeMarketPrice());
}

bool ClubTrade::Keeps(const CoachNPCPlayer& player) const {
    return !_club.UserIn && IsGoalkeeperWhoStays(&player) &&
           std::ranges::count_if(_club.CoachNpcPlayers, IsGoalkeeperWhoStays) == 1;
}

// A footballer of the user's club loses his form when he is put up for sale.
void ClubTrade::SellOnePlayer(CoachNPCPlayer& player, int64_t price) {
    if (player.IsSold()) return;
    Market().CreateDeal(PlayerDealType::Normal, player, price);
    if (_club.UserIn) player.Status = PlayerStatus::VERY_DOWN;
}

// The clubs of the computer sell what they have too many of.
void ClubTrade::TriggerSellPlayer() {
    int surplus = GetPlayerTotalCount() - _club.InitPlayerCount;
    if (!_club.UserIn && surplus >= 1) SellPlayers(surplus - Market().GetClubShelvesPlayerCount(_club.Id) + 1);
}

// Only the user's club counts its money.
bool ClubTrade::DoDeal(PlayerDeal& deal) {
    if (deal.State != PlayerDealState::SHELVES) {
        engine::LogError("DoDeal error , id = {}", deal.Id);
        return false;
    }
    CoachClub* seller = CoachClubManager::Instance().GetClub(deal.SellerClubId);
    const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId);
    bool possible = GetPlayerTotalCount() < PlayerDealConst::CLUB_PLAYER_MAX && seller && seller != &_club &&
                    seller->Trade.GetPlayerTotalCount() > PlayerDealConst::CLUB_PLAYER_MIN;
    if (!possible || (player && seller->Trade.Keeps(*player))) return false;
    if (_club.UserIn) _club.DelClubAsset(deal.Price);
    deal.BuyerClubId = _club.Id;
    deal.State = PlayerDealState::IN_DEAL;
    deal.DealTime = GameTime::NowTime;
    if (seller->UserIn) seller->Trade.DealBeBuySuccess(deal);
    Market().SaveData();
    return true;
}

void ClubTrade::DealBeBuySuccess(const PlayerDeal& deal) {
    _club.AddClubAsset(deal.Price);
    SellSuccessList.push_back(deal);
}

void ClubTrade::TriggerBuyPlayer() {
    constexpr int percentForEach = 20;
    if (_club.UserIn) return;
    BuyMissingGoalkeeper();
    int missing = _club.InitPlayerCount - GetPlayerTotalCount();
    if (missing < 1 || !XShake::PercentageResult(missing * percentForEach)) return;
    for (int i = 0; i < missing; ++i) AutoBuyOnePlayer();
}

// A coach may have left the club without a goalkeeper. Then another club sells it one whom it can spare, as good as the
// club's best man if possible.
void ClubTrade::BuyMissingGoalkeeper() {
    if (std::ranges::any_of(_club.CoachNpcPlayers, IsGoalkeeperWhoStays)) return;
    auto distance = [best = GetPlayerScoreMaxAndMin().second](const CoachNPCPlayer* player) {
        return std::abs(player->GetPositionAbilityScore() - best);
    };
    CoachNPCPlayer* nearest = nullptr;
    for (const CoachClub* club : CoachClubManager::Instance().GetClubs())
        for (CoachNPCPlayer* player : club->CoachNpcPlayers) {
            if (player->GetPositionId() != PositionId::GK) continue;
            if (player->IsSold() && player->GetMarketDeal()->BuyerClubId == _club.Id) return; // he is coming already
            if (player->IsSold() || club->UserIn || club->Trade.Keeps(*player)) continue;
            if (!nearest || distance(player) < distance(nearest)) nearest = player;
        }
    if (!nearest) return;
    nearest->Club->Trade.SellOnePlayer(*nearest, nearest->MakeMarketPrice());
    DoDeal(*nearest->GetMarketDeal());
}

// Looks first for footballers as good as the club's own, and pays at most three times their value.
void ClubTrade::AutoBuyOnePlayer() {
    constexpr int64_t mostTimesValue = 3;
    auto [weakest, best] = GetPlayerScoreMaxAndMin();
    std::vector<PlayerDeal*> offers;
    for (auto [from, to] : {std::pair(weakest, best + 5), std::pair(weakest - 10, best + 10), std::pair(1, 120)}) {
        offers = Market().GetRandDealByScoreRange(from, to);
        std::erase_if(offers, [&](const PlayerDeal* deal) { return deal->SellerClubId == _club.Id; });
        if (!offers.empty()) break;
    }
    if (offers.empty()) return;
    PlayerDeal& offer = *offers[static_cast<size_t>(XShake::GetPoint(static_cast<int>(offers.size()) - 1))];
    const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(offer.PlayerId);
    if (player && player->Config.Price * mostTimesValue >= offer.Price &&
        GetMaxPlayerPrice() * mostTimesValue >= offer.Price)
        DoDeal(offer);
}

std::pair<int, int> ClubTrade::GetPlayerScoreMaxAndMin() const {
    std::pair range(999, 0);
    for (const CoachNPCPlayer* player : _club.CoachNpcPlayers) {
        range.first = std::min(range.first, player->GetPositionAbilityScore());
        range.second = std::max(range.second, player->GetPositionAbilityScore());
    }
    return range;
}

int64_t ClubTrade::GetMaxPlayerPrice() const {
    int64_t highest = 0;
    for (const CoachNPCPlayer* player : _club.CoachNpcPlayers)
        highest = std::max(highest, player->GetSystemMarketPrice());
    return highest;
}

} // namespace Kickvale
