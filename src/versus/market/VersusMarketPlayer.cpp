/*
 * Prices a footballer by the player tables and moves his auction from bid to bid. The constructor
 * derives strength and both prices from his growth at the given age, and leaves them at 0 when a
 * table row is missing. MakeAuction builds on NextAuctionPrice, and UpdatePrice constructs a fresh
 * footballer to compare a saved price with the present tables.
 */
#include "versus/market/VersusMarketPlayer.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Number.h"

namespace Kickvale {

namespace {

constexpr int LeastAuctionPrice = 30, LeastScoutPrice = 10'000;
constexpr int CheaperFromAge = 30;

} // namespace

int VersusMarketPlayer::GetScore(const PlayerConfig& row, int age) {
    const PlayerGrowConfig* grow = FindConfig<PlayerGrowConfigTable>(row.GrowType);
    int score = PlayerConfig::GetAbilityScoreByPosition(row.position, row.abilities);
    return grow ? engine::ToInt(grow->GetGrowRatio(age, row.InitAge) * static_cast<float>(score)) : 0;
}

std::string VersusMarketPlayer::NameOf(int playerId) {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(playerId);
    return row ? row->name() : "";
}

VersusMarketPlayer::VersusMarketPlayer(int id, int age, int64_t endTime) : PlayerId(id), Age(age), EndTime(endTime) {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(id);
    const PlayerGrowConfig* grow = row ? FindConfig<PlayerGrowConfigTable>(row->GrowType) : nullptr;
    if (!grow) return;
    float ratio = grow->GetGrowRatio(Age, row->InitAge);
    // A base of 0 gives no deduction for age, which also avoids a division by zero below.
    int base = grow->GetRatioByAge(row->InitAge), years = Age > CheaperFromAge && base != 0 ? Age - CheaperFromAge : 0;
    auto price = [&](int value, int least) {
        // For a value of 1000, age 32 and base 100 the deduction is 3 * 2 * 1000 / 100 = 60; with
        // a ratio of 0.9 the price is 840. The product is taken in 64 bits so that large values do
        // not overflow.
        int64_t deduction = years == 0 ? 0 : int64_t{3} * years * value / base;
        return std::max(engine::ToInt(ratio * static_cast<float>(value)) - static_cast<int>(deduction), least);
    };
    TotalScore = GetScore(*row, Age);
    BestAge = grow->GetBestAge();
    InitAuctionPrice = AuctionPrice = price(row->AuctionValue, LeastAuctionPrice);
    ScoutPrice = price(row->NormalValue, LeastScoutPrice);
}

int VersusMarketPlayer::NextAuctionPrice() const {
    // The step is a twentieth of the start price, rounded down, and does not grow with the bids:
    // from 100 the price goes to 105, then 110.
    return std::max(AuctionPrice + InitAuctionPrice / 20, LeastAuctionPrice);
}

void VersusMarketPlayer::MakeAuction(int clubId, int64_t aucTime, bool isUser) {
    AuctionClubId = clubId;
    AuctionPrice = NextAuctionPrice();
    // With an end at 1000, a bid at 950 moves it to 1010, while one at 940 leaves it at 1000.
    if (aucTime >= EndTime - LastMinute) EndTime = aucTime + LastMinute;
    if (isUser) ++UserAuctionCount;
}

int VersusMarketPlayer::GetNpcAucPercent() const {
    constexpr std::array Percents = {0, 60, 30, 10}; // after so many bids of the player
    constexpr int GoodScore = 60;
    // From the player's fourth bid on the chance is 0, which ends the exchange of answers.
    int percent = UserAuctionCount < std::ssize(Percents) ? Percents[static_cast<size_t>(UserAuctionCount)] : 0;
    // Whole division turns 60, 30 and 10 into 20, 10 and 3.
    return TotalScore < GoodScore ? percent / 3 : percent;
}

// Takes the start price of today's tables. A bid stays when it is one to three times that price; otherwise it becomes
// one and a half times the start price.
void VersusMarketPlayer::UpdatePrice() {
    VersusMarketPlayer today(PlayerId, Age, EndTime);
    // Found prices are at least 30, so 0 means that a table row is missing, and the saved prices
    // stay.
    if (today.InitAuctionPrice == 0) return;
    InitAuctionPrice = today.InitAuctionPrice;
    // With a start price of 100 a bid of 250 stays, while 80 and 350 both become 150.
    if (AuctionPrice < InitAuctionPrice || AuctionPrice > 3 * InitAuctionPrice) AuctionPrice = 3 * InitAuctionPrice / 2;
}

} // namespace Kickvale
