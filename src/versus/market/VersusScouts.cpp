/*
 * Draws footballers for two groups of three offers and keeps them in the user's save, as parallel
 * arrays of ids, ages and prices that belong together by index. Every refresh goes through
 * RefreshScoutPlayers, which replaces a whole group or leaves it alone. The free, coin and money
 * refreshes check what the player has, draw, and only then charge, so that a failed draw costs
 * nothing; the one for diamonds is paid first and gives back. Init has to run with the record
 * loaded, and ends in CheckDay.
 */
#include "versus/market/VersusScouts.h"

#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "versus/VersusSession.h"
#include "versus/market/VersusCandidates.h"
#include "versus/market/VersusMarket.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusPurchases.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr int RefreshesADay = 5, DrawAttempts = 100;

constexpr std::array BeginnersCaps = {70, 75, 80, 85, 90}, SeniorCaps = {75, 80, 85, 90, 95};
constexpr std::array<VersusDraw::Band, 3> SeniorBands = {{{55, 75}, {65, 85}, {75, 95}}};
// The three senior draws share their bands and caps and differ only in the two numbers between
// them: the daily draw, with 40 and 90, lies between the one for coins (25 and 80) and the one for
// money (45 and 95).
constexpr VersusDraw Scouts = {{{{55, 70}, {65, 80}, {75, 90}}}, 70, 95, BeginnersCaps},
                     SeniorsForCoins = {SeniorBands, 25, 80, SeniorCaps},
                     SeniorsForMoney = {SeniorBands, 45, 95, SeniorCaps},
                     SeniorsOfTheDay = {SeniorBands, 40, 90, SeniorCaps};

VersusUserSave& Record() { return VersusUser::Instance().UserSaveData; }

// Where the record keeps the offers of the scouts, or of the senior scouts.
struct Offers {
    // Binds references to the save, so Put writes straight into the record and nothing has to be
    // copied back.
    explicit Offers(bool isSenior)
        : ids(isSenior ? Record().SeniorScoutPlayerIds : Record().ScoutPlayerIds),
          ages(isSenior ? Record().SeniorScoutPlayerAge : Record().ScoutPlayerAge),
          prices(isSenior ? Record().SeniorScoutPlayerPrice : Record().ScoutPlayerPrice) {}
    std::array<int, 3>&ids, &ages, &prices;

    void Put(size_t place, const VersusMarketPlayer& player) {
        constexpr std::array PartsMore = {0, 10, 5}; // the second costs a tenth more, the third a fifth
        ids[place] = player.PlayerId;
        ages[place] = player.Age;
        // The division drops fractions: a price of 1,005 stays 1,005 in the first place, becomes
        // 1,105 in the second (100 more) and 1,206 in the third (201 more). The 0 of the first
        // place must not reach the division.
        int price = player.ScoutPrice, parts = PartsMore[place];
        prices[place] = parts == 0 ? price : price + price / parts;
    }
};

// Nobody whom either kind of scouts offers now comes again. False when fewer than three are found; then the old ones stay.
bool RefreshScoutPlayers(const VersusDraw& draw, bool isSenior) {
    std::set<int> taken;
    for (const auto& ids : {Record().ScoutPlayerIds, Record().SeniorScoutPlayerIds})
        taken.insert(ids.begin(), ids.end());
    Offers offers(isSenior);
    auto found = VersusCandidates(draw).Draw(static_cast<int>(offers.ids.size()), DrawAttempts, taken, 0);
    // Checked before the first Put, so that a group never mixes old and new footballers.
    if (found.size() != offers.ids.size()) return false;
    for (size_t i = 0; i < found.size(); ++i) offers.Put(i, found[i]);
    return true;
}

void SaveAndNotify() {
    VersusStorageHelper::Instance().SaveVersusUserData();
    EventManager::Dispatch(EventConfig::VersusMarketChanged);
}

} // namespace

std::array<VersusMarketPlayer, 3> VersusScouts::GetPlayers(bool isSenior) {
    Offers offers(isSenior);
    std::array<VersusMarketPlayer, 3> players;
    for (size_t i = 0; i < players.size(); ++i) {
        players[i] = VersusMarketPlayer(offers.ids[i], offers.ages[i], 0);
        // The saved price already has the surcharge of its place, so it is set as it stands and
        // not worked out again.
        players[i].ScoutPrice = offers.prices[i];
    }
    return players;
}

bool VersusScouts::IsSigned(const VersusMarketPlayer& player) {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    // Before the player has a club nobody counts as signed.
    return club && club->defaultPlayerDict.contains(player.PlayerId);
}

