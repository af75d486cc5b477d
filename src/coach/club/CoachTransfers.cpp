/*
 * Lets the coach buy and sell footballers and fills the market with what his scouts find. A search
 * creates Scouts deals. When a talk succeeds, MarketTalkSuccess writes the agreed price into such
 * a deal and sends it through DoPlayerDeal; when it fails, MarketTalkFail tells the market.
 * Purchases and sales pass MayDeal first, which also assures the later steps of a club that is not
 * null.
 */
#include "coach/club/CoachTransfers.h"

#include "career/achievements/AchievementManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/XShake.h"
#include "engine/Number.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Kickvale {

bool CoachTransfers::MayDeal() const { return _clubs.GetClub() && !CoachTimeManager::Instance().IsTimeToRetire(); }

// An asset equal to the price is enough, but a squad already at CLUB_PLAYER_MAX is refused.
bool CoachTransfers::CanBuy(int64_t price) const {
    return MayDeal() && _clubs.GetClubAsset() >= price &&
           _clubs.GetClub()->Trade.GetPlayerTotalCount() < PlayerDealConst::CLUB_PLAYER_MAX;
}

bool CoachTransfers::DoPlayerDeal(PlayerDeal& deal) {
    return CanBuy(deal.Price) && _clubs.GetClub()->Trade.DoDeal(deal);
}

void CoachTransfers::DoScoutsSearch(int position, int scoreMin, int scoreMax, int64_t priceMax, int showType) {
    constexpr int MostFinds = 15;
    if (!_clubs.GetClub()) return;
    MarketManager& market = MarketManager::Instance();
    market.ClearAllScouts();
    // A scoreMax of 0 leaves the top open. Limits in the wrong order are both dropped: 80 to 70
    // searches from 0 upwards, while 80 to 0 means 80 or better.
    int highest = scoreMax == 0 || (scoreMin > 0 && scoreMax < scoreMin) ? std::numeric_limits<int>::max() : scoreMax;
    int lowest = scoreMax > 0 && scoreMax < scoreMin ? 0 : scoreMin;
    auto suits = [&](const CoachNPCPlayer& player) {
        if (!player.Club || player.Club == _clubs.GetClub() || player.MarkerDealId != 0) return false;
        if (player.Club->Trade.Keeps(player)) return false;
        if (position > 0 && player.GetPositionId() != position) return false;
        int score = player.GetPositionAbilityScore();
        return lowest <= score && score <= highest && (priceMax <= 0 || player.GetSystemMarketPrice() <= priceMax) &&
               (showType <= 0 || player.GetSeasonShowType() == showType);
    };
    // Everyone suitable enters with the same weight, so neither strength nor price favours a find.
    XShakeBucket<int> found;
    for (const CoachNPCPlayer& player : CoachPlayerManager::Instance().GetPlayers())
        if (suits(player)) found.AddItem(1, player.GetID());
    for (int id : found.GetN(MostFinds)) {
        CoachNPCPlayer& player = *CoachPlayerManager::Instance().GetNpcPlayer(id);
        market.CreateDeal(PlayerDealType::Scouts, player, player.GetSystemMarketPrice());
    }
    market.SaveData();
}

// Footballers are compared with the coach's mark, which grows with his charm. The strongest do not talk to him.
int CoachTransfers::GetMarketTalkSuccessProbabilityType(const CoachNPCPlayer* player) const {
    constexpr double classes[] = {1.5, 1.2, 0.7, 0.5}; // the least strength for each, as a share of the mark
    if (!player) return 0;
    int mark = CoachUser::Instance().GetAbilityEffect(CoachAbilityId::PERSONAL_CHARISMA) / 3 + 50;
    auto isOfClass = [=](double limit) { return player->GetPositionAbilityScore() >= limit * mark; };
    // The limits fall, so the first one reached decides, and a footballer below all four gets 4.
    // An ability effect of 30 gives a mark of 60: a score of 95 is class 0, 75 class 1, 50 class
    // 2, 35 class 3 and 20 class 4.
    return static_cast<int>(std::ranges::find_if(classes, isOfClass) - classes);
}

int CoachTransfers::GetMarketTalkSuccessP(const CoachNPCPlayer* player, int64_t talkPrice) const {
    if (!player || talkPrice < player->GetSystemMarketPrice()) return 0;
    constexpr int bonus[] = {0, -50, 0, 35, 70}; // by class; the first does not talk to the coach
    int type = GetMarketTalkSuccessProbabilityType(player);
    float offer = static_cast<float>(talkPrice) * 40 / static_cast<float>(player->GetCalculationTalkSuccessPrice());
    // With a prestige of 2 and an offer equal to the calculation price, the sum is 20 + 40 = 60.
    // Class 1 turns that into 10, class 2 leaves it, and class 4 makes it 130: the result is not
    // held between 0 and 100.
    return type == 0 ? 0 : engine::ToInt(std::trunc(_clubs.GetClubPrestige() * 10 + offer) + bonus[type]);
}

bool CoachTransfers::MarketTalkSuccess(PlayerDeal& deal, int64_t talkPrice) {
    int odds = GetMarketTalkSuccessProbabilityType(CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId));
    // CanBuy checks deal.Price, so the agreed price must be in place before the deal is tried. A
    // refusal puts the old one back.
    int64_t asked = std::exchange(deal.Price, talkPrice);
    if (!DoPlayerDeal(deal)) {
        deal.Price = asked;
        return false;
    }
    ++_clubs.playersSignedByScout;
    AchievementManager::Instance().Check(AchievementId::CoachSignPlayer, Tavo::EventArgs(odds));
    AchievementManager::Instance().Check(AchievementId::CoachSignPlayerByScout);
    _clubs.SaveData();
    return true;
}

void CoachTransfers::MarketTalkFail(const PlayerDeal& deal) {
    if (_clubs.GetClub()) MarketManager::Instance().TalkFail(deal.Id);
}

namespace {

constexpr int TooFewMen = 10; // for a match

} // namespace

bool CoachTransfers::WouldSaleCostJob(int playerId) const {
    const CoachNPCPlayer* player = _clubs.GetClub() ? _clubs.GetClub()->GetCoachNpcPlayer(playerId) : nullptr;
    const PlayerDeal* deal = player ? player->GetMarketDeal() : nullptr;
    bool isOnSale = deal && deal->Type == PlayerDealType::Normal && deal->State == PlayerDealState::SHELVES;
    // A footballer already on the shelves is not subtracted again. With 11 left, selling another
    // gives 10 and costs the job, but one already on sale leaves 11 and does not.
    return player && _clubs.GetClub()->Trade.GetPlayerLeftCount() - (isOnSale ? 0 : 1) <= TooFewMen;
}

void CoachTransfers::SellPlayer(int playerId, int64_t price) {
    CoachNPCPlayer* player = MayDeal() ? _clubs.GetClub()->GetCoachNpcPlayer(playerId) : nullptr;
    if (!player) return;
    _clubs.GetClub()->Trade.SellOnePlayer(*player, price);
    AchievementManager::Instance().Check(AchievementId::CoachPlayersSoldout);
    // The limit is the one that WouldSaleCostJob predicts with, so both must change together.
    if (_clubs.GetClub()->Trade.GetPlayerLeftCount() <= TooFewMen) _clubs.Board.SellPlayerTooMuch();
    MarketManager::Instance().SaveData();
    CoachPlayerManager::Instance().SaveData(); // the footballer's form has suffered
}

} // namespace Kickvale
