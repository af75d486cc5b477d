#include "coach/market/MarketManager.h"

#include "career/inbox/InboxMessages.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/AchievementConst.h"
#include "engine/Log.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

CoachNPCPlayer* PlayerOf(const PlayerDeal& deal) { return CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId); }

// A goalkeeper is no longer on offer while he is the last one of his club.
bool IsOffer(const PlayerDeal& deal) {
    if (deal.Type != PlayerDealType::Normal || deal.State != PlayerDealState::SHELVES) return false;
    const CoachNPCPlayer* player = PlayerOf(deal);
    return !player || !player->Club || !player->Club->Trade.Keeps(*player);
}

bool IsInDeal(const PlayerDeal& deal) { return deal.State == PlayerDealState::IN_DEAL; }

// Draws how many footballers a club offers.
int DrawOffers(const CoachClub& club) { return XShake::GetPoint(club.Trade.GetPlayerTotalCount() / 8 - 2); }

} // namespace

MarketManager::MarketManager() {
    PlayerDeal::PlayerScore = [](int playerId) {
        const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(playerId);
        return player ? player->GetPositionAbilityScore() : 0;
    };
}

void MarketManager::Init() {
    for (CoachClub* club : CoachClubManager::Instance().GetClubs()) club->Trade.SellPlayers(DrawOffers(*club));
}

void MarketManager::Logout() {
    _dic.clear();
    _scoutsList.clear();
    _dealIndex = 0;
}

PlayerDeal& MarketManager::CreateDeal(int type, CoachNPCPlayer& player, int64_t price) {
    CloseDeal(player.MarkerDealId);
    PlayerDeal& deal = _dic[++_dealIndex];
    deal.Id = player.MarkerDealId = _dealIndex;
    deal.SellerClubId = player.Club ? player.Club->Id : 0;
    deal.PlayerId = player.GetID();
    deal.Type = type;
    deal.State = PlayerDealState::SHELVES;
    deal.ShelvesTime = GameTime::NowTime;
    deal.Price = std::clamp<int64_t>(price, 0, PlayerDealConst::MAX_PRICE);
    if (type == PlayerDealType::Scouts) _scoutsList.push_back(deal.Id);
    return deal;
}

PlayerDeal* MarketManager::GetDeal(int id) {
    auto found = _dic.find(id);
    return found == _dic.end() ? nullptr : &found->second;
}

void MarketManager::CloseDeal(int dealId) {
    auto found = _dic.find(dealId);
    if (found == _dic.end()) return;
    if (CoachNPCPlayer* player = PlayerOf(found->second); player && player->MarkerDealId == dealId)
        player->MarkerDealId = 0;
    std::erase(_scoutsList, dealId);
    _dic.erase(found);
}

void MarketManager::CallBackClubDeals(int clubId) {
    auto isOpen = [=](const PlayerDeal& deal) {
        return deal.State == PlayerDealState::SHELVES && deal.SellerClubId == clubId;
    };
    for (const PlayerDeal* deal : Select(isOpen)) CloseDeal(deal->Id);
}

void MarketManager::TalkFail(int dealId) {
    if (PlayerDeal* deal = GetDeal(dealId)) deal->State = PlayerDealState::END;
    SaveData();
}

// Footballers who refused or are coming keep their deal, so that the scouts do not find them again.
void MarketManager::ClearAllScouts() {
    for (const PlayerDeal* deal : GetScoutsList())
        if (deal->State == PlayerDealState::SHELVES) CloseDeal(deal->Id);
    _scoutsList.clear();
    SaveData();
}

std::vector<PlayerDeal*> MarketManager::Select(const auto& test) {
    std::vector<PlayerDeal*> deals;
    for (auto& [id, deal] : _dic)
        if (test(deal)) deals.push_back(&deal);
    return deals;
}

std::vector<PlayerDeal*> MarketManager::GetDealList() { return Select(IsOffer); }

std::vector<PlayerDeal*> MarketManager::GetScoutsList() {
    return Select([&](const PlayerDeal& deal) { return std::ranges::count(_scoutsList, deal.Id) > 0; });
}

std::vector<PlayerDeal*> MarketManager::GetClubInDealList(int clubId) {
    return Select([=](const PlayerDeal& deal) {
        return IsInDeal(deal) && (deal.BuyerClubId == clubId || deal.SellerClubId == clubId);
    });
}

std::vector<PlayerDeal*> MarketManager::GetOtherClubInDealList(int exceptClubId) {
    return Select([=](const PlayerDeal& deal) {
        return IsInDeal(deal) && deal.BuyerClubId != exceptClubId && deal.SellerClubId != exceptClubId;
    });
}

std::vector<PlayerDeal*> MarketManager::GetRandDealByScoreRange(int minScore, int maxScore) {
    return Select([=](const PlayerDeal& deal) {
        return IsOffer(deal) && minScore <= deal.GetPlayerScore() && deal.GetPlayerScore() <= maxScore;
    });
}

int MarketManager::GetClubShelvesPlayerCount(int clubId) const {
    return static_cast<int>(std::ranges::count_if(
        _dic, [=](const auto& deal) { return IsOffer(deal.second) && deal.second.SellerClubId == clubId; }));
}