int VersusScouts::GetRefreshCount() { return Record().ScoutRefreshCount; }

void VersusScouts::Init(int64_t time) {
    bool hasFound = false;
    // An id of 0 in the first place means that no offers were made yet. Looking at one place is
    // enough, because a refresh fills all three or none.
    if (Record().ScoutPlayerIds[0] == 0) hasFound |= RefreshScoutPlayers(Scouts, false);
    if (Record().SeniorScoutPlayerIds[0] == 0) hasFound |= RefreshScoutPlayers(SeniorsOfTheDay, true);
    if (hasFound) SaveAndNotify();
    CheckDay(time);
}

void VersusScouts::CheckDay(int64_t time) {
    VersusUserSave& record = Record();
    int day = Tavo::TimeUtils::ToDateTime(time).DayOfYear();
    // Any other day counts as new, whether higher or lower: after day 365 comes day 1. A changed
    // version also brings new offers, even on the same day.
    if (record.ScoutVersion == VersusMarketSave::CurrentVersion && record.ScoutDayOfYear == day) return;
    record.ScoutVersion = VersusMarketSave::CurrentVersion;
    record.ScoutDayOfYear = day;
    record.ScoutRefreshCount = RefreshesADay;
    // The day is already noted and the results are not looked at: if a draw fails, the old offers
    // stay until the next change of day or version, while the free refreshes are back at five.
    RefreshScoutPlayers(Scouts, false);
    RefreshScoutPlayers(SeniorsOfTheDay, true);
    SaveAndNotify();
}

VersusScouts::Result VersusScouts::RefreshFree() {
    if (Record().ScoutRefreshCount < 1) return Result::NothingLeft;
    if (!RefreshScoutPlayers(Scouts, false)) return Result::NobodyFound;
    // Counted only after a successful draw, so that finding nobody does not use up a free refresh.
    --Record().ScoutRefreshCount;
    SaveAndNotify();
    return Result::Done;
}

VersusScouts::Result VersusScouts::RefreshForCoins() {
    if (VersusUser::Instance().ShowCoin() < ScoutRefreshCoinCost) return Result::TooFewCoins;
    if (!RefreshScoutPlayers(SeniorsForCoins, true)) return Result::NobodyFound;
    VersusUser::Instance().AddCoin(-ScoutRefreshCoinCost, "scout");
    SaveAndNotify();
    return Result::Done;
}

VersusScouts::Result VersusScouts::RefreshForMoney() {
    if (VersusUser::Instance().VersusMoney() < ScoutRefreshMoneyCost) return Result::TooLittleMoney;
    if (!RefreshScoutPlayers(SeniorsForMoney, true)) return Result::NobodyFound;
    VersusUser::Instance().AddMoney(-ScoutRefreshMoneyCost, "scout");
    SaveAndNotify();
    return Result::Done;
}

// Draws after the payment, so that a purchase that fails shows nobody new. When fewer than three footballers are found,
// the diamonds are given back.
void VersusScouts::RefreshForDiamonds() {
    auto pay = [] {
        // The storage is asked first: while it is closed, nothing is drawn into the record and the
        // diamonds go back.
        if (!VersusStorageHelper::Instance().IsOpen() || !RefreshScoutPlayers(Scouts, false)) {
            WalletPort* wallet = WalletPort::Find();
            if (wallet) wallet->GiveBack(IAPOperation::VERSUS_REFRESH_SCOUT, ScoutRefreshDiamondCost);
            return;
        }
        VersusPurchases::Deliver(IAPOperation::VERSUS_REFRESH_SCOUT, ScoutRefreshDiamondCost);
        --Record().ScoutRefreshCount; // Deliver has added the one that was just used
        SaveAndNotify();
    };
    VersusSession::Instance().Spend(IAPOperation::VERSUS_REFRESH_SCOUT, ScoutRefreshDiamondCost, pay);
}

VersusScouts::Result VersusScouts::SignScoutPlayer(bool isSenior, int index) {
    // Taken from the save, so the price compared below is the one offered. An index outside 0 to 2
    // makes at() throw, a negative one too, as the cast turns it into a huge number.
    VersusMarketPlayer player = GetPlayers(isSenior).at(static_cast<size_t>(index));
    if (VersusUser::Instance().VersusMoney() < player.ScoutPrice) return Result::TooLittleMoney;
    if (VersusMarket::Instance().IsSquadFull()) return Result::SquadIsFull;
    if (!VersusMarket::Instance().OnSignMarketPlayer(player, true)) return Result::Refused;
    EventManager::Dispatch(EventConfig::VersusMarketChanged);
    return Result::Done;
}

} // namespace Kickvale
