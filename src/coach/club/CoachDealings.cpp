/*
 * Decides whether the club can pay for a footballer, fills the market with the scouts' finds and
 * works out how willing a man is to sign. Willingness starts from Mark(): the man's score, held
 * against multiples of it, gives a class from 0 to 4, which GetMarketTalkSuccessP combines with
 * prestige and price into a percentage. The scouts use the same figures through CanSign to favour
 * men who might come. A talk that went well ends in MarketTalkSuccess, which makes the deal at the
 * agreed price.
 */
#include "career/achievements/AchievementManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "coach/world/FirstTeam.h"
#include "data/common/XShake.h"
#include "engine/core/Number.h"

#include <algorithm>
#include <cmath>
#include <utility>

// How the coach buys footballers, and how his scouts find them.
namespace Kickvale {

// --- Buying ----------------------------------------------------------------------------------------------------

bool CoachUserClubManager::CanBuy(int64_t price) const {
    // The club is tested first because the last check dereferences it. The squad must be below the
    // maximum, not at it, so that the new man still fits.
    return GetClub() && GetClubAsset() >= price && GetClub()->GetPlayerTotalCount() < PlayerDealConst::CLUB_PLAYER_MAX;
}

bool CoachUserClubManager::DoPlayerDeal(PlayerDeal& deal) { return CanBuy(deal.Price) && GetClub()->DoDeal(deal); }

// --- Scouts ----------------------------------------------------------------------------------------------------

void CoachUserClubManager::DoScoutsSearch(int position, int scoreMin, int scoreMax, int64_t priceMax, int showType) {
    constexpr int MostFinds = 15;
    if (!GetClub()) return;
    MarketManager& market = MarketManager::Instance();
    market.ClearAllScouts();
    // A maximum of 0 means no upper limit. If the maximum is positive but below the minimum, as
    // with 70 to 60, both limits are dropped and any score suits.
    int highest = scoreMax == 0 || (scoreMin > 0 && scoreMax < scoreMin) ? std::numeric_limits<int>::max() : scoreMax;
    int lowest = scoreMax > 0 && scoreMax < scoreMin ? 0 : scoreMin;
    auto suits = [&](const CoachNPCPlayer& player) {
        if (!player.Club || player.Club == GetClub() || player.MarkerDealId != 0) return false;
        // Buying this man would leave his club without a goalkeeper.
        if (player.Club->IsLastGoalkeeper(player)) return false;
        if (position > 0 && player.GetPositionId() != position) return false;
        int score = player.GetPositionAbilityScore();
        return lowest <= score && score <= highest && (priceMax <= 0 || player.GetSystemMarketPrice() <= priceMax) &&
               (showType <= 0 || player.GetSeasonShowType() == showType);
    };
    // Footballers within reach who would improve the eleven are drawn first, then others within reach, then the rest.
    constexpr int Useful = 1'000'000, WithinReach = 1'000;
    FirstTeam team(*GetClub());
    // The weights lie a factor of 1,000 apart, so one useful man counts as much as a thousand who
    // are merely within reach. The price is compared with the asset here because CanSign does not
    // rule out a man who costs too much.
    auto weight = [&, asset = GetClubAsset()](const CoachNPCPlayer& player) {
        if (!CanSign(player) || player.GetSystemMarketPrice() > asset) return 1;
        return team.GetRival(player).lead > 0 ? Useful : WithinReach;
    };
    XShakeBucket<int> found;
    for (const CoachNPCPlayer& player : CoachPlayerManager::Instance().GetPlayers())
        if (suits(player)) found.AddItem(weight(player), player.GetID());
    for (int id : found.GetN(MostFinds)) {
        CoachNPCPlayer& player = *CoachPlayerManager::Instance().GetNpcPlayer(id);
        market.CreateDeal(PlayerDealType::Scouts, player, player.GetSystemMarketPrice());
    }
    market.SaveData();
}

// --- Talks with a footballer -----------------------------------------------------------------------------------

namespace {

// The more charming the coach, the better the men who listen to him.
constexpr double Classes[] = {1.5, 1.2, 0.7, 0.5}; // shares of the coach's mark

constexpr int LeastMark = 50, LevelsOfAMark = 3;

// Whole-number division, so three levels of charm raise the mark by one: an effect of 90 gives 90
// / 3 + 50 = 80.
int Mark() {
    return CoachUser::Instance().GetAbilityEffect(CoachAbilityId::PERSONAL_CHARISMA) / LevelsOfAMark + LeastMark;
}

} // namespace

int CoachUserClubManager::GetMarketTalkSuccessProbabilityType(const CoachNPCPlayer* player) const {
    if (!player) return 0;
    auto isOfClass = [=, mark = Mark()](double limit) { return player->GetPositionAbilityScore() >= limit * mark; };
    // The limits fall from left to right, so the first one reached is the class. With a mark of 80
    // they are 120, 96, 56 and 40: a score of 100 is class 1, and 39 reaches none and is class 4.
    return static_cast<int>(std::ranges::find_if(Classes, isOfClass) - Classes);
}

int CoachUserClubManager::GetHighestWillingSkill() const {
    // The highest whole score below the limit of class 1, and so free of that class's malus: with
    // a mark of 80 the limit is 96 and the result 95.
    return static_cast<int>(std::ceil(Classes[1] * Mark())) - 1;
}

int CoachUserClubManager::GetCharmLevelFor(int skill) const {
    // The reverse of GetHighestWillingSkill: the lowest mark whose limit lies above the skill. For
    // 95 this is 79 + 1 = 80, which takes 3 * (80 - 50) = 90 levels before EXT_ABILITY_LEVEL comes
    // off.
    int mark = static_cast<int>(skill / Classes[1]) + 1;
    return std::max(LevelsOfAMark * (mark - LeastMark) - GameConst::EXT_ABILITY_LEVEL, 1);
}

int CoachUserClubManager::GetMarketTalkSuccessP(const CoachNPCPlayer* player, int64_t talkPrice) const {
    if (!player || talkPrice < player->GetSystemMarketPrice()) return 0;
    constexpr int bonus[] = {0, -50, 0, 35, 70}; // by class; the first does not talk to the coach
    int type = GetMarketTalkSuccessProbabilityType(player);
    // Paying exactly the calculated price is worth 40 points. With a prestige of 3 that makes 70,
    // so class 1 ends at 20 and class 3 at 105; the result is not held between 0 and 100.
    float offer = static_cast<float>(talkPrice) * 40 / static_cast<float>(player->GetCalculationTalkSuccessPrice());
    return type == 0 ? 0 : engine::ToInt(std::trunc(GetClubPrestige() * 10 + offer) + bonus[type]);
}

bool CoachUserClubManager::CanSign(const CoachNPCPlayer& player) const {
    // Asks about the best offer the club could make. The market price is the least that is tried,
    // because a lower offer gives 0 whatever the man thinks of the club.
    return GetMarketTalkSuccessP(&player, std::max(GetClubAsset(), player.GetSystemMarketPrice())) > 0;
}

bool CoachUserClubManager::MarketTalkSuccess(PlayerDeal& deal, int64_t talkPrice) {
    int odds = GetMarketTalkSuccessProbabilityType(CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId));
    // DoPlayerDeal reads the price from the deal, so the agreed one goes in first. If the deal
    // falls through, the old price is put back.
    int64_t asked = std::exchange(deal.Price, talkPrice);
    if (!DoPlayerDeal(deal)) {
        deal.Price = asked;
        return false;
    }
    ++playersSignedByScout;
    AchievementManager::Instance().Check(AchievementId::CoachSignPlayer, Tavo::EventArgs(odds));
    AchievementManager::Instance().Check(AchievementId::CoachSignPlayerByScout);
    SaveData();
    return true;
}

void CoachUserClubManager::MarketTalkFail(const PlayerDeal& deal) {
    if (GetClub()) MarketManager::Instance().TalkFail(deal.Id);
}

} // namespace Kickvale