int MarketManager::GetClubInDealPlayerCount(int clubId) const {
    int count = 0;
    for (const auto& [id, deal] : _dic)
        if (IsInDeal(deal)) count += (deal.BuyerClubId == clubId) - (deal.SellerClubId == clubId);
    return count;
}

void MarketManager::TriggerWindowPeriod() {
    bool moved = false;
    for (const PlayerDeal* deal : Select(IsInDeal)) {
        if (GameTime::NowTime < deal->GetEarliestComeTime() || !Arrive(*deal)) continue;
        CloseDeal(deal->Id);
        moved = true;
    }
    if (!moved) return;
    CoachPlayerManager::Instance().SaveData();
    SaveData();
}

// Nobody can move to a full squad or out of a small one. Such a footballer waits for the day after somebody else has
// moved.
bool MarketManager::Arrive(const PlayerDeal& deal) {
    CoachNPCPlayer* player = PlayerOf(deal);
    CoachClub* buyer = CoachClubManager::Instance().GetClub(deal.BuyerClubId);
    if (!player || !buyer) return true;
    if (buyer->CoachNpcPlayers.size() >= PlayerDealConst::CLUB_PLAYER_MAX ||
        (player->Club && player->Club->CoachNpcPlayers.size() <= PlayerDealConst::CLUB_PLAYER_MIN))
        return false;
    CoachPlayerManager::Instance().PlayerChangeClub(*player, *buyer);
    if (!buyer->UserIn) return true;
    CareerPort& user = CareerPort::Current();
    user.AddMessage(NewPlayerComeMessage(player->Name()));
    user.CheckAchievement(AchievementId::CoachClubPlayersBeyond80);
    user.CheckAchievement(AchievementId::CoachClubPlayersBeyond90);
    return true;
}

// The user's club is left out.
void MarketManager::TriggerBuyPlayerInTradingDay() {
    constexpr int shoppers = 10;
    XShakeBucket<CoachClub*> clubs;
    for (CoachClub* club : CoachClubManager::Instance().GetClubs())
        if (!club->UserIn) clubs.AddItem(1, club);
    for (CoachClub* club : clubs.GetN(shoppers))
        for (int i = XShake::GetPointBetween(1, 2); i > 0; --i) club->Trade.AutoBuyOnePlayer();
}

void MarketManager::OnTimeChange() {
    for (CoachClub* club : CoachClubManager::Instance().GetClubs()) club->Trade.TriggerSellPlayer();
    TriggerClubBuyPlayer();
    SaveData();
}

// The user hears of all that his club has sold in this turn, on a trading day too.
void MarketManager::TriggerClubBuyPlayer() {
    std::vector<CoachClub*> clubs = CoachClubManager::Instance().GetClubs();
    for (CoachClub* club : clubs) club->Trade.TriggerBuyPlayer();
    auto users = std::ranges::find(clubs, true, &CoachClub::UserIn);
    if (users == clubs.end() || (*users)->Trade.SellSuccessList.empty()) return;
    auto getName = [](int playerId) {
        const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(playerId);
        return player ? player->Name() : std::string();
    };
    CareerPort::Current().AddMessage(
        ClubSellSuccessMessage(std::exchange((*users)->Trade.SellSuccessList, {}), getName));
}

// A footballer never comes for less than he is worth on the day of the talk.
void MarketManager::UpdateScoutsPrices() {
    for (PlayerDeal* deal : GetScoutsList())
        if (const CoachNPCPlayer* player = PlayerOf(*deal); player && deal->State == PlayerDealState::SHELVES)
            deal->Price = player->GetSystemMarketPrice();
}

void MarketManager::CheckShelvePlayerList() {
    constexpr size_t enough = 20;
    constexpr int mostOfOneClub = 2;
    UpdateScoutsPrices();
    if (GetDealList().size() >= enough) return;
    std::vector<CoachClub*> clubs = CoachClubManager::Instance().GetClubs();
    std::erase_if(clubs, [](const CoachClub* club) { return club->UserIn; }); // the user sells his men himself
    ArrayUtil::Shuffle(clubs);
    int wanted = XShake::GetPointBetween(10, 20);
    engine::Log("MarketManager replace = {}", wanted);
    for (CoachClub* club : clubs) {
        int offers = std::min(DrawOffers(*club), mostOfOneClub);
        club->Trade.SellPlayers(offers);
        if ((wanted -= offers) <= 0) return;
    }
}

// Without a saved market a new one begins.
bool MarketManager::LoadData() {
    Logout();
    std::optional<MarketManagerSaveData> save = ILoadExtension::LoadData<MarketManagerSaveData>();
    if (!save) {
        Init();
        SaveData();
        return true;
    }
    _dealIndex = save->DealIndex;
    for (const PlayerDeal& deal : save->List) {
        _dic[deal.Id] = deal;
        if (CoachNPCPlayer* player = PlayerOf(deal)) player->MarkerDealId = deal.Id;
    }
    for (const PlayerDeal& deal : save->ScoutsList)
        if (_dic.contains(deal.Id)) _scoutsList.push_back(deal.Id);
    return true;
}

void MarketManager::Save() {
    MarketManagerSaveData save;
    save.DealIndex = _dealIndex;
    for (const auto& [id, deal] : _dic) save.List.push_back(deal);
    for (const PlayerDeal* deal : GetScoutsList()) save.ScoutsList.push_back(*deal);
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
